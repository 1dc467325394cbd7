import { useEffect, useEffectEvent, useRef } from 'react';
import { untilAtRest } from './useAnnounce';

/**
 * Announces changes while they are heard: each change at once, and what the client comes to, or back to, a
 * moment later, as it is by then.
 */
export function useAnnounceChanges(shown: string, isHeard: boolean, announce: () => void): void {
  const isAtRest = useRef(false);
  const announceNow = useEffectEvent(announce);
  useEffect(() => {
    if (!isHeard) return undefined;
    const timer = setTimeout(() => {
      isAtRest.current = true;
      announceNow();
    }, untilAtRest);
    return () => {
      clearTimeout(timer);
      isAtRest.current = false;
    };
  }, [isHeard]);
  useEffect(() => {
    if (isAtRest.current) announceNow();
  }, [shown]);
}
