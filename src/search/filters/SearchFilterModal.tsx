import { useState } from 'react';
import {
  FlatList,
  Keyboard,
  KeyboardAvoidingView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isTablet } from '@/core/devices';
import { range } from '@/core/records';
import { StringConstants } from '@/localisation/stringConstants';
import { Layer } from '@/ui/layers/Layer';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { SafeAreaContainer } from '@/ui/SafeAreaContainer';
import { color } from '@/ui/theme';
import { Attributes, FilterTypes } from '../facets';
import { useSearchRoot } from '../SearchRoot';
import { refined, type SearchState } from '../searchState';
import { ApplyFiltersButton } from './ApplyFiltersButton';
import { getProvidedProps, type FacetFilter } from './facetFilters';
import { FilterModalTopBar } from './FilterModalTopBar';
import { ListFilter } from './ListFilter';
import { RangeFilter } from './RangeFilter';
import { refinedFacets } from './refinedFacets';
import { TimeframeFilter, type DateItem } from './TimeframeFilter';
import { useStableFacets } from './useStableFacets';

export type MissingFilters = { error: Error; onRetry: () => void };

type SearchFilterModalProps = {
  visible: boolean;
  dismiss: () => void;
  clearFilters: () => void;
  /** Heads the filters with a choice of dates. */
  dateItems?: DateItem[];
  applyFilterCallback?: (state: SearchState) => void;
  filterAppliedEvent?: (state: SearchState) => void;
  filterCanceledEvent?: () => void;
  /** Shown behind amounts. */
  currency?: string;
  /** The number of results, where it isn't the search's own. */
  customHits?: number;
  extraLoading?: boolean;
  /** Attributes that are offered whether or not the app knows them. */
  optionalFilters?: readonly string[];
  /** The optional filters are still to come. */
  isLoading?: boolean;
  /** Why the optional filters are not there. */
  missingFilters?: MissingFilters;
};

/**
 * Narrows the search around it. What is chosen takes effect at once, so that the button can tell the
 * number of results; Cancel puts back what was in force when the modal opened.
 */
export function SearchFilterModal(props: SearchFilterModalProps) {
  const { visible, dismiss } = props;
  const { searchState, setSearchState } = useSearchRoot();
  const [captured, setCaptured] = useState({ visible, searchState });
  if (captured.visible !== visible) setCaptured({ visible, searchState });

  return (
    <Layer
      visible={visible}
      onRequestClose={dismiss}
      animationType="slide"
      label={StringConstants.filterTitle()}
    >
      <SafeAreaContainer style={styles.panel}>
        <FilterPanel
          {...props}
          onCancel={() => {
            // A second tap while the panel leaves would do it all again.
            if (!visible) return;
            setSearchState(captured.searchState);
            dismiss();
            props.filterCanceledEvent?.();
          }}
          onApply={() => {
            if (!visible) return;
            props.applyFilterCallback?.(searchState);
            setSearchState(refined(searchState, {}));
            dismiss();
            props.filterAppliedEvent?.(searchState);
          }}
        />
      </SafeAreaContainer>
    </Layer>
  );
}

type FilterPanelProps = SearchFilterModalProps & { onCancel: () => void; onApply: () => void };

function FilterPanel({
  onCancel,
  onApply,
  dateItems,
  optionalFilters,
  ...props
}: FilterPanelProps) {
  const { searchState, results, searching, error, refresh } = useSearchRoot();
  const facets = useStableFacets(
    getProvidedProps(results, optionalFilters, props.isLoading),
    optionalFilters,
  );
  const { width, height } = useWindowDimensions();
  const maxWidth = isTablet ? (width > height ? 852 : 584) + 2 * margin : undefined;
  const column = [styles.column, { maxWidth }];
  // Lot lists keep their quick filter among the refinements; it is not the modal's to clear.
  const canClear = refinedFacets(searchState, [Attributes.LOT_STATE]).length > 0;

  return (
    <>
      <FilterModalTopBar
        onClear={
          canClear
            ? () => {
                Keyboard.dismiss();
                props.clearFilters();
              }
            : undefined
        }
        onCancel={onCancel}
      />
      <KeyboardAvoidingView
        style={{ flex: 1 }}
        behavior="padding"
        keyboardVerticalOffset={useSafeAreaInsets().top + 10}
      >
        <FlatList
          data={facets}
          keyExtractor={({ attribute }) => attribute}
          contentContainerStyle={column}
          keyboardShouldPersistTaps="handled"
          ListEmptyComponent={
            error ? (
              <FailedToLoad error={error} onRetry={refresh} />
            ) : searching || props.isLoading ? (
              <FacetsSkeleton />
            ) : null
          }
          ListFooterComponent={
            props.missingFilters && !error ? (
              <View style={styles.facet}>
                <FailedToLoad {...props.missingFilters} />
              </View>
            ) : null
          }
          ListHeaderComponent={dateItems && <TimeframeFilter items={dateItems} />}
          ItemSeparatorComponent={Separator}
          renderItem={({ item }) => (
            <View style={styles.facet}>
              <Filter facet={item} currency={props.currency} />
            </View>
          )}
        />
      </KeyboardAvoidingView>
      <View style={styles.footer}>
        <View style={column}>
          <ApplyFiltersButton
            customHits={props.customHits}
            extraLoading={props.extraLoading}
            onPress={onApply}
          />
        </View>
      </View>
    </>
  );
}

const Filter = ({ facet, currency }: { facet: FacetFilter; currency?: string }) =>
  facet.type === FilterTypes.RANGE ? (
    <RangeFilter {...facet} suffix={currency} />
  ) : (
    <ListFilter {...facet} />
  );

const FacetsSkeleton = () =>
  [3, 5, 5].map((values, facet) => (
    <View key={facet} style={[styles.facet, styles.values]}>
      <ShimmerBox style={styles.title} />
      {range(values).map((value) => (
        <ShimmerBox key={value} style={styles.value} />
      ))}
    </View>
  ));

const Separator = () => <View style={styles.separator} />;

const margin = 16;

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: color.white },
  column: { width: '100%', alignSelf: 'center', paddingHorizontal: margin },
  facet: { paddingVertical: 24 },
  values: { gap: 22 },
  title: { width: '40%', height: 20, borderRadius: 2 },
  value: { width: '70%', height: 14, borderRadius: 2 },
  separator: { height: 1, backgroundColor: color.grey20 },
  footer: { paddingVertical: 12, borderTopWidth: 1, borderTopColor: color.grey20 },
});
