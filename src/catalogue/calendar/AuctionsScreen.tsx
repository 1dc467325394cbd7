import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type FlatList } from 'react-native';
import type { AuctionsScreenSource } from '@/analytics/enums';
import { auctionFilterOpened } from '@/analytics/searchAnalytics';
import { useClock } from '@/core/useClock';
import { StringConstants } from '@/localisation/stringConstants';
import { useNavigateToPendingLot } from '@/lots/lotNavigation';
import { auctionsScreenState } from '@/navigation/layouts';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useVisit } from '@/navigation/useVisit';
import { Attributes } from '@/search/facets';
import { CollapsibleAnimatedHeader } from '@/search/filters/CollapsibleAnimatedHeader';
import { RefinedFacetPills } from '@/search/filters/RefinedFacetPills';
import { hasRefinements } from '@/search/filters/refinedFacets';
import { SearchFilterModal } from '@/search/filters/SearchFilterModal';
import { useSearchFilter } from '@/search/filters/useSearchFilter';
import { SearchRoot } from '@/search/SearchRoot';
import { refined } from '@/search/searchState';
import { useSearch } from '@/search/useSearch';
import { DefaultRefinement, VirtualRefinementList, VirtualSearch } from '@/search/widgets';
import { useIsInView } from '@/ui/layers/pageInView';
import { SafeAreaContainer } from '@/ui/SafeAreaContainer';
import {
  CollapsingScreenHeader,
  HEIGHT as TITLE_HEIGHT,
  useHeaderTranslateY,
} from '@/ui/tabs/CollapsingScreenHeader';
import { FULL_HEADER } from '@/ui/tabs/measures';
import { TabScreenLayout } from '@/ui/tabs/TabScreenLayout';
import type { AuctionHit } from '../auctionCards/auctionDates';
import { CalendarList } from './CalendarList';
import { calendarTabs, UPCOMING_TAB, type CalendarTab } from './calendarTabs';
import { FILTER_HEIGHT, FilterBar } from './FilterBar';
import { useAuctionFilterOptions } from './filterEvents';
import { useBriefly } from './useBriefly';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    AuctionsV2: { source?: AuctionsScreenSource };
  }
}

const widgetsOf = ({ states }: CalendarTab) => [
  VirtualSearch(),
  VirtualRefinementList(Attributes.LOCATION),
  VirtualRefinementList(Attributes.AUCTION_TYPE),
  VirtualRefinementList(Attributes.DEPARTMENT),
  ...states.map((state) => DefaultRefinement(Attributes.STATE, state)),
];

/** The calendar: what is on, what comes next, and what past sales brought. */
export function AuctionsScreen({ componentId }: ScreenProps<'AuctionsV2'>) {
  const [tabIndex, setTabIndex] = useState(UPCOMING_TAB);
  const tab = calendarTabs[tabIndex]!;
  const { searchState, setSearchState, ...filter } = useSearchFilter();
  const search = useSearch<AuctionHit>({
    indexName: tab.indexName(),
    widgets: widgetsOf(tab),
    searchState,
    setSearchState,
  });
  const hasFilters = hasRefinements(searchState);
  const [isNewTab, markNewTab] = useBriefly(1000, true);
  const loading = isNewTab || (search.searching && !search.isCurrent);
  useNavigateToPendingLot(auctionsScreenState, componentId);

  // Sales open and close while the client looks, and while they are elsewhere.
  const lookAgain = () => {
    if (!search.searching) search.refresh();
  };
  const onReturn = useEffectEvent(lookAgain);
  const visit = useVisit();
  useEffect(() => onReturn(), [visit]);
  const stayCurrent = useEffectEvent(() => {
    // What has failed goes on by itself, without a change to be seen.
    if (!search.error) lookAgain();
  });
  const minute = useClock(60_000, useIsInView());
  useEffect(() => stayCurrent(), [minute]);

  const [scrollAnims] = useState(() => calendarTabs.map(() => new Animated.Value(0)));
  const scrollAnim = scrollAnims[tabIndex]!;
  const list = useRef<FlatList<AuctionHit>>(null);
  const scrollToTop = () => {
    list.current?.scrollToOffset({ offset: -FULL_HEADER, animated: false });
    for (const each of scrollAnims) each.setValue(-FULL_HEADER);
  };
  const changeTab = (index: number) => {
    scrollToTop();
    setTabIndex(index);
    markNewTab();
    setSearchState((state) => refined(state, {}));
  };
  const clearFilters = () => {
    filter.clearFilters();
    scrollToTop();
  };
  const [pillsHeight, setPillsHeight] = useState(0);

  return (
    <SearchRoot search={search}>
      <SafeAreaContainer style={{ flex: 1 }} disableEdges={['bottom']}>
        <CollapsingScreenHeader text={StringConstants.auctions()} scrollAnim={scrollAnim} />
        <TabScreenLayout
          routes={calendarTabs.map((each) => ({ ...each, accessibilityLabel: each.label() }))}
          tabIndex={tabIndex}
          setTabIndex={changeTab}
          tabBarTopPosition={TITLE_HEIGHT}
          translateY={useHeaderTranslateY(scrollAnim)}
          filterApplied={hasFilters}
          extraElementsHeight={FILTER_HEIGHT + pillsHeight}
          absoluteUnderTabs={false}
          underTabsComponent={
            <View style={styles.underTabs}>
              <FilterBar
                count={search.isCurrent ? search.results?.nbHits : undefined}
                loading={loading}
                hasFilters={hasFilters}
                onPress={() => {
                  filter.setFiltersVisibility(true);
                  auctionFilterOpened({ source: tab.filterSource });
                }}
              />
              <CollapsibleAnimatedHeader
                animationEvent={scrollAnim}
                onChangeHeight={setPillsHeight}
              >
                <RefinedFacetPills onDismiss={scrollToTop} />
              </CollapsibleAnimatedHeader>
            </View>
          }
        >
          {calendarTabs.map((each) => (
            <CalendarList
              key={each.key}
              ref={list}
              tab={each}
              search={search}
              scrollAnim={scrollAnim}
              loading={loading}
              clearFilters={clearFilters}
            />
          ))}
        </TabScreenLayout>
        <SearchFilterModal
          visible={filter.filtersVisible}
          dismiss={() => filter.setFiltersVisibility(false)}
          clearFilters={clearFilters}
          applyFilterCallback={scrollToTop}
          {...useAuctionFilterOptions(tab.filterSource)}
        />
      </SafeAreaContainer>
    </SearchRoot>
  );
}

// The line under the chosen tab reaches below the tabs.
const styles = StyleSheet.create({ underTabs: { zIndex: -1 } });
