import { useState } from 'react';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { checkIsBidCapReached } from '@/bidding/bidFlow/maximumBids';
import { getNextBidAmount } from '@/bidding/bidFlow/nextBids';
import { LiveLotDetailBidding } from '@/bidding/lotPanel/LiveLotDetailBidding';
import { BidCapBanner } from '@/bidding/dialogs/BidCapBanner';
import { BidCapModalPartial } from '@/bidding/dialogs/BidCapModalPartial';
import type { LotPageArguments } from '@/navigation/auctionNavigation';
import type { ScreenProps } from '@/navigation/screenArguments';
import { LotDetail } from './LotDetail';
import type { LotBidding } from './LotPage';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    LiveLotDetail: LotPageArguments;
  }
}

/** The page of a lot that is sold in the auction room. */
export function LiveLotDetail(page: ScreenProps<'LiveLotDetail'>) {
  const { auctionId, componentId } = page;
  const sale = LiveAuctionStore.useOpenSale(auctionId, componentId);
  const auction = LiveAuctionStore.useSale(auctionId, (state) => state.auction);
  return <LotDetail {...page} {...{ auction, sale }} Bidding={CappedBidding} />;
}

/** In live sales, what a client may commit can have a limit. */
function CappedBidding(props: LotBidding) {
  const { auction, lot } = props;
  const [isExplained, setExplained] = useState(false);
  const isCapReached = checkIsBidCapReached(getNextBidAmount(auction, lot), auction, lot);
  return (
    <>
      {isCapReached && <BidCapBanner onLearnMorePress={() => setExplained(true)} />}
      <LiveLotDetailBidding {...props} isBidCapReached={isCapReached} />
      <BidCapModalPartial
        visible={isExplained}
        auctionLocation={auction.location ?? ''}
        onClose={() => setExplained(false)}
      />
    </>
  );
}
