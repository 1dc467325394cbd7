import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { ShimmerBox } from '../loading/ShimmerBox';
import { getImageWidth } from '../tabs/measures';
import { Touchable } from '../Touchable';
import { BodyRegular14, HeadlineMedium16 } from '../typography';
import { ImageWithPlaceholder } from './ImageWithPlaceholder';

/** The height of the picture, as a share of its width. */
const SMALL_CARD_IMAGE_HEIGHT_RATIO = 45 / 41;

const useWidth = (columns?: number) => getImageWidth(useWindowDimensions().width, columns);

type GridCardProps = {
  image?: string;
  title?: string;
  subtitle?: string;
  /** How many such cards stand side by side. */
  columns?: number;
  onPress: () => void;
  testID: string;
};

/** A lot or an item of the shop in a grid: its picture, and up to two texts below. */
export function GridCard({ image, title, subtitle, columns, onPress, testID }: GridCardProps) {
  const width = useWidth(columns);
  return (
    <Touchable testID={testID} onPress={onPress} style={{ width }}>
      <ImageWithPlaceholder
        testID={`${testID}_Image`}
        imageURI={image}
        style={[styles.picture, { height: width * SMALL_CARD_IMAGE_HEIGHT_RATIO }]}
      />
      {title ? (
        <HeadlineMedium16 numberOfLines={2} style={styles.title}>
          {title}
        </HeadlineMedium16>
      ) : null}
      {subtitle ? (
        <BodyRegular14 numberOfLines={2} style={styles.subtitle}>
          {subtitle}
        </BodyRegular14>
      ) : null}
    </Touchable>
  );
}

/** As many cards that are still to come. */
export function GridSkeleton({ count, columns }: { count: number; columns?: number }) {
  const width = useWidth(columns);
  return (
    <View style={styles.grid}>
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={{ width, gap: 8 }}>
          <ShimmerBox style={{ height: width * SMALL_CARD_IMAGE_HEIGHT_RATIO, borderRadius: 6 }} />
          <ShimmerBox style={{ width: 120, height: 18 }} />
          <ShimmerBox style={{ width: 90, height: 16 }} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { borderRadius: 6, marginBottom: 16, backgroundColor: ColorPalette.grey20 },
  title: { color: ColorPalette.black, marginBottom: 4 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 32 },
  subtitle: { fontSize: 13, lineHeight: 17, color: ColorPalette.grey80 },
});
