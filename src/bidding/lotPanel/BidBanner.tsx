/*
 * Turns a lot, its sale and the latest polled bid into a one-line coloured strip about the
 * client's standing. bannerOf gathers the facts, hasBidBanner decides whether there is anything to
 * show, and getBidBannerLabelAndColor picks the words and the colour, so that these decisions can
 * be used without drawing. BidBanner joins the last two. All its instances share one animation
 * value, which starts at 0 when the module loads and ends at 1.
 */
import { useEffect } from 'react';
import { Animated, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Auction, Lot, Metadata } from '@/api/auction';
import {
  consignorBidsEnabled,
  isBidAheadOfYou,
  isLeadUntold,
  isUserWinning,
  LotBidStateCode,
} from '@/auction/bidding';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { useNativeDriver } from '@/ui/layers/motion';
import { color, colorToText, type ColorName } from '@/ui/theme';
import { formatAmount, getBidAmount } from '@/utils';
import { standingOn, type PolledBid } from './lotBidding';

export type BidBannerProps = {
  bidState: LotBidStateCode;
  lotState: Lot['state'];
  auctionType: Auction['auctionType'];
  auctionMetadata: Pick<Metadata, 'key' | 'value'>[];
  reserveMet: boolean;
  bidAmount: number;
  /** The user's maximum while leading. */
  highBid?: number;
  currentBid: number;
  myLatestBidAmount: number;
  absenteeBid: number;
  currency: string;
  /**
   * When true, a lead isn't shown, while the other standings still are.
   */
  isLeadDoubtful?: boolean;
};

/** What the strip goes by. The house may have told the client's bid and the price since the sale's record. */
export function bannerOf(
  auction: Pick<
    Auction,
    'state' | 'auctionType' | 'metadata' | 'currency' | 'absenteeBiddingEnabled'
  >,
  lot: Lot,
  isSaleCaughtUp: boolean,
  polled: PolledBid = {},
  currentBid = lot.currentBid ?? 0,
): BidBannerProps {
  const { auctionType, metadata, currency = '' } = auction;
  const { state, reserveMet, leader, myLatestBid, absenteeBid } = lot;
  // The standing is settled first, because both the winning test and the amount depend on its
  // code.
  const { code, isLeadDoubtful } = standingOn(lot, polled, auction, isSaleCaughtUp);
  const isWinning = isUserWinning(code, reserveMet, auctionType);
  // An irrevocable bid has its amount in the polled answer; for the other standings it is worked
  // out from the lot and the current bid.
  const bidAmount =
    code === LotBidStateCode.IrrevocableBid
      ? Number(polled.lotV2LatestBid?.amountV2?.amount)
      : getBidAmount(state, isWinning, currentBid, myLatestBid);
  // Missing amounts become 0, but highBid stays undefined, since the labels must tell "no maximum
  // known" from a number and fall back to bidAmount.
  return {
    bidState: code,
    lotState: state,
    auctionType,
    auctionMetadata: metadata,
    reserveMet,
    bidAmount: bidAmount ?? 0,
    highBid: leader?.highBid,
    currentBid,
    myLatestBidAmount: myLatestBid?.amount ?? 0,
    absenteeBid: absenteeBid?.absenteeBidAmount ?? 0,
    currency,
    isLeadDoubtful,
  };
}

/**
 * Only a maximum strictly above the bid is worth telling: 5,000 over a bid of 4,000 gives "up to
 * 5,000", while 4,000 over 4,000, or no maximum, gives "at 4,000".
 */
export const getBidIsWithYouLabel = (
  highBid: number | undefined,
  bidAmount: number,
  currency: string,
): string =>
  highBid !== undefined && highBid > bidAmount
    ? StringConstants.bidBannerBidIsWithYouUpTo({ bid: formatAmount(highBid), currency })
    : StringConstants.bidBannerBidIsWithYouAt({ bid: formatAmount(bidAmount), currency });

/**
 * Has a case for each standing and no default, so the declared return type makes the compiler
 * object if a new code is left out. The colour is a name from the theme, which the caller turns
 * into a value.
 */
