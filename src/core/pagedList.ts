import { onceEach } from './records';

/**
 * A page as the house gives it. `next` is where the following one begins; the last page has none.
 * `facts` is what the answer tells besides, such as the number of all items.
 */
export type Page<Item, Facts = unknown> = {
  items: readonly Item[];
  next?: string;
  /** There is a following one, and nobody could say where it begins. */
  isCutOff?: boolean;
  facts?: Facts;
  /** When it was asked for, where that matters. */
  askedAt?: number;
};

/** How a page ends by what the house tells beside it. */
export const endOfPage = (
  hasMore: boolean,
  cursor: string | undefined,
): Pick<Page<unknown>, 'next' | 'isCutOff'> =>
  hasMore ? { next: cursor, isCutOff: cursor === undefined } : {};

/**
 * A list that comes page by page. Nothing here asks for anything: whoever keeps the list asks, and
 * tells it what has come of that. Only the answer to the newest request counts.
 */
export type PagedList<Item, Facts = unknown> = {
  items: readonly Item[];
  /** Of the latest page that has arrived. */
  facts?: Facts;
  /** The first page has arrived, so that no items means that there are none. */
  isKnown: boolean;
  /** Where the next page begins, as long as there may be one. */
  next?: string;
  /** The newest request, and the page that it is for while it runs. */
  request: number;
  asking?: 'first' | 'next';
  /**
   * What the newest request was for and why it came to nothing. The list can still go on; while it retries
   * by itself (`retryFailedPage`), this stays.
   */
  failed?: { page: 'first' | 'next'; error: Error };
  /** When the latest first page was asked for: with it comes the state of all that was there. */
  askedAt?: number;
  /** No first page has arrived since one has failed, or for long: what is here may be over. */
  isStale?: boolean;
};

export const emptyPagedList: PagedList<never, never> = { items: [], isKnown: false, request: 0 };

/** Forgets everything, what is under way included: another client, another filter. */
export const reset = <Item, Facts>({
  request,
}: PagedList<Item, Facts>): PagedList<Item, Facts> => ({
  ...emptyPagedList,
  request: request + 1,
});

const ask = <Item, Facts>(
  list: PagedList<Item, Facts>,
  asking: 'first' | 'next',
): PagedList<Item, Facts> => ({
  ...list,
  request: list.request + 1,
  asking,
  failed: undefined,
});

/** Asks for the first page, whatever was under way; what is there stays until it arrives. */
export const requestFirstPage = <Item, Facts>(
  list: PagedList<Item, Facts>,
): PagedList<Item, Facts> => ask(list, 'first');

/**
 * Asks for the next page, or once more for one that was cut off. The same list comes back when there is
 * none or something is under way.
 */
export function requestNextPage<Item, Facts>(list: PagedList<Item, Facts>): PagedList<Item, Facts> {
  const hasNext = list.next !== undefined || list.failed?.page === 'next';
  return hasNext && (!list.asking || list.failed) ? ask(list, 'next') : list;
}

/**
 * Asks once more for what has failed, though nobody has asked for that: what shows the failure stays meanwhile.
 * The try before may still wait on a line that has died.
 */
export const retryFailedPage = <Item, Facts>(
  list: PagedList<Item, Facts>,
): PagedList<Item, Facts> =>
  list.failed ? { ...ask(list, list.failed.page), failed: list.failed } : list;

/**
 * A list that changes between two pages can give an item twice: it keeps its first place, with what
 * was said of it last.
 */
export function pageArrived<Item, Facts>(
  list: PagedList<Item, Facts>,
  request: number,
  { items, next, isCutOff, facts, askedAt }: Page<Item, Facts>,
  idOf: (item: Item) => string,
): PagedList<Item, Facts> {
  if (request !== list.request || !list.asking) return list;
  const isNext = list.asking === 'next';
  const all = isNext ? [...list.items, ...items] : items;
  const age = isNext ? { askedAt: list.askedAt, isStale: list.isStale } : { askedAt };
  const known = { items: onceEach(all, idOf), facts, isKnown: true, request, ...age };
  if (isCutOff) {
    const error = new Error('The page does not tell where the next one begins');
    return { ...known, next: isNext ? list.next : undefined, failed: { page: 'next', error } };
  }
  // A page that leads to itself is the last one.
  return { ...known, next: isNext && next === list.next ? undefined : next };
}

export function pageFailed<Item, Facts>(
  list: PagedList<Item, Facts>,
  request: number,
  error: Error,
): PagedList<Item, Facts> {
  if (request !== list.request || !list.asking) return list;
  const isStale = list.isStale || list.asking === 'first';
  return { ...list, asking: undefined, failed: { page: list.asking, error }, isStale };
}
