import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { getImageWidth } from '@/ui/tabs/measures';
import { pictureHeight } from './FeedPost';

/** A post that is still to come. */
export function FeedScreenSkeleton() {
  const width = getImageWidth(useWindowDimensions().width);
  return (
    <View testID="FeedScreenSkeleton">
      <View style={styles.header}>
        <ShimmerBox style={styles.publisher} />
        <View style={{ gap: 6 }}>
          <ShimmerBox style={{ width: 200, height: 19 }} />
          <ShimmerBox style={{ width: 110, height: 17 }} />
        </View>
      </View>
      <View style={styles.items}>
        {Array.from({ length: 6 }, (_, index) => (
          <View key={index} style={{ width, gap: 8 }}>
            <ShimmerBox style={[styles.picture, { height: width * pictureHeight }]} />
            <ShimmerBox style={{ width: 120, height: 18 }} />
            <ShimmerBox style={{ width: 90, height: 16 }} />
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, paddingVertical: 24 },
  publisher: { width: 48, height: 48, borderRadius: 24 },
  items: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 16,
    rowGap: 18,
    marginHorizontal: 16,
  },
  picture: { borderRadius: 6, marginBottom: 8 },
});
