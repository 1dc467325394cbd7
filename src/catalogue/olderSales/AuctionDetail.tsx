import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { productListViewedEventPayload } from '@/analytics/eventBuilders/sales';
import { productListViewedJs } from '@/analytics/screenAnalytics';
import { StringConstants } from '@/localisation/stringConstants';
import type { OlderSaleArguments } from '@/navigation/auctionNavigation';
import { navigateToModal, navigateToScreen } from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import type { LegacySale } from '@/session/globalStore/legacyContent';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { AuctionDetailsPlaceholder } from '@/ui/loading/skeletons';
import { color } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { removeHtmlTags } from '@/utils';
import { NoOverview } from '../saleInfo/NoOverview';
import { AuctionDetailHeader } from './AuctionDetailHeader';
import { AuctionLotsList } from './AuctionLotsList';
import { CollapsibleSection } from './CollapsibleSection';
import { ExhibitionTimes } from './ExhibitionTimes';
import { RegisterPanelPure } from './RegisterPanel';
import { SaleText } from './SaleText';
import { useOlderSale } from './useOlderSale';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    AuctionDetail: OlderSaleArguments;
  }
}

/** The page of a sale that is known by its number alone. */
export function AuctionDetail({ componentId, source, ...props }: ScreenProps<'AuctionDetail'>) {
  const {
    saleNumber,
    sale: known,
    isLoaded,
    isFetching,
    fetchMore,
  } = useOlderSale(props.saleNumber);
  const sale = known?.sale;

  const trackView = useEffectEvent(() =>
    productListViewedJs({
      sapAuctionSaleNumber: saleNumber,
      departmentNames: (sale?.departments ?? []).map(({ name }) => name),
      testRecord: false,
      additionalEventProperties: productListViewedEventPayload(undefined, undefined, source),
    }),
  );
  useEffect(() => {
    if (isLoaded) trackView();
  }, [isLoaded]);

  if (!isLoaded) {
    return known?.failed && !isFetching ? (
      <FailedToLoad error={undefined} onRetry={fetchMore} />
    ) : (
      <AuctionDetailsPlaceholder />
    );
  }
  return (
    <View style={styles.page}>
      {sale && known.totalLots ? (
        <AuctionLotsList
          auction={sale}
          auctionLots={known}
          isFetching={isFetching}
          fetchMore={fetchMore}
          onPress={(index) =>
            void navigateToScreen('LotDetail', componentId, {
              saleNumber,
              index,
              totalLots: known.totalLots,
            })
          }
          onInfoPress={() =>
            void navigateToModal('RezedaradiAuctionDetailModal', { auction: sale })
          }
        />
      ) : (
        <ScrollView>
          {sale && <AuctionDetailHeader auction={sale} hasLots={false} />}
          <Details {...sale} />
        </ScrollView>
      )}
      <RegisterPanelPure auction={sale} eventName="auction" />
    </View>
  );
}

/** What is known of a sale without lots. */
const Details = ({ overview, exhibitions = [] }: LegacySale) =>
  removeHtmlTags(overview)?.trim() ? (
    <View testID="timed-auction-test-id" style={styles.details}>
      <CollapsibleSection
        title={StringConstants.overview()}
        isInitiallyCollapsed={false}
        body={<SaleText html={overview ?? ''} />}
      />
      {exhibitions.length > 0 && (
        <CollapsibleSection
          title={StringConstants.exhibitionTimes()}
          isInitiallyCollapsed
          body={<ExhibitionTimes exhibitions={exhibitions} />}
        />
      )}
    </View>
  ) : (
    <Missing />
  );

const Missing = () => (
  <View style={[styles.notice, useSideSpacing().margin]}>
    <NoOverview />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.white },
  details: { marginTop: 16 },
  notice: { marginVertical: 16 },
});
