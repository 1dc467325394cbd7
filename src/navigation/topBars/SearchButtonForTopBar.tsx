import { Image, StyleSheet } from 'react-native';
import { isAndroid } from '@/core/devices';
import { TAB_NAME } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { images } from '@/ui/images';
import { color as colors } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { navigateToTab } from '../commands';

export const SearchButtonForTopBar = ({ color = colors.navyBlue }: { color?: string }) => (
  <Touchable
    hitSlop={8}
    style={[styles.button, isAndroid && styles.onAndroid]}
    accessibilityLabel={StringConstants.searchbarPlaceholder()}
    onPress={() => void navigateToTab(TAB_NAME.SEARCH)}
  >
    <Image
      source={images.searchIcon}
      style={styles.icon}
      resizeMode="contain"
      tintColor={color === colors.white ? colors.white : undefined}
    />
  </Touchable>
);

const styles = StyleSheet.create({
  button: { marginLeft: 8 },
  onAndroid: { width: 36, marginRight: 16 },
  icon: { width: 20, height: 20 },
});
