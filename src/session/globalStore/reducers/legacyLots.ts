import { ActionTypes } from '../actionTypes';
import type { LegacyLot, LegacySale, LotsPage } from '../legacyContent';
import { reducer } from './reducer';

// The lots of older sales and of departments, page after page.

export type Pages = {
  lots: LegacyLot[];
  totalLots?: number;
  /** The next page to ask for. */
  page: number;
};

const withPage = (known: Pages | undefined, { lots = [], totalLots }: LotsPage, page: number) => ({
  lots: known ? [...known.lots, ...lots] : lots,
  totalLots,
  page: page + 1,
});

export type SaleEntry = Pages & {
  sale?: LegacySale;
  /** The page that was asked for last could not be had. */
  failed?: true;
};

type AuctionDetailsPayload = {
  auctions: Record<string, SaleEntry>;
  /** The sales whose next page is on its way. */
  fetching: string[];
  isFetching: boolean;
  error: boolean;
};

const noAuctions: AuctionDetailsPayload = {
  auctions: {},
  fetching: [],
  isFetching: false,
  error: false,
};

const { FETCH_AUCTION, FETCH_LOT, LOTS_BY_CATEGORY, RESET_LOT } = ActionTypes;

function answered(state: AuctionDetailsPayload, saleNumber: string, entry: SaleEntry | undefined) {
  const fetching = state.fetching.filter((other) => other !== saleNumber);
  const auctions = entry ? { ...state.auctions, [saleNumber]: entry } : state.auctions;
  return { ...state, auctions, fetching, isFetching: fetching.length > 0 };
}

export type SalePage = { response: LotsPage; saleNumber: string; page: number };

export const auctionDetailsPayload = reducer(noAuctions, {
  [FETCH_AUCTION.request]: (state, saleNumber: string) => ({
    ...state,
    fetching: [...state.fetching, saleNumber],
    isFetching: true,
  }),
  [FETCH_AUCTION.success]: (state, { response, saleNumber, page }: SalePage) =>
    answered(state, saleNumber, {
      ...withPage(state.auctions[saleNumber], response, page),
      sale: response.sale,
    }),
  [FETCH_AUCTION.failure]: (state, saleNumber: string) => ({
    ...answered(state, saleNumber, {
      lots: [],
      totalLots: 0,
      page: 0,
      ...state.auctions[saleNumber],
      failed: true,
    }),
    error: true,
  }),
});

type LotsByCategoryPayload = {
  lotsPayloads: Record<string, Pages>;
  isFetching: boolean;
  error: boolean;
};

const noCategories: LotsByCategoryPayload = { lotsPayloads: {}, isFetching: false, error: false };

export type CategoryPage = { response: LotsPage; departmentPath: string; page: number };

export const lotsByCategoryPayload = reducer(noCategories, {
  [LOTS_BY_CATEGORY.request]: (state) => ({ ...state, isFetching: true, error: false }),
  [LOTS_BY_CATEGORY.success]: (
    { lotsPayloads },
    { response, departmentPath, page }: CategoryPage,
  ) => ({
    lotsPayloads: {
      ...lotsPayloads,
      [departmentPath]: withPage(lotsPayloads[departmentPath], response, page),
    },
    isFetching: false,
    error: false,
  }),
  [LOTS_BY_CATEGORY.failure]: (state) => ({ ...state, isFetching: false, error: true }),
});

/** The one lot that was last asked for by its address. */
export const lot = reducer<LegacyLot | null>(null, {
  [FETCH_LOT]: (_, answer: LotsPage | undefined) => answer?.lots?.[0] ?? null,
  [RESET_LOT]: () => null,
});
