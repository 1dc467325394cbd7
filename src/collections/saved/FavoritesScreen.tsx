import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import {
  AuctionsScreenSource,
  FavoritesScreenTab,
  ManageInterestsScreenSource,
  PullToRefreshScreenTypes,
  ViewedBrowseScreenSource,
  type AuctionFilterTypes,
} from '@/analytics/enums';
import {
  pressAuctionFilterEvent,
  pressObjectFilterEvent,
  pullToRefreshEvent,
  viewedBrowseScreenEvent,
} from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import {
  AuctionAlertInteractionSource,
  useLearnMore,
} from '@/catalogue/auctionCards/AuctionLearnMoreModal';
import { ColorPalette } from '@/core/colors';
import { connectionLost } from '@/core/connectionLost';
import { isBrowseOpened } from '@/core/sharedFlags';
import { TAB_NAME } from '@/core/vocabulary/constants';
import { useFollowedTopics } from '@/following/follows';
import { manageInterestsScreenArgs } from '@/following/navigateToManageInterests';
import { StringConstants } from '@/localisation/stringConstants';
import { useNavigateToPendingLot } from '@/lots/lotNavigation';
import { currentFavoritesScreenTab, navigateToAuctionsTab } from '@/navigation/auctionNavigation';
import { navigateToScreen, navigateToTab } from '@/navigation/commands';
import { favScreenState } from '@/navigation/layouts';
import type { ScreenProps } from '@/navigation/screenArguments';
import { auctionsScreenArgs } from '@/navigation/tabArguments';
import { retryTokenRefresh, useClientState } from '@/session/authIndex';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { SafeAreaContainer } from '@/ui/SafeAreaContainer';
import {
  CollapsingScreenHeader,
  HEIGHT as TITLE_HEIGHT,
  useHeaderTranslateY,
} from '@/ui/tabs/CollapsingScreenHeader';
import { TabScreenLayout } from '@/ui/tabs/TabScreenLayout';
import { HeadlineBold24 } from '@/ui/typography';
import { FavouritesScreenNotLoggedIn } from './FavouritesScreenNotLoggedIn';
import { FollowingCollections } from './FollowingCollections';
import { ObjectCollection } from './ObjectCollection';
import { PILLS_CONTAINER_HEIGHT, PillsComponent } from './PillsComponent';
import { RegisteredAndSavedAuctions } from './RegisteredAndSavedAuctions';
import { pillRowOf, type Collections, type CollectionsEvent } from './collectionsState';
import { useCollections } from './useCollections';
import { useFollowingCollection } from './useFollowingCollection';
import { useViewedCollectionsScreenEventEffect } from './useViewedCollectionsScreenEventEffect';

const { OBJECTS, AUCTIONS, FOLLOWING } = FavoritesScreenTab;

const routes = [
  {
    key: 'objects',
    title: OBJECTS,
    translatebleTitle: StringConstants.collectionsTabObjects,
    testID: 'objects-tab',
  },
  {
    key: 'auctions',
    title: AUCTIONS,
    translatebleTitle: StringConstants.collectionsTabAuctions,
    testID: 'auctions-tab',
  },
  {
    key: 'following',
    title: FOLLOWING,
    translatebleTitle: StringConstants.collectionsTabFollowing,
    testID: 'following-tab',
  },
];
const tabs = routes.map(({ title }) => title);

/** What belongs to the client: what they saved, their sales, what they follow. */
export function FavoritesScreen({ componentId }: ScreenProps<'FavoritesScreen'>) {
  useNavigateToPendingLot(favScreenState, componentId);
  const client = useClientState();
  const { collections, dispatch } = useCollections();
  useViewedCollectionsScreenEventEffect(collections, client === 'visitor');
  return (
    <SafeAreaContainer
      testID="FavoritesScreenComponent"
      disableEdges={['bottom']}
      style={styles.screen}
    >
      {client === 'visitor' ? (
        <FavouritesScreenNotLoggedIn componentId={componentId} />
      ) : client === 'without token' ? (
        <>
          <HeadlineBold24 role="heading" style={styles.title}>
            {StringConstants.collectionsTitle()}
          </HeadlineBold24>
          <FailedToLoad error={connectionLost()} onRetry={retryTokenRefresh} />
        </>
      ) : (
        <CollectionTabs {...{ componentId, collections, dispatch }} />
      )}
    </SafeAreaContainer>
  );
}

