/**
 * Everything the house knows. Instants are milliseconds since 1970, amounts whole units of the
 * sale's currency. Records are changed in place and announced with `store.announce`.
 */
export type Instant = number;

export type Language = 'french' | 'chinese_traditional' | 'chinese_simplified';

// ---- Sales ----

export type AuctionState =
  | 'Archived'
  | 'Closed'
  | 'Closing'
  | 'Created'
  | 'Deleted'
  | 'Draft'
  | 'Live'
  | 'Opened'
  | 'Paused'
  | 'Published';

type LotState =
  | 'Closed'
  | 'ConfirmSaleResult'
  | 'Created'
  | 'Deleted'
  | 'Draft'
  | 'Extended'
  | 'MissingLeader'
  | 'Opened'
  | 'Published'
  | 'ReOpenable'
  | 'Withdrawn';

type EnrollmentStatus = 'Approved' | 'Denied' | 'InReview' | 'None' | 'Pending';

/** What a client (or the room) may do in a sale, by the client's id. */
export type Registration = {
  clientId: string;
  /** Paddle number; absent while the registration waits for review. */
  paddle?: number;
  status: EnrollmentStatus;
  /** Sales don't tell this client their number, though they may bid. */
  hidesPaddle?: boolean;
  reviewReason?: 'IdAgentException' | 'InRestrictedAuction' | 'Unknown';
  accountId?: string;
  source: 'Online' | 'SaleRoom';
  registeredAt: Instant;
  /** The most that the client may commit in the sale. The part in use follows from the bids. */
  bidCap?: number;
};

export type BidIncrement = { from: number; increment: number };

export type Session = {
  id: number;
  state: 'PreOpen' | 'Open' | 'Closed';
  date: Instant;
  title: string;
  liveStream?: LiveStream;
  /** Whether bids ahead of the session are taken, and until when. */
  advanceBids: { kind: 'Enabled' | 'Disabled' } | { kind: 'Scheduled'; cutoff: Instant };
};

type LiveStream = { streamId: string; version: number; dalsUrl?: string; dalsId?: string };

type Exhibition = { location: string; dates: { from: Instant; to: Instant }[] };

export type Auction = {
  id: string;
  /** The sale number of print and letters, as in "N10417". */
  saleNumber: string;
  type: 'Live' | 'Timed';
  state: AuctionState;
  title: string;
  translations?: Partial<Record<Language, string>>;
  slug: { year: string; name: string };
  /** What is drawn: see house/media. */
  imageId: string;
  departments: string[];
  /** City of the sale, a key of `places`. */
  location: string;
  timezone: string;
  currency: string;
  dates: {
    publish: Instant;
    open: Instant;
    /** Start of the bidding in the room; live sales only. */
    liveBidding?: Instant;
    /** When the first lot of a timed sale closes; a live sale's planned end. */
    end: Instant;
    /** When the last lot has closed. */
    close: Instant;
  };
  /** Present when clients must be invited: registrations go up for review. */
  restricted?: { date: Instant };
  bidTypes: { online: boolean; phone: boolean; saleroom: boolean };
  bidAcceptance: 'AbsenteeBids' | 'AutomaticAdvanceReactiveBids' | 'ManualAdvanceReactiveBids';
  bidTable: BidIncrement[];
  /** Bid amounts are shown with the buyer's premium in them. */
  hasBuyersPremium: boolean;
  closingInterval: 'OneMinute' | 'ThirtySeconds' | 'Undefined';
  exhibitions: Exhibition[];
  metadata: { key: string; value: string }[];
  liveStream?: LiveStream;
  conditionsOfSale: string;
  overview: string;
  showSalesResult: boolean;
  hideLotNumbers: boolean;
  useCreatorSplit: boolean;
  enrichedCatalogue: boolean;
  testRecord: boolean;
  /** A stored card may be charged for purchases in this sale. */
  autoCharge: boolean;
  /** Ids of what a client is asked to agree to besides the conditions of sale. */
  agreements: string[];
  sessions: Session[];
  /** The session under way; the next one is the first later one that is "PreOpen". */
  currentSessionId?: number;
  /** The lot on the block of a live sale. */
  currentLotId?: string;
  /** In catalogue order. */
  lots: Lot[];
  registrations: Map<string, Registration>;
  /** Everything that happened, oldest first; `seqNr` runs from 1 without gaps. */
  events: SaleEvent[];
};

