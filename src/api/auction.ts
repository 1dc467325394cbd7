/*
 * Describes an auction as the app asks for it and reads it, from single bids and lots up to
 * `AuctionQuery`. Small codecs are built first and nested into larger ones: lots into sessions,
 * and both into the auction. The exported types are derived from these codecs, so a changed field
 * changes the request and the types together. The helpers at the end convert enum values from and
 * to plain text.
 */
import { enumeration, known, type ValueOf } from '@/core/enumeration';
import {
  AuctionState,
  AuctionType,
  Currency,
  EnrollmentState,
  SessionStateOption,
} from '@/core/vocabulary/apiEnums';
import {
  boolean,
  closed,
  fragment,
  from,
  integer,
  list,
  long,
  number,
  object,
  open,
  optional,
  query,
  text,
  anything,
  union,
  variable,
  type Codec,
  type DataOf,
  type FutureAddedValue,
} from './codec';

/** Beside the states in which clients meet a sale, those before it is published and after it is gone. */
export const AnyAuctionState = enumeration(
  ...Object.values(AuctionState),
  'Created',
  'Deleted',
  'Draft',
);
/**
 * The type is wider than the constant of the same name: it also admits `FutureAddedValue`, so a
 * `switch` over the listed states needs a default branch.
 */
export type AnyAuctionState = ValueOf<typeof AnyAuctionState> | FutureAddedValue;

export const BidAcceptanceConfig = enumeration(
  'AbsenteeBids',
  'AutomaticAdvanceReactiveBids',
  'ManualAdvanceReactiveBids',
);
export type BidAcceptanceConfig = ValueOf<typeof BidAcceptanceConfig>;

export type EnrollmentStatus = EnrollmentState | FutureAddedValue;

/**
 * 'Undefined' is an ordinary text value here, so a check against `undefined` does not find it.
 */
export const TimedClosingInterval = enumeration('OneMinute', 'ThirtySeconds', 'Undefined');
export const SessionStatus = enumeration('InSession', 'NoSessionHappening');

export const LotState = enumeration(
  'Closed',
  'ConfirmSaleResult',
  'Created',
  'Deleted',
  'Draft',
  'Extended',
  'MissingLeader',
  'Opened',
  'Published',
  'ReOpenable',
  'Withdrawn',
);
/**
 * Unlike `AnyAuctionState`, this type has no `FutureAddedValue` member.
 */
export type LotState = ValueOf<typeof LotState>;

/** What a lot's state or an event means for the user who asks. */
export const EffectOnUser = enumeration(
  'CurrentBidWithYou',
  'HighBidAndCurrentBidWithYou',
  'HighBidWithYou',
  'NoEffect',
);
export type EffectOnUser = ValueOf<typeof EffectOnUser>;

/** The languages in which the house holds its catalogue texts. */
export const TranslationLanguage = enumeration(
  'english',
  'french',
  'italian',
  'german',
  'chinese_traditional',
  'chinese_simplified',
);
/**
 * These values go out as the query's `translationLanguage` variable, so their lower case and
 * underscores are part of the request.
 */
export type TranslationLanguage = ValueOf<typeof TranslationLanguage>;

/** A record of which the house could not tell everything: see `auction/unknown.ts`. */
export type Incomplete = { unknown?: readonly string[] };
/**
 * Changes the type alone: at run time the same codec comes back, and nothing here fills in
 * `unknown`. Readers must expect it to be missing.
 */
const maybeIncomplete = <Value>(codec: Codec<Value>) => codec as Codec<Value & Incomplete>;

/**
 * Either bound may be missing without the other, so check `low` and `high` separately before
 * showing a range.
 */
export const estimates = fragment('Lot_Estimates', 'Estimates', {
  low: optional(long),
  high: optional(long),
  uponRequestOnly: boolean,
});
export type Estimates = DataOf<typeof estimates>;

