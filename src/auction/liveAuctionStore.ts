import type { Lot } from '@/api/auction';
import { LiveAuctionFeedQuery, queryEventToSubscriptionEvent } from '@/api/liveFeed';
import { LiveAuctionFeedSubscription, type LiveAuctionFeedEvent } from '@/api/liveEvents';
import { success, type Result } from '@/core/result';
import { shortLimit } from '@/core/timeLimit';
import { getActiveLiveLot, getLot } from './bidding';
import { placeAdvanceBid as sendAdvanceBid, type AdvanceBid } from './bidRequests';
import { handleLiveAuctionFeedEvent, isOver } from './liveEventEffects';
import { mergeFeeds, type Feed } from './liveFeedEvents';
import { requireLot } from './lotChanges';
import type { Sale, SaleKind, SaleServices, SaleState } from './sale';
import { saleServices } from './saleServices';
import { createSaleStore } from './saleStore';
import { retryUntilDone } from './retryUntilDone';

/** The live sales that screens are showing, each with the lot that its room is on. */

export type LiveAuctionStoreState = SaleState & {
  /** What has happened to the current lot, the latest first. */
  feed: Feed;
};

type LiveSale = Sale<LiveAuctionStoreState>;

/** The lot to show next: a reopened one, else an open one, else the first to come by its number. */
export function getNextLot(lots: Lot[]): Lot | undefined {
  let next: Lot | undefined;
  for (const lot of lots) {
    if (lot.withdrawn) continue;
    if (lot.state === 'ReOpenable') return lot;
    // An open lot behind a published one has been passed over.
    if (lot.state === 'Opened' && !next) return lot;
    const isSooner = !next || (next.lotNr ?? Infinity) > (lot.lotNr ?? Infinity);
    if (lot.state === 'Published' && isSooner) next = lot;
  }
  return next;
}

async function fetchFeedOf(
  { auctionId, run, store }: LiveSale,
  lotId: string,
): Promise<Result<void>> {
  const options = { fetchPolicy: 'no-cache', context: { timeLimit: shortLimit } } as const;
  const result = await run(LiveAuctionFeedQuery, { auctionId, lotId }, options);
  if (!result.ok) return result;
  const history = result.value.liveAuctionFeed.flatMap(
    (item) => queryEventToSubscriptionEvent(item) ?? [],
  );
  const state = store.getState();
  if (state.lotId === lotId) store.update({ ...state, feed: mergeFeeds(state.feed, history) });
  return success(undefined);
}

const feedQueries = new WeakMap<LiveSale, ReturnType<typeof retryUntilDone>>();

/** Fetches the current lot's history until it is there, so that the feed has no gap. */
function completeFeed(sale: LiveSale): void {
  const fetchOnce = async () => {
    const { lotId } = sale.store.getState();
    return lotId === undefined || (await fetchFeedOf(sale, lotId)).ok || !sale.isOpen();
  };
  // The answer for another lot or over an earlier connection is not worth waiting for.
  feedQueries.get(sale)?.stop();
  const query = retryUntilDone(fetchOnce);
  feedQueries.set(sale, query);
  query.start();
}

function turnToLot(sale: LiveSale, lotId: string): void {
  const state = sale.store.getState();
  // What is remembered of a sale that nobody has followed since may be over.
  const autoAdvance = sale.isOpen() && !isOver(state.auction, lotId);
  if (state.lotId === lotId) return sale.store.update({ ...state, autoAdvance });
  // What has happened to the last lot is not this one's.
  sale.store.update({ ...state, lotId, autoAdvance, feed: [] });
  // A sale that is still to be connected asks for it then.
  if (state.subscriptionConnected) completeFeed(sale);
}

function changeLotOf(sale: LiveSale, lotId: string): void {
  const { auction, lotId: current } = sale.store.getState();
  if (lotId === current) return;
  requireLot(auction, lotId);
  turnToLot(sale, lotId);
}

function goToNextLotOf(sale: LiveSale, lotId: string): void {
  const { auction, lotId: current } = sale.store.getState();
  const next = lotId === current && auction ? getNextLot(auction.lots) : undefined;
  if (next) changeLotOf(sale, next.lotId);
}

/**
 * A room that is on no lot of its sale begins where the sale is. One whose lot was closed or
 * withdrawn unheard goes on from there.
 */
