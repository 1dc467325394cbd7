/*
 * Shows up to two amounts with a note between them. The first is the current bid, or the starting
 * bid while there is none; the second is the client's own high bid if they lead, and otherwise the
 * next bid.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CurrencyRates, Lot } from '@/api/auction';
import { isPriceUnknown, isUnknown } from '@/auction/unknown';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { capitalizeEachWord, formatAmount, isLeading } from '@/utils';
import { ConvertedBidAmount } from '../lotPanel/ConvertedBidAmount';
import { AmountRow } from './AmountRow';

type LotPricesProps = {
  lot: Pick<Lot, 'currentBid' | 'startingBid' | 'leader' | 'unknown'>;
  /** 0 when the sale has no step for one. */
  nextBid: number;
  currency: string;
  /** For amounts in the client's own currency, too. */
  currencyRates?: CurrencyRates;
  /** How many bids there have been. */
  note: ReactNode;
};

/** Where the bidding on a lot stands, and what the client's next step in it is. */
export function LotPrices({ lot, nextBid, currency, currencyRates, note }: LotPricesProps) {
  // A current bid of 0 counts as none, and a missing starting bid as 0.
  const { currentBid, startingBid = 0, leader } = lot;
  // Makes the props that AmountRow is spread with, the amount and its conversion together. A price
  // that is still loading bypasses this and so has no conversion.
  const money = (amount: number) => ({
    value: `${formatAmount(amount)} ${currency}`,
    children: (
      <ConvertedBidAmount bidAmount={amount} currency={currency} currencyRates={currencyRates} />
    ),
  });
  // Label and value are chosen separately, so an unknown current bid is still labelled as the
  // current bid. With no bid, a starting bid of 500 and a nextBid of 0, only the row for the
  // starting bid appears.
  return (
    <View style={styles.block}>
      <AmountRow
        label={capitalizeEachWord(
          currentBid || isUnknown(lot, 'currentBid')
            ? StringConstants.currentBid()
            : StringConstants.startingBid(),
        )}
        look="strong"
        {...(isPriceUnknown(lot)
          ? { value: StringConstants.loading() }
          : money(currentBid || startingBid))}
      />
      {note ? (
        <AppText smallText color={color.black80}>
          {note}
        </AppText>
      ) : null}
      {leader && isLeading(leader) ? (
        <AmountRow label={StringConstants.yourHighBid()} look="quiet" {...money(leader.highBid)} />
      ) : nextBid > 0 ? (
        <AmountRow label={StringConstants.nextBid()} look="quiet" {...money(nextBid)} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: 4 } });
