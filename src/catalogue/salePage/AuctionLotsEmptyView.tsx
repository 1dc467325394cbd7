import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { useFadeAnimation } from '@/navigation/screenLifecycle';
import { hasRefinements } from '@/search/filters/refinedFacets';
import { useSearchRoot } from '@/search/SearchRoot';
import { PrimaryButton } from '@/ui/buttons/PressableButton';
import { LiveRegion } from '@/ui/LiveRegion';
import { BodyRegular15 } from '@/ui/typography';
import { ALL_FILTER_IDX, FILTERS, QUICK_FILTER_ALGOLIA_ATTRIBUTE } from './lotFilters';
import type { QuickFilters } from './useQuickFilters';

type AuctionLotsEmptyViewProps = {
  quickFilters: Pick<QuickFilters<unknown>, 'activeIdx' | 'changeFilter' | 'clearSearch'>;
  style?: StyleProp<ViewStyle>;
};

/** Says why no lot is listed, and leads back to lots. */
export function AuctionLotsEmptyView({ quickFilters, style }: AuctionLotsEmptyViewProps) {
  const opacity = useFadeAnimation();
  const { searchState } = useSearchRoot();
  const { query } = searchState;
  const { activeIdx, changeFilter, clearSearch } = quickFilters;
  // Filters may have left out the lots that the client has saved or bid on.
  const isNarrowed = query || hasRefinements(searchState, [QUICK_FILTER_ALGOLIA_ATTRIBUTE]);
  const message = (isNarrowed ? StringConstants.queryEmpty : FILTERS[activeIdx]!.empty)();
  return (
    <Animated.View style={[styles.box, style, { opacity }]}>
      <LiveRegion role="status" text={message}>
        <BodyRegular15 style={styles.message}>{message}</BodyRegular15>
      </LiveRegion>
      <PrimaryButton
        size="large"
        label={query ? StringConstants.clearSearch() : StringConstants.allLots()}
        onPress={() => {
          if (query || activeIdx === ALL_FILTER_IDX) clearSearch();
          else changeFilter(ALL_FILTER_IDX);
        }}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', paddingTop: 48, paddingHorizontal: 32, gap: 24 },
  message: { textAlign: 'center', maxWidth: 300 },
});
