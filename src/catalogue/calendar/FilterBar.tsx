import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { FilterButton } from '@/search/filters/FilterButton';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { color } from '@/ui/theme';
import { BodyRegular14 } from '@/ui/typography';
import { formatAmount } from '@/utils';

export const FILTER_HEIGHT = 48;

type FilterBarProps = {
  /** Absent when the auctions could not be had. */
  count?: number;
  loading: boolean;
  hasFilters: boolean;
  onPress: () => void;
};

/** The number of auctions, and the way to the filters. */
export const FilterBar = ({ count, loading, hasFilters, onPress }: FilterBarProps) => (
  <View style={styles.bar}>
    {loading ? (
      <ShimmerBox style={styles.skeleton} />
    ) : (
      <BodyRegular14>
        {count !== undefined &&
          `${formatAmount(count)} ${(count === 1 ? StringConstants.auction() : StringConstants.auctions()).toLowerCase()}`}
      </BodyRegular14>
    )}
    <FilterButton hasFilters={hasFilters} onPress={onPress} />
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: FILTER_HEIGHT,
    paddingHorizontal: 16,
    backgroundColor: color.white,
    // The pills slide away beneath it.
    zIndex: 1,
  },
  skeleton: { width: 100, height: 20, borderRadius: 4 },
});
