import { useEffect, useState } from 'react';
import { onAppStateChange } from '@/platform/appState';
import { useDidAppearEvent } from './screenLifecycle';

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
