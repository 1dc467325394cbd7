import { openTestHouse } from '../fixture';

const open = () => {
  const test = openTestHouse();
  return {
    ...test,
    ask: async (query: string, variables?: Record<string, unknown>, clientId?: string) => {
      const { data, errors } = await test.query('client', query, variables, clientId);
      expect(errors).toBeUndefined();
      return data;
    },
  };
};

const details = `query UserDetailQuery { me { userId tarnelId
  profile { email fullName preferred preferredTier deduped }
  contact { hasIdentificationV2 }
  identityDocumentSummary { numValidDocuments uploadRequired
    summaries { daysUntilExpiration source verificationStatus valid } }
  status { __typename ... on BasicUserStatus { partyId }
    ... on TransactionalUserStatus { activeAccounts partyId }
    ... on DowngradedUserStatus { partyId reason } } } }`;

test('tells every kind of client who they are, and visitors nothing', async () => {
  const { house, ask, query } = open();
  const kinds = [...house.store.clients.values()].filter(({ kind }) => kind);
  const answers = await Promise.all(kinds.map(({ id }) => ask(details, {}, id)));
  expect(answers.map(({ me }) => me.userId)).toEqual(kinds.map(({ id }) => id));
  const reasons = answers.map(({ me }) => me.status.reason).filter(Boolean);
  expect(new Set(reasons).size).toBe(4);
  expect(await ask(details)).toEqual({ me: null });

  const party = 'query($id: Int!) { partyByLegacyId(legacyId: $id) { preferred } }';
  const [gold, arden] = ['gold', 'arden'].map((id) => house.store.clients.get(id)!);
  const id = Number(gold!.partyId);
  expect(await ask(party, { id }, gold!.id)).toEqual({
    partyByLegacyId: { preferred: 'Preferred' },
  });
  expect((await query('client', party, { id }, arden!.id)).errors).toHaveLength(1);
});

test('a save shows in hearts, filters, lists and counters, for its client alone', async () => {
  const { ask, query } = open();
  const save = `mutation Save($id: String!, $type: SaveableTypes!) {
    save(id: $id, saveableType: $type) { isSaved } }`;
  const look = `{ lotV2(lotId: "n10414-9") { ... on LotV2 { isSaved } }
    auction(id: "n10414") { lotCards(filter: MY_SAVED) { lotId } }
    me { analytic { savedLotCount numberOfSavedUpcomingLots }
      savedLotsAndRetailItemsV2(take: 5, after: "") { edges { node { ... on LotCard { lotId } } } }
      savedLotsV2(take: 5, filter: Upcoming) { edges { node { ... on LotCard { lotId } } } } } }`;
  const order = { id: 'n10414-9', type: 'Lot' };
  expect((await query('client', save, order)).errors?.[0]?.message).toBe('You must be signed in');
  await ask(save, order, 'gold');
  await ask(save, order, 'gold');
  const edges = [{ node: { lotId: 'n10414-9' } }];
  expect(await ask(look, {}, 'gold')).toEqual({
    lotV2: { isSaved: true },
    auction: { lotCards: [{ lotId: 'n10414-9' }] },
    me: {
      analytic: { savedLotCount: 1, numberOfSavedUpcomingLots: 1 },
      savedLotsAndRetailItemsV2: { edges },
      savedLotsV2: { edges },
    },
  });
  expect(await ask(look, {}, 'blue')).toMatchObject({
    lotV2: { isSaved: false },
    auction: { lotCards: [] },
    me: { analytic: { savedLotCount: 0 } },
  });
});

