import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { formatAmount } from '@/core/utilities';
import { StringConstants } from '@/localisation/stringConstants';
import { TertiaryButton } from '@/ui/buttons/PressableButton';
import { CardViewFour24, ListViewWide24 } from '@/ui/iconSet';
import { LiveRegion } from '@/ui/LiveRegion';
import { color } from '@/ui/theme';
import { LabelMedium12 } from '@/ui/typography';
import { FilterButton } from '../filters/FilterButton';
import { RefinedFacetPills } from '../filters/RefinedFacetPills';
import { saveViewMode, SearchViewMode } from './searchViewMode';

const most = 100_000;

const hitCount = (count: number): string =>
  count > most
    ? `${formatAmount(most)}+ ${StringConstants.results_string()}`
    : `${formatAmount(count)} ${count === 1 ? StringConstants.result_string() : StringConstants.results_string()}`;

export const barHeight = (hasRefinements: boolean): number => (hasRefinements ? 102 : 46);

const modes = [
  { mode: SearchViewMode.TILES, label: 'Tiles View', Icon: CardViewFour24 },
  { mode: SearchViewMode.LIST, label: 'List View', Icon: ListViewWide24 },
];

type ResultsTopBarProps = {
  /** Absent until something has been found out. */
  count?: number;
  viewMode: SearchViewMode;
  hasRefinements: boolean;
  openFilters: () => void;
};

function HitCount({ count }: Pick<ResultsTopBarProps, 'count'>) {
  const text = count === undefined ? undefined : hitCount(count);
  return (
    // A search that has found nothing says so in the place of its hits.
    <LiveRegion role="status" text={count === 0 ? undefined : text}>
      <LabelMedium12>{text}</LabelMedium12>
    </LiveRegion>
  );
}

/** How the hits are laid out, how many there are, and what narrows them. */
export const ResultsTopBar = (props: ResultsTopBarProps) => (
  <View style={{ height: barHeight(props.hasRefinements) }}>
    <View style={styles.row}>
      <View style={styles.modes}>
        {modes.map(({ mode, label, Icon }) => {
          const isCurrent = mode === props.viewMode;
          return (
            <TertiaryButton
              key={mode}
              accessibilityLabel={label}
              disabled={isCurrent}
              icon={<Icon color={isCurrent ? color.black : color.grey60} />}
              onPress={() => {
                LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
                saveViewMode(mode);
              }}
            />
          );
        })}
      </View>
      <View style={styles.count}>
        <HitCount count={props.count} />
        <FilterButton hasFilters={props.hasRefinements} onPress={props.openFilters} />
      </View>
    </View>
    <RefinedFacetPills />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 46,
    paddingHorizontal: 8,
  },
  modes: { flexDirection: 'row' },
  count: { flexDirection: 'row', alignItems: 'center' },
});
