import { onceEach } from './records';

/**
 * A page as the house gives it. `next` is where the following one begins; the last page has none.
 * `facts` is what the answer tells besides, such as the number of all items.
 */
export type Page<Item, Facts = unknown> = { items: readonly Item[]; next?: string; facts?: Facts };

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
  /** What the newest request was for and why it came to nothing. The list can still go on. */
  failed?: { page: 'first' | 'next'; error: Error };
  /** No page has arrived since one has failed: what is here may be over. */
  isOutdated?: boolean;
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
export const askAnew = <Item, Facts>(list: PagedList<Item, Facts>): PagedList<Item, Facts> =>
  ask(list, 'first');

/** Asks for the next page. The same list comes back when there is none or something is under way. */
export const askForNext = <Item, Facts>(list: PagedList<Item, Facts>): PagedList<Item, Facts> =>
  list.next === undefined || list.asking ? list : ask(list, 'next');

/**
 * A list that changes between two pages can give an item twice: it keeps its first place, with what
 * was said of it last.
 */
export function pageArrived<Item, Facts>(
  list: PagedList<Item, Facts>,
  request: number,
  { items, next, facts }: Page<Item, Facts>,
  idOf: (item: Item) => string,
): PagedList<Item, Facts> {
  if (request !== list.request || !list.asking) return list;
  const isNext = list.asking === 'next';
  const all = isNext ? [...list.items, ...items] : items;
  return {
    items: onceEach(all, idOf),
    facts,
    isKnown: true,
    // A page that leads to itself is the last one.
    next: isNext && next === list.next ? undefined : next,
    request,
  };
}

export function pageFailed<Item, Facts>(
  list: PagedList<Item, Facts>,
  request: number,
  error: Error,
): PagedList<Item, Facts> {
  if (request !== list.request || !list.asking) return list;
  return { ...list, asking: undefined, failed: { page: list.asking, error }, isOutdated: true };
}
