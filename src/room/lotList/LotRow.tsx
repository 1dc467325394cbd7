/*
 * Draws one lot in the sale-room list. The lot's state, or its withdrawal, selects a `RowKind`, a
 * record holding the colours, the labels allowed and functions for the bottom line and note.
 * `LotRow` lays these out around the picture and titles, and `Label` adds the user's own stake if
 * the row's kind allows it and the room has caught up. To change how a state looks, change its
 * record; the layout doesn't branch on the state itself.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Auction, Lot } from '@/api/auction';
import {
  getAuctionRoomBrowseLotsLabel,
  getLotEstimate,
  isEstimateTold,
  type BrowseLotsLabel,
} from '@/auction/bidding';
import { isUnknown } from '@/auction/unknown';
import { AuctionRoomStrings, StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { getLotCreators, getTitleLines } from '@/lots/lotCreators';
import { AppText } from '@/ui/AppText';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { capitalizeEachWord, formatAmount, generateBrightspotImageUrl, toCapitals } from '@/utils';
import { amountText } from '../bidBar/BidOffer';
import { priceText } from '../priceText';
import { lotWithNumber } from '../roomFacts';

const texts = textsOf('AuctionRoomBrowseLots');

type Facts = { lot: Lot; currency: string };

/** How the lots of a state look, and what the list says of them. */
type RowKind = {
  /**
   * Set inline on the row, since it depends on the kind and not on the style sheet.
   */
  background: string;
  titleColor: string;
  textColor: string;
  /**
   * The labels that may appear in such a row; an empty list hides them all.
   */
  labels: BrowseLotsLabel['kind'][];
  isLive?: boolean;
  /**
   * A function, because the text depends on the lot and its currency and is made anew at each
   * render.
   */
  bottomLine: (facts: Facts) => string;
  /**
   * Passed uncalled, so the text is looked up when the row renders and not when the module loads.
   */
  note?: () => string;
};

/**
 * An estimate upon request is answered first, so its amounts are never formatted, whatever they
 * hold.
 */
function estimateLine({ lot: { estimates }, currency }: Facts): string {
  if (estimates.uponRequestOnly) return texts.estimateUponRequest_string();
  if (!isEstimateTold(estimates)) return '';
  return `${texts.estimate_string()}: ${getLotEstimate(estimates, currency)}`;
}

const currentBidLine = ({ lot, currency }: Facts) =>
  `${StringConstants.currentBid()}: ${priceText(lot, currency)}`;

const finalBidLine = (facts: Facts) => {
  const { sold, premiums } = facts.lot;
  // Has to come before the price is read: a sold lot whose price is still unknown would otherwise
  // fall through to the estimate, as if there were no final price to wait for.
  if (sold && isUnknown(facts.lot, 'premiums.finalPrice')) return StringConstants.loading();
  // The final bid needs both a sale and a price. An unsold lot shows its estimate even if a price
  // is present, and so does a sold lot whose price is known to be absent.
  return sold && premiums.finalPrice !== undefined
    ? `${texts.finalBid_string()}: ${amountText(premiums.finalPrice, facts.currency)}`
    : estimateLine(facts);
};

/**
 * The base of the next three kinds, which spread it and override a few fields. A change here
 * reaches them wherever they don't override it.
 */
const published: RowKind = {
  background: color.white,
  titleColor: color.black90,
  textColor: color.black80,
  labels: ['AbsenteeBid'],
  bottomLine: estimateLine,
};
/**
 * Keeps the absentee label of the base, so the user still sees that bid while the lot is live.
 */
const opened: RowKind = {
  ...published,
  background: color.whiteSix,
  isLive: true,
  bottomLine: currentBidLine,
};
/**
 * Replaces the absentee label by the outcome: once a lot is closed, only won or lost is of
 * interest.
 */
const closed: RowKind = {
  ...published,
  titleColor: color.grey60,
  textColor: color.grey60,
  labels: ['Won', 'Lost'],
  bottomLine: finalBidLine,
};
const reOpenable: RowKind = {
  ...published,
  bottomLine: currentBidLine,
  note: AuctionRoomStrings.reopeningLot,
};
/**
 * Written out in full rather than spread, so changes to `published` don't reach it. It shows
 * neither labels nor an estimate.
 */
const withdrawn: RowKind = {
  background: color.black10,
  titleColor: color.black60,
  textColor: color.black80,
  labels: [],
  bottomLine: StringConstants.lotWithdrawn_string,
};

/**
 * Being partial, it may lack a state; `LotRow` then draws nothing. Withdrawal is not a state here
 * and is handled before the lookup.
 */
const kinds: Partial<Record<Lot['state'], RowKind>> = {
  Published: published,
  Opened: opened,
  ConfirmSaleResult: opened,
  Closed: closed,
  ReOpenable: reOpenable,
};

type LotRowProps = Facts & {
  saleState: Auction['state'];
  /** Before, nobody knows what has become of the user's bids. */
  isCaughtUp: boolean;
  useCreatorSplit: boolean;
  onPress: (lot: Lot) => void;
};

