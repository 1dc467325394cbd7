import type { RootState } from './reducers/rootReducer';

export const hasInternetSelector = (state: RootState) => state.hasInternet;

export const userProfilePayloadSelector = (state: RootState) =>
  state.profilePayload.userProfilePayload;
export const userProfileSelector = userProfilePayloadSelector;
export const isUserPreferredSelector = (state: RootState) =>
  userProfilePayloadSelector(state).customerData.preferred;
export const isAccountDedupedSelector = (state: RootState) =>
  userProfilePayloadSelector(state).customerData.deduped === true;
export const profileIsFetchingSelector = (state: RootState) =>
  userProfilePayloadSelector(state).isFetching;

export const editingFavoritesSelector = (state: RootState) =>
  state.favoritesPayload.editFavoritesPayload;
export const favoritesSelector = (state: RootState) =>
  state.favoritesPayload.fetchFavoritesPayload.favorites;
export const shouldDisplayFavoritesSelector = (state: RootState) =>
  favoritesSelector(state).length > 0;

export const visibleScreenSelector = (state: RootState | undefined) => state?.visibleScreenPayload;
