/*
 * Draws the bar on top of the filter modal, with clear on the left, the title in the middle and
 * cancel on the right. It holds no state and leaves both actions to its caller.
 */
import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular14, HeadlineMedium16 } from '@/ui/typography';

type FilterModalTopBarProps = {
  /** Absent while there is nothing to clear. */
  onClear?: () => void;
  onCancel: () => void;
};

/**
 * The left box is rendered even without `onClear`. Both sides and the title have an equal flex, so
 * the title stays centred when the clear button comes or goes.
 */
export const FilterModalTopBar = ({ onClear, onCancel }: FilterModalTopBarProps) => (
  <View style={styles.bar}>
    <View style={styles.side}>
      {onClear && (
        <Touchable onPress={onClear} style={styles.button}>
          <BodyRegular14>{StringConstants.clearAll()}</BodyRegular14>
        </Touchable>
      )}
    </View>
    <HeadlineMedium16 style={styles.title}>{StringConstants.filterTitle()}</HeadlineMedium16>
    <View style={[styles.side, { alignItems: 'flex-end' }]}>
      <Touchable onPress={onCancel} style={styles.button}>
        <BodyRegular14>{StringConstants.cancel()}</BodyRegular14>
      </Touchable>
    </View>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 56,
    borderBottomWidth: 1,
    borderBottomColor: color.grey20,
  },
  side: { flex: 1, alignItems: 'flex-start' },
  title: { flex: 1, textAlign: 'center' },
  button: { paddingHorizontal: 16, paddingVertical: 14 },
});
