import { useSyncExternalStore } from 'react';

const second = 1000;
const minute = 60_000;

/** Calls at the beginning of every period, so that all countdowns of a page turn together. */
const every = (period: number) => (onTurn: () => void) => {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        onTurn();
        wait();
      },
      period - (Date.now() % period),
    );
  };
  wait();
  return () => clearTimeout(timer);
};

const clocks = { [second]: every(second), [minute]: every(minute) };
const stopped = () => () => {};

/**
 * The time in milliseconds at which the running second or minute began. The caller is drawn again
 * with every new one, unless its clock is stopped.
 */
export const useClock = (period: keyof typeof clocks = second, isRunning = true): number =>
  useSyncExternalStore(isRunning ? clocks[period] : stopped, () => {
    const now = Date.now();
    return now - (now % period);
  });
