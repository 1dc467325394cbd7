import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colorToText } from '@/ui/theme';
import { footGroup } from '@/ui/footGroup';
import { isiPhoneWithNotch, isTablet } from '@/utils';

/** The foot of a lot's page, with a bar while there is something to do about the lot. */
export const BidPanelContainer = ({ children }: { children: ReactNode }) => (
  <View {...footGroup()}>
    {children ? (
      <View style={styles.bar}>
        <View style={styles.row}>{children}</View>
      </View>
    ) : null}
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
