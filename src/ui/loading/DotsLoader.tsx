import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { MovingView } from '../layers/MovingView';
import { color as colors } from '../theme';

const stepTime = 400;
/** Not zero: a view that cannot be seen at all may be left out of the drawing. */
const hidden = { opacity: 0.000001 };
const lit = { opacity: 1 };

/** The dots light up one after another, then fade out one after another. */
const cycles = [0, 1, 2].map((dot) => {
  const at = (step: number) => `${(step * 100) / 6}%`;
  return {
    animationName: {
      '0%': hidden,
      [at(dot)]: hidden,
      [at(dot + 1)]: lit,
      [at(dot + 3)]: lit,
      [at(dot + 4)]: hidden,
      '100%': hidden,
    },
    animationDuration: 6 * stepTime,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  } as const;
});

type DotsLoaderProps = { color?: string; size?: number; style?: StyleProp<ViewStyle> };

export function DotsLoader({ color, size = 12, style }: DotsLoaderProps) {
  const diameter = Math.round(0.6 * size);
  const dot = {
    width: diameter,
    height: diameter,
    borderRadius: Math.round(diameter / 2),
    backgroundColor: color || colors.navyBlue,
  };
  return (
    <View style={[style, styles.row]}>
      {cycles.map((cycle, index) => (
        <MovingView
          key={index}
          style={[dot, hidden, cycle, index < 2 && { marginRight: 2 * size }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
