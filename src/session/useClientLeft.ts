import { useEffect, useEffectEvent } from 'react';
import { clientLeft } from './events';

/**
 * For what a component itself keeps of a client. A page that stays open doesn't always begin anew with
 * the next one: a hidden window is drawn only once it is looked at.
 */
export function useClientLeft(listener: () => void): void {
  const tell = useEffectEvent(listener);
  useEffect(() => clientLeft.subscribe(() => tell()), []);
}
