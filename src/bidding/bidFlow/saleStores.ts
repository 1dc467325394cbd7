import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import * as TimedAuctionStore from '@/auction/timedAuctionStore';

/** What both stores do alike, by the type of the sale. */
export const saleStores = { Live: LiveAuctionStore, Timed: TimedAuctionStore };
