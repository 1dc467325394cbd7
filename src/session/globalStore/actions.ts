import type { AppStateText } from '@/platform/appState';
import type { AppearedScreen } from '../events';
import { ActionTypes, type Action } from './actionTypes';
import type { FavoriteRecord } from './legacyContent';
import type { AlertBannerOptions, AlertBannerRequest } from './reducers/alertBanners';
import type { CategoryPage, SalePage } from './reducers/legacyLots';
import type { ProfileSummary } from './reducers/profile';

const plain = (type: string) => (): Action => ({ type });

const carrying =
  <Payload>(type: string) =>
  (payload: Payload) => ({ type, payload });

const failing =
  (type: string) =>
  (error: unknown): Action => ({ type, error });

const T = ActionTypes;

// The app

export const onAppStart = plain(T.ON_APP_START);
export const updateAppState = carrying<AppStateText>(T.UPDATE_APP_STATE);
export const checkInternetConnection = carrying<boolean>(T.CHECK_INTERNET_CONNECTION);
export const onReceivePushToken = plain(T.ON_RECEIVE_PUSH_TOKEN);
export const screenDidAppear = carrying<AppearedScreen>(T.SCREEN_DID_APPEAR);
export const showModalPopUp = carrying<unknown>(T.SHOW_MODAL_POP_UP);
export const searchVisible = carrying<boolean>(T.SEARCH_VISIBLE);

// Alert banners

export const displayAlertBanner = (label: string, options: AlertBannerOptions = {}) =>
  carrying<AlertBannerRequest>(T.DISPLAY_ALERT_BANNER)({ label, ...options });
/** Once it has been closed, no banner of its id is shown again until the app restarts. */
export const displayAlertBannerOnce = (label: string, options: AlertBannerOptions = {}) =>
  carrying<AlertBannerRequest>(T.DISPLAY_ALERT_BANNER_ONCE)({ label, ...options });
export const animationDidStart = carrying<string | number>(T.ALERT_BANNER_FINISHED_FIRST_ANIMATION);
export const hideAlertBanner = carrying<string | number>(T.HIDE_ALERT_BANNER);
/** Those that belong to other screens than this one go. They don't count as closed. */
export const keepAlertsOfScreen = carrying<string>(T.REMOVE_SCREEN_SPECIFIC_ALERTS);
export const hideAlertBannerByTag = carrying<string>(T.HIDE_ALERT_BANNER_BY_TAG);

// The client

export const loginRequest = plain(T.LOGIN.request);
export const loginSuccess = plain(T.LOGIN.success);
export const loginFailure = failing(T.LOGIN.failure);
export const logoutRequest = plain(T.LOGOUT.request);
export const logoutSuccess = plain(T.LOGOUT.success);
export const removeProfile = plain(T.REMOVE_PROFILE);
export const fetchProfileRequest = plain(T.FETCH_PROFILE.request);
export const fetchProfileSuccess = carrying<ProfileSummary>(T.FETCH_PROFILE.success);
export const fetchProfileFailure = failing(T.FETCH_PROFILE.failure);
export const editProfile = carrying<boolean>(T.EDIT_PROFILE);
export const profileLoginVerificationRequest = plain(T.PROFILE_LOGIN_VERIFICATION_REQUEST);
export const profileLoginVerificationSuccess = plain(T.PROFILE_LOGIN_VERIFICATION_SUCCESS);
export const profileLoginVerificationFailure = failing(T.PROFILE_LOGIN_VERIFICATION_FAILURE);

// Lots, favourites and searches of the older pages

export const resetLot = plain(T.RESET_LOT);
/** Several sales can be fetched at once, so each step names its own. */
export const fetchAuctionRequest = carrying<string>(T.FETCH_AUCTION.request);
export const fetchAuctionSuccess = carrying<SalePage>(T.FETCH_AUCTION.success);
export const fetchAuctionFailure = carrying<string>(T.FETCH_AUCTION.failure);
export const fetchLotsByCategoryRequest = plain(T.LOTS_BY_CATEGORY.request);
export const fetchLotsByCategorySuccess = carrying<CategoryPage>(T.LOTS_BY_CATEGORY.success);
export const fetchLotsByCategoryFailure = plain(T.LOTS_BY_CATEGORY.failure);
export const fetchFavoritesRequest = plain(T.FETCH_FAVORITES.request);
export const fetchFavoritesSuccess = carrying<FavoriteRecord[]>(T.FETCH_FAVORITES.success);
export const fetchFavoritesFailure = plain(T.FETCH_FAVORITES.failure);
export const addFavoriteRequest = plain(T.ADD_FAVORITE.request);
export const addFavoriteSuccess = carrying<FavoriteRecord>(T.ADD_FAVORITE.success);
export const addFavoriteFailure = plain(T.ADD_FAVORITE.failure);
export const removeFavoriteRequest = plain(T.REMOVE_FAVORITE.request);
export const removeFavoriteSuccess = carrying<string>(T.REMOVE_FAVORITE.success);
export const removeFavoriteFailure = plain(T.REMOVE_FAVORITE.failure);
export const setIsEditingFavorites = carrying<boolean>(T.FAVORITES_EDIT_BUTTON);
export const updateFavorites = carrying<FavoriteRecord[]>(T.UPDATE_FAVORITES);
export const addItemSearchHistory = carrying<unknown>(T.SEARCH.addItemHistory);
export const deleteItemSearchHistory = carrying<unknown>(T.SEARCH.deleteItemHistory);
export const clearAllSearchHistory = plain(T.SEARCH.clearAllHistory);
export const updateViewMode = carrying<unknown>(T.SEARCH.updateViewMode);
