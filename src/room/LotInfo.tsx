/*
 * Draws the block of facts about one lot: number of bids, designation, title, estimate and current
 * bid. The sale and the lot are looked up together by their ids and passed down as a pair, since
 * the lot's amounts need the sale's currency and rates. A withdrawn lot keeps its designation and
 * title in a paler colour but loses the bids and amounts, and a sale with absentee bidding shows
 * no count of bids.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isEstimateTold } from '@/auction/bidding';
import { isPriceUnknown } from '@/auction/unknown';
import { ConvertedBidAmount } from '@/bidding/lotPanel/ConvertedBidAmount';
import { noReserveTag } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { DesignationLine } from '@/lots/DesignationLine';
import { EstimateRange } from '@/lots/EstimateRange';
import { getLotCreators, getTitleLines } from '@/lots/lotCreators';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { bidOrBids, capitalizeFirstLetter } from '@/utils';
import { amountText } from './bidBar/BidOffer';
import { NoReserveLabel } from './NoReserveLabel';
import { priceText } from './priceText';
import { useSaleLot, type SaleLot } from './saleLot';

const texts = textsOf('AuctionRoom');

type LotInfoProps = {
  auctionId: string;
  lotId: string;
  /** All of it has to be seen in a low window. */
  isTight?: boolean;
};

/** What the lot is, what it is expected to fetch and what is bid for it. */
export function LotInfo({ auctionId, lotId, isTight = false }: LotInfoProps) {
  // Until both the sale and the lot are found, nothing is drawn.
  const saleLot = useSaleLot(auctionId, lotId);
  return saleLot ? <Info {...saleLot} isTight={isTight} /> : null;
}

function Info({ auction, lot, isTight }: SaleLot & { isTight: boolean }) {
  const { absenteeBiddingEnabled, useCreatorSplit } = auction;
  const { withdrawn } = lot;
  // The second line may be missing. The first may then run over two lines instead of one, so the
  // heading takes two lines at the most either way.
  const [title, second] = getTitleLines(lot, getLotCreators(lot, useCreatorSplit));
  const paint = withdrawn ? color.black60 : color.black90;
  // For a withdrawn lot, empty views of 32 and 16 stand where the facts and the amounts would be.
  // Without the count of bids the label for no reserve is the only child of its row;
  // `space-between` would put it at the left, so `atEnd` sends it to the right.
  return (
    <View style={styles.block}>
      {withdrawn ? (
        <View style={styles.withdrawnTop} />
      ) : (
        <View
          style={[styles.facts, isTight && styles.tight, absenteeBiddingEnabled && styles.atEnd]}
        >
          {absenteeBiddingEnabled ? null : (
            <AppText color={color.black70} style={styles.bids}>
              {`${lot.numberOfBids} ${bidOrBids(lot.numberOfBids)}`.toUpperCase()}
            </AppText>
          )}
          {lot.lotTags.includes(noReserveTag) ? <NoReserveLabel containerStyle={plain} /> : null}
        </View>
      )}
      <DesignationLine designationLine={lot.designationLine} withdrawn={withdrawn} />
      <AppText
        size={20}
        font="MercuryDisplayRoman"
        color={paint}
        numberOfLines={second ? 1 : 2}
        style={styles.title}
        role="heading"
      >
        {title}
      </AppText>
      {second ? (
        <AppText
          size={16}
          font="BentonSansRegular"
          color={paint}
          numberOfLines={1}
          style={styles.title}
        >
          {second}
        </AppText>
      ) : null}
      {withdrawn ? (
        <View style={styles.withdrawnFoot} />
      ) : (
        <Amounts auction={auction} lot={lot} isTight={isTight} />
      )}
    </View>
  );
}

function Amounts({ auction, lot, isTight }: SaleLot & { isTight: boolean }) {
  const { currency = '', currencyRates, absenteeBiddingEnabled } = auction;
  const { estimates, currentBid, startingBid = 0 } = lot;
  // Holds only for a sale with absentee bidding and no current bid. The line then shows the text
  // for an unknown amount and no conversion, so the starting bid does not pass for a bid.
  const isHidden = absenteeBiddingEnabled && currentBid === undefined;
  // Serves the conversion alone; the main price comes from `priceText`. With no current bid and a
  // starting bid of 500 it is 500, while a current bid of 0 stays 0 because `??` passes over only
  // null and undefined. An unknown price gives 0.
  const amount = isPriceUnknown(lot) ? 0 : (currentBid ?? startingBid);
  // Without a range to tell, only the label goes empty. `EstimateRange` is still drawn and decides
  // itself what to show on the right.
  const hasRange = !estimates.uponRequestOnly && isEstimateTold(estimates);
  return (
    <View style={[styles.amounts, isTight && styles.tightAmounts]}>
      <Line label={hasRange ? capitalizeFirstLetter(texts.estimate()) : ''}>
        <EstimateRange
          estimates={estimates}
          currency={currency}
          currencyRates={currencyRates}
          textColor={color.black80}
        />
      </Line>
      <Line label={StringConstants.currentBid()}>
        <AppText font="BentonSansRegular" color={color.black80} style={styles.value}>
          {isHidden ? amountText(undefined, currency) : priceText(lot, currency.toUpperCase())}
        </AppText>
        {isHidden ? null : (
          <View style={styles.converted}>
            <ConvertedBidAmount
              bidAmount={amount}
              currency={currency}
              currencyRates={currencyRates}
            />
          </View>
        )}
      </Line>
    </View>
  );
}

/**
 * Several children stand below each other at the right edge, as the price and its conversion do.
 */
const Line = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.line}>
    <AppText font="BentonSansRegular" color={color.black80} style={styles.value}>
      {label}
    </AppText>
    <View style={styles.values}>{children}</View>
  </View>
);

/**
 * Kept outside the component so that the label gets the same object at each render.
 */
const plain = { padding: 0 };

/**
 * The tight styles come later in their arrays and so win over the normal ones. They save 10 below
 * the facts, 8 above the amounts and 8 between the two lines, 26 in all.
 */
const styles = StyleSheet.create({
  block: {
    paddingHorizontal: 24,
    paddingBottom: 24,
    backgroundColor: color.white,
    borderBottomWidth: 1,
    borderBottomColor: color.black50,
  },
  withdrawnTop: { height: 32 },
  withdrawnFoot: { height: 16 },
  facts: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 16,
  },
  tight: { marginBottom: 6 },
  tightAmounts: { marginTop: 8, gap: 8 },
  atEnd: { justifyContent: 'flex-end' },
  bids: { fontWeight: '500' },
  title: { lineHeight: 24 },
  amounts: { marginTop: 16, gap: 16 },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  value: { lineHeight: 18 },
  values: { alignItems: 'flex-end' },
  converted: { marginTop: 4 },
});
