import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/platform/svg';
import { drawings } from '@/ui/drawings';
import { useAnimatedNumber, useNativeDriver } from '@/ui/layers/motion';
import { color } from '@/ui/theme';

/**
 * The heart's film, at 24 frames a second: it fills while it swells up to frame 15, and empties from
 * frame 16 on.
 */
const film = { empty: 0, filled: 15, emptying: 16, end: 48 };
const frame = 1000 / 24;

const scales = { inputRange: [0, 4, 12, 16, 18, 21, 48], outputRange: [1, 1.3, 1, 1, 0.8, 1, 1] };
const fills = { inputRange: [0, 4, 15, 21, 48], outputRange: [0, 1, 1, 0, 0] };
/** A copy of the heart that swells and fades as it fills. */
const echoScales = { inputRange: [0, 12, 48], outputRange: [1, 1.8, 1.8] };
const echoes = { inputRange: [0, 0.5, 12, 48], outputRange: [0, 0.8, 0, 0] };

type HeartPictureProps = {
  size: number;
  isFilled?: boolean;
  /** Whether it comes to that before the client's eyes. */
  isMoving?: boolean;
  /** For white bars; without it the heart can be told from any picture beneath. */
  isBlackWhite?: boolean;
};

export function HeartPicture(props: HeartPictureProps) {
  const { size, isFilled, isMoving = false, isBlackWhite = false } = props;
  // Most hearts of a list are never pressed: until then one drawing is enough.
  const [hasMoved, setMoved] = useState(isMoving);
  if (isMoving && !hasMoved) setMoved(true);
  if (hasMoved) return <MovingHeart {...props} />;
  const outline = outlineOf(isBlackWhite);
  return <Heart size={size} {...outline} {...(isFilled && { fill: color.red60 })} />;
}

const outlineOf = (isBlackWhite: boolean) =>
  isBlackWhite ? { stroke: color.black } : { stroke: color.white, fill: 'rgba(0, 0, 0, 0.32)' };

function MovingHeart({
  size,
  isFilled = false,
  isMoving = false,
  isBlackWhite = false,
}: HeartPictureProps) {
  const position = useAnimatedNumber(isFilled ? film.empty : film.filled);
  const shown = useRef(!isFilled);
  const turn = useEffectEvent((toFilled: boolean) => {
    if (shown.current === toFilled) return;
    shown.current = toFilled;
    const [from, to] = toFilled ? [film.empty, film.filled] : [film.emptying, film.end];
    if (!isMoving) return position.setValue(to);
    position.setValue(from);
    Animated.timing(position, {
      toValue: to,
      duration: (to - from) * frame,
      easing: Easing.linear,
      useNativeDriver,
    }).start();
  });
  useEffect(() => turn(isFilled), [isFilled]);

  const outline = outlineOf(isBlackWhite);
  const echo = {
    opacity: position.interpolate(echoes),
    transform: [{ scale: position.interpolate(echoScales) }],
  };
  return (
    <View style={{ width: size, height: size }}>
      {!isBlackWhite && (
        <Animated.View style={[StyleSheet.absoluteFill, echo]}>
          <Heart size={size} stroke="none" fill={color.white} />
        </Animated.View>
      )}
      <Animated.View
        style={[StyleSheet.absoluteFill, { transform: [{ scale: position.interpolate(scales) }] }]}
      >
        <Heart size={size} {...outline} />
        <Animated.View style={[StyleSheet.absoluteFill, { opacity: position.interpolate(fills) }]}>
          <Heart size={size} stroke={outline.stroke} fill={color.red60} />
        </Animated.View>
      </Animated.View>
    </View>
  );
}

type HeartProps = { size: number; stroke: string; fill?: string };

const Heart = ({ size, stroke, fill = 'none' }: HeartProps) => (
  <Svg width={size} height={size} viewBox="-10 -10 44 44">
    <Path d={drawings.heart} stroke={stroke} strokeWidth={1.5} fill={fill} />
  </Svg>
);