/**
 * The creators are nested twice: a name is found at
 * `object.creators[0].creator.creator.displayName`, and its `id` one level above the name. The
 * list may be empty.
 */
export const lotObjects = fragment('Lot_Objects', 'ObjectWithId', {
  object: object({
    exhibition: optional(text),
    creators: from(
      'creatorsV2',
      list(object({ creator: object({ id: long, creator: object({ displayName: text }) }) })),
    ),
  }),
});
export type LotObject = DataOf<typeof lotObjects>;

/** One bid of the user. */
export const bidLog = fragment('BidLog', 'BidLog', {
  amount: long,
  auctionId: text,
  lotId: text,
  paddleId: text,
  bidDate: text,
});
/**
 * `paddleId` is text here but an integer on the auction, so 12 and '12' must be brought to one
 * type before they are compared.
 */
export type BidLog = DataOf<typeof bidLog>;

/** Present while the lead is the user's; `highBid` is the user's maximum. */
const leader = object({ highBid: long });
export type LotLeader = DataOf<typeof leader>;

/**
 * Money is read as `long` and counts as `integer`. Many amounts are optional, and a missing one is
 * not zero: a lot without `currentBid` has to be told apart from one with a bid of 0. `leader`
 * being absent carries meaning too, so test for it before reading `highBid`.
 */
const wholeLot = fragment('Auction_Lot', 'Lot', {
  closingTime: optional(text),
  estimates,
  currentBid: optional(long),
  premiums: object({ finalPrice: optional(long) }),
  conditionReport: optional(text),
  conditionDisclaimer: optional(text),
  conditionReportContactEmail: optional(text),
  conditionReportPublished: optional(boolean),
  description: optional(text),
  exhibited: optional(text),
  imageId: text,
  leader: optional(leader),
  lotId: text,
  lotNr: optional(integer),
  sessionId: optional(integer),
  numberOfBids: integer,
  reserveMet: boolean,
  state: closed(LotState),
  startingBid: optional(long),
  title: optional(text),
  subtitle: optional(text),
  bidPlaced: boolean,
  sold: boolean,
  lotSymbols: list(text),
  lotTags: list(text),
  premium: boolean,
  parcel: optional(
    object({
      parcelId: anything,
      lotId: text,
      parcelName: text,
      totalLotsInParcel: integer,
      lotPosition: integer,
      canSellAdditionalCount: integer,
    }),
  ),
  saleroomNotice: optional(text),
  catalogueNote: optional(text),
  designationLine: optional(text),
  myLatestBid: optional(bidLog),
  customBidAsk: optional(long),
  customBidIncrement: optional(long),
  customIncrementUntil: optional(long),
  effectOnUser: closed(EffectOnUser),
  absenteeBid: optional(object({ absenteeBidAmount: from('bidAmount', long) })),
  withdrawn: boolean,
  url: text,
  objects: list(lotObjects),
  creatorPrefix: optional(text),
  userIsPremiumLotWhitelisted: boolean,
  cryptoLotConfig: object({ acceptsCryptoPayments: boolean }),
  brightcoveVideoId: optional(text),
});
/**
 * Sessions and the auction take this codec, not `wholeLot`, so that nested lots carry the optional
 * `unknown` in their type as well.
 */
const lot = maybeIncomplete(wholeLot);
export type Lot = DataOf<typeof lot>;
/**
 * `NonNullable` removes the empty case, so code that takes a `Parcel` relies on its caller having
 * checked `lot.parcel`.
 */
export type Parcel = NonNullable<Lot['parcel']>;

/**
 * Shared by the auction and its sessions, where it may be missing in both places.
 */
const liveStream = fragment('Auction_LiveStream', 'liveStream', {
  streamId: text,
  version: integer,
  dalsUrl: optional(text),
  dalsId: optional(text),
});
export type LiveStream = DataOf<typeof liveStream>;

