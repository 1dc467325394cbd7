import { useSyncExternalStore } from 'react';
import { createListeners } from '@/platform/listeners';

/** One shared value that any code may read, set and follow. */
export type Observable<Value> = {
  get: () => Value;
  set: (next: Value) => void;
  subscribe: (listener: (value: Value) => void) => () => void;
};

export function observable<Value>(initial: Value): Observable<Value> {
  let value = initial;
  const listeners = createListeners<[value: Value]>();
  return {
    get: () => value,
    set: (next) => {
      if (Object.is(next, value)) return;
      value = next;
      listeners.emit(next);
    },
    subscribe: listeners.add,
  };
}

export function useObservable<Value>(source: Pick<Observable<Value>, 'get' | 'subscribe'>): Value {
  return useSyncExternalStore(source.subscribe, source.get, source.get);
}
