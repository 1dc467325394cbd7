/*
 * Turns one event into a row through `getFeedItem` and picks how to draw it: a notice, a box for
 * an absentee bid, a bid with its badge, or a centred line of text. The event's type is asked
 * first, and only then whether the row has an image. Being memoised, an entry is drawn again only
 * when one of its props is no longer identical, so callers should pass the same event objects on.
 */
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { LiveAuctionFeedEvent } from '@/api/liveEvents';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { color, colorToText } from '@/ui/theme';
import { amountText } from './BidOffer';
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
  // Some events have no row and leave nothing in the feed.
  if (!row) return null;
  // This test and the next come before the one for an image, so these two kinds keep their own
  // boxes whatever else the row holds.
  if (event.__typename === 'UpdatedLotSaleroomNotice') return <Notice text={row.message} />;
  if (event.__typename === 'AbsenteeBidAmountReached') {
    return (
      <View style={styles.absentee}>
        <AppText font="BentonSansRegular">{row.message}</AppText>
      </View>
    );
  }
  // A withdrawn bid is not removed: its row stays, and the line about the withdrawal is added
  // below it.
  return (
    <>
      {row.image ? <Bid row={row} currency={currency} /> : <Message row={row} />}
      {row.showUndoLastBid ? (
        <View style={styles.undone}>
          <Message
            row={{ message: StringConstants.thisBidHasBeenWithdrawn(), color: 'StrawberryTwo' }}
          />
        </View>
      ) : null}
    </>
  );
});

/**
 * A row without a colour falls back to Steel.
 */
const Message = ({ row }: { row: FeedRow }) => (
  <AppText
    font="BentonSansRegular"
    color={colorToText(row.color ?? 'Steel')}
    style={styles.message}
  >
    {row.message}
  </AppText>
);

const Notice = ({ text }: { text: string }) => (
  <View>
    <AppText size={10} font="BentonSansRegular" color={color.black80} style={styles.caption}>
      {StringConstants.saleroomNotice()}
    </AppText>
    <View style={styles.notice}>
      <AppText font="BentonSansRegular">{text}</AppText>
    </View>
  </View>
);

/** The user's own bids stand on the right, all others on the left. */
function Bid({ row, currency }: { row: FeedRow; currency: string }) {
  // An own bid is known by its icon and not by the paddle. `getFeedItem` has to use this very
  // entry of the table for it; with another image the bid would move to the left.
  const isOwn = row.image === ImageTable.iconUser;
  const side = isOwn ? styles.right : undefined;
  // The reversed row moves the badge to the right, but does not align the lines inside the column
  // of texts, which is why each of them also gets `side`. The icons of others keep their own
  // colours. A missing amount is shown as 0.
  return (
    <View style={[styles.bid, isOwn && styles.own]}>
      <View style={[styles.badge, isOwn && styles.ownBadge]}>
        <Image
          source={row.image}
          style={styles.icon}
          resizeMode="contain"
          tintColor={isOwn ? color.white : undefined}
        />
      </View>
      <View style={styles.texts}>
        <AppText font="BentonSansMedium" style={side}>
          {row.message}
        </AppText>
        <AppText font="BentonSansRegular" color={color.feedEventBidAmount} style={side}>
          {amountText(row.amount ?? 0, currency)}
        </AppText>
      </View>
    </View>
  );
}

/**
 * A radius of 20 on a side of 40 makes the badge a circle, with the icon of 20 in its middle.
 */
const styles = StyleSheet.create({
  message: { textAlign: 'center' },
  undone: { marginTop: 16 },
  caption: { fontWeight: '600', textAlign: 'center' },
  notice: {
    marginTop: 4,
    paddingTop: 10,
    paddingBottom: 13,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: color.black20,
  },
  absentee: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 4,
    backgroundColor: color.black10,
  },
  bid: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  own: { flexDirection: 'row-reverse' },
  badge: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.transparentPinkishGrayTwo,
  },
  ownBadge: { backgroundColor: color.blue60 },
  icon: { width: 20, height: 20 },
  texts: { gap: 3 },
  right: { textAlign: 'right' },
});
