import type { LiteClient } from 'algoliasearch/lite';
import { searchMissing, type FoundPages, type SearchRecord } from './searchPages';
import { planSearch } from './searchRequests';

test('hits that leave the index between two pages take none of the others along', async () => {
  let index = ['a', 'b', 'c', 'd', 'e', 'f', 'g'];
  const client = {
    searchForHits: async ({ requests }: { requests: { page: number }[] }) => ({
      results: requests.map(({ page }) => ({
        hits: index.slice(2 * page, 2 * page + 2).map((objectID) => ({ objectID })),
        nbHits: index.length,
        nbPages: Math.ceil(index.length / 2),
      })),
    }),
  } as unknown as LiteClient;
  const plan = planSearch('lots', [], {});
  let found: FoundPages<SearchRecord> = { hits: [], hasMore: false, counted: 0 };
  const load = async (page: number) => {
    found = await searchMissing(client, plan, {}, { pages: [page], counts: false }, found);
    return found.hits.map(({ objectID }) => objectID).join('');
  };
  expect(await load(0)).toBe('ab');
  index = index.filter((id) => id !== 'a');
  // What has left stays in its place until the list is refreshed.
  expect(await load(1)).toBe('abcde');
  expect(found).toMatchObject({ hasMore: true, counted: 4, results: { nbHits: 6 } });
  expect(await load(2)).toBe('abcdefg');
  expect(found).toMatchObject({ hasMore: false, counted: 6 });
});
