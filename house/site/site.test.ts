import { openTestHouse } from '../fixture';
import { demoPassword } from '../identity/passwords';

const exit = 'http://localhost:8080/site/app/exit-transactional/index.html';

function open() {
  const test = openTestHouse();
  const identity = (clientId: string) => ({
    'x-qrv-auth': test.house.identity.signIn(clientId).id_token,
  });
  const cookieFor = async (clientId: string) => {
    const response = await test.ask('/site', { method: 'HEAD', headers: identity(clientId) });
    return { cookie: response.headers.get('set-cookie')!.split(';')[0]! };
  };
  const submit = (path: string, fields: Record<string, string>, headers: HeadersInit) =>
    test.ask(path, { method: 'POST', body: new URLSearchParams(fields), headers });
  return { ...test, identity, cookieFor, submit };
}

test('pages know the client by the app’s header, then by a cookie until the header says nobody', async () => {
  const { ask, identity, cookieFor } = open();
  const read = async (headers?: HeadersInit) =>
    (await ask('/site/my-account/profile', { headers })).text();
  expect(await read()).toContain('You are not signed in');
  expect(await read(identity('arden'))).toContain('You are Felix Ardenvale, known by header');
  expect(await read(await cookieFor('arden'))).toContain(
    'You are Felix Ardenvale, known by cookie',
  );
  const nobody = await ask('/site', { headers: { 'x-qrv-auth': '' } });
  expect(nobody.headers.get('set-cookie')).toContain('Max-Age=0');
});

test('finishing the registration lets a client bid and ends at the exit page', async () => {
  const { ask, house, cookieFor, submit } = open();
  const headers = await cookieFor('basic');
  const fields = { holderName: 'W. Halloway', phone: '1', address: '2', city: '3', terms: 'on' };
  const register = (redirect: string, rest = fields) =>
    submit(`/site/buy/register/?redirect=${redirect}&showVerifyAccount=true`, rest, headers);
  const refused = await register(exit, { ...fields, city: ' ' });
  const page = await ask(refused.headers.get('location')!, { headers });
  const text = await page.text();
  expect(text).toContain('Please fill in every field');
  expect(text).toContain('value="W. Halloway"');
  expect(house.store.clients.get('basic')!.status.kind).toBe('Basic');

  const twice = encodeURIComponent(encodeURIComponent(exit));
  expect((await register(twice)).headers.get('location')).toBe(exit);
  expect(house.store.clients.get('basic')).toMatchObject({
    status: { kind: 'Transactional' },
    accounts: [{ holderName: 'W. Halloway', mayBid: true }],
  });
  const away = await register('https://elsewhere.example');
  expect(away.headers.get('location')).toBe('/site/app/exit-transactional/index.html');
});

test.each([
  ['missing', 'Transactional', true],
  ['notallowed', 'Downgraded', false],
  ['nobidauth', 'Downgraded', true],
])('of those who may not bid, the registration lets in who lacks details: %s', async (...row) => {
  const [clientId, kind, mayBid] = row;
  const { house, cookieFor, submit } = open();
  const fields = { holderName: 'A', phone: '1', address: '2', city: '3', terms: 'on' };
  await submit('/site/buy/register/', fields, await cookieFor(clientId));
  const client = house.store.clients.get(clientId);
  expect(client).toMatchObject({ status: { kind }, accounts: [{ mayBid }] });
});

test('a profile that is sent after the session has ended is there again after signing in', async () => {
  const { ask, submit } = open();
  const read = async (response: Response, headers?: HeadersInit) =>
    (await ask(response.headers.get('location')!, { headers })).text();
  const sent = await submit('/site/buy/register/', { holderName: 'W. Halloway', city: 'Ely' }, {});
  expect(await read(sent)).toContain('You are no longer signed in');
  const email = 'felix@quorlen.example';
  const wrong = await submit(sent.headers.get('location')!, { email, password: 'x' }, {});
  expect(await read(wrong)).toContain('do not belong together');
  const signIn = { email, password: demoPassword };
  const back = await submit(wrong.headers.get('location')!, signIn, {});
  const form = await read(back, { cookie: back.headers.get('set-cookie')!.split(';')[0]! });
  expect(form).toContain('value="W. Halloway"');
  expect(form).not.toContain('class="alarm"');
});

