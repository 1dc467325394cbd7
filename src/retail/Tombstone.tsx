import { StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { Label } from '@/ui/Label';
import { BodyRegular15, HeadlineBold20, HeadlineMedium16 } from '@/ui/typography';

type TombstoneProps = {
  constructionDate?: string;
  headline?: string;
  price: string;
  /** Marks a watch that its maker's agent has looked over. */
  showTag: boolean;
  subtitle?: string;
};

/** What an item is called, when it was made and what it costs. */
export const Tombstone = ({ headline, subtitle, ...props }: TombstoneProps) => (
  <View testID="Tombstone">
    {props.showTag && (
      <Label labelText={StringConstants.certifiedPreOwned()} containerStyles={styles.tag} />
    )}
    <HeadlineBold20 role="heading">{headline ?? subtitle}</HeadlineBold20>
    {headline !== undefined && <BodyRegular15>{subtitle}</BodyRegular15>}
    {props.constructionDate ? <BodyRegular15>{props.constructionDate}</BodyRegular15> : null}
    <HeadlineMedium16 style={styles.price}>{props.price}</HeadlineMedium16>
  </View>
);

const styles = StyleSheet.create({
  tag: { marginBottom: 24, backgroundColor: ColorPalette.grey20 },
  price: { marginTop: 20 },
});
