import { Platform, type GestureResponderEvent } from 'react-native';

/** How long a screen takes to come, in milliseconds: until then fingers still reach the one before. */
export const arrivalTime = 500;

/**
 * Some buttons lie in the same place on one page after the other. The second tap of a hasty client
 * belongs to the page before: it must not lead on. Browsers count such taps. `openedAt` is told by
 * `performance.now`: a clock that is set back would leave the button without effect.
 */
export const isSecondTap = ({ nativeEvent }: GestureResponderEvent, openedAt: number): boolean =>
  Platform.OS === 'web'
    ? (nativeEvent as unknown as MouseEvent).detail > 1
    : performance.now() - openedAt < arrivalTime;
