import type { ProductInteractionType } from '@/analytics/labels';
import { departmentNamesToCategory } from '@/analytics/analyticsStore';
import { contactUs, productIneraction } from '@/analytics/screenAnalytics';
import type { Auction } from '@/api/auction';
import type { LotPageLot } from '@/bidding/lotPanel/lotPageLot';
import { AutoChargeInfo } from './AutoChargeInfo';
import { LotCollapsibleSections } from './LotCollapsibleSections';
import { NeedHelpContact } from './NeedHelpContact';

type LotInfoProps = { auction: Auction; lot: LotPageLot; shouldShowAutoChargeInfo: boolean };

/** All that there is to read about a lot, below its price. */
export function LotInfo({ auction, lot, shouldShowAutoChargeInfo }: LotInfoProps) {
  const { sapAuctionSaleNumber, testRecord, departmentNames } = auction;
  const product = { sapAuctionSaleNumber, testRecord, lotNr: lot.lotNr };
  const trackInteraction = (kind: ProductInteractionType) =>
    productIneraction({
      ...product,
      departmentCategory: departmentNamesToCategory(departmentNames),
      productInteractionType: kind,
    });
  return (
    <>
      {shouldShowAutoChargeInfo && <AutoChargeInfo />}
      <LotCollapsibleSections lot={lot} onInteraction={trackInteraction} />
      <NeedHelpContact
        eventName="lot_detail"
        lotNumber={lot.lotNumber}
        sapAuctionSaleNumber={sapAuctionSaleNumber}
        saleName={auction.name}
        contactUsAnalyticsEvent={(pageName, contactUsMedium) =>
          contactUs({ ...product, pageName, contactUsMedium })
        }
      />
    </>
  );
}
