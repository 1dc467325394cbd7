import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colorToText } from '@/ui/theme';
import { isiPhoneWithNotch, isTablet } from '@/utils';

/** The bar at the foot of a lot's page. */
export const BidPanelContainer = ({ children }: { children: ReactNode }) => (
  <View style={styles.bar}>
    <View style={styles.row}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    padding: 16,
    paddingBottom: isiPhoneWithNotch ? 34 : 16,
    elevation: 4,
    backgroundColor: colorToText('Black20'),
  },
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    marginHorizontal: isTablet ? 94 : 0,
  },
});
