import { configuration } from '../settings/configuration';

export * from './constants';

const { productionSite: site } = configuration;

export const AUCTION_TYPES = { TIMED: 'Timed', LIVE: 'Live' } as const;
export const AUCTION_STATES = {
  CLOSED: 'Closed',
  CLOSING: 'Closing',
  OPENED: 'Opened',
  LIVE: 'Live',
  PUBLISHED: 'Published',
} as const;
export const LOT_STATES = {
  CLOSED: 'Closed',
  EXTENDED: 'Extended',
  OPENED: 'Opened',
  PUBLISHED: 'Published',
  CONFIRMSALERESULT: 'ConfirmSaleResult',
} as const;
export const SESSION_STATUS = {
  INSESSION: 'InSession',
  NOSESSIONHAPPENING: 'NoSessionHappening',
} as const;
/** The event status of a closed auction in the older content data. */
export const AUCTION_STATUS_CLOSED = 'CLS';
export const APP_STATE = {
  change: 'change',
  active: 'active',
  background: 'background',
  inactive: 'inactive',
} as const;

export const BID_RESPONSE = {
  BID_AGAINST_YOU: 'BidAgainstYou',
  BID_WITH_YOU: 'BidWithYou',
  BID_BELOW_CURRENT_BID: 'BidBelowCurrentBid',
  BID_OFF_INCREMENT: 'BidOffIncrement',
  BID_BELOW_HIGH_BID: 'BidBelowHighBid',
  ABSENTEE_BID_PLACED: 'AbsenteeBidPlaced',
} as const;
/** How bid analytics name an outcome. */
export const BID_RESULT_STRINGS = {
  CONNECTION_ERROR: 'connection error',
  BID_TOO_LOW: 'bid too low',
  BID_WITH_YOU: 'bid is with you',
  ABSENTEE_BID_PLACED: 'Absentee bid placed',
} as const;
export const BID_SUCCESS_MODAL_DURATION = 1850;
/** Drag states of the slide-to-bid control. */
export const INTERACTABLE_STATE = {
  START: 'start',
  END: 'end',
  ENTER: 'enter',
  LEAVE: 'leave',
} as const;

export const ITEMS_PER_PAGE = {
  AUCTIONS_LOTS: 12,
  LOTS_BY_CATEGORY: 20,
  SEARCH_RESULTS: 10,
  TIMED_AUCTION_LOTS: 22,
  AUCTIONS: 100,
  CATEGORIES: 6,
  STORY_ITEMS: 8,
} as const;
export const IMAGE_SIZES = {
  EXTRA_LARGE: 'extra_large',
  LARGE: 'large',
  MEDIUM: 'medium',
  SMALL: 'small',
  EXTRA_SMALL: 'extra_small',
} as const;
export const BRIGHTSPOT_IMAGE_ASSET_TYPES = { AUCTION: 'auction', LOT: 'lot' } as const;

const searchHitTypes = {
  LOT: 'Lot',
  AUCTION: 'Auction',
  ARTICLE: 'Article',
  SLIDESHOW: 'Slideshow',
  VIDEO: 'Video',
  TEAM_MEMBER: 'Team Member',
  EXHIBITION: 'Exhibition',
  ARTIST: 'Artist',
  VENUE_LOCATION: 'Venue Location',
  PAGE: 'Page',
  SALES_DEPARTMENT: 'Sales Department',
  SERIES: 'Series',
  INTERNAL_DEPARTMENT: 'Internal Department',
  BRAND: 'Brand',
  TRAVELLING_EXHIBITION: 'Travelling Exhibition',
  MUSEUM: 'Museum',
  BUY_NOW: 'Buy Now',
  PRIVATE_SALE: 'Private Sale',
} as const;
export const SEARCH_RESULTS_HIT = {
  TYPE: searchHitTypes,
  /** Labelled "Upcoming" or "Past" by their end date. */
  TIME_BASED_TITLE_TYPES: new Set<string>([
    searchHitTypes.AUCTION,
    searchHitTypes.LOT,
    searchHitTypes.EXHIBITION,
    searchHitTypes.TRAVELLING_EXHIBITION,
  ]),
  /** Shown with a circular image. */
  IMAGE_ROUND_TYPE: new Set<string>([
    searchHitTypes.ARTIST,
    searchHitTypes.BRAND,
    searchHitTypes.TEAM_MEMBER,
  ]),
} as const;
export const SEARCH_VIEW_SIZE = {
  TILE_IMAGE_HEIGHT: 180,
  TILE_WIDTH: 164,
  TILE_HEIGHT: 254,
  LIST_SIZE: 68,
} as const;
export const REFINE_TYPES = {
  sortBy: 'sortBy',
  filterBy: 'filterBy',
  searchBy: 'searchBy',
  location: 'location',
  department: 'department',
  futureDate: 'futureDate',
  pastDate: 'pastDate',
  checkboxes: 'checkboxes',
  date: 'date',
} as const;
export type RefineType = keyof typeof REFINE_TYPES;
export const DELAY_PRESS_IN = 50;
/** The class of the element around generated cataloguing HTML. */
export const CSS_CLASSES = { webviewCataloguing: 'webview-cataloguing' } as const;

export const BOTTOMTABS_ID = 'BOTTOMTABS_ID';
export const ALERT_BANNER_ID = {
  SIGN_IN_TO_PLACE_A_BID: 'SIGN_IN_TO_PLACE_A_BID',
  COMPLETE_YOUR_PROFILE_TO_PLACE_BID: 'COMPLETE_YOUR_PROFILE_TO_PLACE_BID',
} as const;
export const SHARE_EVENTS = { AUCTION: 'auction', LOT: 'lot', WEBSITE: 'website' } as const;

export const ERROR = 'Error';
export const AUCTION_ERROR = 'This content is not currently available. Please try again later';
/** Codes of the login page's web view that mean a time-out or a missing connection. */
export const AUTH0_ERROR_CODES = {
  TIMEOUT_IOS: -1001,
  TIMEOUT_ANDROID: -2,
  NOCONNECTION_IOS: -1009,
} as const;

type EnquiredLot = { lotNumber: string | number; saleNumber?: string; saleName?: string };

export const EMAIL_STRINGS = {
  DEDUPE_EMAIL: configuration.enquiriesEmail,
  DEDUPE_SUBJECT: 'Login%20assistance%20needed',
  CONTACT_LOT_SUBJECT: ({ lotNumber, saleNumber, saleName }: EnquiredLot): string =>
    `Enquiry | Lot ${lotNumber}${saleNumber ? ` in ${saleNumber} ${saleName ?? ''}` : ''}`,
} as const;
export const UK_PHONE_NUMBER = configuration.phones.uk;
export const US_PHONE_NUMBER = configuration.phones.us;
export const QUORLENS_CONTENT_URL_PROD = site;
export const QUORLENS_NOT_FOUND_PROD = `${site}/content/quorlens/en/notfound.html`;
export const MARKETPLACE_BUYER_TERMS_URL = `${site}/en/marketplacebuyerterms`;
export const THIRTY_MINUTES_TIMESTAMP = 1_800_000;
