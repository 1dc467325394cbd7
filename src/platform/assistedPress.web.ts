import { useRef } from 'react';
import { announce } from './accessibility';
import { webWord } from './webWords';

/** Some aids send two clicks for one press. */
const shortest = 500;
const longest = 10_000;

const isAndroid = /android/i.test(navigator.userAgent);

/** No finger, mouse or pen was there; keys click in the same way. */
const isWithoutPointer = ({ detail, pointerType, buttons }: PointerEvent) =>
  isAndroid && pointerType ? buttons === 1 : detail === 0 && !pointerType;

/** The first press of a screen reader reads the offer out, the second takes what was read. */
export function useAssistedPress(offer: string, act?: () => void): object {
  const isByKey = useRef(false);
  const said = useRef({ offer: '', at: 0 });
  /** Enter clicks as it goes down, the space bar as it comes up, both before any timer runs. */
  const noteKey = () => {
    isByKey.current = true;
    setTimeout(() => (isByKey.current = false));
  };
  const press = ({ nativeEvent }: { nativeEvent: PointerEvent }) => {
    if (isByKey.current || !isWithoutPointer(nativeEvent)) return;
    if (!act) return announce(offer);
    const age = performance.now() - said.current.at;
    const isKnown = said.current.offer === offer && age < longest;
    if (isKnown && age < shortest) return;
    said.current = isKnown ? { offer: '', at: 0 } : { offer, at: performance.now() };
    if (isKnown) act();
    else announce(`${offer}. ${webWord('pressAgain')}`);
  };
  // The toolkit's buttons take the one, its plain views the other.
  return { onKeyDownCapture: noteKey, onKeyUpCapture: noteKey, onPress: press, onClick: press };
}
