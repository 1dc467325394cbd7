import { useEffect } from 'react';
import { observable, useObservable, type Observable } from './observable';

type Change<Value> = (value: Value) => Value;

type PersistedValue<Value> = Pick<Observable<Value>, 'get' | 'subscribe'> & {
  change: (next: Change<Value>) => void;
  /** Reads what the device holds, unless that has been done. */
  load: () => void;
};

type Options<Value> = {
  initial: Value;
  /** Gives what was kept; neither may fail. */
  load: () => Promise<Value>;
  save: (value: Value) => Promise<void>;
};

/**
 * One value for the whole app that outlives its run. It is read from the device once, when it is first
 * used; changes made before that are made to what was read, too.
 */
export function persistedValue<Value>({
  initial,
  ...device
}: Options<Value>): PersistedValue<Value> {
  const current = observable(initial);
  let early: Change<Value>[] | undefined = [];
  let reading: Promise<void> | undefined;

  async function read() {
    const kept = await device.load();
    const changes = early ?? [];
    early = undefined;
    current.set(changes.reduce<Value>((value, change) => change(value), kept));
    if (changes.length > 0) void device.save(current.get());
  }
  const load = () => void (reading ??= read());

  return {
    get: current.get,
    subscribe: current.subscribe,
    load,
    change(next) {
      load();
      current.set(next(current.get()));
      if (early) early.push(next);
      else void device.save(current.get());
    },
  };
}

export function usePersistedValue<Value>(kept: PersistedValue<Value>): Value {
  useEffect(() => kept.load(), [kept]);
  return useObservable(kept);
}
