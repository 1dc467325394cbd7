import { MakeStore } from './makeStore';

const storeWithLog = () => {
  const store = MakeStore({ initialState: 0 });
  const calls: string[] = [];
  const listen = (id: string, options: Partial<Parameters<typeof store.register>[0]> = {}) =>
    store.register({ id, callback: (state) => calls.push(`${id}${state}`), ...options });
  return { store, calls, listen };
};

describe('a store', () => {
  it('calls the newest listener first, and a repeated id keeps its place', () => {
    const { store, calls, listen } = storeWithLog();
    listen('a');
    listen('b', { skipInitial: true });
    listen('a', { skipInitial: true });
    store.update(1);
    expect(calls).toEqual(['a0', 'b1', 'a1']);
  });

  it('gives a registration with a new state to all, each through its own comparison', () => {
    const { calls, listen } = storeWithLog();
    listen('even', { skipInitial: true, compare: (_, next) => next % 2 === 0 });
    listen('all', { newState: 3, skipInitial: true });
    listen('more', { newState: 4 });
    expect(calls).toEqual(['all3', 'more4', 'all4', 'even4']);
  });

  it('starts with the first registered listener and ends with the last, whoever else follows', () => {
    const { store, calls, listen } = storeWithLog();
    const unsubscribe = store.subscribe(() => calls.push('follower'));
    listen('a', { newState: 1, onFirstListener: (state) => calls.push(`start${state}`) });
    listen('b', { skipInitial: true, onFirstListener: () => calls.push('never') });
    store.unregister({ id: 'a', onLastListener: () => calls.push('never') });
    store.unregister({ id: 'b', onLastListener: () => calls.push('end') });
    unsubscribe();
    store.update(2);
    expect(calls).toEqual(['a1', 'follower', 'start1', 'end']);
  });

  it('keeps a pass to the listeners that it began with, and nests updates', () => {
    const { store, calls, listen } = storeWithLog();
    listen('late', { skipInitial: true });
    store.register({
      id: 'changing',
      skipInitial: true,
      callback: (state) => {
        if (state !== 1) return;
        store.unregister({ id: 'late' });
        listen('new', { skipInitial: true });
        store.asyncUpdate((current) => current + 1);
      },
    });
    store.update(1);
    expect(calls).toEqual(['new2', 'late1']);
  });

  it('runs an effect after the listeners and returns its outcome', () => {
    const { store, calls, listen } = storeWithLog();
    listen('a', { skipInitial: true });
    expect(store.updateWithSideEffects(5, (state) => [...calls, state])).toEqual(['a5', 5]);
    expect(store.updateAndReturn(6)).toBe(6);
  });
});
