import * as authService from '../authService';
import { screenAppeared, signedOut } from '../events';
import * as graphqlClient from '../graphqlClient';
import { startNextSession } from '../sessionCounter';
import {
  displayAlertBanner,
  displayAlertBannerOnce,
  hideAlertBanner,
  screenDidAppear,
} from './actions';
import { store } from './globalStore';
import { fetchAuction, fetchFavorites, fetchLot, loadToken } from './thunks';

jest.mock('@/platform/notifications', () => ({ getPushToken: async () => undefined }));

const ann = {
  userId: 'u1',
  tarnelId: 't1',
  profile: { email: 'ann@quorlens.example', firstName: 'Ann', preferred: true, webUserId: '7' },
  status: { __typename: 'TransactionalUserStatus', id: 's1', partyId: '42' },
};
jest
  .spyOn(graphqlClient, 'runOperation')
  .mockImplementation(async () => ({ ok: true, value: { me: ann } }) as never);

let requests: string[] = [];
let answer: (address: string) => unknown;

beforeEach(() => {
  requests = [];
  answer = () => undefined;
  global.fetch = (async (address: string) => {
    requests.push(address.split('/api/web/')[1] ?? address.split('/web-user')[1]!);
    const body = await answer(address);
    return { ok: body !== undefined, text: async () => JSON.stringify(body) };
  }) as typeof fetch;
});

const alerts = () => store.getState().alertBannerPayload.visibleAlerts;
const appear = (componentName: string) =>
  store.dispatch(
    screenDidAppear({
      componentId: 'Component1',
      componentName,
      previousComponentName: '',
      rootComponentId: 'Component1',
      screenArgs: {},
    }),
  );

describe('alert banners', () => {
  afterEach(() => alerts().forEach(({ id }) => store.dispatch(hideAlertBanner(id))));

  it('gives each banner an id of its own', () => {
    const clock = jest.spyOn(Date, 'now').mockReturnValue(1000);
    store.dispatch(displayAlertBanner('One'));
    store.dispatch(displayAlertBanner('Two'));
    store.dispatch(hideAlertBanner(alerts()[0]!.id));
    expect(alerts().map(({ label }) => label)).toEqual(['Two']);
    clock.mockRestore();
  });

  it('shows no second banner of an id, nor one that was shown once and closed', () => {
    store.dispatch(displayAlertBannerOnce('First', { id: 'SIGN_IN' }));
    store.dispatch(displayAlertBanner('Second', { id: 'SIGN_IN' }));
    expect(alerts()).toMatchObject([{ label: 'First', animationStarted: false }]);
    store.dispatch(hideAlertBanner('SIGN_IN'));
    store.dispatch(displayAlertBanner('Third', { id: 'SIGN_IN' }));
    expect(alerts()).toEqual([]);
  });

  it('lets a banner leave with its screens, and tells of a screen that the store already shows', () => {
    store.dispatch(displayAlertBanner('Everywhere'));
    store.dispatch(displayAlertBanner('Here', { onlyFor: ['LotDetail'] }));
    const seen: string[] = [];
    const stop = screenAppeared.subscribe(() =>
      seen.push(store.getState().visibleScreenPayload.componentName),
    );
    appear('LotDetail');
    expect(alerts()).toHaveLength(2);
    appear('HomeScreen');
    stop();
    expect(alerts().map(({ label }) => label)).toEqual(['Everywhere']);
    expect(seen).toEqual(['LotDetail', 'HomeScreen']);
  });
});

describe('lots of older sales', () => {
  const page = (count: number) => ({ lots: Array(count).fill({}), sale: {}, totalLots: 30 });
  const entry = (saleNumber: string) => store.getState().auctionDetailsPayload.auctions[saleNumber];

  it('fetches page after page until all are here, each once', async () => {
    answer = (address) => page(address.includes('pageNum=2') ? 5 : 12);
    await Promise.all([store.dispatch(fetchAuction('n1')), store.dispatch(fetchAuction('n1'))]);
    expect(requests).toEqual(['lots.json/saleNumber=N1&pageNum=0&itemsPerPage=12']);
    for (let call = 0; call < 4; call += 1) await store.dispatch(fetchAuction('n1'));
    expect(requests).toHaveLength(3);
    // One was withdrawn meanwhile.
    expect(entry('n1')).toMatchObject({ lots: { length: 29 }, page: 3 });
  });

  it('asks for two sales at once and marks the one whose first page fails', async () => {
    answer = (address) => (address.includes('N3') ? undefined : page(12));
    const both = [store.dispatch(fetchAuction('n2')), store.dispatch(fetchAuction('n3'))];
    expect(entry('n2')).toBeUndefined();
    await Promise.all(both);
    expect(entry('n2')?.lots).toHaveLength(12);
    expect(entry('n3')).toEqual({ lots: [], totalLots: 0, page: 0, failed: true });
    answer = () => undefined;
    await store.dispatch(fetchAuction('n2'));
    expect(entry('n2')).toMatchObject({ lots: { length: 12 }, page: 1, failed: true });
    expect(store.getState().auctionDetailsPayload).toMatchObject({
      error: true,
      isFetching: false,
    });
  });

  it('holds the lot at an address, and none when it cannot be had', async () => {
    answer = () => ({ lots: [{ lotId: 'a' }] });
    await store.dispatch(fetchLot('/lot'));
    expect(store.getState().lot).toEqual({ lotId: 'a' });
    answer = () => undefined;
    await store.dispatch(fetchLot('/lot'));
    expect(store.getState().lot).toBeNull();
  });
});

describe('the client', () => {
  const tokens = {
    accessToken: 'access',
    idToken: 'id',
    tokenType: 'Bearer',
    expirationDate: new Date(),
  };
  const favorite = { id: 'f1', lot: { guaranteeLine: 'A vase' } };
  const profile = () => store.getState().profilePayload.userProfilePayload;
  const favorites = () => store.getState().favoritesPayload.fetchFavoritesPayload;

  it('is fetched with the favourites, keeps no token here, and leaves nothing behind', async () => {
    jest.spyOn(authService, 'getToken').mockResolvedValue(tokens);
    answer = () => [favorite, { id: 'f2' }];
    await store.dispatch(loadToken());
    await new Promise(setImmediate);
    expect(profile()).toMatchObject({ firstName: 'Ann', customerData: { partyId: '42' } });
    expect(favorites().favorites).toMatchObject([{ id: 'f1', tarnelFormat: { title: 'A vase' } }]);
    expect(requests).toEqual(['/v2/users/7/favorites.details?type=LOT']);
    expect(JSON.stringify(store.getState())).not.toContain('access');

    answer = () => 'Please sign in to this network';
    await store.dispatch(fetchFavorites());
    expect(favorites()).toEqual({ isFetching: false, error: true, favorites: [] });

    // An answer that is still on its way belongs to nobody after the sign-out.
    const late = store.dispatch(fetchFavorites());
    startNextSession();
    await signedOut.emit();
    await late;
    expect(profile()).toMatchObject({ firstName: '', webUserId: 0 });
    expect(favorites()).toEqual({ isFetching: false, error: false, favorites: [] });
  });
});
