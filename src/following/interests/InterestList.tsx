import { useEffect, useRef } from 'react';
import { Animated, type FlatList } from 'react-native';
import * as Devices from '@/core/devices';
import { Section } from '@/core/errors/errorReporting';
import * as AppEnvironment from '@/core/settings/environment';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { useNativeDriver } from '@/ui/layers/motion';
import { useFollows } from '../follows';
import { SearchEmptyState } from '../SearchEmptyState';
import { TopicOfInterestItemSkeleton } from '../TopicOfInterestItem';
import type { FollowableTopic } from '../topicRecords';
import { TopicRow } from '../TopicRow';
import { useTopicSearch } from '../useTopicSearch';
import type { InterestTab } from './interestTabs';

type InterestListProps = { tab: InterestTab; text: string; scrollAnim: Animated.Value };

/** The topics of a tab, or those that a search finds among them. */
export function InterestList({ tab, text, scrollAnim }: InterestListProps) {
  const indexName = text ? AppEnvironment.getAlgoliaFollowableTopicsTitleNewApp() : tab.indexName();
  const search = useTopicSearch({ indexName, topicTypes: tab.topicTypes, text });
  const follows = useFollows();
  // Without the marks, those last known have to do.
  const isLoading = search.searching || (!follows.isKnown && !follows.error);
  const topics = follows.isKnown || follows.error ? search.hits : [];
  const isEmpty = topics.length === 0;

  const list = useRef<FlatList<FollowableTopic>>(null);
  useEffect(() => {
    if (text) list.current?.scrollToOffset({ offset: 0 });
  }, [text]);
  useEffect(() => {
    if (isEmpty) scrollAnim.setValue(0);
  }, [isEmpty, scrollAnim]);

  if (isEmpty && text && !isLoading && !search.error) return <SearchEmptyState value={text} />;
  const failure = search.error && <FailedToLoad error={search.error} onRetry={search.refresh} />;
  return (
    <Animated.FlatList
      ref={list}
      testID="ManageAll"
      data={topics}
      keyExtractor={({ objectID }) => objectID}
      renderItem={({ item }) => (
        <TopicRow
          topic={item}
          isFollowing={follows.isFollowing({ type: item.topicType, id: item.objectID })}
          place={{ source: tab.source, section: Section.Manage_Interests }}
        />
      )}
      ListEmptyComponent={isLoading ? <Skeletons /> : null}
      ListFooterComponent={failure ?? (search.hasMore ? <TopicOfInterestItemSkeleton /> : null)}
      onEndReached={() => {
        if (search.hasMore && !search.error) search.refineNext();
      }}
      onEndReachedThreshold={0.5}
      contentInsetAdjustmentBehavior="never"
      contentContainerStyle={{ paddingTop: listTop, paddingHorizontal: 16, paddingBottom: 32 }}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrollAnim } } }], {
        useNativeDriver,
      })}
      scrollEventThrottle={16}
    />
  );
}

/** Room for the header, which lies over the list. */
const listTop = Devices.isAndroid ? 192 : 196;

const Skeletons = () =>
  Array.from({ length: 10 }, (_, index) => <TopicOfInterestItemSkeleton key={index} />);
