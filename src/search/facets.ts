import { capitalizeFirstLetter } from '@/core/textTools';
import { StringConstants } from '@/localisation/stringConstants';

export const FilterTypes = { LIST: 'LIST', RANGE: 'RANGE', DATE: 'DATE' } as const;

/** Facet attributes of the search indexes. */
export const Attributes = {
  TYPE: 'type',
  BRANDS: 'brands',
  DEPARTMENT: 'departments',
  LOCATIONS: 'locations',
  AUCTION_TYPE: 'auctionType',
  LOCATION: 'location',
  STATE: 'state',
  WINE_TYPE: 'Wine Type',
  VINTAGE: 'Vintage',
  WINE_ORIGIN: 'Origin',
  WINE_WINERY: 'Winery',
  REGION: 'Region',
  SPIRIT_BOTTLER: 'Bottler',
  SPIRIT_TYPE: 'Spirit Type',
  SPIRIT_DISTILLERY: 'Distillery',
  SPIRIT_AGE: 'Age',
  CASE_TYPE: 'Case type',
  SPIRIT_BOTTLE_SIZE: 'Spirit Bottle Size',
  COLOURED_DIAMOND_CARAT: 'Coloured Diamond.Carat',
  COLOURED_DIAMOND_INTENSITY: 'Intensity',
  CREATORS: 'creators',
  DIAMOND_CARAT: 'Diamond.Carat',
  DIAMOND_CLARITY: 'Clarity',
  DIAMOND_COLOUR: 'Colour',
  DIAMOND_CUT: 'Cut',
  DIAMOND_SHAPE: 'Shape',
  GENRES: 'genres',
  MATERIALS: 'materials',
  OBJECT_TYPES: 'objectTypes',
  COLLECTION: 'collection',
  SESSION: 'sessionName',
  RESERVE_MET: 'reserveMet',
  PRICE: 'price',
  ESTIMATE: 'lowEstimate',
  HIGH_ESTIMATE: 'highEstimate',
  LOT_STATE: 'lotState',
} as const;

/** How a facet is presented in the filter modal and in the pills. */
export type FacetConfig = {
  /** Looked up whenever the heading is shown; the attribute's name stands in for a missing one. */
  title?: () => string;
  /** Values are listed by label, not by their number of hits. */
  sorted?: boolean;
  /** Values that are never offered. */
  excludedLabels?: string[];
  /** Labels by value in lower case. */
  customLabels?: Record<string, () => string>;
  /** Absent for a list facet. */
  type?: typeof FilterTypes.RANGE;
  /** Refined together with a range facet; its maximum is the upper bound. */
  secondAttribute?: string;
  /** Never offered, and no pill for its range. */
  hide?: boolean;
};

const text = StringConstants;
const range = (title: () => string): FacetConfig => ({ title, type: FilterTypes.RANGE });

export const FACETS: Partial<Record<string, FacetConfig>> = {
  [Attributes.TYPE]: { title: text.types },
  [Attributes.BRANDS]: { title: text.creator },
  [Attributes.DEPARTMENT]: {
    title: text.departments,
    excludedLabels: ['Marketing', 'HISTORIC DEPARTMENT'],
  },
  [Attributes.LOCATIONS]: { title: text.locations },
  [Attributes.AUCTION_TYPE]: { title: text.types, customLabels: { timed: text.auctionTimed } },
  [Attributes.LOCATION]: { title: text.locations },
  [Attributes.WINE_TYPE]: { title: text.wineColour },
  [Attributes.VINTAGE]: { title: text.vintage },
  [Attributes.WINE_ORIGIN]: { title: text.region },
  [Attributes.WINE_WINERY]: { title: text.winery },
  [Attributes.REGION]: { title: text.region },
  [Attributes.SPIRIT_BOTTLER]: { title: text.bottler },
  [Attributes.SPIRIT_TYPE]: { title: text.spiritType },
  [Attributes.SPIRIT_DISTILLERY]: { title: text.distillery },
  [Attributes.SPIRIT_AGE]: { title: text.age },
  [Attributes.CASE_TYPE]: { title: text.features },
  [Attributes.SPIRIT_BOTTLE_SIZE]: { title: text.bottleSize },
  [Attributes.COLOURED_DIAMOND_CARAT]: range(text.carat),
  [Attributes.COLOURED_DIAMOND_INTENSITY]: { title: text.intensity },
  [Attributes.CREATORS]: { title: text.creators, sorted: true },
  [Attributes.DIAMOND_CARAT]: range(text.carat),
  [Attributes.DIAMOND_CLARITY]: { title: text.clarity },
  [Attributes.DIAMOND_COLOUR]: { title: text.colour },
  [Attributes.DIAMOND_CUT]: { title: text.cut },
  [Attributes.DIAMOND_SHAPE]: { title: text.shape },
  [Attributes.GENRES]: { title: text.genre },
  [Attributes.MATERIALS]: { title: text.material },
  [Attributes.OBJECT_TYPES]: { title: text.category, excludedLabels: ['All'] },
  [Attributes.COLLECTION]: { title: text.collections },
  [Attributes.SESSION]: { title: text.session, sorted: true },
  [Attributes.RESERVE_MET]: {
    title: text.reserve,
    customLabels: {
      true: () => capitalizeFirstLetter(text.reserveMet()),
      false: text.reserveNotMet,
    },
  },
  [Attributes.PRICE]: range(text.currentBid),
  [Attributes.ESTIMATE]: {
    ...range(text.estimate),
    secondAttribute: Attributes.HIGH_ESTIMATE,
  },
  [Attributes.HIGH_ESTIMATE]: { ...range(text.estimate), hide: true },
};

/** For facets of yes and no. */
export const GENERIC_CUSTOM_LABELS: Partial<Record<string, () => string>> = {
  true: text.yes,
  false: text.no,
};

/** What a value of a facet is called. */
export const facetLabel = (attribute: string, value: string): string =>
  FACETS[attribute]?.customLabels?.[value.toLowerCase()]?.() ?? value;
