import { useEffect, useEffectEvent, useRef } from 'react';
import { ProductType, type ProductViewedSource } from '@/analytics/enums';
import { productViewedEventPayload } from '@/analytics/eventBuilders/sales';
import { productViewed } from '@/analytics/screenAnalytics';
import type { Auction } from '@/api/auction';
import { getLot } from '@/auction/bidding';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { saveLotView } from '@/lots/recentlyViewed';
import { isAllowedToBid } from '@/session/user/userStore';

/** By then the lot's details have come. */
const pause = 2000;

/** Notes once that the client looks at a lot: on the device, for reports and for analytics. */
export function useLotView(
  auction: Auction,
  lotId: string,
  { source, beginView }: { source?: string; beginView: () => boolean },
  enableAr: boolean,
): void {
  const augmentedRealityEnabled = useRef(enableAr);
  useEffect(() => {
    augmentedRealityEnabled.current = enableAr;
  }, [enableAr]);

  const note = useEffectEvent(() => {
    const lot = getLot(auction, lotId);
    if (!lot || !beginView()) return;
    const { lotNr, title, state } = lot;
    const { auctionId, auctionType, sapAuctionSaleNumber, departmentNames, testRecord } = auction;
    saveLotView(lotId);
    addActionBreadcrumb('lot', `Entered on ${auctionType.toLowerCase()} lot`, {
      lotNr,
      lotId,
      name: title,
      auctionId,
      state,
      isAllowedToBid: isAllowedToBid(),
    });
    setTimeout(
      () =>
        productViewed({
          saleStatus: auction.state,
          sapAuctionSaleNumber,
          lotNr,
          departmentNames,
          testRecord,
          augmentedRealityEnabled: augmentedRealityEnabled.current,
          additionalEventProperties: productViewedEventPayload(
            title,
            lotId,
            ProductType.LOT,
            source as ProductViewedSource,
          ),
        }),
      pause,
    );
  });
  useEffect(() => note(), []);
}
