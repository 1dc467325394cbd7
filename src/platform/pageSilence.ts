import { useEffect, useRef } from 'react';

/** The code of iOS for a page that never came; all platforms tell it so. */
export const neverCame = -1001;

/** What a failing server sends is meant for nobody's eyes. */
export const isServerError = (status: number): boolean => status >= 500;

const longestSilence = 30_000;

/** Ends the wait for a page from which nothing comes. */
export function useSilence() {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const end = () => clearTimeout(timer.current);
  useEffect(() => end, []);
  return {
    end,
    begin: (giveUp: () => void) => {
      end();
      timer.current = setTimeout(giveUp, longestSilence);
    },
  };
}
