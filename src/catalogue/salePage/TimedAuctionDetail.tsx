import * as TimedAuctionStore from '@/auction/timedAuctionStore';
import type { AuctionPageProps } from './auctionPageArguments';
import { SalePage } from './SalePage';

/** The page of a sale whose lots close one by one, online. */
export function TimedAuctionDetail({ auction, componentId, source }: AuctionPageProps) {
  const { auctionId } = auction;
  const sale = TimedAuctionStore.useOpenSale(auctionId, componentId);
  const known = TimedAuctionStore.useSale(auctionId, (state) => state.auction);
  return <SalePage {...{ auctionId, componentId, source, sale }} auction={known} />;
}
