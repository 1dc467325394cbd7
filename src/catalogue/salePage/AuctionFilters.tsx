import { Platform, StyleSheet, View } from 'react-native';
import type { Animated, ViewStyle } from 'react-native';
import type { Auction } from '@/api/auction';
import { StringConstants } from '@/localisation/stringConstants';
import { CollapsibleAnimatedHeader } from '@/search/filters/CollapsibleAnimatedHeader';
import { hasRefinements } from '@/search/filters/refinedFacets';
import { useSearchRoot } from '@/search/SearchRoot';
import { Filter24, Filter24Selected } from '@/ui/iconSet';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { Touchable } from '@/ui/Touchable';
import { BodyMedium12 } from '@/ui/typography';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { formatAmount } from '@/utils';
import { AuctionLotSearchBox } from './AuctionLotSearchBox';
import { QUICK_FILTER_ALGOLIA_ATTRIBUTE } from './lotFilters';
import { QuickFiltersButtons } from './QuickFiltersButtons';
import type { QuickFilters } from './useQuickFilters';

type AuctionFiltersProps = {
  auction: Pick<Auction, 'totalUnwithdrawnLots'>;
  quickFilters: QuickFilters<unknown>;
  /** How many lots are listed, on all pages. */
  count: number;
  showFilterModal: () => void;
  onSearchFocus: () => void;
  /** The scroll offset of the list, and the one from which the row hides as the client reads on. */
  scroll: Animated.Value;
  headerHeight: number;
  setFiltersHeight: (height: number) => void;
};

/** The row over a sale's lots that searches and filters them. */
export function AuctionFilters(props: AuctionFiltersProps) {
  const { auction, quickFilters, showFilterModal } = props;
  const sides = useSideSpacing(112);
  const { searchState } = useSearchRoot();
  const isFiltered = hasRefinements(searchState, [QUICK_FILTER_ALGOLIA_ATTRIBUTE]);
  return (
    <CollapsibleAnimatedHeader
      animationEvent={props.scroll}
      offset={props.headerHeight}
      onChangeHeight={props.setFiltersHeight}
      style={styles.row}
    >
      {auction.totalUnwithdrawnLots > 0 && (
        <View testID="AuctionFilters" style={[styles.banner, sides.margin]}>
          <View style={styles.search}>
            <AuctionLotSearchBox onFocus={props.onSearchFocus} />
          </View>
          <Touchable onPress={showFilterModal} style={styles.filter}>
            {!quickFilters.error && (
              <AuctionLotsResultCount loading={quickFilters.loading} count={props.count} />
            )}
            <View role="img" accessibilityLabel={StringConstants.filterTitle()}>
              {isFiltered ? <Filter24Selected /> : <Filter24 />}
            </View>
          </Touchable>
        </View>
      )}
      <QuickFiltersButtons
        active={quickFilters.activeIdx}
        onPress={quickFilters.changeFilter}
        margin={sides.size}
      />
    </CollapsibleAnimatedHeader>
  );
}

/** How many lots there are. */
function AuctionLotsResultCount({ loading, count }: { loading: boolean; count: number }) {
  const { searching, results, error } = useSearchRoot();
  if (error && !results) return null;
  if (loading || searching || !results) return <ShimmerBox style={styles.counting} />;
  const noun = count === 1 ? StringConstants.lotTitleCase() : StringConstants.lotsTitleCase();
  return <BodyMedium12>{`${formatAmount(count)} ${noun}`}</BodyMedium12>;
}

/** The room that lots leave for the row until it is measured, so that they don't move then. */
export const expectedFiltersHeight = 112;

/** How often browsers tell the list's scroll offset, in milliseconds. Its row glides in between. */
export const browserScrollPause = 90;
const smooth = Platform.select({
  web: { transitionProperty: 'transform', transitionDuration: browserScrollPause } as ViewStyle,
});

const styles = StyleSheet.create({
  row: { paddingVertical: 8, ...smooth },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    height: 50,
    marginBottom: 12,
  },
  // As high as the field: Android hands no touch on to what reaches beyond its parent.
  search: { width: '75%', height: '100%', flexShrink: 1 },
  filter: {
    minWidth: '25%',
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 10,
  },
  counting: { width: 40, height: 14 },
});
