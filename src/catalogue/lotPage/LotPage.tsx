import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Auction } from '@/api/auction';
import type { OpenSale } from '@/auction/saleStore';
import { mapTimedLot, type LotPageLot } from '@/bidding/lotPanel/lotPageLot';
import type { PageAnimation } from '@/bidding/lotPanel/pageAnimation';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { noReserveTag } from '@/core/vocabulary/constants';
import type { LotPageArguments } from '@/navigation/auctionNavigation';
import { LotDetailPlaceholder } from '@/ui/loading/skeletons';
import { color } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { LotHead } from './LotHead';
import { LotInfo } from './LotInfo';
import { LotNavigator } from './LotNavigator';
import { LotNoLongerAvailable } from './LotNoLongerAvailable';
import { goToBid, navigateToLotAuction, returnToAuction } from './lotPageWays';
import { useBidBanners } from './useBidBanners';
import { useLotDetails } from './useLotDetails';
import { useLotView } from './useLotView';

/** What the page of a lot is drawn with. */
export type LotDetailProps = LotPageArguments & { componentId: string };

/** What the bidding section of the page is drawn with. */
export type LotBidding = {
  auction: Auction;
  lot: LotPageLot;
  /** Stands above the price. */
  lotCell: ReactNode;
  /** Stands below it. */
  lotInfo: ReactNode;
  pageAnimation?: PageAnimation;
  onPlaceBidPressed: () => void;
  /** Tells whether all of the page is new. */
  onRefresh: () => Promise<boolean>;
  navigateFromWithdrawnModal: () => void;
};

type LotPageProps = LotDetailProps & {
  auction: Auction;
  sale: OpenSale;
  Bidding: ComponentType<LotBidding>;
  hasPrevious: boolean;
  nextLotId?: string;
  /** Tells whether the client has only now come to the lot. */
  beginView: () => boolean;
  changePage: (animation: PageAnimation, direction: -1 | 1) => void;
  /** Only for a lot to which the client has turned. */
  pageAnimation?: PageAnimation;
};

export function LotPage({ auction, sale, Bidding, lotId, pageAnimation, ...page }: LotPageProps) {
  const sides = useSideSpacing();
  const { details, isLoaded, isHidden, takesAutoCharge, reload } = useLotDetails(
    auction,
    lotId,
    page.nextLotId,
  );
  const lot = mapTimedLot(auction, lotId, details);
  const dimensions = details?.objectDimensions;
  useLotView(auction, lotId, page, dimensions?.enableAr ?? false);
  const bannerHeight = useBidBanners(
    auction.auctionType === 'Timed' ? 'TimedLotDetail' : 'LiveLotDetail',
    lot !== undefined && lot.state !== 'Closed' && !lot.withdrawn && !isHidden,
  );
  if (!isLoaded) return <LotDetailPlaceholder />;
  const { hasPrevious, nextLotId, changePage } = page;
  const turning = { hasPrevious, hasNext: nextLotId !== undefined, changePage };
  const pageStyle = [styles.page, { paddingTop: bannerHeight }];
  if (isHidden || !lot) {
    return (
      <View style={pageStyle}>
        <View style={sides.margin}>
          <LotNavigator
            {...turning}
            lotNumber={lot?.lotNumber ?? ''}
            hideLotNumbers={auction.hideLotNumbers}
            disabled
          />
        </View>
        <LotNoLongerAvailable />
      </View>
    );
  }

  const refresh = async () => {
    addActionBreadcrumb('lot', 'Refreshed timed lot data');
    const answers = await Promise.all([sale.refresh(), reload()]);
    return answers.every(Boolean);
  };
  const noReserve = (details?.items ?? lot).lotTags.includes(noReserveTag);
  const goBack = () => returnToAuction(auction, page);
  return (
    <View style={pageStyle}>
      <Bidding
        {...{ auction, lot, pageAnimation }}
        lotCell={
          <LotHead
            {...{ auction, lot, pageAnimation, ...turning }}
            onAuctionPress={() => navigateToLotAuction(auction, page)}
          />
        }
        lotInfo={<LotInfo auction={auction} lot={lot} shouldShowAutoChargeInfo={takesAutoCharge} />}
        onPlaceBidPressed={() => goToBid({ auction, lot, noReserve }, page.componentId, goBack)}
        onRefresh={refresh}
        navigateFromWithdrawnModal={goBack}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.white },
});
