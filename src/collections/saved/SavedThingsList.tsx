import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet, useWindowDimensions, type Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FavoritesTabTagline } from '@/ui/FavoritesTabTagline';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { ScreenEmptyTab } from '@/ui/ScreenEmptyTab';
import { HeadedList } from '@/ui/tabs/HeadedList';
import { useAutoRetry } from '@/ui/useAutoRetry';
import { isLoading, type CollectionsEvent, type SavedList } from './collectionsState';

export type SavedListProps = {
  list: SavedList;
  dispatch: (event: CollectionsEvent) => void;
  /** Takes the scroll offset. */
  scroll: Animated.Value;
  /** Of all that lies over the list. */
  headerHeight: number;
  /** With each new one the list goes back to its top. */
  returns: number;
  onPulled: () => void;
};

type SavedThingsListProps<Row> = SavedListProps & {
  testID: string;
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  renderRow: (row: Row) => ReactElement;
  /** How many things there are, where that is known. */
  tagline?: string;
  placeholders: ReactElement;
  /** Says that nothing is saved. */
  empty: ReactElement;
};

/** A tab of saved things: page by page, with what stands in their place, and what went wrong. */
export function SavedThingsList<Row>(props: SavedThingsListProps<Row>) {
  const { list, dispatch, scroll, headerHeight, renderRow, keyOf } = props;
  const { pages } = list;
  const { failed } = pages;
  const loading = isLoading(list);
  useAutoRetry(failed, () => dispatch({ kind: 'autoRetried' }));
  const retry = failed && (
    <FailedToLoad error={failed.error} onRetry={() => dispatch({ kind: 'retried' })} />
  );
  return (
    <HeadedList
      scroll={scroll}
      headerHeight={headerHeight}
      returns={props.returns}
      testID={props.testID}
      data={loading ? [] : props.rows}
      keyExtractor={keyOf}
      renderItem={({ item }) => renderRow(item)}
      ListHeaderComponent={
        <>
          {failed?.page === 'first' && retry}
          {loading ? (
            <ShimmerBox style={styles.tagline} />
          ) : (
            props.rows.length > 0 && props.tagline && <FavoritesTabTagline text={props.tagline} />
          )}
        </>
      }
      ListEmptyComponent={loading ? props.placeholders : failed ? null : props.empty}
      ListFooterComponent={
        failed?.page === 'next' ? retry : pages.asking === 'next' ? props.placeholders : undefined
      }
      onEndReached={() => dispatch({ kind: 'endReached' })}
      onEndReachedThreshold={1.5}
      contentContainerStyle={styles.content}
      // The placeholders tell that it loads.
      refreshing={false}
      onRefresh={() => {
        dispatch({ kind: 'pulled' });
        props.onPulled();
      }}
    />
  );
}

/** Says that there is nothing, in the middle between the tabs above and below. */
export function EmptyTab(props: ComponentProps<typeof ScreenEmptyTab>) {
  const { height } = useWindowDimensions();
  const marginTop = Math.max(24, height / 2 - 183 - useSafeAreaInsets().top);
  return <ScreenEmptyTab {...props} additionalContainerStyles={{ marginTop }} />;
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 100 },
  // As high as the line for which it stands.
  tagline: { width: 140, height: 24, marginTop: 21, marginBottom: 16 },
});
