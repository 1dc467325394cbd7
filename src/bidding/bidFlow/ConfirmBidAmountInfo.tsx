/*
 * Lays out the costs of a maximum bid: the amount and its premiums for one lot, then the total for
 * one lot and, if there are more, for all of them. Nothing is added up here: the sum for one lot
 * comes in ready-made and is at most multiplied by the number of lots. Both rows of totals are
 * built by the same helper, so the amount and its conversion stay together.
 */
import { StyleSheet, View } from 'react-native';
import type { Auction } from '@/api/auction';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { capitalizeEachWord, formatAmount } from '@/utils';
import { ConvertedBidAmount } from '../lotPanel/ConvertedBidAmount';
import { AmountRow } from './AmountRow';

const texts = textsOf('ConfirmBidAmountInfo');

/** The margin of the screen on which this stands. */
export const useContentSides = () => useSideSpacing(112);

/**
 * Two fields of the sale are enough, so callers need not have a whole one at hand.
 */
type ConfirmBidAmountInfoProps = {
  auction: Pick<Auction, 'currency' | 'currencyRates'>;
  /**
   * Told for one lot, like the premiums, and not multiplied even if there are several.
   */
  maxBid: number;
  /** The most that the house may add, and the sum, for one lot; nothing until it could reckon. */
  buyersPremium?: number;
  /**
   * Left out of the page when it is missing or 0, as is the buyer's premium.
   */
  overheadPremium?: number;
  /**
   * Only `undefined` counts as unknown; a total of 0 would be shown as an amount.
   */
  totalBidAmount?: number;
  /** This lot and those of its parcel that are wanted besides. */
  numberOfLots?: number;
};

/** All that a maximum bid may cost. */
export function ConfirmBidAmountInfo({
  auction: { currency = '', currencyRates },
  maxBid,
  buyersPremium = 0,
  overheadPremium = 0,
  totalBidAmount,
  numberOfLots = 1,
}: ConfirmBidAmountInfoProps) {
  // The spacing is needed twice: as a number to cancel the screen's padding, and as a style to
  // apply it again.
  const { size, padding } = useContentSides();
  // The totals are multiplied before they are formatted, and the conversion gets the same product:
  // 500 for one lot gives 1,500 for three, in both.
  const money = (amount: number) => `${formatAmount(amount)} ${currency}`;
  // With a single lot the label stays bare, since there is no second total to tell it from.
  const perLot = (label: string) =>
    numberOfLots > 1 ? `${label} (${StringConstants.perLot()})` : label;
  /** A wrong total would be worse than none. */
  const total = (lots: number) =>
    totalBidAmount === undefined
      ? { value: StringConstants.loading() }
      : {
          value: money(totalBidAmount * lots),
          children: (
            <ConvertedBidAmount
              size={12}
              bidAmount={totalBidAmount * lots}
              currency={currency}
              currencyRates={currencyRates}
            />
          ),
        };
  // The band of totals reaches the edges of the screen: a margin of `-size` undoes the padding
  // around it, and `padding` brings its rows back in line with the others. This works only inside
  // a parent padded by `useContentSides`, as in `ConfirmBid`.
  return (
    <View>
      <View style={styles.lines}>
        {numberOfLots > 1 ? (
          <AmountRow
            label={StringConstants.numberOfLots()}
            value={`${numberOfLots} ${StringConstants.lots()}`}
          />
        ) : null}
        <AmountRow
          label={perLot(capitalizeEachWord(StringConstants.yourMaxBid()))}
          value={money(maxBid)}
          look="strong"
        />
        {buyersPremium > 0 ? (
          <AmountRow
            label={perLot(capitalizeEachWord(StringConstants.maximumBuyersPremium()))}
            value={money(buyersPremium)}
            look="quiet"
          />
        ) : null}
        {overheadPremium > 0 ? (
          <AmountRow
            label={perLot(texts.overheadPremium_string())}
            value={money(overheadPremium)}
            look="quiet"
          />
        ) : null}
      </View>
      <View style={[styles.totals, padding, { marginHorizontal: -size }]}>
        <AmountRow
          label={perLot(capitalizeEachWord(StringConstants.maximumTotal()))}
          look="strong"
          {...total(1)}
        />
        {numberOfLots > 1 ? (
          <AmountRow
            label={capitalizeEachWord(StringConstants.potentialMaximumTotal())}
            look="quiet"
            {...total(numberOfLots)}
          />
        ) : null}
      </View>
      <AppText smallText color={color.black80} style={styles.excluded}>
        {StringConstants.totalPriceExcludeMessage()}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: {
    gap: 12,
    paddingVertical: 16,
    borderTopWidth: 1,
    borderTopColor: color.black30,
  },
  totals: {
    gap: 12,
    paddingVertical: 20,
    backgroundColor: color.black10,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: color.black30,
  },
  excluded: { marginTop: 12, textAlign: 'right' },
});
