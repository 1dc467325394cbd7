import { useEffect, useEffectEvent, useState } from 'react';
import { onAppStateChange } from '@/platform/appState';
import { isInFront } from '@/platform/timeInFront';
import { onResume } from '@/core/onResume';
import { useIsInView } from '@/ui/layers/pageInView';
import { useIsMounted } from '@/ui/useIsMounted';
import { getFrontId } from './engine/engine';
import { lastAppearedComponentId, useComponentId, useDidAppearEvent } from './screenLifecycle';

/** Changes whenever the client comes back to the caller's screen, from another one or another app. */
export function useVisit(): string {
  const appearedAt = useDidAppearEvent();
  const [returns, setReturns] = useState(0);
  useEffect(
    () => onAppStateChange((state) => state === 'active' && setReturns((count) => count + 1)),
    [],
  );
  return `${appearedAt} ${returns}`;
}

/**
 * Calls the listener each time the client comes back to the caller's screen, the first time not
 * counted, and when the connection has returned while it is in view.
 */
export function useOnResume(listener: () => void): void {
  const own = useComponentId();
  const tell = useEffectEvent(listener);
  useEffect(() => {
    let isKnown = lastAppearedComponentId.get() === own;
    const stops = [
      lastAppearedComponentId.subscribe((latest) => {
        if (latest !== own) return;
        if (isKnown) tell();
        isKnown = true;
      }),
      onResume(() => {
        if (lastAppearedComponentId.get() === own) tell();
      }),
    ];
    return () => stops.forEach((stop) => stop());
  }, [own]);
}

/**
 * Gives a function that tells, whenever it is asked, whether the client still has before them what the
 * caller draws: who has gone on to the next page is not to be led on or shown anything there.
 */
export function useIsStillInView(): () => boolean {
  const own = useComponentId();
  const isMounted = useIsMounted();
  return () => isMounted() && getFrontId() === own;
}

const freshFor = 10_000;

/**
 * Calls the listener every ten seconds while the caller's screen is in view, for what rivals change
 * meanwhile: nobody who was outbid shall go on reading that they lead.
 */
export function usePolling(renew: () => void): void {
  const isInView = useIsInView();
  const renewNow = useEffectEvent(renew);
  useEffect(() => {
    if (!isInView) return;
    const timer = setInterval(() => {
      // Who comes back to the app is brought up to date by `useOnResume`.
      if (isInFront()) renewNow();
    }, freshFor);
    return () => clearInterval(timer);
  }, [isInView]);
}
