import { BidState, type BidStateProps } from './BidState';
import { usePolledBid } from './usePolledBid';

/** The price block of a lot's page, which follows the bidding by itself. */
export const LotBidStatePoller = (
  props: Omit<BidStateProps, 'lotV2LatestBid' | 'lotV2BidState'>,
) => <BidState {...props} {...usePolledBid(props.lot)} />;
