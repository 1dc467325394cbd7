import { useEffect, useEffectEvent, useRef, useState } from 'react';

/** The code of iOS for a page that never came; all platforms tell it so. */
export const neverCame = -1001;

/** What a failing server sends is meant for nobody's eyes. */
export const isServerError = (status: number): boolean => status >= 500;

const longestSilence = 30_000;
/** A page that comes sooner needs no wheel, which would only flicker. */
const shortSilence = 500;

/**
 * Ends the wait for a page from which nothing comes. `isFelt` tells when whoever has pressed a link or
 * sent a form has to see that something is under way.
 */
export function useSilence() {
  const [isFelt, setFelt] = useState(false);
  const feltIn = useRef<ReturnType<typeof setTimeout>>(undefined);
  const overIn = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** Something comes, and may be seen while the rest is awaited. */
  const soften = () => {
    clearTimeout(feltIn.current);
    setFelt(false);
  };
  const end = () => {
    clearTimeout(overIn.current);
    soften();
  };
  const leave = useEffectEvent(end);
  useEffect(() => () => leave(), []);
  return {
    isFelt,
    soften,
    end,
    begin: (giveUp: () => void) => {
      end();
      feltIn.current = setTimeout(() => setFelt(true), shortSilence);
      overIn.current = setTimeout(giveUp, longestSilence);
    },
  };
}
