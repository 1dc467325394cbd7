import { StyleSheet, View } from 'react-native';
import { BodyRegular15, StatusLabelMedium14 } from '@/ui/typography';
import { PressableRow } from './PressableRow';

type PDPCellProps = { title: string; subtitle: string; onPress?: () => void };

export const PDPCell = ({ title, subtitle, onPress }: PDPCellProps) => (
  <PressableRow testID="PDPCell" onPress={onPress}>
    <View style={styles.texts}>
      <StatusLabelMedium14>{title}</StatusLabelMedium14>
      <BodyRegular15>{subtitle}</BodyRegular15>
    </View>
  </PressableRow>
);

const styles = StyleSheet.create({ texts: { flex: 1, gap: 8 } });
