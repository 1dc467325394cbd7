import * as TimedAuctionStore from '@/auction/timedAuctionStore';
import { TimedLotDetailBidding } from '@/bidding/lotPanel/TimedLotDetailBidding';
import { LotDetail } from './LotDetail';
import type { LotDetailProps } from './LotPage';

/** The page of a lot that closes at its own time, online. */
export function TimedLotDetail(page: LotDetailProps) {
  const { auctionId, componentId } = page;
  const sale = TimedAuctionStore.useOpenSale(auctionId, componentId);
  const auction = TimedAuctionStore.useSale(auctionId, (state) => state.auction);
  return <LotDetail {...page} {...{ auction, sale }} Bidding={TimedLotDetailBidding} />;
}
