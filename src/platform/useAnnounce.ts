import { useEffect, useRef } from 'react';
import { announcePolite } from './accessibility';
import { latestPause } from './announceLatest';

/**
 * What is said while a page moves or takes the focus is cut off, in milliseconds. The latest news come
 * first: which lot it is, then what it costs.
 */
export const untilAtRest = latestPause + 100;

/** Reads out what has come by itself, once: when it comes, or when the client comes to where it is heard. */
export function useAnnounce(text: string | undefined, isHeard = true): void {
  const told = useRef<string>(undefined);
  useEffect(() => {
    // What comes again after it had gone is new.
    if (!text) told.current = undefined;
    if (!text || !isHeard || text === told.current) return undefined;
    const timer = setTimeout(() => {
      told.current = text;
      announcePolite(text);
    }, untilAtRest);
    return () => clearTimeout(timer);
  }, [text, isHeard]);
}
