import { Animated, StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';

type PaginatorProps = {
  /** Follows the pages. */
  position: Animated.Value;
  currentIndex: number;
  length: number;
  scrollTo: () => void;
  onFinishButtonPress: () => void;
};

/** A dot for each page, and the way on. */
export function Paginator(props: PaginatorProps) {
  const { position, currentIndex, length, scrollTo, onFinishButtonPress } = props;
  const isLast = currentIndex === length - 1;
  const label = isLast ? StringConstants.done_() : StringConstants.nextButton();
  return (
    <View style={styles.row} testID="Paginator">
      <View style={styles.dots}>
        {Array.from({ length }, (_, page) => {
          const opacity = position.interpolate({
            inputRange: [page - 1, page, page + 1],
            outputRange: [0.3, 1, 0.3],
            extrapolate: 'clamp',
          });
          return <Animated.View key={page} style={[styles.dot, { opacity }]} />;
        })}
      </View>
      <Touchable
        hitSlop={12}
        touchLabel={label}
        style={styles.button}
        onPress={isLast ? onFinishButtonPress : scrollTo}
      >
        <AppText font="BentonSansMedium" size={16} color={color.white}>
          {label}
        </AppText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 44,
    paddingHorizontal: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  dots: { flexDirection: 'row', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: color.white },
  button: { height: 44, justifyContent: 'center' },
});
