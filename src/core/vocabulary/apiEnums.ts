/**
 * Enumerations of the house's API: what the app sends and compares is always the member's value. A
 * received text that is no value of its enumeration is carried on as text and equals no member.
 */

import { enumeration, type ValueOf } from '../enumeration';

/** Members whose values are their names in capitals. */
const capital = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name.toUpperCase()])) as {
    readonly [Each in Name]: Uppercase<Each>;
  };

export const AuctionState = enumeration(
  'Archived',
  'Closed',
  'Closing',
  'Live',
  'Opened',
  'Paused',
  'Published',
);
export type AuctionState = ValueOf<typeof AuctionState>;

export const AuctionType = enumeration('Live', 'Timed');
export type AuctionType = ValueOf<typeof AuctionType>;

export const AuctionDisplayState = enumeration(
  'Archived',
  'Closed',
  'Closing',
  'ClosingSoon',
  'Live',
  'Opened',
  'Paused',
  'Published',
);
export type AuctionDisplayState = ValueOf<typeof AuctionDisplayState>;

export const TimedBidPhase = enumeration(
  'AcceptingBids',
  'Closed',
  'Extended',
  'Preview',
  'Published',
);
export type TimedBidPhase = ValueOf<typeof TimedBidPhase>;

export const WithdrawnState = enumeration('NotAffected', 'UnWithdrawn', 'Withdrawn');
export type WithdrawnState = ValueOf<typeof WithdrawnState>;

export const UserBidState = enumeration(
  'Absentee',
  'BidAheadOfYou',
  'Cancelled',
  'CurrentBid',
  'IrrevocableBid',
  'Lost',
  'MaxBid',
  'Outbid',
  'ReserveNotMet',
  'Won',
);
export type UserBidState = ValueOf<typeof UserBidState>;

export const BidStateType = enumeration('Active', 'All', 'Lost', 'Won');
export type BidStateType = ValueOf<typeof BidStateType>;

export const SaveableTypes = enumeration('Auction', 'Lot', 'RetailItem');
export type SaveableTypes = ValueOf<typeof SaveableTypes>;

export const LotCardFilter = {
  All: 'ALL',
  MyBids: 'MY_BIDS',
  MySaved: 'MY_SAVED',
  Opened: 'OPENED',
} as const;
export type LotCardFilter = ValueOf<typeof LotCardFilter>;

export const CategoryType = capital('Category', 'Collection', 'Department', 'Object', 'Topic');
export type CategoryType = ValueOf<typeof CategoryType>;

export const FollowableTopicType = enumeration('Department', 'LibraryCreator', 'ObjectType');
export type FollowableTopicType = ValueOf<typeof FollowableTopicType>;

export const ImageSize = enumeration(
  'ExtraExtraLarge',
  'ExtraLarge',
  'ExtraSmall',
  'Large',
  'Medium',
  'Original',
  'Small',
);
export type ImageSize = ValueOf<typeof ImageSize>;

export const ConsignmentPropertyType = enumeration(
  'Confidential',
  'Conservation',
  'LiveAuctions',
  'Marketplace',
  'OnlineAuctions',
  'Other',
  'PeerToPeer',
  'PrivateSaleExhibition',
  'Storage',
  'TimeBasedSale',
  'Valuation',
);
export type ConsignmentPropertyType = ValueOf<typeof ConsignmentPropertyType>;

export const RegistrationType = enumeration('Online', 'SaleRoom');
export type RegistrationType = ValueOf<typeof RegistrationType>;

export const SaleLocation = {
  Cologne: 'COLOGNE',
  Geneva: 'GENEVA',
  HongKong: 'HONG_KONG',
  London: 'LONDON',
  NewYork: 'NEW_YORK',
  Paris: 'PARIS',
  Singapore: 'SINGAPORE',
  Zurich: 'ZURICH',
} as const;
export type SaleLocation = ValueOf<typeof SaleLocation>;

export const SavedItemsFilter = enumeration('All', 'Past', 'Upcoming');
export type SavedItemsFilter = ValueOf<typeof SavedItemsFilter>;

export const EnrollmentState = enumeration('Approved', 'Denied', 'InReview', 'None', 'Pending');
export type EnrollmentState = ValueOf<typeof EnrollmentState>;

export const EnrollmentUpForReviewReason = enumeration('IdAgentException', 'InRestrictedAuction');
export type EnrollmentUpForReviewReason = ValueOf<typeof EnrollmentUpForReviewReason>;

export const DowngradedReasonType = enumeration(
  'BidAuthUnavailable',
  'CoreUnavailable',
  'MissingInformation',
  'NotAllowedToBid',
);
export type DowngradedReasonType = ValueOf<typeof DowngradedReasonType>;

export const IdentityDocumentSource = capital('Core', 'Refinitiv', 'Tencent');
export type IdentityDocumentSource = ValueOf<typeof IdentityDocumentSource>;

export const VerificationStatus = capital('Completed', 'Pending', 'Rejected');
export type VerificationStatus = ValueOf<typeof VerificationStatus>;

export const SessionStateOption = enumeration('Closed', 'Open', 'PreOpen');
export type SessionStateOption = ValueOf<typeof SessionStateOption>;

export const CryptoCurrencyCode = capital('Btc', 'Eth', 'Usdc');
export type CryptoCurrencyCode = ValueOf<typeof CryptoCurrencyCode>;

export const Currency = capital(
  'Aed',
  'Ars',
  'Aud',
  'Brl',
  'Btc',
  'Cad',
  'Chf',
  'Cny',
  'Eth',
  'Eur',
  'Gbp',
  'Hkd',
  'Idr',
  'Inr',
  'Jpy',
  'Krw',
  'Mxn',
  'Php',
  'Qar',
  'Rub',
  'Sgd',
  'Twd',
  'Usd',
);
export type Currency = ValueOf<typeof Currency>;
