import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { BackArrowIcon } from './BackArrowIcon';
import { Touchable } from './Touchable';
import { NavigationBold15 } from './typography';

type BackHeaderProps = {
  title: string;
  onBack: () => void;
  testID: string;
  /** Stands at the right. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** For screens without the navigation's top bar: the way back, and the title in the middle. */
export const BackHeader = ({ title, onBack, testID, children, style }: BackHeaderProps) => (
  <View testID={testID} style={[styles.row, style]}>
    <View style={styles.side}>
      <Touchable
        testID={`${testID}_GoBackButton`}
        accessibilityLabel={StringConstants.backButton()}
        hitSlop={12}
        onPress={onBack}
      >
        <BackArrowIcon />
      </Touchable>
    </View>
    <NavigationBold15 role="heading" numberOfLines={1} style={styles.title}>
      {title}
    </NavigationBold15>
    <View style={[styles.side, styles.right]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 56,
    paddingHorizontal: 16,
    backgroundColor: ColorPalette.white,
  },
  // Equally wide, so that the title stays in the middle.
  side: { flex: 1, minWidth: 24, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  title: { flexShrink: 1, color: ColorPalette.grey100 },
});
