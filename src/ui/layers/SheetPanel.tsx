import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { isTablet } from '@/core/devices';
import { DragHandle } from './DragHandle';

type SheetPanelProps = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  onLayout?: (event: LayoutChangeEvent) => void;
};

/** The white panel with a handle that a bottom sheet holds; on tablets the sheet is a panel itself. */
export const SheetPanel = ({ children, style, ...props }: SheetPanelProps) => (
  <View {...props} style={[isTablet ? styles.content : styles.panel, style]}>
    {!isTablet && <DragHandle />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  content: { gap: 16, paddingVertical: 16 },
  panel: {
    gap: 16,
    paddingHorizontal: 24,
    paddingTop: 12,
    paddingBottom: 32,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: ColorPalette.white,
  },
});
