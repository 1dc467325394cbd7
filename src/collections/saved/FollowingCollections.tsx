import { useEffect } from 'react';
import { StyleSheet, type Animated } from 'react-native';
import { FollowUnfollowSource, PullToRefreshScreenTypes } from '@/analytics/enums';
import { pullToRefreshEvent } from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import { Section } from '@/core/errors/errorReporting';
import { refreshFollows } from '@/following/follows';
import { Recommendations } from '@/following/Recommendations';
import { TopicOfInterestItemSkeleton } from '@/following/TopicOfInterestItem';
import { splitByTopicType, type FollowableTopic } from '@/following/topicRecords';
import { TopicRow } from '@/following/TopicRow';
import { StringConstants } from '@/localisation/stringConstants';
import { useOnResume } from '@/navigation/useVisit';
import { FollowingIcon } from '@/ui/icons';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { MissingBlocks } from '@/ui/loading/MissingBlocks';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { PageRefreshes, usePageRefresh, useRefresh } from '@/ui/pageRefresh';
import { HeadedList } from '@/ui/tabs/HeadedList';
import { HeadlineBold20 } from '@/ui/typography';
import { EmptyTab } from './SavedThingsList';
import type { FollowingCollection } from './useFollowingCollection';

type FollowingCollectionsProps = {
  followingCollectionData: FollowingCollection;
  scroll: Animated.Value;
  headerHeight: number;
  returns: number;
  handleCTAPressed: () => void;
};

/** The artists, makers and topics that the client follows, and more of them to follow. */
export function FollowingCollections(props: FollowingCollectionsProps) {
  const { refreshes, refreshing, refresh } = usePageRefresh();
  const pull = () => {
    void refresh();
    trackEvent(pullToRefreshEvent(PullToRefreshScreenTypes.COLLECTIONS_FOLLOWING));
  };
  return (
    <PageRefreshes value={refreshes}>
      <FollowedTopics {...props} refreshing={refreshing} onRefresh={pull} />
    </PageRefreshes>
  );
}

type Row = FollowableTopic | { title: string };

const place = {
  source: FollowUnfollowSource.COLLECTIONS_FOLLOWING_TAB,
  section: Section.Following_Collection,
};

type FollowedTopicsProps = FollowingCollectionsProps & {
  refreshing: boolean;
  onRefresh: () => void;
};

function FollowedTopics({
  followingCollectionData,
  handleCTAPressed,
  ...list
}: FollowedTopicsProps) {
  const { topics, isFollowing, isLoading, error, retry } = followingCollectionData;
  useRefresh(refreshFollows);
  // What was followed elsewhere belongs here, too.
  useOnResume(() => void refreshFollows());
  useEffect(() => void refreshFollows(), []);

  const { creators, departments } = splitByTopicType(topics);
  const section = (title: string, members: FollowableTopic[]): Row[] =>
    members.length > 0 ? [{ title }, ...members] : [];
  const rows = [
    ...section(StringConstants.followingCreators(), creators),
    ...section(StringConstants.followingDepartments(), departments),
  ];
  return (
    <HeadedList
      {...list}
      testID="FollowingCollections"
      data={rows}
      keyExtractor={(row) => ('objectID' in row ? row.objectID : row.title)}
      renderItem={({ item }) =>
        'objectID' in item ? (
          <TopicRow
            topic={item}
            isFollowing={isFollowing({ type: item.topicType, id: item.objectID })}
            place={place}
          />
        ) : (
          <HeadlineBold20 role="heading" style={styles.title}>
            {item.title}
          </HeadlineBold20>
        )
      }
      ListHeaderComponent={error ? <FailedToLoad error={error} onRetry={retry} /> : undefined}
      ListEmptyComponent={
        isLoading ? (
          <FollowingCollectionsSkeleton />
        ) : error ? null : (
          <EmptyTab
            image={<FollowingIcon />}
            description={StringConstants.collectionsFollowingEmptyDescription()}
            buttonProps={{
              buttonText: StringConstants.collectionsFollowingEmptyCTA(),
              onPress: handleCTAPressed,
            }}
          />
        )
      }
      ListFooterComponent={
        rows.length > 0 ? (
          <>
            <Recommendations kind="department" place="COLLECTIONS" style={styles.proposals} />
            <Recommendations kind="creator" place="COLLECTIONS" style={styles.proposals} />
            {!error && <MissingBlocks />}
          </>
        ) : undefined
      }
      contentContainerStyle={styles.content}
    />
  );
}

const FollowingCollectionsSkeleton = () =>
  [1, 2].map((section) => (
    <ShimmerBox key={section} empty style={styles.section}>
      <ShimmerBox style={{ width: 180, height: 24 }} />
      {[1, 2, 3, 4].map((row) => (
        <TopicOfInterestItemSkeleton key={row} />
      ))}
    </ShimmerBox>
  ));

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 100 },
  title: { marginTop: 32 },
  section: { marginTop: 32 },
  proposals: { marginTop: 32 },
});
