import { StyleSheet, View } from 'react-native';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { useSideSpacing } from '@/ui/useSideSpacing';

const Bars = () => (
  <View style={{ flex: 1 }}>
    <ShimmerBox style={[styles.bar, { width: '82%' }]} />
    <ShimmerBox style={[styles.bar, { width: '57%', marginTop: 6 }]} />
  </View>
);

export function AuctionLotListSkeleton({ items = 1 }: { items?: number }) {
  const sides = useSideSpacing(112, 12);
  return Array.from({ length: items }, (_, index) => (
    <View key={index} style={[styles.row, sides.margin]}>
      <ShimmerBox style={styles.image} />
      <View style={{ flex: 1 }}>
        <ShimmerBox style={styles.title} />
        <View style={styles.columns}>
          <Bars />
          <Bars />
        </View>
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 16,
    marginVertical: 16,
  },
  image: { width: 74, height: 74, borderRadius: 6 },
  title: { width: '32%', height: 16, borderRadius: 2 },
  columns: { flexDirection: 'row', marginTop: 16 },
  bar: { height: 10, borderRadius: 2 },
});
