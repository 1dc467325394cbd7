import { LotDetailBidding, type LotBiddingProps } from './LotDetailBidding';

type LiveLotDetailBiddingProps = LotBiddingProps & {
  /** The client can commit no more in the sale. */
  isBidCapReached?: boolean;
};

/** The body of a lot's page in a live sale: here bids are left for the time when the lot comes up. */
export const LiveLotDetailBidding = (props: LiveLotDetailBiddingProps) => (
  // Nothing of one lot's bidding is left when the client turns to the next.
  <LotDetailBidding key={props.lot.lotId} {...props} />
);
