import { useEffect } from 'react';
import { Animated } from 'react-native';
import { onAcceleration, type Acceleration } from '@/platform/accelerometer';
import { isAndroid } from '@/utils';

const interval = 50;
/** How much of each reading counts: a hand is never quite still. */
const share = 0.1;

/** The readings that lean the card by its full angle, in the unit that each system has for them. */
const span = isAndroid ? { x: 8, y: 6 } : { x: 1, y: 1 };

const lean = new Animated.ValueXY({ x: 0, y: 0 });

const angle = (value: Animated.Value, reach: number) =>
  value.interpolate({ inputRange: [-reach, reach], outputRange: ['-25deg', '25deg'] });

/** How the card lies in space. Readings change these alone: nothing is drawn anew. */
export const tilt = [
  { perspective: 1000 },
  { rotateX: angle(lean.x, span.x) },
  { rotateY: angle(lean.y, span.y) },
];

/** Lets the card lean with the device, from how it was held as the card was turned sideways. */
export function useTilt(isPortrait: boolean): void {
  useEffect(() => {
    if (isPortrait) return;
    let base = 0;
    let known: Acceleration | undefined;
    return onAcceleration(interval, (reading) => {
      if (!known) base = reading.x;
      known = known
        ? {
            x: (1 - share) * known.x + share * reading.x,
            y: (1 - share) * known.y + share * reading.y,
          }
        : reading;
      lean.setValue({ x: known.x - base, y: known.y });
    });
  }, [isPortrait]);
}
