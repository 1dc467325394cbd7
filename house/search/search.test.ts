import { openTestHouse } from '../fixture';
import { html } from '../html';

const { house, ask: visit, send, query } = openTestHouse();
const key = house.searchKeys.issue().key;
const ask = async (requests: object[], path = 'queries', headers = { 'x-algolia-api-key': key }) =>
  (await send(`/search/1/indexes/*/${path}`, { requests }, headers)).json();
const searchLots = async (request: object) =>
  (await ask([{ indexName: 'staging_lots', ...request }])).results[0];

test('several queries are answered at once, each with its filters', async () => {
  const lots = house.store.auctions.get('n10414')!.lots;
  const closed = lots.filter(({ state }) => state === 'Closed').length;
  const { results } = await ask([
    { indexName: 'staging_lots', facetFilters: ['auctionId:n10414'], hitsPerPage: 5, page: 1 },
    { indexName: 'staging_lots', facetFilters: [['auctionId:N10414'], 'lotState:-closed'] },
    { indexName: 'staging_lots', filters: 'auctionId: n10414 AND lowEstimate < 0' },
    {
      indexName: 'prod_auctions',
      facetFilters: [['state:live', 'state:closing']],
      facets: ['state'],
    },
  ]);
  expect(results).toMatchObject([
    { nbHits: lots.length, nbPages: Math.ceil(lots.length / 5), page: 1 },
    { nbHits: lots.length - closed },
    { nbHits: 0, hits: [] },
    { facets: { state: { Live: expect.any(Number), Closing: expect.any(Number) } } },
  ]);
  expect(results[0].hits[0].objectID).toBe('n10414-6');
});

test('facets tell their bounds, and a numeric filter keeps to them', async () => {
  const facetFilters = ['auctionId:l10404'];
  const all = await searchLots({ facetFilters, facets: ['lowEstimate', 'objectTypes'] });
  expect(all.nbHits).toBe(2000);
  const { min, max } = all.facets_stats.lowEstimate;
  const cheapest = await searchLots({ facetFilters, numericFilters: [`lowEstimate<=${min}`] });
  expect(cheapest.nbHits).toBe(all.facets.lowEstimate[min]);
  expect(min).toBeLessThan(max);
});

test('every word of a query begins a word of the lot, in any language', async () => {
  const facetFilters = ['auctionId:g10403'];
  const [lot] = house.store.auctions.get('g10403')!.lots;
  const chinese = lot!.translations!.chinese_simplified!.title;
  for (const text of [lot!.title.toUpperCase(), chinese.slice(1)]) {
    const { hits } = await searchLots({ facetFilters, query: text });
    expect(hits).toContainEqual(expect.objectContaining({ objectID: lot!.id }));
    expect(hits.length).toBeLessThan(10);
  }
  expect(await searchLots({ facetFilters, query: 'zzz' })).toMatchObject({ nbHits: 0 });
});

test('the index shows the store as it stands', async () => {
  const lot = house.store.auctions.get('l10406')!.lots[3]!;
  const find = async () =>
    (await ask([{ indexName: 'dev_lots', objectID: lot.id }], 'objects')).results;
  expect(await find()).toMatchObject([{ withdrawn: false, isHidden: false }]);
  Object.assign(lot, { withdrawn: true, hidden: true });
  expect(await find()).toMatchObject([{ withdrawn: true, isHidden: true }]);
  expect((await ask([{ indexName: 'dev_lots', objectID: 'none' }], 'objects')).results).toEqual([
    null,
  ]);
});

type ContentHit = { type: string; title: string; url: string };
const contentKey = { 'x-algolia-api-key': '00000000000000000000000000000002' };
const searchContent = async (request: object) =>
  (await ask([{ indexName: 'bsp_dotcom_staging_en', ...request }], 'queries', contentKey))
    .results[0] as { hits: ContentHit[]; nbHits: number; facets: Record<string, object> };

