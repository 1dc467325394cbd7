import type { Auction } from '@/api/auction';

/** For tests: what the room reads of a live sale in which the user has a paddle. */
export const saleWith = (facts: Partial<Auction> = {}) =>
  ({
    auctionId: 'sale',
    currency: 'GBP',
    bidAcceptanceConfig: 'AbsenteeBids',
    enrollmentStatus: 'Approved',
    bidTypeAvailability: { online: { isAvailable: true } },
    biddingInfo: { bidTable: { bidIncrements: [{ from: 0, increment: 100 }] } },
    sessions: [],
    lots: [],
    ...facts,
  }) as unknown as Auction;
