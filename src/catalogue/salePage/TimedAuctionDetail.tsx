import { ProductViewedSource } from '@/analytics/enums';
import * as TimedAuctionStore from '@/auction/timedAuctionStore';
import { navigateToLot } from '@/navigation/auctionNavigation';
import { SalePage } from './SalePage';
import type { AuctionPageProps } from './auctionPageArguments';

/** The page of a sale whose lots close one by one, online. */
export function TimedAuctionDetail({ auction, componentId, source }: AuctionPageProps) {
  const { auctionId } = auction;
  const sale = TimedAuctionStore.useOpenSale(auctionId, componentId);
  const known = TimedAuctionStore.useSale(auctionId, (state) => state.auction);
  return (
    <SalePage
      auctionId={auctionId}
      auction={known}
      sale={sale}
      source={source}
      onPressLot={(lotId) =>
        void navigateToLot({
          lotId,
          auctionId,
          auctionType: 'Timed',
          source: ProductViewedSource.ADP,
          auctionScreenComponentId: componentId,
        })
      }
    />
  );
}
