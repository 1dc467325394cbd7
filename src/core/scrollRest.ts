import { useEffect, useState } from 'react';

/**
 * Rows that fly past while a long list is scrolled need not ask the house about themselves: they wait
 * until the list has come to rest.
 */

const pause = 150;
let lastMove = 0;

/** To be told of every movement of a long list. */
export const noteScroll = (): void => {
  lastMove = Date.now();
};

/** Calls once nothing is being scrolled. Gives the function that calls it off. */
export function onceAtRest(call: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    const left = lastMove + pause - Date.now();
    timer = left > 0 ? setTimeout(wait, left) : setTimeout(call);
  };
  wait();
  return () => clearTimeout(timer);
}

/** Whether the list has been at rest since the caller began to show this. */
export function useAtRest(shown: string): boolean {
  const [rested, setRested] = useState<string>();
  useEffect(() => onceAtRest(() => setRested(shown)), [shown]);
  return rested === shown;
}
