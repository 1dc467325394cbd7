import { useEffect, useEffectEvent, useRef } from 'react';
import { getAppState } from '@/platform/appState';
import { useIsInView } from './layers/pageInView';

/** After so many, the pauses are longer: pages are left open, and some refusals stand. */
const quickTries = 6;

/**
 * Whatever has failed asks in the same moments: what a page lacks comes back together, and between them a
 * phone can rest.
 */
function untilNextTry(failures: number): number {
  const pause = failures < quickTries ? 10_000 : 30_000;
  return pause - (performance.now() % pause);
}

/**
 * Asks again some seconds after each failure, for as long as the client looks at the page: nothing tells the
 * device that the house is back. Nobody waits for such a try, so it must not show before there is an answer.
 */
export function useAutoRetry(failure: object | undefined, ask: () => void): void {
  const isInView = useIsInView();
  const failures = useRef(0);
  const askNow = useEffectEvent(() => {
    // Who comes back to the app has it tried at once (`onResume`).
    if (getAppState() === 'active') ask();
  });
  useEffect(() => {
    if (!failure || !isInView) {
      failures.current = 0;
      return undefined;
    }
    const timer = setTimeout(askNow, untilNextTry(failures.current));
    failures.current += 1;
    return () => clearTimeout(timer);
  }, [failure, isInView]);
}