test('saved things page from the newest, also backwards, while others are taken out', async () => {
  const { house, ask } = open();
  const client = house.store.clients.get('gold')!;
  const ids = [...house.store.retailItems.keys()].slice(0, 5);
  client.saves = ids.map((id, index) => ({ type: 'RetailItem', id, at: 1000 - index }));
  const page = `query($before: Cursor) { me { savedRetailItems(last: 2, before: $before) {
    pageInfo { startCursor hasPreviousPage } edges { node { ... on RetailItem { retailItemId } } } } } }`;
  const seen: string[] = [];
  let before: string | undefined;
  do {
    const { edges, pageInfo } = (await ask(page, { before }, 'gold')).me.savedRetailItems;
    for (const { node } of edges) seen.push(node.retailItemId);
    client.saves = client.saves.filter(({ id }) => id !== seen.at(-1));
    before = pageInfo.hasPreviousPage ? pageInfo.startCursor : undefined;
  } while (before);
  expect(seen).toEqual(ids);
});

test('saved sales stand in the order in which they were saved, upcoming ones as they close', async () => {
  const { house, ask } = open();
  const client = house.store.clients.get('blue')!;
  // The one that closes first was saved first.
  client.saves = ['p10413', 's10424', 'l10415'].flatMap((number, index) => {
    const { id } = [...house.store.auctions.values()].find(
      ({ saleNumber }) => saleNumber.toLowerCase() === number,
    )!;
    return { type: 'Auction', id, at: 1000 + index };
  });
  const page = `query($filter: SavedItemsFilter!) { me {
    registeredAndSavedAuctionsV3(take: 5, filter: $filter) { edges { node { auction { auctionId } } } } } }`;
  const idsOf = async (filter: string) => {
    const { edges } = (await ask(page, { filter }, 'blue')).me.registeredAndSavedAuctionsV3;
    return (edges as { node: { auction: { auctionId: string } } }[]).map(
      ({ node }) => node.auction.auctionId,
    );
  };
  const saved = client.saves.map(({ id }) => id);
  expect(await idsOf('Upcoming')).toEqual(saved);
  expect(await idsOf('All')).toEqual([...saved].reverse());
  expect(await idsOf('Past')).toEqual([]);
});

test('My Bids sorts lots by what became of them, and counts what it lists', async () => {
  const { ask } = open();
  const list = `query($type: BidStateType) { me {
    analytic { numberOfActiveBids numberOfBidsWon numberOfLostBids }
    bidsWithAuction(take: 50, bidStateType: $type) { edges { node { auction { auctionId }
      bids { lotId bidState amountV2 { amount currency } lotCard { bidState { sold {
        __typename ... on ResultVisible { premiums { finalPriceV2 { amount } } } } } } } } } } } }`;
  type Sale = { node: { auction: { auctionId: string }; bids: { bidState: string }[] } };
  const lists = await Promise.all(
    ['Active', 'Won', 'Lost'].map(async (type) => {
      const { me } = await ask(list, { type }, 'arden');
      const sales = (me.bidsWithAuction.edges as Sale[]).map(({ node }) => node);
      return { counts: me.analytic, sales, bids: sales.flatMap(({ bids }) => bids) };
    }),
  );
  const [active, won, lost] = lists;
  expect(Object.values(active!.counts)).toEqual(lists.map(({ bids }) => bids.length));
  expect(active!.bids.map(({ bidState }) => bidState)).toContain('Outbid');
  expect(active!.bids.map(({ bidState }) => bidState)).toContain('CurrentBid');
  expect(new Set(won!.bids.map(({ bidState }) => bidState))).toEqual(new Set(['Won']));
  expect(new Set(lost!.bids.map(({ bidState }) => bidState))).toEqual(new Set(['Lost']));
  // Registered, but without a bid so far.
  expect(active!.sales.find(({ auction }) => auction.auctionId === 'm10416')?.bids).toEqual([]);
});

