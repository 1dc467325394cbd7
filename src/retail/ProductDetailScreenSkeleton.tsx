import type { ReactNode } from 'react';
import { StyleSheet, View, type DimensionValue } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { BackArrowIcon } from '@/ui/BackArrowIcon';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { range } from '@/utils';
import { useSlideHeight } from './ImageGallery';

/**
 * Without a width it fills its parent, so inside a row it needs a growing wrapper around it, as
 * the pins have.
 */
const Box = ({ width = '100%', height }: { width?: DimensionValue; height: number }) => (
  <ShimmerBox style={{ width, height }} />
);
/**
 * A radius of half the size makes the square a circle: size 40 gets radius 20.
 */
const Disc = ({ size }: { size: number }) => (
  <ShimmerBox style={{ width: size, height: size, borderRadius: size / 2 }} />
);

/**
 * One entry for each detail row. The first stands for a long text and is drawn 100 high, the
 * others 20. The const assertion keeps '100%' a literal, which DimensionValue asks for; a plain
 * string would not fit.
 */
const detailWidths = ['100%', 80, 120, 160, 160, 160, 160] as const;

/** The page of an item that is still to come. */
export function ProductDetailScreenSkeleton() {
  // Shared with ImageGallery, so a change to the slide height there reaches this square too.
  const slideHeight = useSlideHeight();
  // The first pin has no chevron but keeps the 40 wide space for it, so the text boxes of all four
  // pins are equally wide.
  return (
    <View testID="ProductDetailScreenSkeleton" style={styles.page}>
      <View style={[styles.rule, { alignItems: 'center' }]}>
        <Box width={slideHeight} height={slideHeight} />
        <View style={styles.dots}>
          {range(5).map((dot) => (
            <Disc key={dot} size={8} />
          ))}
        </View>
      </View>
      <Block>
        <Box width="60%" height={24} />
        <View style={styles.pair}>
          <Box height={24} />
          <Box height={60} />
        </View>
        <Box width={120} height={24} />
        <Box height={48} />
      </Block>
      <Block>
        {range(4).map((pin) => (
          <View key={pin} style={styles.row}>
            <Disc size={40} />
            <View style={styles.growing}>
              <Box height={50} />
            </View>
            <View style={styles.chevron}>{pin > 0 && <BackArrowIcon />}</View>
          </View>
        ))}
      </Block>
      <Block>
        <Box width={150} height={24} />
        <View style={styles.row}>
          {range(5).map((fact) => (
            <View key={fact} style={[styles.growing, styles.fact]}>
              <Disc size={8} />
              <Box height={16} />
            </View>
          ))}
        </View>
      </Block>
      <Block>
        <Box width={150} height={24} />
        <View style={styles.row}>
          <Disc size={40} />
          <View style={styles.growing}>
            <Box width={80} height={16} />
          </View>
          <Box width={92} height={28} />
        </View>
      </Block>
      <Block>
        <Box width={150} height={24} />
        {detailWidths.map((width, index) => (
          <View key={index} style={styles.pair}>
            <Box width={100} height={20} />
            <Box width={width} height={index === 0 ? 100 : 20} />
          </View>
        ))}
      </Block>
    </View>
  );
}

/**
 * Carries the rule at its foot, where the sections of the loaded page have theirs on top.
 */
const Block = ({ children }: { children: ReactNode }) => (
  <View style={[styles.rule, styles.block, useSideSpacing().margin]}>{children}</View>
);

/**
 * Blocks do not shrink and the page hides its overflow, so on a short screen the lower blocks are
 * cut off instead of being squeezed. The chevron is the back arrow turned by 180 degrees.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: ColorPalette.white },
  rule: { flexShrink: 0, borderBottomWidth: 1, borderBottomColor: ColorPalette.grey20 },
  dots: {
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
  },
  block: { gap: 24, paddingVertical: 24 },
  pair: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  growing: { flex: 1 },
  fact: { alignItems: 'center', gap: 8 },
  chevron: {
    width: 40,
    alignItems: 'center',
    opacity: 0.2,
    transform: [{ rotate: '180deg' }],
  },
});
