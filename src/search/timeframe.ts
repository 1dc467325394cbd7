import { useEffect } from 'react';
import { aheadOfDevice, houseNow } from '@/core/houseTime';
import { observable, useObservable } from '@/core/stores/observable';
import { onAppStateChange } from '@/platform/appState';
import type { Timeframe } from './searchState';

const comparedTime = observable(houseNow());

/** To be called as a timeframe is chosen. */
export const renewComparedTime = (): void => comparedTime.set(houseNow());

/**
 * The time with which "Upcoming" and "Past" compare: that of the latest choice, or of the app's latest
 * return. It stands still while a list is paged.
 */
export function useComparedTime(): number {
  useEffect(
    () => onAppStateChange((state) => (state === 'active' ? renewComparedTime() : undefined)),
    [],
  );
  useEffect(() => aheadOfDevice.subscribe(renewComparedTime), []);
  return useObservable(comparedTime);
}

export const timeframeFilter = (
  timeframe: Timeframe | undefined,
  time: number,
): string | undefined =>
  timeframe === 'past'
    ? `endDate < ${time}`
    : timeframe === 'future'
      ? `endDate >= ${time}`
      : undefined;
