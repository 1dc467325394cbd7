import { known, type ValueOf } from '@/core/enumeration';

/** The older events' vocabulary: each value is the label that the event carries. */

export const language = {
  English: 'English',
  French: 'French',
  German: 'German',
  Russian: 'Russian',
  Italian: 'Italian',
  Spanish: 'Spanish',
  Japanese: 'Japanese',
  TraditionalChinese: 'Traditional Chinese',
  SimplifiedChinese: 'Simplified Chinese',
  Icelandic: 'Icelandic',
} as const;
export type Language = ValueOf<typeof language>;

export const messageType = {
  RegistrationPending: 'registration pending',
  ActionNeededToBid: 'action needed to bid',
} as const;
export type MessageType = ValueOf<typeof messageType>;

export const viewType = { List: 'LIST', Tiles: 'TILES' } as const;
export type ViewType = ValueOf<typeof viewType>;

export const appSearchViewSelected = {
  List: 'LIST',
  Tiles: 'TILES',
  TripleTiles: 'TRIPLE_TILES',
} as const;
export type AppSearchViewSelected = ValueOf<typeof appSearchViewSelected>;

export const bidResult = {
  ConnectionError: 'connection error',
  BidTooLow: 'bid too low',
  BidIsWithYou: 'bid is with you',
} as const;
export type BidResult = ValueOf<typeof bidResult>;

export const bidType = {
  Live: 'live',
  Timed: 'timed',
  Open: 'open',
  Floor: 'floor',
  Phone: 'phone',
  Absentee: 'absentee',
} as const;
export type BidType = ValueOf<typeof bidType>;

export const bidMethod = {
  LiveOnline: 'live_online',
  TelephoneBid: 'telephone_bid',
  SaleRoomBid: 'sale_room_bid',
  AbsenteeBid: 'absentee_bid',
  AdvanceBid: 'advance_bid',
  OnlineOnly: 'online_only',
} as const;
export type BidMethod = ValueOf<typeof bidMethod>;

export const placeBidOrigin = { AuctionDetails: 'auction details', LotPage: 'lot page' } as const;

export const enrollmentStatus = {
  Pending: 'pending',
  Approved: 'approved',
  Declined: 'declined',
} as const;
export type EnrollmentStatus = ValueOf<typeof enrollmentStatus>;

export const itemType = { Auction: 'auction', Lot: 'lot', RetailItem: 'retail item' } as const;
export type ItemType = ValueOf<typeof itemType>;

export const audioStreamToggle = { On: 'on', Off: 'off' } as const;
export type AudioStreamToggle = ValueOf<typeof audioStreamToggle>;

export const participantType = { Bidder: 'bidder', Watcher: 'watcher' } as const;
export type ParticipantType = ValueOf<typeof participantType>;

export const biddingInteractionType = {
  ExpandLotList: 'expand lot list',
  ClickCurrentLot: 'click current lot',
  ClickUpcomingLot: 'click upcoming lot',
  ClickClosedLot: 'click closed lot',
  ClickCataloguing: 'click cataloguing',
  ClickAlternativeImage: 'click alternative image',
  InitialSwipeLotGallery: 'initial swipe lot gallery',
  InitialSwipeBetweenLots: 'initial swipe between lots',
  ClickCurrentLotCard: 'click current lot card',
} as const;
export type BiddingInteractionType = ValueOf<typeof biddingInteractionType>;

export const productInteractionType = {
  ClickAlternativeImage: 'click alternative image',
  ClickLotDetails: 'click lot details',
  ClickCataloguing: 'click cataloguing',
  ClickConditionReport: 'click condition report',
  ClickReadMore: 'click read more',
  ClickDescription: 'click description',
  ClickProvenance: 'click provenance',
  ClickCatalogueNote: 'click catalogue note',
  ClickReadLess: 'click read less',
  ClickSaleroomNotice: 'click saleroom notice',
  ClickLiterature: 'click literature',
  ClickExhibited: 'click exhibited',
  ClickSignatureDetails: 'click signature details',
  ClickAdditionalNotices: 'click additional notices & disclaimers',
} as const;
export type ProductInteractionType = ValueOf<typeof productInteractionType>;

export const contentType = {
  Registration: 'Registration',
  Ecommerce: 'Ecommerce',
  Search: 'Search',
  Page: 'Page',
  TeamMember: 'Team Member',
  Editorial: 'Editorial',
  ContactUs: 'Contact Us',
  About: 'About',
  Faq: 'FAQ',
  Departments: 'Departments',
  Locations: 'Locations',
  EventSeries: 'Event Series',
  Brands: 'Brands',
  Artists: 'Artists',
  Homepage: 'Homepage',
  MyAccount: 'My Account',
} as const;

export const followOrigin = {
  Calendar: 'calendar',
  Collection: 'collection',
  LotPage: 'lot page',
  SearchResults: 'search results',
  AuctionDetails: 'auction details',
  AuctionLotList: 'auction lot list',
  Account: 'account',
  MyActiveBid: 'my active bid',
  ProductDetail: 'retail item page',
  TestScreen: 'test screen',
  FYPMyFeed: 'FYP: My Feed',
  FYPBids: 'FYP: Bids',
  FYPRecentlyViewed: 'FYP: Recently Viewed',
  FYPYouMayLike: 'FYP: You May Like',
  MyFeed: 'my feed',
} as const;
export type FollowOrigin = ValueOf<typeof followOrigin>;

/** The follow origin that a text names, exactly and with case. */
export const followOriginFromJs = (text: string): FollowOrigin | undefined =>
  known(followOrigin, text);
export const messageTypeFromJs = (text: string): MessageType | undefined =>
  known(messageType, text);
