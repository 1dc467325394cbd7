import { StyleSheet } from 'react-native';
import { AuctionsScreenSource, FavoritesScreenTab } from '@/analytics/enums';
import {
  AuctionAlertInteractionSource,
  useLearnMore,
} from '@/catalogue/auctionCards/AuctionLearnMoreModal';
import { AuctionsSnippet } from '@/catalogue/auctionCards/AuctionsSnippet';
import {
  shouldFilterAuction,
  useRegisteredAndSavedAuctions,
} from '@/collections/saved/useRegisteredAndSavedAuctions';
import { TAB_NAME } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { currentFavoritesScreenTab, navigateToAuctionsTab } from '@/navigation/auctionNavigation';
import { navigateToTab } from '@/navigation/commands';
import { useOnResume } from '@/navigation/useVisit';
import { LightBulbIcon } from '@/ui/icons';
import { useRefresh } from '@/ui/pageRefresh';
import { EmptyDataWidget, FailedBlock } from '../EmptyDataWidget';
import { useHomeFact } from '../homeEvent';

const viewSavedAuctions = () => {
  currentFavoritesScreenTab.set(FavoritesScreenTab.AUCTIONS);
  void navigateToTab(TAB_NAME.FAVORITES);
};

/** The sales that the client saved or registered for, without those that are long over. */
export function MyAuctionSnippet() {
  const { items, isKnown, isVisitor, failed, asking, refresh } = useRegisteredAndSavedAuctions();
  useRefresh(refresh);
  useOnResume(() => void refresh());
  const isLoading = !isKnown && !isVisitor && !failed;
  const auctions = items.filter((auction) => !shouldFilterAuction(auction));
  useHomeFact('hasAuctions', isLoading || asking ? undefined : auctions.length > 0);
  const { onAuctionLearnMorePress, learnMore } = useLearnMore(AuctionAlertInteractionSource.FYP);
  const texts = {
    title: StringConstants.myAuctionsTitle(),
    description: StringConstants.myAuctionsDescription(),
  };
  if (isLoading || auctions.length > 0) {
    return (
      <>
        <AuctionsSnippet
          {...texts}
          auctions={auctions}
          refresh={refresh}
          loading={isLoading}
          source="FYP"
          forceRenderViewAll={items.length > 0}
          onViewAllPress={viewSavedAuctions}
          onLearnMorePress={onAuctionLearnMorePress}
          style={styles.block}
        />
        {learnMore}
      </>
    );
  }
  const empty = { title: texts.title, subtitle: texts.description, style: styles.block };
  if (failed && !isKnown) {
    return <FailedBlock {...empty} error={failed.error} onRetry={() => void refresh()} />;
  }
  return (
    <EmptyDataWidget
      {...empty}
      testID="MyAuctionsNoData"
      icon={<LightBulbIcon />}
      description={
        items.length === 0
          ? StringConstants.myAuctionsNoDataText()
          : StringConstants.myAuctionsNoNotClosedDataText()
      }
      buttonText={StringConstants.myAuctionsNoDataViewAuctions()}
      onCTAPress={() =>
        navigateToAuctionsTab({ source: AuctionsScreenSource.AUCTION_SNIPPET_EMPTY_STATE })
      }
    />
  );
}

const styles = StyleSheet.create({ block: { marginBottom: 48 } });
