import * as AppEnvironment from '@/core/settings/environment';
import * as authService from '../authService';
import { api } from './webServices';

let requests: [address: string, init: RequestInit][] = [];
beforeEach(() => {
  requests = [];
  global.fetch = (async (address: string, init: RequestInit) => {
    requests.push([address, init]);
    return { ok: true, text: async () => '{}' };
  }) as unknown as typeof fetch;
});
const headers = () => requests.at(-1)![1].headers as Record<string, string>;

it('asks for older sales and lots as the web servers want to be asked', async () => {
  await api.fetchAuction('n1', 12);
  await api.fetchLotsByCategory('/data/departments/clocks', 20, 1);
  await api.fetchLot('/en/lot.1.html');
  const sales = await api.fetchFilteredAuctions(false, 100, 0, { location: { a: true, b: true } });
  expect(sales).toEqual({});
  const base = `${AppEnvironment.getOldContentURL()}/api/web/`;
  expect(requests.map(([address]) => address.replace(base, ''))).toEqual([
    'lots.json/saleNumber=N1&pageNum=0&itemsPerPage=12',
    'categories/lots/filtered.json/departmentPath=/data/departments/clocks&pageNum=1&itemsPerPage=20',
    'lots.json?lotUrl=/en/lot.1.html',
    'auctions.json/archived=false&pageNum=0&itemsPerPage=100&itemsPerPageLots=0&locationPath=/data/locations/a,/data/locations/b',
  ]);
  expect(headers().Authorization).toMatch(/^Basic /);
  await api.search('vase', 'lots', 0);
  expect(headers().Authorization).toBeUndefined();
});

it('speaks of favourites only for the signed-in client', async () => {
  jest.spyOn(authService, 'getToken').mockResolvedValueOnce(undefined);
  await expect(api.fetchFavoriteLots('7')).rejects.toThrow();
  expect(requests).toEqual([]);

  jest.spyOn(authService, 'getToken').mockResolvedValue({
    accessToken: 'access',
    idToken: '',
    tokenType: 'Bearer',
    expirationDate: new Date(),
  });
  await api.addFavorite('', '7');
  const [address, { method, body }] = requests[0]!;
  expect(address).toBe(`${AppEnvironment.getCoreAPIURL()}/web-user/v2/users/7/favorites`);
  expect({ method, body }).toEqual({ method: 'POST', body: '{"type":"LOT"}' });
  expect(headers()).toEqual({
    Accept: 'application/json',
    'Content-Type': 'application/json',
    Authorization: 'Bearer access',
  });
});

it('reads the bidding accounts from the identity token', () => {
  expect(api.getAccountIds()).toEqual([]);
  const claims = {
    [`${AppEnvironment.getCustomClaimNamespace()}appMetadata`]: {
      customerData: { accountIds: ['1'] },
    },
  };
  authService.reactiveTokenInfo.set({
    accessToken: 'access',
    idToken: `head.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.signature`,
    tokenType: 'Bearer',
    expirationDate: new Date(),
  });
  expect(api.getAccountIds()).toEqual(['1']);
});
