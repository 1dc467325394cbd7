import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { endsAtEdges } from '@/ui/swiping';
import { FILTERS } from './lotFilters';

type QuickFiltersButtonsProps = {
  active: number;
  onPress: (index: number) => void;
  /** Chips that find no room go on to the edge of the screen. */
  margin: number;
};

export const QuickFiltersButtons = ({ active, onPress, margin }: QuickFiltersButtonsProps) => (
  <ScrollView
    horizontal
    bounces={false}
    showsHorizontalScrollIndicator={false}
    style={endsAtEdges}
    keyboardShouldPersistTaps="always"
    contentContainerStyle={[styles.row, { paddingHorizontal: margin }]}
  >
    {FILTERS.map(({ key, label }, index) => (
      <Button
        key={key}
        size="small"
        title={label()}
        variant={index === active ? 'primary' : 'secondary'}
        accessibilityState={{ selected: index === active }}
        onPress={() => {
          if (index !== active) onPress(index);
        }}
        style={styles.chip}
      />
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  row: { gap: 8 },
  chip: { paddingHorizontal: 14 },
});
