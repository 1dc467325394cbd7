import { useSyncExternalStore } from 'react';

/** One shared value that any code may read, set and follow. */
export type Observable<Value> = {
  get: () => Value;
  set: (next: Value) => void;
  subscribe: (listener: (value: Value) => void) => () => void;
};

export function observable<Value>(initial: Value): Observable<Value> {
  let value = initial;
  const listeners = new Set<(value: Value) => void>();
  return {
    get: () => value,
    set: (next) => {
      if (Object.is(next, value)) return;
      value = next;
      for (const listener of [...listeners]) listener(next);
    },
    subscribe: (listener) => {
      // A function given twice is two subscriptions, each ended by its own return value.
      const own = (next: Value) => listener(next);
      listeners.add(own);
      return () => void listeners.delete(own);
    },
  };
}

export function useObservable<Value>(source: Observable<Value>): Value {
  return useSyncExternalStore(source.subscribe, source.get, source.get);
}