/**
 * Names its lot by ids alone; the lot's details have to be looked up by `lotId` among the
 * auction's lots.
 */
const userBids = fragment('Auction_Bids', 'UserBids', {
  lot: object({ lotId: text, auctionId: text }),
  bidWithYou: boolean,
});
export type UserBids = DataOf<typeof userBids>;

/**
 * Check `__typename` before reading a union's fields: `fromLotNr` and `toLotNr` exist on
 * `LotsInSession` alone, and `cutoffTime` on `Scheduled` alone, where it may still be empty. In
 * `from('date', …)` the key on the left is the app's name and the text is the field asked for, so
 * `sessionDate` is read from `date`.
 */
const wholeSession = fragment('Auction_Session', 'Session', {
  id: integer,
  state: open(SessionStateOption),
  sessionDate: from('date', optional(text)),
  sessionTitle: from('title', optional(text)),
  sessionLiveStream: from('liveStream', optional(liveStream)),
  lots: list(lot),
  numberOfLots: integer,
  lotNrRange: union({
    LotsInSession: { fromLotNr: integer, sessionId: integer, toLotNr: integer },
    NoLotsInSession: { sessionId: integer },
  }),
  bidTypeAvailability: object({
    advance: object({
      isAvailable: boolean,
      availabilityStatus: union({
        Scheduled: { auctionId: text, cutoffTime: optional(text) },
        Disabled: { auctionId: text },
        Enabled: { auctionId: text },
      }),
    }),
  }),
});
/**
 * Used three times in the auction: for the list of sessions, the current one and the next. As each
 * session holds lots, a field added to `wholeLot` is asked for in all of these as well as in the
 * auction's own `lots`.
 */
const session = maybeIncomplete(wholeSession);
export type Session = DataOf<typeof session>;

const isAvailable = object({ isAvailable: boolean });

/**
 * `from` is a plain key of the record here, not the imported helper of that name.
 */
const bidIncrement = object({ from: long, increment: long });
export type BidIncrement = DataOf<typeof bidIncrement>;

/**
 * `totalBidAmount` is the field `finalPrice` under another name, whereas a lot's `premiums` keeps
 * `finalPrice`. The amount is read, not added up here, and may be missing.
 */
const bidStep = object({
  bid: long,
  premiums: object({
    currentBuyersPremium: optional(long),
    currentOverheadPremium: optional(long),
    totalBidAmount: from('finalPrice', optional(long)),
  }),
});
export type BidStep = DataOf<typeof bidStep>;

/**
 * The totals `totalLots` and `totalUnwithdrawnLots` are fields of their own, not counted from
 * `lots`. `currentSession` and `nextSession` may each be missing, even when `sessions` has
 * entries. `currency` is free text, while the currencies in `currencyRates` are read against
 * `Currency`. An absentee bid in `absenteeBids` names its lot by `lotId`; the one inside a lot
 * needs no such id.
 */
