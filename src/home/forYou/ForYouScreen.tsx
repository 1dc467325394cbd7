import { useDeferredValue } from 'react';
import { Platform, ScrollView, type Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PullToRefreshScreenTypes } from '@/analytics/enums';
import { pullToRefreshEvent } from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import { warnIfStale } from '@/navigation/alertBanners/showAlertBanner';
import { useComponentId } from '@/navigation/screenLifecycle';
import { useScrollReference } from '@/navigation/scrollReference';
import { useIsStillInView } from '@/navigation/useVisit';
import { RefreshControl } from '@/platform/RefreshControl';
import { MissingBlocks } from '@/ui/loading/MissingBlocks';
import { PageRefreshes, usePageRefresh } from '@/ui/pageRefresh';
import { FeedSnippet } from '../feed/FeedSnippet';
import { HEADER_HEIGHT } from '../homeTabs';
import { ImproveRecommendations } from './ImproveRecommendations';
import { JustForYouAuctionSnippet } from './JustForYouAuctionSnippet';
import { MarketingBanner } from './MarketingBanner';
import { MyAuctionSnippet } from './MyAuctionSnippet';
import { MyBidsSnippet } from './MyBidsSnippet';
import { RecentlyViewedSnippet } from './RecentlyViewedSnippet';
import { RecommendedItemsSnippet } from './RecommendedItemsSnippet';
import { CreatorRecommendations, TopicRecommendations } from './recommendations';

/** From top to bottom. Each follows its own data, hides itself, and brings the space below it. */
const blocks = {
  MarketingBanner,
  MyBidsSnippet,
  FeedSnippet,
  JustForYouAuctionSnippet,
  RecommendedItemsSnippet,
  RecentlyViewedSnippet,
  MyAuctionSnippet,
  ImproveRecommendations,
  TopicRecommendations,
  CreatorRecommendations,
};

const allBlocks = Object.entries(blocks);
/** The others are drawn once the first ones are in sight. */
const blocksInSight = 3;

/**
 * What is free above the first block, and how much of the header the sign of a refresh may use. A
 * browser's is a button, which stands between the two with room for its shadow.
 */
const [spaceAbove, overlap] = Platform.OS === 'web' ? [40, 8] : [32, 0];

type ForYouScreenProps = {
  /** Takes the page's scroll offset, which the header of home follows. */
  scroll: Animated.Value;
};

/** What matters to the client: their bids, their sales, what they follow. */
export function ForYouScreen({ scroll }: ForYouScreenProps) {
  const componentId = useComponentId();
  const view = useScrollReference(componentId);
  const { refreshes, refreshing, refresh } = usePageRefresh();
  const isStillInView = useIsStillInView();
  const count = useDeferredValue(allBlocks.length, blocksInSight);
  const header = useSafeAreaInsets().top + HEADER_HEIGHT;
  return (
    <PageRefreshes value={refreshes}>
      <ScrollView
        ref={view}
        testID="forYouTestId"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingTop: header + spaceAbove }}
        refreshControl={
          <RefreshControl
            refreshing={refreshing}
            onRefresh={() => {
              trackEvent(pullToRefreshEvent(PullToRefreshScreenTypes.FOR_YOU));
              void refresh().then(warnIfStale(isStillInView));
            }}
            progressViewOffset={header - overlap}
          />
        }
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => scroll.setValue(nativeEvent.contentOffset.y)}
      >
        {allBlocks.slice(0, count).map(([name, Block]) => (
          <Block key={name} />
        ))}
        <MissingBlocks />
      </ScrollView>
    </PageRefreshes>
  );
}
