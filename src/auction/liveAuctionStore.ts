import type { Lot } from '@/api/auction';
import { LiveAuctionFeedQuery, queryEventToSubscriptionEvent } from '@/api/liveFeed';
import { LiveAuctionFeedSubscription, type LiveAuctionFeedEvent } from '@/api/liveEvents';
import { success, type Result } from '@/core/result';
import { getActiveLiveLot, getLot } from './bidding';
import { placeAdvanceBid as sendAdvanceBid, type AdvanceBid } from './bidRequests';
import { handleLiveAuctionFeedEvent } from './liveEventEffects';
import { mergeFeeds, type Feed } from './liveFeedEvents';
import { requireLot } from './lotChanges';
import type { Sale, SaleKind, SaleServices, SaleState } from './sale';
import { saleServices } from './saleServices';
import { createSaleStore } from './saleStore';
import { untilDone } from './untilDone';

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
  const options = { fetchPolicy: 'no-cache', context: { timeLimit: 10_000 } } as const;
  const result = await run(LiveAuctionFeedQuery, { auctionId, lotId }, options);
  if (!result.ok) return result;
  const history = result.value.liveAuctionFeed.flatMap(
    (item) => queryEventToSubscriptionEvent(item) ?? [],
  );
  const state = store.getState();
  if (state.lotId === lotId) store.update({ ...state, feed: mergeFeeds(state.feed, history) });
  return success(undefined);
}

const feedQueries = new WeakMap<LiveSale, ReturnType<typeof untilDone>>();

/** Fetches the current lot's history until it is there, so that the feed has no gap. */
function completeFeed(sale: LiveSale): void {
  const fetchOnce = async () => {
    const { lotId } = sale.store.getState();
    return lotId === undefined || (await fetchFeedOf(sale, lotId)).ok || !sale.isOpen();
  };
  // The answer for another lot or over an earlier connection is not worth waiting for.
  feedQueries.get(sale)?.stop();
  const query = untilDone(fetchOnce);
  feedQueries.set(sale, query);
  query.start();
}

/** What has happened to the last lot is not this one's. */
function turnToLot(sale: LiveSale, lotId: string): void {
  const state = sale.store.getState();
  if (state.lotId === lotId) return;
  sale.store.update({ ...state, lotId, feed: [] });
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

/** A room that is on no lot of its sale begins where the sale is. */
function placeRoom(sale: LiveSale): void {
  const { auction, lotId } = sale.store.getState();
  if (!auction || (lotId !== undefined && getLot(auction, lotId))) return;
  const lot = getActiveLiveLot(auction) ?? getNextLot(auction.lots) ?? auction.lots[0];
  if (lot) changeLotOf(sale, lot.lotId);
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
  onConfirmed: completeFeed,
  moveOn: goToNextLotOf,
  turnToLot,
};

export function createLiveAuctionStore(services: SaleServices) {
  const store = createSaleStore(liveSales, services);
  const { saleOf, getState } = store;
  const getFeed = (auctionId?: string) => getState(auctionId).feed;

  return {
    ...store,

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
  useOpenSale,
} = createLiveAuctionStore(saleServices);
