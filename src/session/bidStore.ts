// No screen uses this store. How the client stands on a lot is told by `auction/ownBids.ts`; the lists of
// My Bids stand in `collections/myBids`.

import { auctionStateFromJs } from '@/api/auction';
import { BidsV2Query, type BidsV2Item } from '@/api/myAccount';
import {
  captureException,
  captureExceptionWithErrorMessage,
  codeLocation,
} from '@/core/errors/errorReporting';
import { now } from '@/core/dates';
import { moment } from '@/core/moment';
import { MakeStore } from '@/core/stores/makeStore';
import { signedOut } from './events';
import { runOperation } from './graphqlClient';
import { sessionGuard } from './sessionCounter';

/** The client's bids in one sale with one bidding account. */
export type BidGroup = { auction: BidAuction; bids: BidsV2Item[] };

type BidAuction = ReturnType<typeof auctionOf>;

type BidStoreState = {
  activeBids: BidGroup[];
  wonBids: BidGroup[];
  lostBids: BidGroup[];
  bidsLoading: boolean;
  isError: boolean;
};

export const initialState: BidStoreState = {
  activeBids: [],
  wonBids: [],
  lostBids: [],
  bidsLoading: false,
  isError: false,
};

export const InternalStore = MakeStore({ initialState });
export const getState = InternalStore.getState;
export const register = (id: string, callback: (state: BidStoreState) => void) =>
  InternalStore.register({ id, callback });
export const unregister = (id: string) => InternalStore.unregister({ id });
export const clearStore = () => InternalStore.update(initialState);
export const setBidsError = (isError: boolean) => InternalStore.update({ ...getState(), isError });

// Signing in emits this as well as signing out, so a new client starts with empty lists. The reset
// also ends bidsLoading, which a load from the ended session no longer does itself.
signedOut.subscribe(clearStore);

const filters = {
  Active: { text: 'active-bid', bidStatus: 'ACTIVE' },
  Won: { text: 'won-bid', bidStatus: 'WON' },
  Lost: { text: 'lost-bid', bidStatus: 'LOST' },
} as const;
type BidFilter = keyof typeof filters;

export const bidFiltersToJs = (filter: BidFilter) => filters[filter].text;
/**
 * Gives undefined for a text that belongs to no filter.
 */
export const bidFiltersFromJs = (text: string) =>
  (Object.keys(filters) as BidFilter[]).find((filter) => filters[filter].text === text);

/** Bids of named sales first, each part in its own order. */
export const sortBidsByDataIntegrity = (bids: BidsV2Item[]) => [
  ...bids.filter(({ auctionName }) => auctionName),
  ...bids.filter(({ auctionName }) => !auctionName),
];

const auctionOf = (bid: BidsV2Item) => ({
  auctionStartDate: bid.auctionDates.start,
  auctionEndDate: bid.auctionDates.end_,
  auctionLocation: bid.auctionLocation,
  accountId: bid.accountId,
  auctionId: bid.auctionId,
  auctionName: bid.auctionName,
  auctionType: bid.auctionType,
  bidSource: bid.bidSource,
  state: bid.auctionState === undefined ? undefined : auctionStateFromJs(bid.auctionState),
  useCreatorSplit: bid.useCreatorSplit,
});

/**
 * A bid without a status fits no filter. It is reported on each check, so one load by getBids,
 * which filters three times, reports it three times.
 */
function matches(bid: BidsV2Item, filter: BidFilter) {
  if (bid.bidStatus === undefined) {
    captureExceptionWithErrorMessage(
      'BidStore filtering - Missing bidStatus information',
      'warning',
      undefined,
      codeLocation('BidStore-Calvoro', 'decodePayload'),
    );
  }
  return bid.bidStatus === filters[filter].bidStatus;
}

export function getBidsByAuction(bids: BidsV2Item[], filter: BidFilter): BidGroup[] {
  // A Map keeps the order in which keys first appear. As named bids are sorted to the front,
  // groups with a named sale lead, and the first bid of a group has a name if any of its bids
  // does.
  const groups = new Map<string, BidsV2Item[]>();
  for (const bid of sortBidsByDataIntegrity(bids)) {
    // Serialising the pair keeps the ids apart: sale 1 with account 23 and sale 12 with account 3
    // would both read 123 if simply joined.
    const key = JSON.stringify([bid.auctionId, bid.accountId]);
    groups.set(key, [...(groups.get(key) ?? []), bid]);
  }
  // The sale is described before the bids are filtered, so its name can come from a bid that the
  // filter then drops. With a named won bid and an unnamed active one in the same group, the
  // active list still shows the name.
  return [...groups.values()]
    .map((group) => ({
      auction: auctionOf(group[0]!),
      bids: group.filter((bid) => matches(bid, filter)),
    }))
    .filter((group) => group.bids.length > 0);
}

/** From six months before the day to three months after it. */
export const getTimeFrameForBidRequest = (date = now()): [start: string, end: string] => [
  moment(date).subtract(6, 'months').format(),
  moment(date).add(3, 'months').format(),
];

/**
 * Returns at once; the outcome arrives through the store, where bidsLoading marks the wait.
 */
export function getBids(): void {
  InternalStore.updateWithSideEffects({ ...getState(), bidsLoading: true }, async () => {
    // Taken before the request, so that it stands for the session that asked.
    const sameSession = sessionGuard();
    const [dateStart, dateEnd] = getTimeFrameForBidRequest();
    const result = await runOperation(
      BidsV2Query,
      { dateStart, dateEnd },
      { fetchPolicy: 'no-cache' },
    );
    // An answer for a client who has since left must not fill the lists of the next one.
    if (!sameSession()) return;
    if (result.ok) {
      const { bidsV2 } = result.value.user;
      // One answer feeds all three lists in a single update, which also clears an earlier error.
      InternalStore.update({
        activeBids: getBidsByAuction(bidsV2, 'Active'),
        wonBids: getBidsByAuction(bidsV2, 'Won'),
        lostBids: getBidsByAuction(bidsV2, 'Lost'),
        bidsLoading: false,
        isError: false,
      });
      return;
    }
    // The state is read again after the wait, and lists from an earlier successful load stay
    // beside the error.
    InternalStore.update({ ...getState(), bidsLoading: false, isError: true });
    captureException(
      result.error,
      'Get Bids - Encountered an exception when getting bids',
      'error',
      undefined,
      codeLocation('BidStore-Calvoro', 'getBids'),
    );
  });
}
