import { useEffect, useEffectEvent, useRef } from 'react';
import { untilAtRest } from './useAnnounce';

/**
 * Has news told while they are heard: each change at once, and what the client comes to, or back to, a
 * moment later, as it is by then.
 */
export function useAnnounceChanges(news: string, isHeard: boolean, tell: () => void): void {
  const isAtRest = useRef(false);
  const tellNow = useEffectEvent(tell);
  useEffect(() => {
    if (!isHeard) return undefined;
    const timer = setTimeout(() => {
      isAtRest.current = true;
      tellNow();
    }, untilAtRest);
    return () => {
      clearTimeout(timer);
      isAtRest.current = false;
    };
  }, [isHeard]);
  useEffect(() => {
    if (isAtRest.current) tellNow();
  }, [news]);
}
