import type { StyleProp, ViewStyle } from 'react-native';
import { Label } from '@/ui/Label';
import { getBidLabelText, getBidLabelTextStyles } from './bidLabels';

type BidLabelProps = { bidState: string; style: StyleProp<ViewStyle> };

/** How the client stands on a lot; nothing for a state without words. */
export function BidLabel({ bidState, style }: BidLabelProps) {
  const text = getBidLabelText(bidState);
  if (!text) return null;
  return (
    <Label
      labelText={text}
      textStyles={getBidLabelTextStyles(bidState)}
      containerStyles={[{ padding: 0 }, style]}
    />
  );
}
