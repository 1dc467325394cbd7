import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { LotDetail } from './LotDetail';
import type { LotDetailProps } from './LotPage';
import { PlainPage } from './TimedLotDetail';

/** The page of a lot that is sold in the auction room. */
export function LiveLotDetail(page: LotDetailProps) {
  const { auctionId, componentId } = page;
  const sale = LiveAuctionStore.useOpenSale(auctionId, componentId);
  const auction = LiveAuctionStore.useSale(auctionId, (state) => state.auction);
  return <LotDetail {...page} {...{ auction, sale }} Bidding={PlainPage} />;
}