export type BidChannel =
  'Absentee' | 'Adjusted' | 'Advance' | 'Consignor' | 'Floor' | 'Online' | 'Phone' | 'Reactive';

/** One step of the bidding on a lot, whoever made it. */
export type Bid = {
  amount: number;
  channel: BidChannel;
  at: Instant;
  /** Absent for bidders in the room, on the telephone and for the consignor. */
  clientId?: string;
  paddle?: number;
};

/** The most that a client is ready to pay for a lot. Of equal maxima the earlier one wins. */
export type Maximum = {
  clientId: string;
  paddle: number;
  amount: number;
  at: Instant;
  /** Further lots of the same parcel that the client would take at the price of this one. */
  additionalLots?: number;
};

type Estimate = { low?: number; high?: number; uponRequest: boolean };

export type Creator = { id: number; name: string };

export type LotObject = {
  title: string;
  exhibition?: string;
  creators: Creator[];
  /** In centimetres. */
  size?: { width: number; height: number };
  /** Further facts, as "medium" or "period". */
  facts: Record<string, string>;
};

export type Lot = {
  /** Unique in the whole house. */
  id: string;
  auctionId: string;
  nr: number;
  slug: string;
  sessionId?: number;
  title: string;
  subtitle?: string;
  translations?: Partial<Record<Language, { title: string; subtitle?: string }>>;
  department: string;
  /** What is drawn: see house/media. */
  imageId: string;
  imageCount: number;
  description: string;
  designationLine?: string;
  catalogueNote?: string;
  /** Stands on the web site instead, on a page of the lot's own. */
  cataloguePage?: string;
  provenance?: string;
  literature?: string;
  exhibited?: string;
  condition?: { report: string; published: boolean };
  objects: LotObject[];
  creatorPrefix?: string;
  symbols: string[];
  tags: string[];
  videoId?: string;
  /** What else a buyer has to know, as HTML. */
  notices: string[];
  /** The lot can be seen on the wall through the device's camera. */
  augmentedReality: boolean;
  acceptsCrypto: boolean;
  /** Kept out of the app: its page answers "Lot hidden". */
  hidden: boolean;
  parcel?: {
    id: string;
    name: string;
    total: number;
    position: number;
    canSellAdditional: number;
  };
  /** A premium lot: only the clients listed may bid. */
  premiumClients?: Set<string>;

  estimate: Estimate;
  startingBid: number;
  /** Secret. Absent when the lot is offered without reserve. */
  reserve?: number;

  state: LotState;
  withdrawn: boolean;
  sold: boolean;
  hammerPrice?: number;
  /** When a timed lot closes; late bids move it. */
  closingTime?: Instant;
  saleroomNotice?: string;

  /** Oldest first. The last one is the current bid. Undone bids are taken out. */
  bids: Bid[];
  /** Best first. */
  maxima: Maximum[];
  /** The auctioneer's book, best first. */
  absenteeBids: Maximum[];
  /** Who has promised the house a bid that can't be taken back. */
  irrevocableBidder?: string;
  /** Sent after advance bidding had ended: the auctioneer sees to them when the lot opens. */
  bidRequests?: Maximum[];
  /** Set by the auctioneer. */
  customAsk?: number;
  customIncrement?: { increment: number; until?: number };
};

/**
 * A fact of a sale, the same for everybody; what it means for a viewer is worked out when it is
 * sent. `kind` is the type name in the customer schema ("BidOnLot", "ClosedLotEvent" …).
 */
export type SaleEvent = {
  seqNr: number;
  auctionId: string;
  at: Instant;
  kind: string;
  lotId?: string;
  /** State after the event and further members of the kind, viewer's ones left out. */
  facts: Record<string, unknown>;
};

// ---- The shop ----

