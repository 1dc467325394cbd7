/*
 * Draws one selling point of an item as an icon in a disc beside two lines of text, and leaves it
 * to PressableRow whether the row can be pressed.
 */
import { StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { BodyRegular12, HeadlineMedium14 } from '@/ui/typography';
import { PressableRow } from './PressableRow';
import type { ProductPinData } from './productPins';

/**
 * The icon is renamed to Icon because JSX reads a lowercase tag as a built-in element.
 */
export const ProductPin = ({ title, subtitle, icon: Icon, onPress }: ProductPinData) => (
  <PressableRow testID="ProductPin" onPress={onPress}>
    <View style={styles.disc}>
      <Icon />
    </View>
    <View style={styles.texts}>
      <HeadlineMedium14>{title}</HeadlineMedium14>
      <BodyRegular12 style={styles.subtitle}>{subtitle}</BodyRegular12>
    </View>
  </PressableRow>
);

/**
 * The texts take up the free width, which pushes a chevron to the far edge.
 */
const styles = StyleSheet.create({
  disc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorPalette.grey20,
  },
  texts: { flex: 1, gap: 4 },
  subtitle: { color: ColorPalette.grey80 },
});
