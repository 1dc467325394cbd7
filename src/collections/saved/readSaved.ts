/*
 * Reads one page of saved auctions or saved objects and brings both into the same shape: items,
 * where the next page starts, and the counts per kind. A failed answer is handed back as it is, so
 * callers get a `Result` to look into. The reader of objects also reports what it has read to the
 * store of saves. Both take a cursor for later pages, and a least number of things for reading a
 * longer list again in one go.
 */
import type { AuctionFilterTypes, ObjectFilterTypes } from '@/analytics/enums';
import { GET_REGISTERED_AND_SAVED_AUCTIONS, type SavedAuction } from '@/api/savedAuctions';
import {
  BUY_NOW_SAVED_LOTS_AND_RETAIL_ITEMS,
  GET_SAVED_LOTS_AND_RETAIL_ITEMS,
  GET_UPCOMING_OR_PAST_SAVED_LOTS_AND_RETAIL_ITEMS,
  type SavedObject,
} from '@/api/savedObjects';
import { endOfPage, type Page } from '@/core/pagedList';
import { success, type Result } from '@/core/result';
import { SavedItemsFilter } from '@/core/vocabulary/apiEnums';
import { marksTaken } from '@/following/marks';
import { startReadingSaved, type SavableItem } from '@/following/saves';
import { clientApiContext, runOperation } from '@/session/graphqlClient';

/**
 * The least a page asks for. `atLeast` can only raise it: 3 still asks for 20, while 45 asks for
 * 45.
 */
const pageSize = 20;
const options = { context: clientApiContext, fetchPolicy: 'no-cache' } as const;

/** What a list of saved things can be narrowed to; sales know no items of the shop. */
type Filter = ObjectFilterTypes;

/** How many things of each kind the client has saved, whatever the list is narrowed to. */
export type Counts = Partial<Record<Exclude<Filter, 'all'>, number>>;

type SavedPage<Item> = Promise<Result<Page<Item, Counts>>>;

const { All, Upcoming, Past } = SavedItemsFilter;
/**
 * Has no entry for `buyNow`, so callers must not pass that filter for auctions.
 */
const auctionFilters = { all: All, upcoming: Upcoming, past: Past };

/** A page of the sales that the client saved or registered for. */
export async function readSavedAuctions(
  filter: AuctionFilterTypes,
  after?: string,
  atLeast = 0,
): SavedPage<SavedAuction> {
  // Only a first page waits here; one that follows a cursor is asked for at once.
  if (!after) await marksTaken();
  const answer = await runOperation(
    GET_REGISTERED_AND_SAVED_AUCTIONS,
    { take: Math.max(pageSize, atLeast), filter: auctionFilters[filter], after },
    options,
  );
  if (!answer.ok) return answer;
  const { analytic, auctions } = answer.value.me;
  return success({
    items: auctions.edges.map(({ node }) => ({
      ...node.auction,
      enrollmentStatus: node.enrollmentStatus,
    })),
    ...endOfPage(auctions.pageInfo.hasNextPage, auctions.pageInfo.endCursor),
    facts: analytic && {
      upcoming: analytic.numberOfSavedAndRegisteredUpcomingAuctions,
      past: analytic.numberOfSavedAndRegisteredPastAuctions,
    },
  });
}

const askForObjects = {
  all: (take: number, after?: string) =>
    runOperation(GET_SAVED_LOTS_AND_RETAIL_ITEMS, { take, after }, options),
  // This query is paged backwards, with `last` and `before`, so its cursor is the start of the
  // page before and not an end.
  buyNow: (last: number, before?: string) =>
    runOperation(BUY_NOW_SAVED_LOTS_AND_RETAIL_ITEMS, { last, before }, options),
  upcoming: (take: number, after?: string) => askForLots(Upcoming, take, after),
  past: (take: number, after?: string) => askForLots(Past, take, after),
};

/**
 * The entries above may use this constant before its line, since they read it only when called.
 */
const askForLots = (filter: SavedItemsFilter, take: number, after?: string) =>
  runOperation(GET_UPCOMING_OR_PAST_SAVED_LOTS_AND_RETAIL_ITEMS, { take, filter, after }, options);

const savableOf = (object: SavedObject): SavableItem =>
  object.__typename === 'RetailItem'
    ? { saveableType: 'RetailItem', id: object.retailItemId }
    : { saveableType: 'Lot', id: object.lotId };

/** A page of the lots and the items of the shop that the client saved. */
export async function readSavedObjects(
  filter: ObjectFilterTypes,
  cursor?: string,
  atLeast = 0,
): SavedPage<SavedObject> {
  if (!cursor) await marksTaken();
  // Must come before the request, so that the reading is known to have begun by the time the
  // answer is there. After a failure `tellSaved` isn't called.
  const tellSaved = startReadingSaved();
  const answer = await askForObjects[filter](Math.max(pageSize, atLeast), cursor);
  if (!answer.ok) return answer;
  const { analytic, objects } = answer.value.me;
  const { hasNextPage, endCursor, hasPreviousPage, startCursor } = objects.pageInfo;
  // Nodes of an unspecified type are dropped, so a page can hold fewer items than asked for. The
  // cursor comes from `pageInfo` and isn't touched by that.
  const items = objects.edges
    .map(({ node }) => node)
    .filter((node): node is SavedObject => node.__typename !== 'UnspecifiedFragment');
  tellSaved(items.map(savableOf));
  // For `buyNow` the next page lies before this one, hence the previous-page flag and the start
  // cursor.
  return success({
    items,
    ...(filter === 'buyNow'
      ? endOfPage(hasPreviousPage, startCursor)
      : endOfPage(hasNextPage, endCursor)),
    facts: analytic && {
      buyNow: analytic.numberOfSavedRetailItems,
      upcoming: analytic.numberOfSavedUpcomingLots,
      past: analytic.numberOfSavedPastLots,
    },
  });
}
