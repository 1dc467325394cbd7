import { useEffect, useEffectEvent } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { pressTime } from '@/platform/pressTime';
import { useFinger } from './useFinger';

/** When a hand does something, by the clock of `performance.now`, and how far across the screen or by which key. */
export type HandEvent = { time: number; x: number; key?: string };

export type Hand = {
  onTake: (event: HandEvent) => void;
  /** Also told of each stroke of a key. */
  onMove?: (event: HandEvent) => void;
  /** Told when; without a time it was broken off. */
  onLetGo: (time?: number) => void;
  /** Keys that take hold of it in browsers. */
  keys: string[];
  /** How far beside it a browser's pointer may go without letting go. */
  reach?: number;
};

/**
 * Props for what a hand holds or pulls. The first that takes hold of it has it until it lets go, whatever
 * others do meanwhile.
 */
export function useHand({ onTake, onMove, onLetGo }: Hand): object {
  const finger = useFinger();

  // Nobody hears the finger any more that was on a button when it went.
  const drop = useEffectEvent(() => onLetGo());
  useEffect(() => () => drop(), []);

  const eventOf = (event: GestureResponderEvent, { pageX: x } = event.nativeEvent) => ({
    time: pressTime(event),
    x,
  });
  return {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: (event: GestureResponderEvent) => {
      if (finger.begin(event)) onTake(eventOf(event));
      // Android would else scroll the page once the finger strays up or down, and end the slide.
      return true;
    },
    onResponderMove: (event: GestureResponderEvent) => {
      const touch = finger.touchIn(event);
      if (touch) onMove?.(eventOf(event, touch));
    },
    onResponderRelease: (event: GestureResponderEvent) => {
      const touch = finger.touchIn(event);
      if (touch) onMove?.(eventOf(event, touch));
      onLetGo(touch && pressTime(event));
    },
    onResponderTerminate: () => onLetGo(),
  };
}
