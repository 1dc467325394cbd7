import { isObject } from '@/core/records';
import * as AppEnvironment from '@/core/settings/environment';
import { fetchWithBasicAuth } from '@/core/utilities';
import { ITEMS_PER_PAGE } from '@/core/vocabulary/appConstants';
import { claimsOf, getToken, reactiveTokenInfo } from '../authService';
import { getAuthTokenPayload, getAuthTokenPayloadHeaders } from '../authUtils';
import type { FavoriteRecord, LotsPage } from './legacyContent';

// The web servers take these "&" and "=" in the path, and everything as it stands, without encoding.

/** The older sales and lots. Test environments ask for the content server's authorisation. */
function fetchOldContent(path: string): Promise<unknown> {
  const address = `${AppEnvironment.getOldContentURL()}/api/web/${path}`;
  return AppEnvironment.isRelease()
    ? fetchWithBasicAuth(address, false)
    : fetchWithBasicAuth(address, true, { timeLimit: 3000 });
}

/** A network's own sign-in page is an answer, too, and one without lots would read as "no lots". */
async function fetchLots(path: string): Promise<LotsPage | undefined> {
  const answer = await fetchOldContent(path);
  return isObject(answer) && ('lots' in answer || 'sale' in answer) ? answer : undefined;
}

const fetchSearch = (path: string): Promise<unknown> =>
  fetchWithBasicAuth(
    `${AppEnvironment.getContentURL()}/api/web/en/search/${path}`,
    AppEnvironment.isDevelop(),
  );

/** The signed-in client's own favourites; fails when nobody is signed in. */
async function fetchFavorites(
  webUserId: string | number,
  path: string,
  method: 'GET' | 'POST' | 'DELETE' = 'GET',
  body?: Record<string, unknown>,
): Promise<unknown> {
  const token = await getToken();
  if (!token) throw new Error('Nobody is signed in');
  const { tokenType, accessToken } = token;
  return fetchWithBasicAuth(
    `${AppEnvironment.getCoreAPIURL()}/web-user/v2/users/${webUserId}/favorites${path}`,
    false,
    body
      ? getAuthTokenPayload(method, tokenType, accessToken, body)
      : getAuthTokenPayloadHeaders(tokenType, accessToken, method),
  );
}

type Chosen = Record<string, unknown>;
type RefineOptions = { location?: Chosen; department?: Chosen; date?: string };

const paths = (parameter: string, kind: string, chosen: Chosen = {}) => {
  const ids = Object.keys(chosen).map((id) => `/data/${kind}/${id}`);
  return ids.length > 0 ? `&${parameter}=${ids.join(',')}` : '';
};

function getAccountIds(): string[] {
  const metadata = claimsOf(reactiveTokenInfo.get())[
    `${AppEnvironment.getCustomClaimNamespace()}appMetadata`
  ];
  return metadata?.customerData?.accountIds || [];
}

let keptStore: unknown;
/** The store that was given to `setStore`. */
export const getStore = (): unknown => keptStore;

/** The web servers' JSON services. A request that fails in any way gives nothing. */
export const api = {
  config: AppEnvironment,

  fetchAuction: (saleNumber: string, itemsPerPage: number, page = 0) =>
    fetchLots(
      `lots.json/saleNumber=${saleNumber.toUpperCase()}&pageNum=${page}&itemsPerPage=${itemsPerPage}`,
    ),
  fetchLotsByCategory: (departmentPath: string, itemsPerPage: number, page: number) =>
    fetchLots(
      `categories/lots/filtered.json/departmentPath=${departmentPath}&pageNum=${page}&itemsPerPage=${itemsPerPage}`,
    ),
  fetchLot: (lotUrl: string) => fetchLots(`lots.json?lotUrl=${lotUrl}`),
  fetchFilteredAuctions: (
    archived: boolean | undefined,
    itemsPerPage: number,
    page = 0,
    { location, department, date }: RefineOptions = {},
  ) =>
    fetchOldContent(
      `auctions.json/archived=${archived ?? false}&pageNum=${page}&itemsPerPage=${itemsPerPage}` +
        `&itemsPerPageLots=0${paths('locationPath', 'locations', location)}` +
        `${paths('departmentPath', 'departments', department)}${date ? `&calendarDate=${date}` : ''}`,
    ),

  fetchSearchSuggestions: (keyword: string) => fetchSearch(`auto?keyword=${keyword}`),
  search: (keyword: string, kind: string, page: number) =>
    fetchSearch(
      `${kind}?keyword=${keyword}&itemsPerPage=${ITEMS_PER_PAGE.SEARCH_RESULTS}&pageNum=${page}`,
    ),

  fetchFavoriteLots: async (webUserId: string | number) => {
    const answer = await fetchFavorites(webUserId, '.details?type=LOT');
    return Array.isArray(answer) ? (answer as FavoriteRecord[]) : undefined;
  },
  addFavorite: async (path: string, webUserId: string | number) => {
    const answer = await fetchFavorites(webUserId, '', 'POST', { path, type: 'LOT' });
    return isObject(answer) ? (answer as FavoriteRecord) : undefined;
  },
  removeFavorite: (id: string, webUserId: string | number) =>
    fetchFavorites(webUserId, `/${id}`, 'DELETE'),

  getAccountIds,
  setStore: (store: unknown): void => {
    keptStore = store;
  },
};