const wholeAuction = object({
  auctionId: text,
  paddleId: optional(integer),
  auctionType: closed(AuctionType),
  bidAcceptanceConfig: closed(BidAcceptanceConfig),
  departmentNames: list(text),
  aggregated: object({ hammerPrice: long, buyersPremium: long, totalPrice: long }),
  auctionDates: object({
    liveBidding: optional(text),
    open: from('open', optional(text), 'open_'),
    close: optional(text),
    end: from('end', optional(text), 'end_'),
    publish: optional(text),
  }),
  auctionRestriction: optional(object({ restrictedDate: text })),
  bidTypeAvailability: object({
    online: isAvailable,
    phone: isAvailable,
    saleroom: isAvailable,
  }),
  bidCap: optional(object({ amount: long, amountInUse: long, isCapReached: boolean })),
  enrichedCatalogueContentEnabled: boolean,
  enrollmentStatus: optional(open(EnrollmentState)),
  location: optional(text),
  locationV3: optional(
    object({
      saleLocation: optional(text),
      saleTimezone: optional(text),
      displayLocation: optional(object({ location: text, timezone: text })),
    }),
  ),
  biddingInfo: optional(
    object({
      bidTable: object({ hasBuyersPremium: boolean, bidIncrements: list(bidIncrement) }),
      inOrder: list(bidStep),
    }),
  ),
  timedClosingInterval: open(TimedClosingInterval),
  currency: optional(text),
  exhibitions: list(
    object({
      location: text,
      dates: list(object({ from: optional(text), to_: from('to', optional(text)) })),
    }),
  ),
  lots: list(lot),
  name: optional(text),
  metadata: list(object({ key: text, value: text })),
  liveStream: optional(liveStream),
  slug: optional(object({ year: text, name: text })),
  conditionsOfSale: optional(text),
  sapAuctionSaleNumber: optional(text),
  showSalesResult: boolean,
  hideLotNumbers: boolean,
  useCreatorSplit: boolean,
  overview: optional(text),
  totalLots: integer,
  totalUnwithdrawnLots: integer,
  state: open(AnyAuctionState),
  bids: list(userBids),
  testRecord: boolean,
  absenteeBiddingEnabled: boolean,
  absenteeBids: list(object({ absenteeBidAmount: from('bidAmount', long), lotId: text })),
  sessions: list(session),
  currentSession: optional(session),
  nextSession: optional(session),
  sessionStatus: open(SessionStatus),
  url: text,
  currencyRates: from(
    'currencyRates(currencies: [])',
    optional(
      object({
        base: open(Currency),
        rates: list(object({ currency: open(Currency), rate: number })),
      }),
    ),
  ),
  __typename: text,
});
const auction = maybeIncomplete(wholeAuction);
/**
 * Includes the optional `unknown` list, as do the lots and sessions within it.
 */
export type Auction = DataOf<typeof auction>;
export type BidCap = NonNullable<Auction['bidCap']>;
export type BiddingInfo = NonNullable<Auction['biddingInfo']>;
export type CurrencyRates = NonNullable<Auction['currencyRates']>;
/**
 * One key and value pair. The pairs form a list, not a map, so finding a key means searching, and
 * nothing here rules out a key that occurs twice.
 */
export type Metadata = Auction['metadata'][number];

/** One sale with all its lots and sessions. */
export const AuctionQuery = query(
  'AuctionQuery',
  {
    auctionId: 'String!',
    translationLanguage: variable('translationLanguageType', closed(TranslationLanguage)),
  },
  {
    auction: from(
      'auction(auctionId: $auctionId, translationLanguage: $translationLanguage)',
      auction,
    ),
  },
);

/**
 * What `known` does not find is marked rather than dropped: 'Paused', if not found, becomes
 * 'FutureAddedValue_Paused', which still shows the value received.
 */
const withAdded = (values: Record<string, string>, value: string) =>
  known(values, value) ?? `FutureAddedValue_${value}`;

/** A text from elsewhere, taken as one of the house's values whether or not it is known here. */
export const auctionStateFromJs = (value: string) => value as AnyAuctionState;
/**
 * A cast without a check: any text passes unchanged, so the result may be a currency that
 * `Currency` does not list.
 */
export const currencyFromJs = (value: string) => value as Currency | FutureAddedValue;

/**
 * Returns the text as it stands, without the prefix that the two functions below may add.
 */
export const currencyToString = (currency: Currency | FutureAddedValue): string => currency;
/**
 * Not the exact reverse of `auctionStateFromJs`: that one leaves an unlisted state bare, and this
 * one adds the prefix.
 */
export const auctionStateToJs = (state: AnyAuctionState) => withAdded(AnyAuctionState, state);
/**
 * Looks in `EnrollmentState`, so a status is judged by its own list and not by that of the auction
 * states.
 */
export const enrollmentStatusToJs = (status: EnrollmentStatus) =>
  withAdded(EnrollmentState, status);
