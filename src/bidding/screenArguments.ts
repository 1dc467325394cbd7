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
    AuctionRoomSelectAccount: AuctionRoomSelectAccountArguments;
    BidSuccessModal: BidSuccessArguments;
    ConditionsOfSale: { auctionId: string; modalTitle?: string };
    RefinitivIdUpload: Record<never, never>;
    TransactionalRegistration: TransactionalRegistrationArguments;
  }
}
