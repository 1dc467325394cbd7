import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';

type ChoiceRowProps = {
  chosen: boolean;
  label: string;
  testID?: string;
  onPress: () => void;
  children: ReactNode;
};

/** One of a list of choices, with a check mark at its end when it is the chosen one. */
export function ChoiceRow({ chosen, label, testID, onPress, children }: ChoiceRowProps) {
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked: chosen }}
      accessibilityLabel={label}
      testID={testID}
      style={styles.row}
      onPress={onPress}
    >
      <View style={styles.content}>{children}</View>
      {chosen && (
        <Image source={ImageTable.checkMarkGreen} style={styles.mark} resizeMode="contain" />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: color.grey30,
  },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  mark: { width: 20, height: 20 },
});
