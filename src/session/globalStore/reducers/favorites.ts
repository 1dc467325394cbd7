import { combineReducers } from 'redux';
import { ActionTypes } from '../actionTypes';
import type { FavoriteRecord, LegacyLot } from '../legacyContent';
import { payloadOf, reducer, requestStatus } from './reducer';

/** The lot in the form in which the newer pages know lots. */
const tarnelFormat = (id: string, lot: LegacyLot) => ({
  title: lot.guaranteeLine,
  estimates: {
    low: lot.estimateLow,
    high: lot.estimateHigh,
    uponRequestOnly: lot.estimateOnRequest,
  },
  imageId: lot.smallImage,
  lotId: id,
  description: lot.lotPath,
  openDate: lot.auctionDate,
  url: lot.houseLotURL,
  auctionSaleNumber: lot.auctionSaleNumber,
  lotNr: lot.lotNumber,
  currency: lot.currency,
});

type Favorite = FavoriteRecord & {
  lot: LegacyLot;
  tarnelFormat: ReturnType<typeof tarnelFormat>;
};

const normalise = (records: FavoriteRecord[]): Favorite[] =>
  records.flatMap((record) =>
    record.lot
      ? [{ ...record, lot: record.lot, tarnelFormat: tarnelFormat(record.id, record.lot) }]
      : [],
  );

type FavoritesList = { isFetching: boolean; error: boolean; favorites: Favorite[] };

const initial: FavoritesList = { isFetching: false, error: false, favorites: [] };

const { ADD_FAVORITE, FETCH_FAVORITES, LOGOUT, REMOVE_FAVORITE, UPDATE_FAVORITES } = ActionTypes;

export const favoritesPayload = combineReducers({
  addFavoritePayload: requestStatus(ADD_FAVORITE),
  removeFavoritePayload: requestStatus(REMOVE_FAVORITE),
  editFavoritesPayload: payloadOf(ActionTypes.FAVORITES_EDIT_BUTTON, false),
  fetchFavoritesPayload: reducer(initial, {
    [FETCH_FAVORITES.request]: (state) => ({ ...state, error: false, isFetching: true }),
    [FETCH_FAVORITES.success]: (_, records: FavoriteRecord[]) => ({
      ...initial,
      favorites: normalise(records),
    }),
    [UPDATE_FAVORITES]: (_, records: FavoriteRecord[]) => ({
      ...initial,
      favorites: normalise(records),
    }),
    [FETCH_FAVORITES.failure]: () => ({ ...initial, error: true }),
    [ADD_FAVORITE.success]: ({ favorites }, record: FavoriteRecord) => ({
      ...initial,
      favorites: normalise([record, ...favorites]),
    }),
    [REMOVE_FAVORITE.success]: (state, id: string) => ({
      ...state,
      favorites: state.favorites.filter((favorite) => favorite.id !== id),
    }),
    // They are the client's own.
    [LOGOUT.success]: () => initial,
  }),
});