test('a follow brings its topic, sales and feed; the feed goes on after its last group', async () => {
  const { ask, query } = open();
  const follow = `mutation Follow($id: String!, $type: FollowableTopicType!) {
    followTopic(id: $id, followableType: $type) { ... on Department { code title } } }`;
  const look = `query($cursor: String) { me { followedTopics(take: 1000) { edges { savedDate node {
      ... on Department { code } ... on LibraryCreator { libraryCreatorId } } } }
    upcomingFollowedAuctions(take: 50) { auctionId }
    recommendedItems { __typename }
    aggregatedFeedActivities(take: 25, cursor: $cursor) { id activityCount updatedAt activities {
      activityId originFeed ... on FeedAuctionActivity { auctionId status }
      ... on FeedLotActivity { lot { auction { auctionId } } } } } } }`;
  expect((await ask(look, { cursor: '' }, 'gold')).me).toMatchObject({
    recommendedItems: [],
    aggregatedFeedActivities: [],
  });
  expect(await ask(follow, { id: 'watches', type: 'Department' }, 'gold')).toEqual({
    followTopic: { code: 'watches', title: 'Watches' },
  });
  expect(
    (await query('client', follow, { id: 'nothing', type: 'Department' }, 'gold')).errors,
  ).toHaveLength(1);
  const { me } = await ask(look, { cursor: '' }, 'gold');
  expect(me.followedTopics.edges).toMatchObject([{ node: { code: 'watches' } }]);
  expect(me.upcomingFollowedAuctions).toContainEqual({ auctionId: 'g10402' });
  expect(me.recommendedItems).not.toEqual([]);
  expect(me.aggregatedFeedActivities[0].activities[0].originFeed).toBe('department:watches');

  const unfollow = `mutation Unfollow($id: String!, $type: FollowableTopicType!) {
    unfollowTopic(id: $id, followableType: $type) { __typename } }`;
  type Group = { id: string; activities: { originFeed: string }[] };
  const seen = new Set<string>();
  let cursor = '';
  for (;;) {
    const groups: Group[] = (await ask(look, { cursor }, 'collector')).me.aggregatedFeedActivities;
    for (const { id } of groups) seen.add(id);
    const last = groups.at(-1);
    if (!last) break;
    // The feed goes on behind a group that is no longer there.
    const [group, id] = last.activities[0]!.originFeed.split(':');
    const type = { department: 'Department', creator: 'LibraryCreator' }[group!] ?? 'ObjectType';
    await ask(unfollow, { id, type }, 'collector');
    cursor = last.id;
  }
  expect(seen.size).toBeGreaterThan(50);

  const without = (await ask(look, { cursor: '' }, 'blue')).me;
  expect(without.followedTopics.edges).toHaveLength(3);
  expect(without.aggregatedFeedActivities).toEqual([]);
});

test('finds what was viewed lately by its global id, and nothing for other ids', async () => {
  const { ask } = open();
  const view = `query($lot: ID!, $sale: ID!, $gone: ID!) {
    lot: node(id: $lot) { ... on LotCard { lotId auction { type } } }
    sale: node(id: $sale) { ... on AuctionCard { auctionId } }
    gone: node(id: $gone) { __typename }  none: node(id: "") { __typename } }`;
  const ids = { lot: 'LotCard_n10401-3', sale: 'AuctionCard_n10401', gone: 'LotCard_gone' };
  const variables = Object.fromEntries(Object.entries(ids).map(([key, id]) => [key, btoa(id)]));
  expect(await ask(view, variables)).toEqual({
    lot: { lotId: 'n10401-3', auction: { type: 'Live' } },
    sale: { auctionId: 'n10401' },
    gone: null,
    none: null,
  });
});

test('a deleted account is signed out, gets no more pushes and cannot sign in again', async () => {
  const { house, ask, authorisation, send } = open();
  const headers = authorisation('gold');
  const { deviceTokens } = house.store;
  for (const clientId of ['gold', 'arden'])
    deviceTokens.set(clientId, { token: clientId, clientId });
  const { refresh_token } = house.identity.signIn('gold', 'app');
  expect(await ask('mutation { deleteCustomerProfile }', {}, 'gold')).toEqual({
    deleteCustomerProfile: true,
  });
  expect([...deviceTokens.values()].map(({ clientId }) => clientId)).toEqual([undefined, 'arden']);
  expect((await send('/client/graphql', { query: '{ me { userId } }' }, headers)).status).toBe(401);
  expect(() => house.identity.refresh(refresh_token, 'app')).toThrow('refresh token');
  expect(() => house.identity.signIn('gold')).toThrow('no longer exists');
});
