import { useEffect, useRef, type ComponentType } from 'react';
import { Animated, View, type FlatList } from 'react-native';
import { useIsLoggedIn } from '@/session/auth';
import { firstRows } from '@/ui/firstRows';
import { useNativeDriver } from '@/ui/layers/motion';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { range } from '@/utils';
import { useFollowedTopics } from './follows';
import { SearchEmptyState } from './SearchEmptyState';
import { TopicOfInterestItemSkeleton } from './TopicOfInterestItem';
import type { FollowableTopic } from './topicRecords';
import { TopicRow, type FollowPlace, type TopicProps } from './TopicRow';
import { useTopicSearch, type TopicSearch } from './useTopicSearch';

type TopicListProps = TopicSearch & {
  place: FollowPlace;
  /** Follows the list, for a header that lies over its top and goes as it is scrolled. */
  scrollAnim: Animated.Value;
  /** Room for what lies over the list. */
  top: number;
  bottom?: number;
  /** Draws the topics in place of rows, so many side by side. */
  cards?: { Card: ComponentType<TopicProps>; Skeleton: ComponentType; columns: number };
};

const rows = { Card: TopicRow, Skeleton: TopicOfInterestItemSkeleton, columns: 1 };

/** Topics that can be followed, page by page; with a text, those that it finds. */
export function TopicList(props: TopicListProps) {
  const { text = '', place, scrollAnim, cards = rows } = props;
  const { Card, Skeleton, columns } = cards;
  const search = useTopicSearch(props);
  const follows = useFollowedTopics();
  const isVisitor = !useIsLoggedIn();
  // Without the marks, those last known have to do.
  const hasMarks = follows.isKnown || Boolean(follows.error) || isVisitor;
  const isLoading = search.searching || !hasMarks;
  const topics = hasMarks ? search.hits : [];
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
      numColumns={columns}
      keyExtractor={({ objectID }) => objectID}
      renderItem={({ item }) => (
        <Card
          topic={item}
          isFollowing={follows.isFollowing({ type: item.topicType, id: item.objectID })}
          place={place}
        />
      )}
      ListEmptyComponent={
        isLoading ? (
          <View style={columns > 1 && { flexDirection: 'row', flexWrap: 'wrap' }}>
            {range(10).map((index) => (
              <Skeleton key={index} />
            ))}
          </View>
        ) : null
      }
      ListFooterComponent={failure ?? (search.hasMore ? <Skeleton /> : null)}
      initialNumToRender={firstRows}
      onEndReached={() => {
        if (search.hasMore && !search.error) search.refineNext();
      }}
      onEndReachedThreshold={0.5}
      contentInsetAdjustmentBehavior="never"
      contentContainerStyle={{
        paddingTop: props.top,
        paddingHorizontal: 16,
        paddingBottom: props.bottom ?? 32,
      }}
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
