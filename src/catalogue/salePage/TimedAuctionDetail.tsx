import * as TimedAuctionStore from '@/auction/timedAuctionStore';
import type { AuctionPageArguments } from '@/navigation/auctionNavigation';
import type { ScreenProps } from '@/navigation/screenArguments';
import { SalePage } from './SalePage';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    TimedAuctionDetail: AuctionPageArguments;
  }
}

/** The page of a sale whose lots close one by one, online. */
export function TimedAuctionDetail({
  auction,
  componentId,
  source,
}: ScreenProps<'TimedAuctionDetail'>) {
  const { auctionId } = auction;
  const sale = TimedAuctionStore.useOpenSale(auctionId, componentId);
  const known = TimedAuctionStore.useSale(auctionId, (state) => state.auction);
  return <SalePage {...{ auctionId, componentId, source, sale }} auction={known} />;
}
