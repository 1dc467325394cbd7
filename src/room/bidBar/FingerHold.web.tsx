import { cloneElement } from 'react';
import { withTiming } from 'react-native-reanimated';
import { useHand } from '@/ui/useHand';
import { margin, pressing } from './barStyles';
import type { FingerHold as OnPhones } from './FingerHold';
import { useHold } from './useHold';

/** The toolkit, too, is to hear a press at once: it fails where a key goes up while it waits with a finger. */
const atOnce = { delayPressIn: 0 };

/** In browsers the page itself hears fingers, mice and keys, and keeps their time. */
export const FingerHold: typeof OnPhones = ({ bid, pressed, children }) => {
  const { press, release } = useHold(bid);
  const hand = useHand({
    keys: ['Enter', ' '],
    reach: margin,
    onTake({ time }) {
      if (press(time)) pressed.set(withTiming(1, pressing));
    },
    onLetGo(time) {
      pressed.set(withTiming(0, pressing));
      release(time);
    },
  });
  return cloneElement(children, { ...hand, ...atOnce });
};
