import { FlashList } from '@shopify/flash-list';
import { Platform, StyleSheet, View } from 'react-native';
import {
  ManageInterestsScreenSource,
  PullToRefreshScreenTypes,
  type FeedScreenSource,
} from '@/analytics/enums';
import { pullToRefreshEvent } from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import { ColorPalette } from '@/core/colors';
import { noteScroll } from '@/core/scrollRest';
import { manageInterestsScreenArgs } from '@/following/navigateToManageInterests';
import { useRecommendationFollow } from '@/following/useRecommendationFollow';
import { StringConstants } from '@/localisation/stringConstants';
import { navigateToScreen, pop } from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useOnResume } from '@/navigation/useVisit';
import { RefreshControl } from '@/platform/RefreshControl';
import { BackHeader } from '@/ui/BackHeader';
import { ListCell } from '@/ui/ListCell';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { SafeAreaContainer } from '@/ui/SafeAreaContainer';
import { Touchable } from '@/ui/Touchable';
import { NavigationMedium15 } from '@/ui/typography';
import { usePullToRefresh } from '@/ui/usePullToRefresh';
import { Recommendations, type RecommendationKind } from '@/following/Recommendations';
import { isTablet } from '@/utils';
import { AggregatedFeedPostItem, AuctionPost, FeedPostHeader } from './FeedPost';
import { feedRows, type FeedRow } from './feedRows';
import { FeedScreenSkeleton } from './FeedScreenSkeleton';
import { useAggregatedFeeds } from './useAggregatedFeeds';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    FeedScreen: { source?: FeedScreenSource };
  }
}

/** All that is new of what the client follows, with proposals what else to follow. */
export function FeedScreen({ componentId }: ScreenProps<'FeedScreen'>) {
  const interests = manageInterestsScreenArgs(ManageInterestsScreenSource.MYFEED_SCREEN_HEADER);
  return (
    <SafeAreaContainer testID="FeedScreenComponent" style={styles.screen}>
      <BackHeader
        testID="StackScreenHeader"
        title={StringConstants.myFeed()}
        onBack={() => void pop(componentId)}
        style={styles.header}
      >
        <Touchable
          hitSlop={12}
          onPress={() => void navigateToScreen('ManageInterests', componentId, interests)}
        >
          <NavigationMedium15>{StringConstants.collectionsManage()}</NavigationMedium15>
        </Touchable>
      </BackHeader>
      <FeedList componentId={componentId} />
    </SafeAreaContainer>
  );
}

function FeedList({ componentId }: { componentId: string }) {
  const feed = useAggregatedFeeds();
  // The client may have found something to follow meanwhile.
  useOnResume(() => {
    if (feed.items.length === 0) void feed.refresh();
  });
  const creators = useRecommendationFollow('creator', componentId);
  const topics = useRecommendationFollow('department', componentId);
  const pull = usePullToRefresh(async () => {
    // Both kinds of proposals are one question.
    await Promise.all([feed.refresh(), creators.refetch()]);
    trackEvent(pullToRefreshEvent(PullToRefreshScreenTypes.MY_FEED));
  });

  const { failed, asking, isKnown, isVisitor } = feed;
  if (!isKnown && !failed && !isVisitor) {
    return (
      <View style={styles.content}>
        <FeedScreenSkeleton />
      </View>
    );
  }
  const retry = failed && <FailedToLoad error={failed.error} onRetry={() => void feed.retry()} />;
  const proposals: RecommendationKind[] = [];
  if (creators.data.length > 0) proposals.push('creator');
  if (topics.data.length > 0) proposals.push('department');
  return (
    <FlashList
      CellRendererComponent={ListCell}
      data={feedRows(feed.items, proposals)}
      keyExtractor={({ key }) => key}
      getItemType={({ kind }) => kind}
      renderItem={({ item }) => (
        <View style={item.isLast && styles.last}>
          <RowContent row={item} />
        </View>
      )}
      ListHeaderComponent={
        failed?.page === 'first' ? <View style={styles.failure}>{retry}</View> : undefined
      }
      ListFooterComponent={
        failed?.page === 'next' ? retry : asking === 'next' ? <FeedScreenSkeleton /> : undefined
      }
      onEndReached={() => {
        if (!failed) void feed.loadNext();
      }}
      onEndReachedThreshold={5}
      contentContainerStyle={styles.content}
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      onScroll={noteScroll}
      // In browsers the list looks for new rows at each event, which must not be in every frame.
      scrollEventThrottle={Platform.OS === 'web' ? 90 : 20}
      refreshControl={<RefreshControl {...pull} />}
    />
  );
}

function RowContent({ row }: { row: FeedRow }) {
  switch (row.kind) {
    case 'head':
      return <FeedPostHeader group={row.post.group} />;
    case 'auction':
      return <AuctionPost post={row.post} item={row.item} />;
    case 'items':
      return (
        <View style={styles.items}>
          {row.items.map((item, place) => (
            // Rows that are used again keep the parts that they have.
            <AggregatedFeedPostItem key={place} post={row.post} item={item} />
          ))}
        </View>
      );
    case 'snippet':
      return <Recommendations kind={row.of} place="FEED" style={styles.flat} />;
  }
}

const CONTENT_TOP_OFFSET = isTablet ? 24 : 8;

const styles = StyleSheet.create({
  header: { paddingTop: 20, paddingBottom: 12 },
  screen: { flex: 1, backgroundColor: ColorPalette.white },
  content: { paddingTop: CONTENT_TOP_OFFSET, paddingBottom: 24 },
  items: { flexDirection: 'row', marginHorizontal: 8 },
  failure: { paddingBottom: 40 },
  flat: { borderRadius: 0, boxShadow: 'none' },
  last: { borderBottomWidth: 16, borderColor: ColorPalette.grey20 },
});
