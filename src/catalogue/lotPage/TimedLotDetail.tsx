import * as TimedAuctionStore from '@/auction/timedAuctionStore';
import { TimedLotDetailBidding } from '@/bidding/lotPanel/TimedLotDetailBidding';
import type { LotPageArguments } from '@/navigation/auctionNavigation';
import type { ScreenProps } from '@/navigation/screenArguments';
import { LotDetail } from './LotDetail';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    TimedLotDetail: LotPageArguments;
  }
}

/** The page of a lot that closes at its own time, online. */
export function TimedLotDetail(page: ScreenProps<'TimedLotDetail'>) {
  const { auctionId, componentId } = page;
  const sale = TimedAuctionStore.useOpenSale(auctionId, componentId);
  const auction = TimedAuctionStore.useSale(auctionId, (state) => state.auction);
  return <LotDetail {...page} {...{ auction, sale }} Bidding={TimedLotDetailBidding} />;
}
