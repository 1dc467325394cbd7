import { useEffect, useEffectEvent } from 'react';
import { getAppState } from '@/platform/appState';
import { useIsInView } from './layers/pageInView';

const pause = 10_000;

/**
 * Asks again some seconds after each failure, for as long as the client looks at the page: nothing tells the
 * device that the house is back. Nobody waits for such a try, so it must not show before there is an answer.
 */
export function useAskAgain(failure: object | undefined, ask: () => void): void {
  const isInView = useIsInView();
  const askNow = useEffectEvent(() => {
    // Who comes back to the app has it tried at once (`whenBack`).
    if (getAppState() === 'active') ask();
  });
  useEffect(() => {
    if (!failure || !isInView) return undefined;
    const timer = setTimeout(askNow, pause);
    return () => clearTimeout(timer);
  }, [failure, isInView]);
}
