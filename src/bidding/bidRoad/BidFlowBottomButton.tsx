import { StyleSheet, View } from 'react-native';
import { iOSNotchSafeAreaBottom } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { QuorlensButton, type QuorlensButtonProps } from '@/ui/buttons/QuorlensButton';
import { color } from '@/ui/theme';
import { formatAmount, horizontalMarginSize, isiPhoneWithNotch } from '@/utils';

type BidFlowBottomButtonProps = Pick<
  QuorlensButtonProps,
  'title' | 'onPress' | 'loading' | 'accessibilityLabel'
> & { disableConditions?: boolean };

/** The way on, at the foot of each screen on the way to a bid. */
export const BidFlowBottomButton = ({ disableConditions, ...button }: BidFlowBottomButtonProps) => (
  <View testID="BidFlowBottomButton" style={styles.bar}>
    <QuorlensButton {...button} buttonStyle="primary" disabled={disableConditions} />
  </View>
);

type ContinueButtonProps = Omit<BidFlowBottomButtonProps, 'title'> & {
  amount?: number;
  currency: string;
};

/** Leads on to the screen on which the amount is confirmed. */
export const ContinueButton = ({ amount, currency, ...button }: ContinueButtonProps) => (
  <BidFlowBottomButton
    {...button}
    title={[
      StringConstants.continueToConfirmBid(),
      ...(amount ? [`${formatAmount(amount)} ${currency}`] : []),
    ].join(' | ')}
  />
);

const styles = StyleSheet.create({
  bar: {
    paddingTop: 16,
    paddingHorizontal: horizontalMarginSize,
    paddingBottom: isiPhoneWithNotch ? iOSNotchSafeAreaBottom : 16,
    backgroundColor: color.black20,
  },
});
