import type { Auction, BidIncrement, Lot } from '@/api/auction';

/** What the screens of the way to a bid are opened with. */
type AuctionRoomSelectAccountArguments = {
  auctionId: string;
  /** As the auction's record tells it: "New York". */
  auctionLocation: string;
  /** The client bids with this account; the screen has closed itself before. */
  onPress: (accountId: string, isAgentBidder: boolean, accountLabel: string) => void;
  /** The client has closed the screen and only watches. */
  onWatch: () => void;
};

type TransactionalRegistrationArguments = {
  /** Where the client comes from: "place-bid" or "my-account". */
  origin?: string;
  /** False for a client who only adds what is missing. */
  showVerifyAccount?: boolean;
  /** Runs after a completed registration, once the client may bid. */
  nextStep?: () => void;
  accountMenuComponentId?: string;
  isUserLoggedIn?: boolean;
  isLoggedIn?: boolean;
  completeRegistration?: boolean;
  source?: string;
};

type EnterBidArguments = {
  auction: Auction;
  lot: Lot;
  /** How often the lot has been bid on, as the opener knows it. */
  numberOfBids: number;
  noReserve?: boolean;
  /** Leads back to the sale, when the lot has been withdrawn; the screen has closed itself before. */
  onAuctionNamePress?: () => void;
};

type AdditionalLotsArguments = {
  auction: Auction;
  lot: Lot;
  maxBid: number;
  /** Told how many lots the client wants besides the first; settles when that has led somewhere. */
  onConfirmPress: (additionalLots: number) => Promise<void>;
};

type ConfirmBidArguments = {
  auction: Auction;
  lot: Lot;
  maxBid: number;
  /** The least that the lot will take. */
  nextBid: number;
  /** What the maximum may cost in the end, as the house has reckoned it for one lot. */
  buyersPremium?: number;
  overheadPremium?: number;
  totalBidAmount?: number;
  /** Further lots of a parcel to buy with this one. */
  additionalParcelLotsSelected?: number;
  /** The client has read that the lot was withdrawn. */
  onLotWithdrawnCTAPressed: () => void;
  /** The bid needs another amount; the screen has closed itself before. */
  onRefused: () => void;
  /** Closes everything that was opened for this bid. */
  onFinished: () => void;
};

type BidSuccessArguments = {
  /** The amount of the bid. */
  currentBid: number;
  currency: string;
  /** The client's paddle in the sale. */
  paddleId?: number;
  auctionLocation?: string;
  /** The bid department was asked to make the bid, since none is taken in advance. */
  isAdvanceAbsenteeBidTypeDisabled: boolean;
  /** Further lots of a parcel were asked for, so many. */
  hasAdditionalLots?: boolean;
  additionalParcelLotsSelected?: number;
  onClose: (componentId: string) => void;
};

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    AdditionalLots: AdditionalLotsArguments;
    AuctionRoomSelectAccount: AuctionRoomSelectAccountArguments;
    BidIncrementsTable: { bidIncrements: BidIncrement[]; currency: string };
    BidSuccessModal: BidSuccessArguments;
    ConfirmBid: ConfirmBidArguments;
    ConditionsOfSale: { auctionId: string; modalTitle?: string };
    EnterBid: EnterBidArguments;
    HowBiddingWorks: Record<never, never>;
    RefinitivIdUpload: Record<never, never>;
    TransactionalRegistration: TransactionalRegistrationArguments;
  }
}
