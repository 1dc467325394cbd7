/** A page as the house gives it. `next` is where the following one begins; the last page has none. */
export type Page<Item> = { items: readonly Item[]; next?: string };

/**
 * A list that comes page by page. Nothing here asks for anything: whoever keeps the list asks, and
 * tells it what has come of that. Only the answer to the newest request counts.
 */
export type PagedList<Item> = {
  items: readonly Item[];
  /** The first page has arrived, so that no items means that there are none. */
  isKnown: boolean;
  /** Where the next page begins, as long as there may be one. */
  next?: string;
  /** The newest request, and the page that it is for while it runs. */
  request: number;
  asking?: 'first' | 'next';
  /** What the newest request was for and why it came to nothing. The list can still go on. */
  failed?: { page: 'first' | 'next'; error: Error };
};

export const emptyPagedList: PagedList<never> = { items: [], isKnown: false, request: 0 };

/** Forgets everything, what is under way included: another client, another filter. */
export const reset = <Item>({ request }: PagedList<Item>): PagedList<Item> => ({
  ...emptyPagedList,
  request: request + 1,
});

const ask = <Item>(list: PagedList<Item>, asking: 'first' | 'next'): PagedList<Item> => ({
  ...list,
  request: list.request + 1,
  asking,
  failed: undefined,
});

/** Asks for the first page, whatever was under way; what is there stays until it arrives. */
export const askAnew = <Item>(list: PagedList<Item>): PagedList<Item> => ask(list, 'first');

/** Asks for the next page. The same list comes back when there is none or something is under way. */
export const askForNext = <Item>(list: PagedList<Item>): PagedList<Item> =>
  list.next === undefined || list.asking ? list : ask(list, 'next');

/**
 * A list that changes between two pages can give an item twice: it keeps its first place, with what
 * was said of it last.
 */
export function pageArrived<Item>(
  list: PagedList<Item>,
  request: number,
  { items, next }: Page<Item>,
  idOf: (item: Item) => string,
): PagedList<Item> {
  if (request !== list.request || !list.asking) return list;
  const isNext = list.asking === 'next';
  const all = isNext ? [...list.items, ...items] : items;
  return {
    items: [...new Map(all.map((item) => [idOf(item), item])).values()],
    isKnown: true,
    // A page that leads to itself is the last one.
    next: isNext && next === list.next ? undefined : next,
    request,
  };
}

export function pageFailed<Item>(
  list: PagedList<Item>,
  request: number,
  error: Error,
): PagedList<Item> {
  if (request !== list.request || !list.asking) return list;
  return { ...list, asking: undefined, failed: { page: list.asking, error } };
}