function placeRoom(sale: LiveSale): string | undefined {
  const state = sale.store.getState();
  const { auction, lotId, autoAdvance } = state;
  if (!auction) return undefined;
  if (lotId === undefined || !getLot(auction, lotId)) {
    const lot = getActiveLiveLot(auction) ?? getNextLot(auction.lots) ?? auction.lots[0];
    if (lot) changeLotOf(sale, lot.lotId);
  } else if (isOver(auction, lotId)) return autoAdvance ? lotId : undefined;
  else if (!autoAdvance) sale.store.update({ ...state, autoAdvance: true });
  return undefined;
}

/** How many rooms of a sale are open: links and lists lead from one to other lots of its sale. */
const openRooms = new WeakMap<LiveSale, number>();

/** Gives what is to be done when the room closes: the one beneath it is to be where it would be. */
function enterRoomOf(sale: LiveSale): () => void {
  const { lotId, autoAdvance } = sale.store.getState();
  const roomsBeneath = openRooms.get(sale) ?? 0;
  openRooms.set(sale, roomsBeneath + 1);
  return () => {
    openRooms.set(sale, (openRooms.get(sale) ?? 1) - 1);
    if (roomsBeneath === 0 || lotId === undefined) return;
    turnToLot(sale, lotId);
    if (autoAdvance && isOver(sale.store.getState().auction, lotId)) goToNextLotOf(sale, lotId);
  };
}

const liveSales: SaleKind<
  LiveAuctionStoreState,
  { liveAuctionFeed: { auctionId: string; fragment: LiveAuctionFeedEvent } }
> = {
  type: 'Live',
  initialState: { subscriptionConnected: false, hasSubscriptionError: false, feed: [] },
  subscription: LiveAuctionFeedSubscription,
  effectOf: (state, { liveAuctionFeed: { fragment } }) =>
    handleLiveAuctionFeedEvent(state, fragment),
  patience: 5,
  restsInBackground: true,
  isKept: true,
  onAnswer: placeRoom,
  fetchMore: completeFeed,
  moveOn: goToNextLotOf,
  turnToLot,
};

export function createLiveAuctionStore(services: SaleServices) {
  const store = createSaleStore(liveSales, services);
  const { saleOf, getState } = store;
  const getFeed = (auctionId?: string) => getState(auctionId).feed;

  return {
    ...store,

    /** For a room, before it turns to its lot. */
    enterRoom: (auctionId: string) => enterRoomOf(saleOf(auctionId)),

    changeLot: (lotId: string, auctionId?: string) => changeLotOf(saleOf(auctionId), lotId),
    goToNextLot: (lotId: string, auctionId?: string) => goToNextLotOf(saleOf(auctionId), lotId),
    fetchFeed: (auctionId: string, lotId: string) => fetchFeedOf(saleOf(auctionId), lotId),

    getAllSaleroomNotice: (auctionId?: string) =>
      getFeed(auctionId).filter((event) => event.__typename === 'UpdatedLotSaleroomNotice'),

    getPreviousFeedItem: (auctionId?: string): LiveAuctionFeedEvent | undefined =>
      getFeed(auctionId)[1],

    /** The bid, or the confirmation of a sale, that came right before an event. */
    getPreviousFeedItemBySeqNr: (seqNr: number | undefined, auctionId?: string) =>
      seqNr === undefined
        ? undefined
        : getFeed(auctionId).find(
            (event) =>
              (event.__typename === 'BidOnLot' ||
                event.__typename === 'AdminBid' ||
                event.__typename === 'ConfirmLotSaleResult') &&
              event.seqNr === seqNr - 1,
          ),

    placeAdvanceBid: (auctionId: string, bid: AdvanceBid) => sendAdvanceBid(saleOf(auctionId), bid),
  };
}

export const {
  register,
  unregister,
  fetchAuction,
  fetchFeed,
  enterRoom,
  changeLot,
  goToNextLot,
  reconnect,
  enrollInAuction,
  placeBid,
  placeAdvanceBid,
  getState,
  getAuction,
  getAllSaleroomNotice,
  getPreviousFeedItem,
  getPreviousFeedItemBySeqNr,
  useSale,
  useIsCaughtUp,
  useOpenSale,
} = createLiveAuctionStore(saleServices);