test('a payment method is asked for once, by account and city', async () => {
  const { query, cookieFor, submit } = open();
  const ask = `{ addAutoChargePaymentMethodRequired(accountId: "400101", saleLocation: GENEVA) {
    required eligibleForAutocharge } }`;
  const isRequired = async () =>
    (await query('client', ask, {}, 'arden')).data.addAutoChargePaymentMethodRequired;
  expect(await isRequired()).toEqual({ required: true, eligibleForAutocharge: true });
  const path =
    '/site/buy/register?saleLocation=GENEVA&accountId=400101&redirect=http://localhost:8080/site';
  const fields = { name: 'F. Ardenvale', card: '4242' };
  const others = await submit(path, fields, await cookieFor('gold'));
  expect(others.headers.get('location')).toContain('refused=');
  const done = await submit(path, fields, await cookieFor('arden'));
  expect(done.headers.get('location')).toBe('http://localhost:8080/site');
  expect(await isRequired()).toMatchObject({ required: false });
});

test('after signing up the client agrees, and the sign-in goes on', async () => {
  const { ask, submit } = open();
  const address =
    '/identity/authorize?client_id=app&response_type=code&redirect_uri=quorlens://login' +
    `&code_challenge=abc&code_challenge_method=S256&login_hint=${btoa('{"tab":"signup"}')}`;
  const fields = {
    title: 'Ms',
    firstName: 'Ada',
    lastName: 'Fenwright',
    email: 'ada@a.example',
    password: 'long enough',
  };
  const created = await submit(address, fields, {});
  const consent = created.headers.get('location')!;
  expect(consent).toMatch(/^\/site\/buy\/register\/consent\?/);
  const cookie = created.headers.get('set-cookie')!.split(';')[0]!;
  const signIn = address.replace(/&login_hint.*/, '');
  // Who closes the page before agreeing is not signed in; a later sign-in asks again.
  expect((await ask(signIn, { headers: { cookie } })).status).toBe(200);
  const again = await submit(signIn, fields, {});
  expect(again.headers.get('location')).toMatch(/\/consent\?/);
  const agreed = await submit(`${consent}&hideHeader`, { terms: 'on' }, { cookie });
  const back = await ask(agreed.headers.get('location')!, { headers: { cookie } });
  expect(back.headers.get('location')).toMatch(/^quorlens:\/\/login\?code=/);
});

test('the older interface pages a sale’s lots by fields that stand in the path', async () => {
  const { ask } = open();
  const page = (rest: string, headers?: HeadersInit) =>
    ask(`/site/api/web/lots.json/saleNumber=${rest}`, { headers });
  type Lots = { lots: { lotNr: number; houseLotURL: string }[]; totalLots: number };
  const { lots, totalLots } = (await (
    await page('L10409&pageNum=1&itemsPerPage=12')
  ).json()) as Lots;
  expect([lots.length, totalLots]).toEqual([12, 30]);
  const one = await ask(`/site/api/web/lots.json?lotUrl=${lots[0]!.houseLotURL}`);
  expect(((await one.json()) as Lots).lots[0]!.lotNr).toBe(lots[0]!.lotNr);
  expect((await page('X1&pageNum=0&itemsPerPage=12')).status).toBe(404);

  const older = 'en/auctions/ecatalogue/2014/the-library-of-a-lighthouse-keeper-l14402/lot.12.html';
  const lot = (await (await ask(`/site/api/web/lots.json?lotUrl=/${older}`)).json()) as Lots;
  expect(lot.lots[0]).toMatchObject({
    saleAndLotId: 'L144020012',
    auctionDateDisplay: '2014-05-14T10:00:00.000Z',
  });
  const { sale } = (await (await page('l14402&itemsPerPage=1')).json()) as {
    sale: { exhibitions: unknown[] };
  };
  expect(sale.exhibitions[1]).toMatchObject({
    location: 'Paris',
    startDateDisplay: '2014-05-12T10:00:00',
  });
  expect((await page('L10409', { authorization: 'Basic d3Jvbmc=' })).status).toBe(401);
});

