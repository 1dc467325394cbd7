import { useEffect, useState } from 'react';

/**
 * Rows that fly past while a long list is scrolled need not ask the house about themselves: they wait
 * until the list has come to rest.
 */

const pause = 150;
let lastMove = 0;
let timer: ReturnType<typeof setTimeout> | undefined;
const waiting = new Set<() => void>();

/** To be told of every movement of a long list. */
export const noteScroll = (): void => {
  lastMove = performance.now();
};

function look(): void {
  const left = lastMove + pause - performance.now();
  timer = left > 0 ? setTimeout(look, left) : undefined;
  if (timer) return;
  const calls = [...waiting];
  waiting.clear();
  for (const call of calls) call();
}

/** Calls once nothing is being scrolled. Gives the function that calls it off. */
export function onceAtRest(call: () => void): () => void {
  const own = () => call();
  waiting.add(own);
  timer ??= setTimeout(look);
  return () => void waiting.delete(own);
}

/** Whether the list has been at rest since the caller began to show this. */
export function useAtRest(shown: string): boolean {
  const [rested, setRested] = useState<string>();
  useEffect(() => onceAtRest(() => setRested(shown)), [shown]);
  return rested === shown;
}
