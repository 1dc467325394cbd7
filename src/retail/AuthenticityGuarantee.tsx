import { StringConstants } from '@/localisation/stringConstants';
import { Button } from '@/ui/buttons/Button';
import { SheetPanel } from '@/ui/layers/SheetPanel';
import { BodyRegular15, HeadlineBold24 } from '@/ui/typography';

type AuthenticityGuaranteeProps = {
  guaranteeLine: string;
  onDismiss: () => void;
  /** Told the height of it all. */
  onContentLayout: (height: number) => void;
};

/** For a bottom sheet: what exactly the house guarantees of an item. */
export const AuthenticityGuarantee = (props: AuthenticityGuaranteeProps) => (
  <SheetPanel
    testID="AuthenticityGuarantee"
    onLayout={({ nativeEvent }) => props.onContentLayout(nativeEvent.layout.height)}
  >
    <HeadlineBold24 role="heading">{StringConstants.authenticityGuarantee()}</HeadlineBold24>
    <BodyRegular15>{props.guaranteeLine}</BodyRegular15>
    <Button size="large" title={StringConstants.iUnderstand()} onPress={props.onDismiss} />
  </SheetPanel>
);
