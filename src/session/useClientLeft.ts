import { useEffect, useEffectEvent } from 'react';
import { observable, useObservable } from '@/core/stores/observable';
import { clientLeft } from './events';

/**
 * For what a component itself keeps of a client. A page that stays open doesn't always begin anew with
 * the next one: a hidden window is drawn only once it is looked at.
 */
export function useClientLeft(listener: () => void): void {
  const tell = useEffectEvent(listener);
  useEffect(() => clientLeft.subscribe(() => tell()), []);
}

const clientsGone = observable(0);
clientLeft.subscribe(() => clientsGone.set(clientsGone.get() + 1));

/** How many clients have left. As a component's key, it has that begin anew for the next one. */
export const useClientsGone = (): number => useObservable(clientsGone);
