import { Animated, StyleSheet, View } from 'react-native';
import { range } from '@/core/records';
import { color } from '@/ui/theme';

/** A dot for each page of a pager; that of the page in sight is lit. */
export const PageDots = ({ position, length }: { position: Animated.Value; length: number }) => (
  <View style={styles.dots}>
    {range(length).map((page) => {
      const opacity = position.interpolate({
        inputRange: [page - 1, page, page + 1],
        outputRange: [0.3, 1, 0.3],
        extrapolate: 'clamp',
      });
      return <Animated.View key={page} style={[styles.dot, { opacity }]} />;
    })}
  </View>
);

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: color.white },
});