test('older sales tell prices with the premium, and the sum of them', async () => {
  const { ask } = open();
  const answer = await ask('/site/api/web/lots.json/saleNumber=L14402&itemsPerPage=99');
  type Lot = { sold: boolean; salePrice?: number };
  const { lots, sale } = (await answer.json()) as { lots: Lot[]; sale: { saleTotal: string } };
  const prices = lots.flatMap(({ salePrice }) => salePrice ?? []);
  expect(lots.map(({ salePrice }) => salePrice !== undefined)).toEqual(
    lots.map(({ sold }) => sold),
  );
  // A lot that was knocked down at 14,000.
  expect(prices[0]).toBe(16_940);
  const total = prices.reduce((sum, price) => sum + price, 0);
  expect(sale.saleTotal).toBe(`${total.toLocaleString('en')} GBP`);
});

test('favourites are the client’s own, and the same that the hearts show', async () => {
  const { house, ask, send, authorisation, query } = open();
  const { webUserId } = house.store.clients.get('gold')!;
  const path = `/site/papi-stg/web-user/v2/users/${webUserId}/favorites`;
  const body = { path: '/data/lots/n10414-3', type: 'LOT' };
  expect((await send(path, body, authorisation('arden'))).status).toBe(403);
  expect(await (await send(path, body, authorisation('gold'))).json()).toMatchObject({
    id: 'n10414-3',
    lot: { auctionSaleNumber: 'N10414' },
  });
  const heart = '{ lotV2(lotId: "n10414-3") { ... on LotV2 { isSaved } } }';
  expect((await query('client', heart, {}, 'gold')).data.lotV2.isSaved).toBe(true);
  const headers = authorisation('gold');
  const list = async () => (await ask(`${path}.details?type=LOT`, { headers })).json();
  expect(await list()).toHaveLength(1);
  await ask(`${path}/n10414-3`, { method: 'DELETE', headers });
  expect(await list()).toEqual([]);
});

test('the feed service lists a client’s own follows, a hundred at a time', async () => {
  const { house, ask, query } = open();
  const { data } = await query('client', '{ feedToken me { tarnelId } }', {}, 'collector');
  const read = (offset: number, userId = data.me.tarnelId) =>
    ask(`/feed/timeline_aggregated/${userId}/following?limit=100&offset=${offset}`, {
      headers: { authorization: data.feedToken },
    });
  const sizes = [0, 100, 200].map(async (offset) => {
    const { results } = (await (await read(offset)).json()) as { results: { target_id: string }[] };
    expect(results[0]!.target_id).toMatch(/^(creator|department|object_type):\w/);
    return results.length;
  });
  expect(await Promise.all(sizes)).toEqual([100, 100, 50]);
  expect((await read(0, house.store.clients.get('gold')!.tarnelId)).status).toBe(404);
});

test('the app alone gets the heroes, and the banner that the desk has set', async () => {
  const { ask, send } = open();
  const feed = '/site/data/api/mobileheroes.json';
  expect((await ask(feed)).status).toBe(403);
  const headers = { 'quorlens-mobile-app': '5e1f0c7a9b3d48262f7084d1c6ba935e' };
  expect(await (await ask(feed, { headers })).json()).toMatchObject({ message: 'OK' });

  const banner = async () => (await ask('/site/storage/marketing/app_banner.json')).json();
  expect(await banner()).toEqual({ enabled: false, properties: {} });
  expect((await send('/desk/banner', { enabled: true, message: 1 })).status).toBe(400);
  await send('/desk/banner', { enabled: true, message: 'Hello' });
  expect(await banner()).toEqual({ enabled: true, properties: { message: 'Hello' } });
});
