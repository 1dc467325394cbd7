import { LinearGradient } from 'expo-linear-gradient';
import { createContext, use } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { MovingView } from '../layers/MovingView';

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

/** Whether a placeholder can be seen: one that waits under its content shall cost no frames. */
export const IsShimmering = createContext(true);

type ShimmerBoxProps = {
  style?: StyleProp<ViewStyle>;
  /** Only lays its children out, without a shimmer. */
  empty?: boolean;
  children?: ReactNode;
};

/** A shape of what is still loading. */
export function ShimmerBox({ style, empty = false, children }: ShimmerBoxProps) {
  const isShimmering = use(IsShimmering);
  if (empty) return <View style={style}>{children}</View>;
  return (
    <View style={[styles.box, style]}>
      {isShimmering && (
        <MovingView style={[StyleSheet.absoluteFill, passing]}>
          <LinearGradient colors={glint} start={[0, 0]} end={[1, 0]} style={{ flex: 1 }} />
        </MovingView>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { backgroundColor: ColorPalette.grey30, overflow: 'hidden' },
});
