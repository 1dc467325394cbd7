import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { ColorPalette } from '@/core/colors';

const passing = {
  animationName: {
    from: { transform: [{ translateX: '-100%' }] },
    to: { transform: [{ translateX: '100%' }] },
  },
  animationDuration: 1600,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

const glint = [
  'rgba(255, 255, 255, 0)',
  'rgba(255, 255, 255, 0.55)',
  'rgba(255, 255, 255, 0)',
] as const;

export type ShimmerBoxProps = {
  style?: StyleProp<ViewStyle>;
  /** Only lays its children out, without a shimmer. */
  empty?: boolean;
  children?: ReactNode;
};

/** A shape of what is still loading. */
export const ShimmerBox = ({ style, empty = false, children }: ShimmerBoxProps) =>
  empty ? (
    <View style={style}>{children}</View>
  ) : (
    <View style={[styles.box, style]}>
      <Animated.View style={[StyleSheet.absoluteFill, passing]}>
        <LinearGradient colors={glint} start={[0, 0]} end={[1, 0]} style={{ flex: 1 }} />
      </Animated.View>
      {children}
    </View>
  );

const styles = StyleSheet.create({
  box: { backgroundColor: ColorPalette.grey30, overflow: 'hidden' },
});