/** A lot in the list of the sale room, with what has come of it for the user. */
export const LotRow = memo(function LotRow(props: LotRowProps) {
  // Hooks must run in the same order on every render, so this stands before the early return.
  const sides = useSideSpacing();
  const { lot, currency, useCreatorSplit, onPress } = props;
  // Withdrawal outranks the state: a lot that is Opened and withdrawn gets the withdrawn look and
  // no live dot.
  const kind = lot.withdrawn ? withdrawn : kinds[lot.state];
  if (!kind) return null;
  const [title, secondTitle] = getTitleLines(lot, getLotCreators(lot, useCreatorSplit));
  // A withdrawn lot loses both marks of a premium lot, the coloured edge and the text beside its
  // number.
  const isPremium = lot.premium && !lot.withdrawn;
  return (
    <Touchable
      style={[
        styles.row,
        sides.padding,
        { backgroundColor: kind.background },
        isPremium && styles.premium,
      ]}
      pressedStyle={styles.unchanged}
      onPress={() => onPress(lot)}
    >
      <View style={[styles.picture, lot.withdrawn && styles.faded]}>
        <QuorlensImage imageUrl={generateBrightspotImageUrl('lot', lot.imageId, 'small')} />
      </View>
      <View style={styles.texts}>
        <View style={styles.line}>
          <AppText size={12} font="BentonSansRegular" color={color.black60} style={styles.medium}>
            {`${toCapitals(lotWithNumber(lot))} ${isPremium ? `| ${texts.premiumLot_string()}` : ''}`}
          </AppText>
          {kind.isLive ? <RedDotLiveIndicator /> : null}
          <Label {...props} shown={kind.labels} />
        </View>
        <AppText numberOfLines={1} font="BentonSansMedium" color={kind.titleColor}>
          {title}
        </AppText>
        {secondTitle ? (
          <AppText numberOfLines={1} font="BentonSansRegular" color={kind.titleColor}>
            {secondTitle}
          </AppText>
        ) : null}
        <View style={styles.foot}>
          <AppText font="BentonSansRegular" color={kind.textColor}>
            {kind.bottomLine({ lot, currency })}
          </AppText>
          {kind.note ? (
            <AppText font="BentonSansRegular" color={color.squashYellowTwo}>
              {kind.note()}
            </AppText>
          ) : null}
        </View>
      </View>
    </Touchable>
  );
});

/**
 * The dot has no text of its own, so the role and label are what make it known to screen readers.
 */
const RedDotLiveIndicator = () => (
  <View
    role="img"
    accessibilityLabel={AuctionRoomStrings.live()}
    testID="RedDotLiveIndicator"
    style={styles.live}
  />
);

type LabelProps = Pick<LotRowProps, 'lot' | 'currency' | 'saleState' | 'isCaughtUp'> & {
  shown: BrowseLotsLabel['kind'][];
};

/** What the user has to do with the lot, where the row's kind has a place for it. */
function Label({ lot, currency, saleState, isCaughtUp, shown }: LabelProps) {
  const label = getAuctionRoomBrowseLotsLabel(saleState, lot);
  // Until the room has caught up, the outcome may still change, so no label is shown. After that
  // the row's kind decides: an absentee label on a closed lot is dropped, because `closed` lists
  // only Won and Lost.
  if (!isCaughtUp || !shown.includes(label.kind)) return null;
  // The last branch stands for Lost without testing for it. That holds because the check above
  // lets through only kinds named in a row's `labels`, which are AbsenteeBid, Won and Lost. A new
  // kind listed there needs its own branch, or it would read as a loss.
  const [text, textColor]: [ReactNode, string] =
    label.kind === 'AbsenteeBid'
      ? [
          texts.yourAbsenteeBid_string({ amount: formatAmount(label.amount), currency }),
          color.black80,
        ]
      : label.kind === 'Won'
        ? [capitalizeEachWord(texts.youHaveWonThisLot_string()), color.navy100]
        : [capitalizeEachWord(texts.youHaveLostThisLot_string()), color.black80];
  return (
    <AppText
      size={12}
      font="BentonSansRegular"
      color={textColor}
      style={[styles.label, label.kind !== 'AbsenteeBid' && styles.medium]}
    >
      {text}
    </AppText>
  );
}

/**
 * `texts` takes the width left beside the picture, which gives the one-line titles a bound to be
 * cut at. Within the top line, `label` fills the remaining space and aligns right, so it ends at
 * the row's edge whatever the length of the lot number.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 16,
  },
  premium: { borderRightWidth: 6, borderRightColor: color.lighterTan },
  unchanged: {},
  picture: { width: 42, height: 42 },
  faded: { opacity: 0.4 },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center' },
  foot: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  medium: { fontWeight: '500' },
  label: { flex: 1, textAlign: 'right' },
  live: {
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: color.red60,
    boxShadow: `0 0 5px ${color.red60}59`,
  },
});
