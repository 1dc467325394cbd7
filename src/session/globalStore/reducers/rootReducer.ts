import { combineReducers } from 'redux';
import type { AppStateText } from '@/platform/appState';
import { ActionTypes } from '../actionTypes';
import { accountPayload } from './account';
import { alertBannerPayload } from './alertBanners';
import { favoritesPayload } from './favorites';
import { auctionDetailsPayload, lot, lotsByCategoryPayload } from './legacyLots';
import { profilePayload } from './profile';
import { payloadOf, reducer } from './reducer';

type VisibleScreen = {
  componentId: string;
  componentName: string;
  previousComponentName: string;
  rootComponentId: string;
};

const noScreen: VisibleScreen = {
  componentId: '',
  componentName: '',
  previousComponentName: '',
  rootComponentId: '',
};

export const rootReducer = combineReducers({
  accountPayload,
  appStartPayload: reducer<false | null>(false, { [ActionTypes.ON_APP_START]: () => null }),
  appStatePayload: payloadOf<AppStateText>(ActionTypes.UPDATE_APP_STATE, 'active'),
  alertBannerPayload,
  auctionDetailsPayload,
  favoritesPayload,
  hasInternet: payloadOf(ActionTypes.CHECK_INTERNET_CONNECTION, true),
  lot,
  lotsByCategoryPayload,
  profilePayload,
  modalPopUpPayload: payloadOf<unknown>(ActionTypes.SHOW_MODAL_POP_UP, false),
  auctionClosingPayload: reducer(
    { auctionId: '', counter: 0 },
    {
      [ActionTypes.UPDATE_AUCTION_CLOSING]: ({ counter }, auctionId: string) => ({
        auctionId,
        counter: counter + 1,
      }),
    },
  ),
  visibleScreenPayload: reducer(noScreen, {
    [ActionTypes.SCREEN_DID_APPEAR]: (
      _,
      { componentId, componentName, previousComponentName, rootComponentId }: VisibleScreen,
    ) => ({ componentId, componentName, previousComponentName, rootComponentId }),
  }),
  searchVisiblePayload: payloadOf(ActionTypes.SEARCH_VISIBLE, false),
});

export type RootState = ReturnType<typeof rootReducer>;
