import { useEffect, useEffectEvent } from 'react';
import Animated from 'react-native-reanimated';
import type { Auction } from '@/api/auction';
import type { LotPageLot } from '@/bidding/lotPanel/lotPageLot';
import { entranceOf, type PageAnimation } from '@/bidding/lotPanel/pageAnimation';
import { StringConstants } from '@/localisation/stringConstants';
import { DesignationLine } from '@/lots/DesignationLine';
import { LotHeadline } from '@/lots/LotHeadline';
import { announceLatest } from '@/platform/announceLatest';
import { AuctionLotLink } from './AuctionLotLink';
import { getObjectDimensions } from './augmentedReality';
import { LotCarousel } from './LotCarousel';
import { LotNavigator } from './LotNavigator';

type LotHeadProps = {
  auction: Auction;
  lot: LotPageLot;
  pageAnimation?: PageAnimation;
  hasPrevious: boolean;
  hasNext: boolean;
  changePage: (animation: PageAnimation, direction: -1 | 1) => void;
  onAuctionPress: () => void;
};

/** What a lot looks like and what it is called, with the ways to its neighbours and its auction. */
export function LotHead({ auction, lot, pageAnimation, onAuctionPress, ...turning }: LotHeadProps) {
  const announceLot = useEffectEvent(() => {
    const number = `${StringConstants.lotTitleCase()} ${lot.lotNumber ?? ''}`;
    announceLatest('lot', [number, lot.creator, lot.title].filter(Boolean).join(', '));
  });
  const isTurnedTo = pageAnimation !== undefined;
  useEffect(() => {
    if (isTurnedTo) announceLot();
  }, [isTurnedTo]);

  const { sapAuctionSaleNumber, testRecord, departmentNames } = auction;
  return (
    <>
      <LotCarousel
        images={lot.imageList}
        title={lot.title}
        subtitle={auction.name}
        isWithdrawn={lot.withdrawn}
        brightcoveVideoId={lot.brightcoveVideoId}
        pageAnimation={pageAnimation}
        size={getObjectDimensions(lot.objectDimensions)}
        product={{ sapAuctionSaleNumber, testRecord, lotNr: lot.lotNr }}
        departmentNames={departmentNames}
      />
      <AuctionLotLink text={auction.name ?? ''} onPress={onAuctionPress} />
      <LotNavigator
        {...turning}
        lotNumber={lot.lotNumber ?? ''}
        disabled={lot.withdrawn}
        hideLotNumbers={auction.hideLotNumbers}
      />
      <DesignationLine designationLine={lot.designationLine} withdrawn={lot.withdrawn} />
      <Animated.View style={entranceOf(pageAnimation)}>
        <LotHeadline
          isTarnelAuction
          guaranteeLine={lot.guaranteeLine}
          creator={lot.creator}
          subtitle={lot.subtitle}
          isWithdrawn={lot.withdrawn}
        />
      </Animated.View>
    </>
  );
}
