import {
  requestFirstPage,
  requestNextPage,
  emptyPagedList,
  endOfPage,
  pageArrived,
  pageFailed,
  reset,
  type Page,
  type PagedList,
} from './pagedList';

type Item = { id: string; title?: string };

const page = (ids: string, next?: string): Page<Item> => ({
  items: [...ids].map((id) => ({ id })),
  next,
});
const arrive = (list: PagedList<Item>, answer: Page<Item>, request = list.request) =>
  pageArrived(list, request, answer, ({ id }) => id);
const idsOf = ({ items }: PagedList<Item>) => items.map(({ id }) => id).join('');
const firstPage = arrive(requestFirstPage<Item, unknown>(emptyPagedList), page('abc', 'c'));

it('grows by one page for each request, without doubles, until the last', () => {
  expect(requestNextPage(emptyPagedList)).toBe(emptyPagedList);
  const asking = requestNextPage(firstPage);
  expect(requestNextPage(asking)).toBe(asking);
  expect(idsOf(asking)).toBe('abc');
  const second = arrive(asking, { items: [{ id: 'a', title: 'new' }, { id: 'd' }], next: 'd' });
  expect(idsOf(second)).toBe('abcd');
  expect(second.items[0]).toEqual({ id: 'a', title: 'new' });
  const third = requestNextPage(second);
  for (const end of [arrive(third, page('')), arrive(third, page('d', 'd'))]) {
    expect(idsOf(end)).toBe('abcd');
    expect(requestNextPage(end)).toBe(end);
  }
});

it('does not end where nobody can say how it goes on, and asks for that page again', () => {
  const cutOff = (ids: string) => ({ ...page(ids), ...endOfPage(true, undefined) });
  const first = arrive(requestFirstPage<Item, unknown>(emptyPagedList), cutOff('abc'));
  expect(idsOf(first)).toBe('abc');
  expect(first.failed?.page).toBe('next');
  const second = arrive(requestNextPage(first), page('abc', 'c'));
  const third = arrive(requestNextPage(second), cutOff('def'));
  expect(third).toMatchObject({ failed: { page: 'next' }, next: 'c' });
  expect(idsOf(arrive(requestNextPage(third), page('defg')))).toBe('abcdefg');
});

it('takes the answer to the newest request only', () => {
  const more = requestNextPage(firstPage);
  const refreshing = requestFirstPage(more);
  expect(arrive(refreshing, page('x', 'x'), more.request)).toBe(refreshing);
  expect(pageFailed(refreshing, more.request, new Error())).toBe(refreshing);
  const refreshed = arrive(refreshing, page('n', 'n'));
  expect(idsOf(refreshed)).toBe('n');
  expect(arrive(refreshed, page('x'))).toBe(refreshed);
  const forgotten = reset(refreshing);
  expect(arrive(forgotten, page('x'), refreshing.request)).toBe(forgotten);
  expect(forgotten).toMatchObject({ items: [], isKnown: false });
});

it('goes on after a failure', () => {
  const error = new Error('no connection');
  const asking = requestNextPage(firstPage);
  const failed = pageFailed(asking, asking.request, error);
  expect(failed).toMatchObject({ failed: { page: 'next', error }, asking: undefined });
  expect(idsOf(arrive(requestNextPage(failed), page('d')))).toBe('abcd');
  const refreshing = requestFirstPage(failed);
  expect(refreshing.failed).toBeUndefined();
  const kept = pageFailed(refreshing, refreshing.request, error);
  expect(idsOf(kept)).toBe('abc');
  expect(requestNextPage(kept)).toMatchObject({ asking: 'next', next: 'c' });
});
