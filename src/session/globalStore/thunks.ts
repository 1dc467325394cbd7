import { ITEMS_PER_PAGE } from '@/core/vocabulary/appConstants';
import * as authService from '../authService';
import { marketingUserChanged } from '../events';
import { sessionGuard } from '../sessionCounter';
import type { TokenInfo } from '../tokenRequest';
import * as analyticsUser from '../user/analyticsUser';
import { fetchUserProfileAuth0, sanitizeProfile } from '../user/profileSummary';
import * as actions from './actions';
import { ActionTypes, type Action } from './actionTypes';
import type { LegacyLot } from './legacyContent';
import type { Pages } from './reducers/legacyLots';
import type { ProfileSummary } from './reducers/profile';
import type { RootState } from './reducers/rootReducer';
import { api } from './webServices';

export type Dispatch = {
  <Outcome>(thunk: Thunk<Outcome>): Outcome;
  (action: Action): Action;
};
export type Thunk<Outcome = Promise<void>> = (
  dispatch: Dispatch,
  getState: () => RootState,
) => Outcome;

// The client. Answers for one who has left meanwhile are dropped: signing out has already put back
// what the request's first action changed.

const tokenStep =
  (ask: () => Promise<TokenInfo | undefined>): Thunk =>
  async (dispatch, getState) => {
    if (getState().accountPayload.loginPayload.isFetching) return;
    try {
      if (!(await ask())) {
        dispatch(actions.loginFailure({}));
        return;
      }
      void dispatch(fetchProfile(true));
      dispatch(actions.loginSuccess());
    } catch (error) {
      dispatch(actions.loginFailure(error));
    }
  };

export const loadToken = () => tokenStep(authService.getToken);
export const refreshToken = () => tokenStep(authService.startRefreshPromise);
export const login = (code: string) => tokenStep(() => authService.login(code));

export const fetchProfile =
  (fromLogin?: boolean): Thunk =>
  async (dispatch, getState) => {
    if (getState().profilePayload.userProfilePayload.isFetching) return;
    const sameSession = sessionGuard();
    dispatch(actions.fetchProfileRequest());
    try {
      const summary = sanitizeProfile(await fetchUserProfileAuth0());
      if (!sameSession()) return;
      analyticsUser.setPreferred(summary.customerData.preferred);
      analyticsUser.setUserId(summary.sub);
      marketingUserChanged.emit({ tarnelId: summary.tarnelId });
      if (fromLogin) dispatch(profileLoginVerification(summary));
      dispatch(actions.fetchProfileSuccess(summary));
    } catch (error) {
      if (sameSession()) dispatch(actions.fetchProfileFailure(error));
    }
  };

export const profileLoginVerification =
  ({ customerData, tarnelId }: ProfileSummary): Thunk<void> =>
  (dispatch) => {
    analyticsUser.setPartyId(customerData.partyId);
    marketingUserChanged.emit({ tarnelId });
    dispatch(actions.profileLoginVerificationSuccess());
  };

const webUserId = (getState: () => RootState) =>
  getState().profilePayload.userProfilePayload.webUserId;

/** A request about favourites in its three steps; none is started while one of its kind runs. */
const favoritesRequest =
  <Answer>(
    isFetching: (state: RootState['favoritesPayload']) => boolean,
    request: () => Action,
    ask: (webUserId: string | number) => Promise<Answer | undefined>,
    success: (answer: Answer) => Action,
    failure: () => Action,
  ): Thunk =>
  async (dispatch, getState) => {
    if (isFetching(getState().favoritesPayload)) return;
    const sameSession = sessionGuard();
    dispatch(request());
    const answer = await ask(webUserId(getState)).catch(() => undefined);
    if (sameSession()) dispatch(answer === undefined ? failure() : success(answer));
  };

export const fetchFavorites = () =>
  favoritesRequest(
    ({ fetchFavoritesPayload }) => fetchFavoritesPayload.isFetching,
    actions.fetchFavoritesRequest,
    api.fetchFavoriteLots,
    actions.fetchFavoritesSuccess,
    actions.fetchFavoritesFailure,
  );
export const addFavorite = (path: string, lot: LegacyLot) =>
  favoritesRequest(
    ({ addFavoritePayload }) => addFavoritePayload.isFetching,
    actions.addFavoriteRequest,
    (userId) => api.addFavorite(path, userId),
    (favorite) => actions.addFavoriteSuccess({ ...favorite, lot, path }),
    actions.addFavoriteFailure,
  );
export const removeFavorite = (id: string) =>
  favoritesRequest(
    ({ removeFavoritePayload }) => removeFavoritePayload.isFetching,
    actions.removeFavoriteRequest,
    (userId) => api.removeFavorite(id, userId),
    () => actions.removeFavoriteSuccess(id),
    actions.removeFavoriteFailure,
  );
/** Removes it at the house only; the list here stays until it is fetched again. */
export const removeFavorites =
  (id: string): Thunk =>
  async (_, getState) => {
    await api.removeFavorite(id, webUserId(getState)).catch(() => {});
  };

// Lots of older sales and of departments

/** Counted by pages: one with fewer lots than it should have must not be waited for without end. */
const isComplete = (known: Pages | undefined, itemsPerPage: number) =>
  Boolean(known?.totalLots && known.page * itemsPerPage >= known.totalLots);

/** Fetches the next page of a sale's lots, unless it is on its way or all are here. */
export const fetchAuction =
  (saleNumber: string): Thunk =>
  async (dispatch, getState) => {
    const { auctions, fetching } = getState().auctionDetailsPayload;
    const known = auctions[saleNumber];
    if (fetching.includes(saleNumber) || isComplete(known, ITEMS_PER_PAGE.AUCTIONS_LOTS)) return;
    const page = known?.page ?? 0;
    dispatch(actions.fetchAuctionRequest(saleNumber));
    const response = await api.fetchAuction(saleNumber, ITEMS_PER_PAGE.AUCTIONS_LOTS, page);
    dispatch(
      response
        ? actions.fetchAuctionSuccess({ response, saleNumber, page })
        : actions.fetchAuctionFailure(saleNumber),
    );
  };

export const fetchLotsByCategory =
  (departmentPath: string): Thunk =>
  async (dispatch, getState) => {
    const { lotsPayloads, isFetching } = getState().lotsByCategoryPayload;
    const known = lotsPayloads[departmentPath];
    if (isFetching || isComplete(known, ITEMS_PER_PAGE.LOTS_BY_CATEGORY)) return;
    const page = known?.page ?? 0;
    dispatch(actions.fetchLotsByCategoryRequest());
    const response = await api.fetchLotsByCategory(
      departmentPath,
      ITEMS_PER_PAGE.LOTS_BY_CATEGORY,
      page,
    );
    dispatch(
      response
        ? actions.fetchLotsByCategorySuccess({ response, departmentPath, page })
        : actions.fetchLotsByCategoryFailure(),
    );
  };

/** Fetches the lot at an address into the store; none is there when that fails. */
export const fetchLot =
  (lotUrl: string): Thunk =>
  async (dispatch) => {
    dispatch({ type: ActionTypes.FETCH_LOT, payload: await api.fetchLot(lotUrl) });
  };

/** Banners that belong to other screens leave with them. */
export const removeScreenSpecificAlerts = (): Thunk<void> => (dispatch, getState) => {
  const { componentName } = getState().visibleScreenPayload;
  dispatch(actions.keepAlertsOfScreen(componentName));
};