export function getBidBannerLabelAndColor(props: BidBannerProps): [string, ColorName] {
  const { bidState, highBid, bidAmount, absenteeBid, currency } = props;
  const money = (amount: number) => ({ bid: formatAmount(amount), currency });
  switch (bidState) {
    case LotBidStateCode.CurrentBid: {
      // An unmet reserve takes the lead away only in a timed sale without consignor bids. In a
      // live sale the same facts still give the green label.
      const isWithYou =
        props.reserveMet ||
        props.auctionType !== 'Timed' ||
        consignorBidsEnabled(props.auctionMetadata);
      return isWithYou
        ? [getBidIsWithYouLabel(highBid, bidAmount, currency), 'PeaGreen']
        : [
            StringConstants.bidBannerYourBidIsReserveNotMet(money(highBid ?? bidAmount)),
            'SquashYellow',
          ];
    }
    case LotBidStateCode.Outbid: {
      // Tells an equal earlier bid from a higher one. With a current bid of 4,000, a client who
      // bid 4,000 reads that another bid is ahead, and one who bid 3,000 reads that they are
      // outbid.
      const isAhead = isBidAheadOfYou(props.myLatestBidAmount, props.currentBid, bidState);
      return [
        isAhead
          ? StringConstants.bidBannerThereIsAnotherBidAheadOfYours()
          : StringConstants.bidBannerOutbid(),
        'SquashYellow',
      ];
    }
    case LotBidStateCode.Absentee:
      return [StringConstants.yourAbsenteeBidWithCurrency(money(absenteeBid)), 'Turq60'];
    case LotBidStateCode.NoBid:
    case LotBidStateCode.Unknown:
      // Keeps the function total; hasBidBanner drops both standings before anything is drawn.
      return ['', 'Transparent'];
    case LotBidStateCode.Won:
      return [StringConstants.bidBannerYouHaveWonThisLot(), 'LighterTan'];
    case LotBidStateCode.Lost:
      return [StringConstants.bidBannerYouLostThisLot(), 'RustyRed'];
    case LotBidStateCode.IrrevocableBid:
      return [StringConstants.yourIrrevocableBidWithCurrency(money(bidAmount)), 'Turq60'];
  }
}

/** Shared by all banners, and never set back: only the first one of a run comes in slowly. */
export const animatedValue = new Animated.Value(0);

/**
 * The text rises 20 points and stays faint for the first half. Its opacity multiplies with that of
 * the strip: at 0.5 the strip has 0.5 and the text 0.1, which makes 0.05 on the screen.
 */
const content = {
  opacity: animatedValue.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 0.1, 1] }),
  transform: [
    {
      translateY: animatedValue.interpolate({ inputRange: [0, 0.5, 1], outputRange: [20, 5, 0] }),
    },
  ],
};

/**
 * All conditions must hold. A doubtful lead is held back, but a doubtful flag doesn't hide an
 * outbid or a won lot.
 */
export const hasBidBanner = ({
  bidState,
  lotState,
  auctionType,
  isLeadDoubtful,
}: Pick<BidBannerProps, 'bidState' | 'lotState' | 'auctionType' | 'isLeadDoubtful'>): boolean =>
  bidState !== LotBidStateCode.NoBid &&
  bidState !== LotBidStateCode.Unknown &&
  !(isLeadDoubtful && bidState === LotBidStateCode.CurrentBid) &&
  lotState !== 'Opened' &&
  !isLeadUntold(auctionType, lotState);

/** The strip over a lot's page that tells the client where their bid stands. */
export function BidBanner(props: BidBannerProps) {
  const { bidState, lotState } = props;
  const { width } = useWindowDimensions();
  // Must stay above the early return, as hooks have to run in the same order on each drawing. The
  // animation therefore also runs for a banner that shows nothing.
  useEffect(() => {
    Animated.timing(animatedValue, { toValue: 1, duration: 300, useNativeDriver }).start();
  }, []);
  if (!hasBidBanner(props)) return null;

  // The length decides the text size below. In a window 390 wide there are 374 points: 53 letters
  // count as 371 and keep size 12, 54 count as 378 and get size 10.
  const [label, background] = getBidBannerLabelAndColor(props);
  const isClosed = lotState === 'Closed';
  return (
    <Animated.View
      style={[
        styles.strip,
        {
          top: bidState === LotBidStateCode.IrrevocableBid ? bannerHeight : 0,
          backgroundColor: colorToText(background),
          opacity: animatedValue,
        },
      ]}
    >
      <Animated.View style={[bannerTextContainerStyle, content]}>
        {isClosed && bidState === LotBidStateCode.Won && (
          <Image source={ImageTable.winningPaddle} style={styles.paddle} resizeMode="contain" />
        )}
        <AppText
          // Some languages need many words, and the strip has room for one line.
          size={label.length * 7 > width - 16 ? 10 : 12}
          font={isClosed ? 'BentonSansMedium' : 'BentonSansRegular'}
          color={color.white}
        >
          {label.toUpperCase()}
        </AppText>
      </Animated.View>
    </Animated.View>
  );
}

export const { irrevocableBidPlaced_string } = textsOf('IrrevocableBidBanner');

/** Stands above the other strip, once an irrevocable bid was placed for the client. */
export const IrrevocableBidBanner = () => (
  <View style={[styles.strip, { top: 0, backgroundColor: colorToText('Orange20') }]}>
    <View style={bannerTextContainerStyle}>
      <AppText size={14} font="BentonSansRegular">
        {irrevocableBidPlaced_string()}
      </AppText>
    </View>
  </View>
);

/** The height of one strip. */
export const bannerHeight = 24;

export const bannerTextContainerStyle = {
  flex: 1,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
} as const;

/**
 * Reads bannerHeight while the module loads, so it must stay below that constant. BidBanner may
 * stand above it because it reads the height only when drawn.
 */
const styles = StyleSheet.create({
  paddle: { width: 16, height: 18, marginRight: 8 },
  strip: { position: 'absolute', left: 0, right: 0, height: bannerHeight, overflow: 'hidden' },
});
