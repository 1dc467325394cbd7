/*
 * Decides which sale-room events are told and in what words. `getShownFeed` filters a newest-first
 * feed with `isTold`, keeps one notice at most and may put a waiting entry in front. For a single
 * event, `getFeedItem` looks up its description in `rows` by `__typename`, hands it a scene with
 * the previous event and an ownership test, and adds the amount to rows that carry an image.
 * Nothing is stored between calls, so the caller has to supply the right previous event for
 * displaced bids and reopened lots to be recognised.
 */
import type { ImageSourcePropType } from 'react-native';
import type { Lot } from '@/api/auction';
import type { LiveAuctionFeedEvent } from '@/api/liveEvents';
import type { ColorName } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { ImageTable } from '@/ui/images';
import { formatAmount } from '@/utils';

type Kind = LiveAuctionFeedEvent['__typename'];
/**
 * Picks the one member of the union with the given `__typename`, so that each description in
 * `rows` sees the fields of its own event.
 */
type EventOf<Each extends Kind> = Extract<LiveAuctionFeedEvent, { __typename: Each }>;

/** What the room says of an event. */
export type FeedRow = {
  /**
   * Marks the row as a bid: `getFeedItem` adds an amount only when this is set.
   */
  image?: ImageSourcePropType;
  message: string;
  /**
   * Stays undefined for a bid whose amount isn't known yet, and for rows that aren't bids.
   */
  amount?: number;
  color?: ColorName;
  /** A second line tells that the bid before, of the same amount, has been displaced. */
  showUndoLastBid?: boolean;
};

type Scene = {
  /** The bid, or the confirmation of a sale, right before the event. */
  previous?: LiveAuctionFeedEvent;
  /**
   * Is 0 when the caller doesn't know the number.
   */
  lotNr: number;
  currency: string;
  isOwn: (event: LiveAuctionFeedEvent | undefined) => boolean;
};

const texts = textsOf('AuctionRoomFeed');
const { iconGavel, iconOnline, iconPaddle, iconPhone, iconUser } = ImageTable;

/** Whether a bid took the place of the one before it, which had offered as much. */
const displaces = (
  { currentBid }: { currentBid?: number },
  previous: LiveAuctionFeedEvent | undefined,
  ...kinds: ('BidOnLot' | 'AdminBid')[]
) =>
  currentBid !== undefined &&
  kinds.some((kind) => previous?.__typename === kind && previous.currentBid === currentBid);

const displacing = (message: string, image = iconGavel): FeedRow => ({
  image,
  message,
  showUndoLastBid: true,
});

/**
 * Uses the gavel for both wordings, so the bid isn't ascribed to the user or to a channel.
 */
const advanceOrBid = (isAdvance: boolean): FeedRow => ({
  image: iconGavel,
  message: isAdvance ? StringConstants.advanceBid() : StringConstants.bid(),
});

const nextBid = (amount: number, currency: string): FeedRow => ({
  message: StringConstants.nextBidWithAmount({ amountString: formatAmount(amount), currency }),
});

/** Kinds without an entry are not told. */
const rows: { [Each in Kind]?: (event: EventOf<Each>, scene: Scene) => FeedRow } = {
  ClosedLot: ({ sold }) =>
    sold
      ? { message: StringConstants.soldExclamation(), color: 'LighterTan' }
      : { message: StringConstants.lotClosed() },
  ConsignorBid: (event, { previous, isOwn }) => {
    // Only an equal `BidOnLot` counts as displaced here. After a room bid of the same 5000, a
    // consignor bid reads as a plain bid.
    if (!displaces(event, previous, 'BidOnLot')) return advanceOrBid(event.isAdvance);
    return displacing(
      isOwn(previous) ? StringConstants.bidAheadOfYou() : StringConstants.bidAheadOfLast(),
    );
  },
  BidOnLot: (event, { isOwn }) => {
    // Ownership is tested before `isAdvance`, so the user's own advance bid still reads as their
    // bid.
    if (isOwn(event)) return { image: iconUser, message: StringConstants.yourBid() };
    return event.isAdvance
      ? advanceOrBid(true)
      : { image: iconOnline, message: StringConstants.online() };
  },
  ReactiveBid: (event, { previous, isOwn }) => {
    // The owner of the displaced bid is asked first, because losing the place matters more to the
    // user than who took it. With paddle 7, a reactive bid of 5000 by paddle 8 after paddle 7's
    // 5000 reads as ahead of you; one by paddle 7 after a room bid of 5000 reads as the user's bid
    // ahead of the last.
    if (displaces(event, previous, 'BidOnLot', 'AdminBid')) {
      if (isOwn(previous)) return displacing(StringConstants.bidAheadOfYou());
      return isOwn(event)
        ? displacing(StringConstants.yourBidAheadOfLast(), iconUser)
        : displacing(StringConstants.bidAheadOfLast());
    }
    if (isOwn(event)) return { image: iconUser, message: StringConstants.yourBid() };
    return advanceOrBid(event.isAdvance);
  },
  // Every type other than Phone, including a missing one, is told as a bid from the room.
  AdminBid: ({ bidType }) =>
    bidType === 'Phone'
      ? { image: iconPhone, message: StringConstants.phone() }
      : { image: iconPaddle, message: StringConstants.room() },
  AbsenteeBidAmountReached: ({ bidAmount }, { currency }) => ({
    message: texts.absenteeBidAheadOfYours_string({ amount: formatAmount(bidAmount), currency }),
  }),
  // The event itself doesn't say whether the lot was open before. A sale confirmation right before
  // it is what makes it a reopening.
  OpenedLot: (_event, { previous, lotNr }) => ({
    message:
      previous?.__typename === 'ConfirmLotSaleResult'
        ? StringConstants.lotIsReopendForBidding()
        : StringConstants.lotIsNowOpenForBidding({ lotNr }),
  }),
  ConfirmLotSaleResult: () => ({ message: StringConstants.lotIsClosing() }),
  ReOpenableLot: () => ({ message: StringConstants.lotIsReopening() }),
  StartingBidUpdated: ({ startingBid }, { currency }) => nextBid(startingBid, currency),
  AdjustBidAsk: ({ customBidAsk }, { currency }) => nextBid(customBidAsk, currency),
  FairWarningLot: () => ({ message: StringConstants.fairWarning(), color: 'SquashYellowTwo' }),
  AdminUndoBid: () => ({
    message: StringConstants.thisBidHasBeenWithdrawn(),
    color: 'StrawberryTwo',
  }),
  // Any change other than Withdrawn is told as a reinstatement.
  LotWithdrawnStateChanged: ({ withdrawnStateChange }, { lotNr }) => ({
    message:
      withdrawnStateChange === 'Withdrawn'
        ? texts.lotNrHasBeenWithdrawn_string({ lotNr })
        : texts.lotNrHasBeenReinstated_string({ lotNr }),
    color: 'Navy100',
  }),
  CommentOnLot: ({ comment }) => ({ message: comment }),
  UpdatedLotSaleroomNotice: ({ notice }) => ({ message: notice }),
};

