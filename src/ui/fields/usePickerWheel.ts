import { useEffect, useRef } from 'react';
import { Platform } from 'react-native';

/** The longest that a wheel turns on after the finger has left it, in milliseconds. */
const longestTurn = 3000;

/**
 * The wheel of iPhones tells its value once it has come to rest. Whoever closes it before has to wait
 * for that, or the value on which it stops is lost.
 */
export function usePickerWheel() {
  const isTurning = useRef(false);
  const awaiting = useRef<() => void>(undefined);
  const overIn = useRef<ReturnType<typeof setTimeout>>(undefined);

  const rest = () => {
    clearTimeout(overIn.current);
    isTurning.current = false;
    const act = awaiting.current;
    awaiting.current = undefined;
    act?.();
  };
  // One that stops where it stood may tell nothing.
  const letGo = () => {
    clearTimeout(overIn.current);
    overIn.current = setTimeout(rest, longestTurn);
  };
  useEffect(() => () => clearTimeout(overIn.current), []);

  return {
    /** For the view around the wheel. */
    touches: Platform.OS === 'ios' && {
      onTouchStart: () => {
        clearTimeout(overIn.current);
        isTurning.current = true;
      },
      onTouchEnd: letGo,
      onTouchCancel: letGo,
    },
    /** To be called when the wheel has told its value. */
    rest,
    /** At once, unless it turns. */
    whenAtRest: (act: () => void) => {
      awaiting.current = act;
      if (!isTurning.current) rest();
    },
    /** Nobody waits for it any more. */
    forget: () => {
      awaiting.current = undefined;
    },
  };
}
