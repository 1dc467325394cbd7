import { useEffect } from 'react';
import { ProductType, ProductViewedSource } from '@/analytics/enums';
import { productViewedEventPayload } from '@/analytics/eventBuilders/sales';
import { productViewed } from '@/analytics/screenAnalytics';
import * as AppEnvironment from '@/core/settings/environment';
import { useObservable, type Observable } from '@/core/stores/observable';
import type { AuctionType } from '@/core/vocabulary/apiEnums';
import { StringConstants } from '@/localisation/stringConstants';
import * as AuctionNavigation from '@/navigation/auctionNavigation';
import { mergeOptions, navigateToScreen, startFlow } from '@/navigation/commands';
import type { PendingLot } from '@/navigation/layouts';
import { timedNavigationHeaderComponentName, TopBarTitle } from '@/navigation/topBar';
import { openUrl } from '@/navigation/webPages';
import { saveRecentRetailItemView } from './recentlyViewed';

/** Ways from any list to the page of one of its lots or retail items. */

type LotNavigation = {
  lotId: string;
  auctionId: string;
  auctionType: AuctionType | string;
  source: ProductViewedSource | string;
  auctionScreenComponentId?: string;
  /** The screen that opens the lot; without one, the stack in front takes its page. */
  componentId?: string;
};

/** As a page on the stack of the list, also where the navigation's own way would open a modal. */
export const navigateToLot = (lot: LotNavigation): Promise<void> =>
  AuctionNavigation.navigateToLot({
    ...lot,
    hasNavigatedFromAuction: lot.source === ProductViewedSource.ADP,
    forcePush: true,
  });

/** While the lot's sale is live, straight into its room. */
export function navigateToLotOrAuctionRoom({
  auctionStatus,
  componentId,
  ...lot
}: LotNavigation & { auctionStatus: string }): Promise<void> {
  if (lot.auctionType !== 'Live' || auctionStatus !== 'Live') return navigateToLot(lot);
  const { auctionId, lotId, source } = lot;
  AuctionNavigation.auctionRoomSource.set(source);
  return navigateToScreen('AuctionRoomScreen', componentId, { auctionId, lotId, source });
}

type ShownLot = { componentId: string; auctionId: string; lotId: string; isTimedAuction: boolean };

/** Points the top bar of a lot's page at the lot to which the client has turned it. */
export function updateLotHeader({ componentId, ...lot }: ShownLot): void {
  const title = StringConstants.lotDetail();
  const header = TopBarTitle.makeComponent(timedNavigationHeaderComponentName, 'fill', {
    ...lot,
    title,
  });
  setTimeout(
    () =>
      mergeOptions(componentId, {
        topBar: { title: TopBarTitle.make(title, undefined, header) },
      }),
    100,
  );
}

/** For the screen of a tab: opens the lot that a notification has left for it, once. */
export function useNavigateToPendingLot(
  pending: Observable<PendingLot | undefined>,
  componentId: string,
): void {
  const lot = useObservable(pending);
  useEffect(() => {
    if (!lot) return;
    const { lotId, auctionId, auctionType, source } = lot;
    void startFlow(() => navigateToLot({ lotId, auctionId, auctionType, source, componentId }));
    pending.set(undefined);
  }, [lot, pending, componentId]);
}

type RetailItem = { retailId: string; title: string; source: ProductViewedSource };

/** Where it came from a sale, the item may tell. */
type ItemOfSale = { saleNumber?: string; lotNumber?: string; departments?: string[] };

export function retailItemViewed(item: RetailItem & ItemOfSale): void {
  const { retailId, title, source } = item;
  productViewed({
    sapAuctionSaleNumber: item.saleNumber ?? '',
    lotNr: item.lotNumber,
    departmentNames: item.departments ?? [],
    testRecord: false,
    augmentedRealityEnabled: false,
    additionalEventProperties: productViewedEventPayload(
      title,
      retailId,
      ProductType.RETAIL_ITEM,
      source,
    ),
  });
}

export function navigateToRetail({ slug, ...item }: RetailItem & { slug: string }): void {
  retailItemViewed(item);
  void openRetailWebPage(AppEnvironment.getPdpBaseUrl() + slug, item.retailId);
}

export function openRetailWebPage(url: string, retailId: string): Promise<void> {
  saveRecentRetailItemView(retailId);
  return openUrl(url);
}
