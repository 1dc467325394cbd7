import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ProductType, type ProductViewedSource } from '@/analytics/enums';
import { productViewedEventPayload } from '@/analytics/eventBuilders/sales';
import { contactUs, productViewed } from '@/analytics/screenAnalytics';
import { DesignationLine } from '@/lots/DesignationLine';
import { navigateToScreen, pop } from '@/navigation/commands';
import { store } from '@/session/globalStore/globalStore';
import type { LegacyLot } from '@/session/globalStore/legacyContent';
import { fetchFavorites } from '@/session/globalStore/thunks';
import { MovingView } from '@/ui/layers/MovingView';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { LotDetailPlaceholder } from '@/ui/loading/skeletons';
import { color } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { rezedaradiLotDimentionsToObjectDimentions } from '../lotPage/augmentedReality';
import { LotCarousel } from '../lotPage/LotCarousel';
import { LotNoLongerAvailable } from '../lotPage/LotNoLongerAvailable';
import { LotNavigator } from '../lotPage/LotNavigator';
import { NeedHelpContact } from '../lotPage/NeedHelpContact';
import { LotAuctionCard } from './LotAuctionCard';
import { LotDetailInfo } from './LotDetailInfo';
import { RegisterPanelPure } from './RegisterPanel';
import { useOlderLot, type OlderLotPlace } from './useOlderLot';
import { useKnownSale } from './useOlderSale';

type LotDetailArguments = OlderLotPlace & { totalLots?: number; source?: ProductViewedSource };

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    LotDetail: LotDetailArguments;
  }
}

/** The page of a lot that only the older content service knows. */
export function PureRezedaradiLotDetail(props: LotDetailArguments & { componentId: string }) {
  const { lot, isLoading, retry } = useOlderLot(props);
  if (lot) return <LotPage {...props} lot={lot} />;
  if (isLoading) return <LotDetailPlaceholder />;
  return props.reference ? (
    <FailedToLoad error={undefined} onRetry={retry} />
  ) : (
    <LotNoLongerAvailable />
  );
}

type LotPageProps = LotDetailArguments & { componentId: string; lot: LegacyLot };

function LotPage({ lot, componentId, saleNumber, source }: LotPageProps) {
  const sides = useSideSpacing();
  const entry = useKnownSale(saleNumber);
  const departments = entry?.sale?.departments?.map(({ name }) => name) ?? [];
  const departmentNames =
    departments.length === 0 && lot.departmentCode ? [lot.departmentCode] : departments;
  const { auctionSaleNumber } = lot;
  const openSale = (number: string) =>
    navigateToScreen('AuctionDetail', componentId, { saleNumber: number, hasLots: true });
  const openAuction = entry
    ? () => void pop(componentId)
    : auctionSaleNumber
      ? () => void openSale(auctionSaleNumber)
      : undefined;
  const product = {
    sapAuctionSaleNumber: auctionSaleNumber,
    lotNr: lot.lotNumber,
    testRecord: false,
  };

  const onOpened = useEffectEvent(() => {
    void store.dispatch(fetchFavorites());
    productViewed({
      ...product,
      departmentNames,
      augmentedRealityEnabled: false,
      additionalEventProperties: productViewedEventPayload(
        lot.title,
        lot.lotId,
        ProductType.LOT,
        source,
      ),
    });
  });
  useEffect(() => onOpened(), []);

  return (
    <View style={styles.page}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, sides.padding]}
      >
        <MovingView style={fadeIn}>
          <LotCarousel
            images={lot.imageList}
            title={lot.guaranteeLine}
            subtitle={lot.auctionName}
            size={rezedaradiLotDimentionsToObjectDimentions(lot)}
            {...{ product, departmentNames }}
          />
          <LotNavigator
            lotNumber={lot.lotNumber ?? ''}
            hasPrevious={false}
            hasNext={false}
            changePage={() => {}}
          />
          <DesignationLine designationLine={lot.consignmentDesignation} withdrawn={false} />
          <LotDetailInfo lot={lot} />
          <NeedHelpContact
            eventName="lot_detail"
            lotNumber={lot.lotNumber}
            contactUsAnalyticsEvent={(pageName, contactUsMedium) =>
              contactUs({ ...product, pageName, contactUsMedium })
            }
          />
          <LotAuctionCard lot={lot} saleImage={entry?.sale?.smallImage} onPress={openAuction} />
        </MovingView>
      </ScrollView>
      <RegisterPanelPure auction={entry?.sale} eventName={lot.sold ? 'lot_result' : 'lot'} />
    </View>
  );
}

const fadeIn = {
  animationName: { from: { opacity: 0 } },
  animationDuration: 300,
  animationTimingFunction: 'ease',
} as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.white },
  content: { paddingBottom: 32 },
});
