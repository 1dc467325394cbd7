import type { Auction } from '@/api/auction';
import { auctionWith } from '@/auction/fixtures';

/** For tests: a live sale in which the user has a paddle, but for the facts given. */
export const saleWith = (facts: Partial<Auction> = {}): Auction =>
  auctionWith({
    auctionType: 'Live',
    currency: 'GBP',
    bidAcceptanceConfig: 'AbsenteeBids',
    enrollmentStatus: 'Approved',
    biddingInfo: {
      __typename: 'BiddingInfo',
      inOrder: [],
      bidTable: {
        __typename: 'BidTable',
        hasBuyersPremium: true,
        bidIncrements: [{ __typename: 'BidIncrement', from: 0, increment: 100 }],
      },
    },
    lots: [],
    ...facts,
  });
