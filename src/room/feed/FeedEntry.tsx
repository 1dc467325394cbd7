/*
 * Draws one sale-room event as an entry of the feed. `FeedEntry` asks `getFeedItem` for a row of
 * plain facts, then chooses a layout: a captioned box for a notice, a small box for an absentee
 * message, and otherwise a bid or a centred line. The presence of an image in the row is what
 * sends it to `Bid`, which in turn reads from that image on which side the bid stands. The wording
 * is decided in `getFeedItem`; this code adds the notice caption, the withdrawal line and the
 * loading text.
 */
import { memo } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { LiveAuctionFeedEvent } from '@/api/liveEvents';
import { StringConstants } from '@/localisation/stringConstants';
import { ImageTable } from '@/ui/images';
import { LightImage, LightText, LightView } from '@/ui/light';
import { color, colorToText, fontFamily } from '@/ui/theme';
import { amountText } from '../bidBar/BidOffer';
import { getFeedItem, type FeedRow } from './feedItem';

type FeedEntryProps = {
  event: LiveAuctionFeedEvent;
  /** The bid, or the confirmation of a sale, right before it. */
  previous: LiveAuctionFeedEvent | undefined;
  lotNr: number | undefined;
  paddleId: number | undefined;
  currency: string;
};

/** One event of the sale room. */
export const FeedEntry = memo(function FeedEntry(props: FeedEntryProps) {
  const { event, previous, lotNr, paddleId, currency } = props;
  const row = getFeedItem(event, previous, lotNr, paddleId, currency);
  // Kinds without a description, and an absentee message whose event has `isLeader` set, give no
  // row and so take up no space.
  if (!row) return null;
  const { message, image } = row;
  // The two boxed kinds return early, so the colour, image and undo flag of their rows are not
  // looked at.
  if (event.__typename === 'UpdatedLotSaleroomNotice') {
    return (
      <LightView>
        <LightText style={styles.caption}>{StringConstants.saleroomNotice()}</LightText>
        <LightView style={styles.notice}>
          <LightText style={styles.text}>{message}</LightText>
        </LightView>
      </LightView>
    );
  }
  if (event.__typename === 'AbsenteeBidAmountReached') {
    return (
      <LightView style={styles.absentee}>
        <LightText style={styles.text}>{message}</LightText>
      </LightView>
    );
  }
  // A row without a colour falls back to Steel: an opened lot is drawn in Steel, a sold one in its
  // own LighterTan.
  const said = image ? (
    <Bid row={row} image={image} currency={currency} />
  ) : (
    <LightText style={{ ...styles.message, color: colorToText(row.color ?? 'Steel') }}>
      {message}
    </LightText>
  );
  // The extra line belongs to the earlier bid, not to this one: a reactive bid of 5,000 right
  // after a room bid of 5,000 is drawn normally, with the withdrawal text beneath it.
  return row.showUndoLastBid ? (
    <LightView style={styles.pair}>
      {said}
      <LightText style={styles.undone}>{StringConstants.thisBidHasBeenWithdrawn()}</LightText>
    </LightView>
  ) : (
    said
  );
});

type BidProps = { row: FeedRow; image: ImageSourcePropType; currency: string };

/** The user's own bids stand on the right, all others on the left. */
function Bid({ row, image, currency }: BidProps) {
  // Ownership is read from the icon, so `getFeedItem` must keep giving `iconUser` to the user's
  // own bids alone. Another bidder's bid that displaced the user's carries the gavel and therefore
  // stands on the left.
  const isOwn = image === ImageTable.iconUser;
  const style = isOwn ? ownBid : othersBid;
  // Only an undefined amount shows the loading text; an amount of 0 is still formatted as money.
  return (
    <LightView style={style.row}>
      <LightView style={style.badge}>
        <LightImage source={image} size={20} isWhite={isOwn} />
      </LightView>
      <LightView style={styles.texts}>
        <LightText style={style.message}>{row.message}</LightText>
        <LightText style={style.amount}>
          {row.amount === undefined ? StringConstants.loading() : amountText(row.amount, currency)}
        </LightText>
      </LightView>
    </LightView>
  );
}

const regular = { fontFamily: fontFamily.bentonSansRegular, fontSize: 14 } as const;
const medium = { fontFamily: fontFamily.bentonSansMedium, fontSize: 14 } as const;
const message = { ...regular, textAlign: 'center' } as const;

const styles = {
  text: { ...regular, color: color.black90 },
  message,
  undone: { ...message, color: color.strawberryTwo },
  pair: { gap: 16 },
  caption: { ...message, fontSize: 10, fontWeight: '600', color: color.black80 },
  notice: {
    marginTop: 4,
    paddingTop: 10,
    paddingBottom: 13,
    paddingLeft: 16,
    paddingRight: 16,
    borderRadius: 8,
    backgroundColor: color.black20,
  },
  absentee: {
    paddingTop: 8,
    paddingBottom: 8,
    paddingLeft: 16,
    paddingRight: 16,
    borderRadius: 4,
    backgroundColor: color.black10,
  },
  texts: { flexShrink: 1, gap: 3 },
} as const;

/**
 * Both sides share one element order, badge first and texts second. `row-reverse` moves the badge
 * to the right edge without a second layout, and `textAlign` has to be passed to match it.
 */
const bidStyles = (
  flexDirection: 'row' | 'row-reverse',
  textAlign: 'left' | 'right',
  badgeColor: string,
) =>
  ({
    row: { flexDirection, alignItems: 'center', gap: 10 },
    badge: {
      width: 40,
      height: 40,
      borderRadius: 20,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: badgeColor,
    },
    message: { ...medium, textAlign, color: color.black90 },
    amount: { ...regular, textAlign, color: color.feedEventBidAmount },
  }) as const;

const othersBid = bidStyles('row', 'left', color.transparentPinkishGrayTwo);
const ownBid = bidStyles('row-reverse', 'right', color.blue60);