/** Whether the feed has anything to say of an event. */
export const isTold = (event: LiveAuctionFeedEvent): boolean =>
  event.__typename in rows && !(event.__typename === 'AbsenteeBidAmountReached' && event.isLeader);

export function getFeedItem(
  event: LiveAuctionFeedEvent,
  previous: LiveAuctionFeedEvent | undefined,
  lotNr: number | undefined,
  paddleId: number | undefined,
  currency: string,
): FeedRow | undefined {
  // TypeScript can't tie the looked-up description to the type of this event, hence the cast. It
  // holds because the key is the event's own `__typename`.
  const describe = rows[event.__typename] as
    ((event: LiveAuctionFeedEvent, scene: Scene) => FeedRow) | undefined;
  if (!describe || !isTold(event)) return undefined;
  // An unknown paddle must match nothing; without the undefined checks, a user without a paddle
  // would own every bid that lacks a number. Room bids may have no `paddleId` at all, which the
  // `in` test covers.
  const isOwn = (bid: LiveAuctionFeedEvent | undefined) =>
    bid !== undefined && paddleId !== undefined && 'paddleId' in bid && bid.paddleId === paddleId;
  const row = describe(event, { previous, lotNr: lotNr ?? 0, currency, isOwn });
  // The image test keeps amounts off plain messages even if their event has a `currentBid`. The
  // row is copied rather than changed.
  return row.image && 'currentBid' in event ? { ...row, amount: event.currentBid } : row;
}

/** What stands in the feed before the lot is offered. */
const waitingEntry = (): LiveAuctionFeedEvent => ({
  __typename: 'CommentOnLot',
  lotId: '',
  seqNr: undefined,
  comment: StringConstants.waitingForLotToOpen(),
});

/** The events that are listed, newest first: of several notices only the latest holds. */
export function getShownFeed(
  feed: readonly LiveAuctionFeedEvent[],
  lotState: Lot['state'] | undefined,
): LiveAuctionFeedEvent[] {
  // The feed runs newest first, so the first notice found is the latest one.
  const notice = feed.find((event) => event.__typename === 'UpdatedLotSaleroomNotice');
  // Notices are compared by identity, so two with the same text are still told apart and the older
  // one is dropped.
  const shown = feed.filter((event) =>
    event.__typename === 'UpdatedLotSaleroomNotice'
      ? event === notice && event.notice !== ''
      : isTold(event),
  );
  // The waiting entry is decided after filtering: a feed holding only untold events counts as
  // empty.
  return optionallyAddWatingMessageToFeed(shown, lotState);
}

/** Lots of which an empty feed only tells that it isn't there yet. */
const hasBeenOpened = (state: Lot['state'] | undefined) =>
  state === 'Opened' || state === 'ConfirmSaleResult' || state === 'Closed';

/**
 * A published lot gets the waiting entry in front of whatever is there. In other states it appears
 * only while the feed is empty and the lot is not known to have been opened, so an empty
 * ReOpenable lot or an unknown state shows it and an empty Closed one doesn't. Without it, the
 * given array itself is returned.
 */
export const optionallyAddWatingMessageToFeed = (
  feed: LiveAuctionFeedEvent[],
  lotState: Lot['state'] | undefined,
): LiveAuctionFeedEvent[] =>
  lotState === 'Published' || (feed.length === 0 && !hasBeenOpened(lotState))
    ? [waitingEntry(), ...feed]
    : feed;

/** The sale numbers its events; one without a number is known by its content. */
export const feedKeyExtractor = (event: LiveAuctionFeedEvent): string =>
  'seqNr' in event && event.seqNr !== undefined
    ? `${event.__typename} ${event.seqNr}`
    : JSON.stringify(event);
