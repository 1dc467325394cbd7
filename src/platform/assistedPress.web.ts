import { useRef } from 'react';
import { useTwoSteps } from './twoSteps';

const isAndroid = /android/i.test(navigator.userAgent);

/** No finger, mouse or pen was there; keys click in the same way. */
const isWithoutPointer = ({ detail, pointerType, buttons }: PointerEvent) =>
  isAndroid && pointerType ? buttons === 1 : detail === 0 && !pointerType;

/** What is held or pulled by hand is pressed twice by a screen reader. */
export function useAssistedPress(offer: string, act?: () => void): object {
  const step = useTwoSteps(offer, act);
  const keyTime = useRef(-Infinity);
  /**
   * Enter clicks as it goes down, the space bar as it comes up. On a busy device the click is heard later
   * than the key, but tells the same time.
   */
  const noteKey = ({ nativeEvent: { key, timeStamp } }: { nativeEvent: KeyboardEvent }) => {
    if (key === 'Enter' || key === ' ') keyTime.current = timeStamp;
  };
  const press = ({ nativeEvent }: { nativeEvent: PointerEvent }) => {
    const isByKey = nativeEvent.timeStamp - keyTime.current < 100;
    if (!isByKey && isWithoutPointer(nativeEvent)) step();
  };
  // The toolkit's buttons take the one, its plain views the other.
  return { onKeyDownCapture: noteKey, onKeyUpCapture: noteKey, onPress: press, onClick: press };
}