const browse = () => {
  isBrowseOpened.set(true);
  void navigateToTab(TAB_NAME.HOME);
  trackEvent(viewedBrowseScreenEvent(ViewedBrowseScreenSource.COLLECTIONS_EMPTY_STATE));
};

const viewAuctions = () =>
  navigateToAuctionsTab(auctionsScreenArgs(AuctionsScreenSource.COLLECTIONS_EMPTY_STATE));

type CollectionTabsProps = {
  componentId: string;
  collections: Collections;
  dispatch: (event: CollectionsEvent) => void;
};

function CollectionTabs({ componentId, collections, dispatch }: CollectionTabsProps) {
  const { tab, lists, returns } = collections;
  const [scrolls] = useState(() => tabs.map(() => new Animated.Value(0)));
  const tabIndex = tabs.indexOf(tab);
  const scroll = scrolls[tabIndex]!;
  const { hasFollows, hadFollows } = useFollowedTopics();
  // Kept here, so that the topics are there at once whenever their tab is chosen.
  const followingCollectionData = useFollowingCollection();
  const { onAuctionLearnMorePress, learnMore } = useLearnMore(
    AuctionAlertInteractionSource.COLLECTIONS,
  );
  const editTopics = (source: ManageInterestsScreenSource) => () =>
    void navigateToScreen('ManageInterests', componentId, manageInterestsScreenArgs(source));

  const pillRow = pillRowOf(collections);
  const shared = {
    dispatch,
    returns,
    scroll,
    headerHeight: TITLE_HEIGHT + (pillRow ? PILLS_CONTAINER_HEIGHT : 0),
  };
  const trackPull = (screen: PullToRefreshScreenTypes) => () =>
    trackEvent(pullToRefreshEvent(screen));
  return (
    <>
      <CollapsingScreenHeader
        text={StringConstants.collectionsTitle()}
        scrollAnim={scroll}
        screenIndex={tabIndex}
        isFollowingEmpty={!hasFollows && !hadFollows}
        onRightButtonPress={editTopics(ManageInterestsScreenSource.COLLECTIONS_NAV)}
      />
      <TabScreenLayout
        routes={routes}
        tabIndex={tabIndex}
        setTabIndex={(index) => {
          const next = tabs[index]!;
          // The state hears of a change by itself.
          if (next === tab) dispatch({ kind: 'tabChosen', tab });
          else currentFavoritesScreenTab.set(next);
        }}
        tabBarTopPosition={TITLE_HEIGHT}
        translateY={useHeaderTranslateY(scroll)}
        underTabsComponent={
          pillRow && (
            <PillsComponent
              {...pillRow}
              onPillPressed={(filter) => {
                if (filter !== pillRow.filter) {
                  trackEvent(
                    pillRow.of === OBJECTS
                      ? pressObjectFilterEvent(filter, OBJECTS)
                      : pressAuctionFilterEvent(filter as AuctionFilterTypes, AUCTIONS),
                  );
                }
                dispatch({ kind: 'pillPressed', filter });
              }}
            />
          )
        }
      >
        <ObjectCollection
          {...shared}
          list={lists[OBJECTS]}
          onPulled={trackPull(PullToRefreshScreenTypes.COLLECTIONS_OBJECTS)}
          handleCTAPressed={browse}
        />
        <RegisteredAndSavedAuctions
          {...shared}
          list={lists[AUCTIONS]}
          onPulled={trackPull(PullToRefreshScreenTypes.COLLECTIONS_AUCTIONS)}
          handleCTAPressed={viewAuctions}
          onLearnMorePress={onAuctionLearnMorePress}
        />
        <FollowingCollections
          {...shared}
          followingCollectionData={followingCollectionData}
          handleCTAPressed={editTopics(ManageInterestsScreenSource.COLLECTIONS_EMPTY_STATE)}
        />
      </TabScreenLayout>
      {learnMore}
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorPalette.white },
  title: { paddingTop: 29, paddingHorizontal: 24 },
});
