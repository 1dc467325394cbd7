import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { iOSNotchSafeAreaBottom } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { QuorlensButton, type QuorlensButtonProps } from '@/ui/buttons/QuorlensButton';
import { color } from '@/ui/theme';
import { footGroup } from '@/ui/footGroup';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { formatAmount, isiPhoneWithNotch } from '@/utils';

type BidFlowBottomButtonProps = Pick<
  QuorlensButtonProps,
  'title' | 'loading' | 'accessibilityLabel' | 'onPress'
> & { disableConditions?: boolean; style?: StyleProp<ViewStyle> };

/** The way on, at the foot of each screen on the way to a bid. */
export function BidFlowBottomButton(props: BidFlowBottomButtonProps) {
  const sides = useSideSpacing();
  const { disableConditions, style, ...button } = props;
  return (
    <View {...footGroup()}>
      <View testID="BidFlowBottomButton" style={[styles.bar, sides.padding, style]}>
        <QuorlensButton {...button} buttonStyle="primary" disabled={disableConditions} />
      </View>
    </View>
  );
}

/** What a button does and for how much. A line that is too long breaks before the amount. */
export const withAmount = (words: string, amount: number, currency: string) =>
  `${words}\u00a0| ${formatAmount(amount)}\u00a0${currency}`;

type ContinueButtonProps = Omit<BidFlowBottomButtonProps, 'title'> & {
  amount?: number;
  currency: string;
};

/** Leads on to the screen on which the amount is confirmed. */
export function ContinueButton({ amount, currency, ...button }: ContinueButtonProps) {
  const words = StringConstants.continueToConfirmBid();
  return (
    <BidFlowBottomButton {...button} title={amount ? withAmount(words, amount, currency) : words} />
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingTop: 16,
    paddingBottom: isiPhoneWithNotch ? iOSNotchSafeAreaBottom : 16,
    backgroundColor: color.black20,
  },
});
