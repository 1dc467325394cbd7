import { useEffect, useEffectEvent, useRef } from 'react';
import { onResume } from '@/core/onResume';
import { isInFront } from '@/platform/timeInFront';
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

/** By then, pages that try by themselves at once have begun to. */
const afterReturn = 500;

/**
 * Asks again some seconds after each failure, for as long as the client looks at the page: nothing tells the
 * device that the house is back. Who comes back to the app, or is connected again, has it tried at once.
 * Nobody waits for such a try, so it must not show before there is an answer. Each failure is an object of its
 * own, which stands until the next one: by these the tries are counted.
 */
export function useAutoRetry(failure: object | undefined, ask: () => void): void {
  const isInView = useIsInView();
  const failures = useRef(0);
  const askNow = useEffectEvent(() => {
    if (isInFront()) ask();
  });
  useEffect(() => {
    if (!failure || !isInView) {
      failures.current = 0;
      return undefined;
    }
    let timer = setTimeout(askNow, untilNextTry(failures.current));
    failures.current += 1;
    const stop = onResume(() => {
      clearTimeout(timer);
      timer = setTimeout(askNow, afterReturn);
      failures.current = 1;
    });
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [failure, isInView]);
}
