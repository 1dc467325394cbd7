import { useEffect, useRef } from 'react';
import { mention } from './accessibility';
import { newsPause } from './latestNews';

/**
 * What is said while a page moves or takes the focus is cut off, in milliseconds. The latest news come
 * first: which lot it is, then what it costs.
 */
export const untilAtRest = newsPause + 100;

/** Reads out what has come by itself, once: when it comes, or when the client comes to where it is heard. */
export function useMention(text: string | undefined, isHeard = true): void {
  const told = useRef<string>(undefined);
  useEffect(() => {
    // What comes again after it had gone is new.
    if (!text) told.current = undefined;
    if (!text || !isHeard || text === told.current) return undefined;
    const timer = setTimeout(() => {
      told.current = text;
      mention(text);
    }, untilAtRest);
    return () => clearTimeout(timer);
  }, [text, isHeard]);
}