export type RetailItem = {
  id: string;
  slug: string;
  sku: string;
  title: string;
  /** How sure the house is of the makers, in words that stand before their names. */
  attribution?: string;
  creators: Creator[];
  department: string;
  imageId: string;
  imageCount: number;
  description: string;
  catalogueNote?: string;
  guaranteeLine?: string;
  condition?: { overall: string; notes: string };
  /** How it can be had; neither for things that are only shown. */
  buyNow: boolean;
  enquire: boolean;
  isAvailable: boolean;
  isPrivateSale: boolean;
  /** What the page tells of it depends on the name of its type, as "Watch". */
  object?: {
    typeName: string;
    /** By name, in centimetres unless a unit stands with them. */
    dimensions: Record<string, number | [value: number, unit: string]>;
    provenance?: string;
    exhibition?: string;
    literature?: string;
    facts: Record<string, string | string[] | number | boolean>;
  };
  price: number;
  currency: string;
  shipping: {
    destinations?: string[];
    isFree: boolean;
    isInternational: boolean;
    from: { city: string; state?: string; country: string };
  };
  listedAt: Instant;
};

// ---- The web site ----

/** What the search calls the pages of the web site. */
export type PageKind =
  | 'Article'
  | 'Artist'
  | 'Auction'
  | 'Brand'
  | 'Exhibition'
  | 'Internal Department'
  | 'Lot'
  | 'Museum'
  | 'Page'
  | 'Sales Department'
  | 'Series'
  | 'Slideshow'
  | 'Team Member'
  | 'Travelling Exhibition'
  | 'Venue Location'
  | 'Video';

/** A page that is only read. */
export type SitePage = {
  kind: PageKind;
  /** Its address within the site, as "articles/how-to-hang-a-picture". */
  path: string;
  title: string;
  /** What it is about, in a few words. */
  line: string;
  imageId: string;
  text: string;
  departments: string[];
  /** Artists and makers. */
  makers: string[];
  places: string[];
  dates?: { from: Instant; to: Instant };
  phone?: string;
  /** Not for the public: no search may tell of it. */
  isInternal: boolean;
  /** Of sales held before the app, and of their lots. */
  saleNumber?: string;
  lotNumber?: string;
};

// ---- Clients ----

type DowngradeReason =
  'BidAuthUnavailable' | 'CoreUnavailable' | 'MissingInformation' | 'NotAllowedToBid';

export type ClientStatus =
  { kind: 'Basic' } | { kind: 'Transactional' } | { kind: 'Downgraded'; reason: DowngradeReason };

export type IdentityDocument = {
  daysUntilExpiration?: number;
  source: 'CORE' | 'REFINITIV' | 'TENCENT';
  verification: 'COMPLETED' | 'PENDING' | 'REJECTED';
  valid: boolean;
};

export type Account = {
  id: string;
  holderName: string;
  mayBid: boolean;
  status: 'Active' | 'Failed' | 'Inactive';
  /** Sale locations for which a payment method is stored. */
  paymentLocations: string[];
};

export type TopicType = 'LibraryCreator' | 'Department' | 'ObjectType';

export type SaveableType = 'Lot' | 'Auction' | 'RetailItem';

export type Client = {
  id: string;
  /** The client's id on the house's online auction platform. */
  tarnelId: string;
  webUserId: string;
  partyId: string;
  email: string;
  passwordHash: string;
  title: string;
  firstName: string;
  lastName: string;
  /** What this client is there to try, in a few words, for the sign-in page and the desk. */
  kind: string;
  /** One of the house's own bidders, who keep the sales alive; nobody signs in as one. */
  rival: boolean;
  status: ClientStatus;
  /** Tier of the house's client programme; absent for those outside it. */
  preferredTier?: string;
  deduped: boolean;
  /** Has signed up without accepting the terms yet: nobody is signed in before that. */
  hasToAgree?: boolean;
  isAssignedToFactSheets: boolean;
  identityDocuments: IdentityDocument[];
  uploadRequired: boolean;
  accounts: Account[];
  /** Newest first. */
  saves: { type: SaveableType; id: string; at: Instant }[];
  /** Newest first. */
  follows: { type: TopicType; id: string; at: Instant }[];
  /** Agreements by id, with the client's answer. */
  agreements: Record<string, boolean>;
  pushAllowed: boolean;
  deleted: boolean;
};

export type DeviceToken = {
  token: string;
  /** Absent while the device has only been linked to its client. */
  platform?: 'Ios' | 'Android';
  clientId?: string;
};

/** What the marketing service has the app show. */
export type MarketingFlag = { enabled: boolean; properties: Record<string, string> };
