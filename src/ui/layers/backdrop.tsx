import { useEffect, useEffectEvent, useRef } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import type { ColorValue } from 'react-native';
import { isAndroid } from '@/core/devices';
import { StringConstants } from '@/localisation/stringConstants';
import { tabIndexInBrowsers } from '../tabIndexInBrowsers';
import { color as colors } from '../theme';
import { useAnimatedNumber, useNativeDriver } from './motion';

type BackdropProps = {
  opacity: Animated.Value | Animated.AnimatedInterpolation<number>;
  color?: ColorValue;
  onPress?: () => void;
};

/**
 * Dims what lies beneath a panel. The Tab key passes it by: Escape does the same as a press. Screen
 * readers find it only where it closes the panel.
 */
export const Backdrop = ({ opacity, color = colors.black, onPress }: BackdropProps) => (
  <Pressable
    style={StyleSheet.absoluteFill}
    onPress={onPress}
    accessible={onPress !== undefined}
    accessibilityRole={onPress && 'button'}
    accessibilityLabel={onPress && StringConstants.close()}
    // On iPhones a double tap would press the middle, where the panel may lie.
    onAccessibilityTap={onPress}
    tabIndex={tabIndexInBrowsers(-1)}
  >
    <Animated.View style={{ flex: 1, backgroundColor: color, opacity }} />
  </Pressable>
);

type Fade = { duration: number; delay: number };

type DimmingOptions = {
  visible: boolean;
  dimmed?: number;
  showing: Fade;
  closing: Fade;
  /** Whether a layer that is drawn open from the start dims as well. */
  fromFirstDrawing?: boolean;
};

/**
 * The dimming of a backdrop: always on with Android, elsewhere it fades in once the panel has
 * come, and out again before the owner is asked to close.
 */
export function useDimming(options: DimmingOptions) {
  const { visible, dimmed = 0.4, showing, closing, fromFirstDrawing = false } = options;
  const opacity = useAnimatedNumber(isAndroid ? 0.4 : 0);
  const wasVisible = useRef(!fromFirstDrawing && visible);

  const dim = useEffectEvent(() => {
    opacity.setValue(0);
    Animated.timing(opacity, { toValue: dimmed, ...showing, useNativeDriver }).start();
  });
  useEffect(() => {
    if (visible && !wasVisible.current && !isAndroid) dim();
    // What was about to ask for closing has been overtaken.
    if (!visible) opacity.stopAnimation();
    wasVisible.current = visible;
  }, [visible, opacity]);

  const fadeAndThen = (close?: () => void) => {
    if (isAndroid) return close?.();
    return Animated.timing(opacity, { toValue: 0, ...closing, useNativeDriver }).start(
      ({ finished }) => (finished ? close?.() : undefined),
    );
  };
  return { opacity, fadeAndThen };
}
