import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { ChevronRightIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';

type PressableRowProps = { testID: string; onPress?: () => void; children: ReactNode };

/** A row that shows by a chevron that it leads on; without a way to lead it is plain. */
export const PressableRow = ({ testID, onPress, children }: PressableRowProps) =>
  onPress ? (
    <Touchable testID={testID} style={styles.row} onPress={onPress}>
      {children}
      <View testID="ChevronIndicator">
        <ChevronRightIcon color={ColorPalette.grey70} width={32} height={32} />
      </View>
    </Touchable>
  ) : (
    <View testID={testID} style={styles.row}>
      {children}
    </View>
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
