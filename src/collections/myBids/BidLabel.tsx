import type { StyleProp, ViewStyle } from 'react-native';
import { Label } from '@/ui/Label';
import {
  getBidLabelText,
  getBidLabelTextStyles,
  noBreak,
  UserBidStateExtension,
} from './bidLabels';

type BidLabelProps = { bidState: string; style: StyleProp<ViewStyle> };

/**
 * How the client stands on a lot; nothing for a state without words. The place of a lead stays while it is
 * in doubt: what stands around it would jump at every return to the page.
 */
export function BidLabel({ bidState, style }: BidLabelProps) {
  const isInDoubt = bidState === UserBidStateExtension.Unconfirmed;
  const text = isInDoubt ? noBreak : getBidLabelText(bidState);
  if (!text) return null;
  return (
    <Label
      labelText={text}
      textStyles={getBidLabelTextStyles(bidState)}
      containerStyles={[{ padding: 0 }, style]}
    />
  );
}
