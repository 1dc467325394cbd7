import { useRef, useState } from 'react';
import { StyleSheet, View, type BlurEvent } from 'react-native';
import * as AppEnvironment from '@/core/settings/environment';
import { useNavigateToPendingLot } from '@/lots/lotNavigation';
import { pop } from '@/navigation/commands';
import { searchScreenState } from '@/navigation/layouts';
import type { ScreenProps } from '@/navigation/screenArguments';
import type { searchScreenArgs } from '@/navigation/tabArguments';
import { useClientsGone } from '@/session/useClientLeft';
import { SafeAreaContainer } from '@/ui/SafeAreaContainer';
import { SearchEmptyStateBrowse } from '../categories/SearchEmptyStateBrowse';
import { SearchFilterModal } from '../filters/SearchFilterModal';
import { useSearchFilter, useSearchFilterOptions } from '../filters/useSearchFilter';
import { SearchRoot } from '../SearchRoot';
import { initialSearchState, refined, type SearchState } from '../searchState';
import { useComparedTime } from '../timeframe';
import { useSearch } from '../useSearch';
import { contentWidgets, getContentClient } from './contentSearch';
import { SearchBox } from './SearchBox';
import type { SearchHit } from './searchHit';
import { useSearchHistory } from './searchHistory';
import { SearchHistoryList } from './SearchHistoryList';
import { SearchResults } from './SearchResults';
import { useNavigateByType } from './useNavigateByType';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    /** With `defaultSearch` the screen is pushed and begins with results; without, it is a tab. */
    Search: ReturnType<typeof searchScreenArgs> & { defaultSearch?: SearchState };
  }
}

/** Another preset or another client is another search. */
export function PureSearch(props: ScreenProps<'Search'>) {
  const key = JSON.stringify([useClientsGone(), props.defaultSearch]);
  return (
    <>
      <SearchScreen key={key} {...props} />
      {!props.defaultSearch && <PendingLot componentId={props.componentId} />}
    </>
  );
}

/** A lot from a push waits for the tab itself, not for searches pushed elsewhere. */
function PendingLot({ componentId }: { componentId: string }) {
  useNavigateToPendingLot(searchScreenState, componentId);
  return null;
}

function SearchScreen({ componentId, defaultSearch }: ScreenProps<'Search'>) {
  const isPushed = defaultSearch !== undefined;
  const { searchState, setSearchState, ...filter } = useSearchFilter(defaultSearch);
  // An attribute whose last value was taken back still counts.
  const hasQuery =
    Boolean(searchState.query) || Object.keys(searchState.refinementList ?? {}).length > 0;
  const search = useSearch<SearchHit>({
    indexName: AppEnvironment.getAlgoliaSearchIndex(),
    widgets: contentWidgets(useComparedTime()),
    searchState,
    setSearchState,
    client: getContentClient,
    isIdle: !hasQuery && !filter.filtersVisible,
  });
  const openHit = useNavigateByType(searchState);
  const history = useSearchHistory();
  const [isTyping, setTyping] = useState(false);
  const previousSearches = useRef<View>(null);
  /** In a browser, the Tab key leads on from the box to the previous searches, which then stay. */
  const leave = ({ nativeEvent }: BlurEvent) => {
    const { relatedTarget: next } = nativeEvent as unknown as Partial<FocusEvent>;
    const list = previousSearches.current as unknown as HTMLElement | null;
    setTyping(Boolean(next && list?.contains(next as Node)));
  };

  return (
    <SearchRoot search={search}>
      <SafeAreaContainer style={styles.screen} disableEdges={['bottom']}>
        <View style={styles.box}>
          <SearchBox
            onFocus={() => setTyping(true)}
            onBlur={leave}
            showCancel={isPushed || hasQuery}
            cancelIsDismiss={isPushed}
            onCancelSearch={() =>
              isPushed ? void pop(componentId) : setSearchState(initialSearchState)
            }
          />
        </View>
        {hasQuery ? (
          <SearchResults
            search={search}
            openFilters={filter.toggleFilterModal}
            onPressHit={openHit}
          />
        ) : isTyping && history.length > 0 ? (
          <View ref={previousSearches} onBlur={leave} style={styles.previousSearches}>
            <SearchHistoryList
              history={history}
              search={(query) => {
                setTyping(false);
                setSearchState((state) => refined(state, { query }));
              }}
            />
          </View>
        ) : (
          <SearchEmptyStateBrowse screenId={componentId} />
        )}
        <SearchFilterModal
          visible={filter.filtersVisible}
          dismiss={filter.toggleFilterModal}
          clearFilters={filter.clearFilters}
          {...useSearchFilterOptions()}
        />
      </SafeAreaContainer>
    </SearchRoot>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  box: { height: 56, paddingHorizontal: 16 },
  previousSearches: { flex: 1 },
});
