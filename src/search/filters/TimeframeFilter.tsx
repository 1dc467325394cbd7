import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { RadioButton } from '@/ui/fields/RadioButton';
import { color } from '@/ui/theme';
import { BodyRegular14, HeadlineMedium18 } from '@/ui/typography';
import { useSearchRoot } from '../SearchRoot';
import { refined, type Timeframe } from '../searchState';
import { renewComparedTime } from '../timeframe';

export type DateItem = { value: Timeframe; label: string };

export function TimeframeFilter({ items }: { items: DateItem[] }) {
  const { searchState, setSearchState } = useSearchRoot();
  return (
    <View style={styles.section}>
      <HeadlineMedium18 role="heading">{StringConstants.date()}</HeadlineMedium18>
      <BodyRegular14 style={styles.note}>{StringConstants.onlyForSpecificFilters()}</BodyRegular14>
      <View role="radiogroup" style={styles.items}>
        {items.map(({ value, label }) => (
          <RadioButton
            key={value}
            label={label}
            selected={(searchState.timeframe ?? 'all') === value}
            onPress={() => {
              LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
              renewComparedTime();
              setSearchState((state) => refined(state, { timeframe: value }));
            }}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: 24, borderBottomWidth: 1, borderBottomColor: color.grey20 },
  note: { color: color.grey80, marginTop: 4, marginBottom: 20 },
  items: { gap: 18 },
});
