import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { formatAmount } from '@/utils';
import { barStyles } from './barStyles';

/** An amount as the room writes it; the sale may have none to offer. */
export const amountText = (amount: number | undefined, currency: string): string =>
  amount === undefined ? '---' : `${formatAmount(amount)} ${currency}`.trim();

type BidOfferProps = {
  message: string;
  amount: string;
  /** Nobody sees the words now, so nobody is to hear them. */
  isCovered?: boolean;
  children: ReactNode;
};

/** One amount and one thing to do about it. */
export const BidOffer = ({ message, amount, isCovered, children }: BidOfferProps) => (
  <View style={[barStyles.bar, barStyles.bid]}>
    <View style={styles.offer} aria-hidden={isCovered}>
      <AppText size={12} font="BentonSansRegular" color={color.black80} style={styles.message}>
        {message}
      </AppText>
      <AppText size={16} font="BentonSansBold" color={color.navyBlue}>
        {amount}
      </AppText>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  offer: { flexShrink: 1, paddingRight: 8 },
  message: { lineHeight: 16 },
});
