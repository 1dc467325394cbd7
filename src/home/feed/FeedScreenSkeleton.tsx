import { StyleSheet, View } from 'react-native';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { GridSkeleton } from '@/ui/pictures/GridCard';

/** A post that is still to come. */
export const FeedScreenSkeleton = () => (
  <View testID="FeedScreenSkeleton" style={styles.post}>
    <View style={styles.header}>
      <ShimmerBox style={styles.publisher} />
      <View style={{ gap: 6 }}>
        <ShimmerBox style={{ width: 200, height: 19 }} />
        <ShimmerBox style={{ width: 110, height: 17 }} />
      </View>
    </View>
    <GridSkeleton count={6} />
  </View>
);

const styles = StyleSheet.create({
  post: { paddingHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 24 },
  publisher: { width: 48, height: 48, borderRadius: 24 },
});