test('the web site tells of all kinds of things, and each address leads to its own', async () => {
  const facetFilters = ['unrestricted:true'];
  const { facets } = await searchContent({ facetFilters, facets: ['type'] });
  const { hits } = await searchContent({ facetFilters, hitsPerPage: 18 });
  expect(new Set(hits.map(({ type }) => type))).toEqual(new Set(Object.keys(facets.type!)));
  expect(hits).toHaveLength(18);
  for (const { title, url } of hits) {
    expect(await (await visit(url)).text()).toContain(html`<h1>${title}</h1>`.text);
  }
});

test.each([
  ['necklaces', 'Lot', /necklace|rivière/],
  ['cerami', 'Sales Department', /Ceramics/],
  ['Hamerstrand', 'Artist', /Hammerstrand/],
  ['clok', 'Sales Department', /Clocks/],
  ['jewelry', 'Sales Department', /Jewellery/],
  ['青花', 'Lot', /blue and white/],
])('who looks for %s finds it', async (words, type, title) => {
  const { hits } = await searchContent({ query: words });
  expect(hits.find((hit) => hit.type === type)?.title).toMatch(title);
});

test('beginnings of words in other languages answer nothing, whole words do', async () => {
  const found = async (query: string) =>
    (await searchLots({ query, hitsPerPage: 100 })).hits.map(({ title }: ContentHit) => title);
  expect(await found('bague')).toContainEqual(expect.stringMatching(/ring/i));
  for (const title of await found('bag')) expect(title).toMatch(/\bbag/i);
});

test('another number is not taken for a slip', async () => {
  expect((await searchLots({ query: '1812' })).nbHits).toBeGreaterThan(0);
  expect((await searchLots({ query: '18121' })).nbHits).toBe(0);
});

test('a sale is found as it stands, and what is not for the public never', async () => {
  const lot = house.store.auctions.get('l10406')!.lots[4]!;
  const now = house.store.now();
  const find = async () =>
    (await searchContent({ query: lot.title, facetFilters: ['unrestricted:true', 'type:Lot'] }))
      .nbHits;
  const before = await find();
  lot.withdrawn = true;
  expect(await find()).toBe(before - 1);
  const drafts = await searchContent({ query: 'draft', facetFilters: ['unrestricted:true'] });
  expect(drafts.nbHits).toBe(0);
  const upcoming = await searchContent({
    query: 'scandinavian light',
    filters: `endDate >= ${now}`,
  });
  expect(upcoming.hits.map(({ title }) => title)).not.toContain('Scandinavian Light');
  const past = await searchContent({ query: 'lighthouse keeper', filters: `endDate < ${now}` });
  expect(past.hits).toMatchObject([{ type: 'Auction', saleNumber: 'L14402' }]);
});

test('nothing is told without a key that holds, and visitors get one', async () => {
  const { data } = await query('customer', '{ algoliaSearchKey { key } }');
  const asked = [{ indexName: 'staging_auctions' }];
  expect(await ask(asked, 'queries', { 'x-algolia-api-key': 'worn' })).toMatchObject({
    status: 403,
  });
  expect(
    await ask(asked, 'queries', { 'x-algolia-api-key': data.algoliaSearchKey.key }),
  ).toMatchObject({ results: [{ hitsPerPage: 20 }] });
  expect(await ask(asked, 'queries', contentKey)).toMatchObject({ status: 403 });
  expect(await ask([{ indexName: 'staging_secrets' }])).toMatchObject({ status: 404 });
});

test('topics that can be followed are found by their type, and by their ids in the order asked', async () => {
  const indexName = 'staging_followable_topics_title_asc';
  const topicFilter = ['topicType:Department', 'topicType:ObjectType'];
  const { results } = await ask([{ indexName, facetFilters: [topicFilter], hitsPerPage: 100 }]);
  const titles = results[0].hits.map(({ title }: { title: string }) => title);
  expect(titles).toEqual([...titles].sort((one, other) => one.localeCompare(other, 'en')));
  expect(titles).toEqual(expect.arrayContaining(['Silver', 'Teapot']));
  const ids = ['teapot', 'none', '2000'].map((objectID) => ({ indexName, objectID }));
  expect((await ask(ids, 'objects')).results).toMatchObject([
    { title: 'Teapot', topicType: 'ObjectType' },
    null,
    { topicType: 'Creator' },
  ]);
});
