import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colorToText } from '@/ui/theme';
import { footGroup } from '@/ui/footGroup';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { isiPhoneWithNotch } from '@/utils';

/** The foot of a lot's page, with a bar while there is something to do about the lot. */
export function BidPanelContainer({ children }: { children: ReactNode }) {
  const sides = useSideSpacing(94, 0);
  return (
    <View {...footGroup()}>
      {children ? (
        <View style={styles.bar}>
          <View style={[styles.row, sides.margin]}>{children}</View>
        </View>
      ) : null}
    </View>
  );
}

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
  },
});
