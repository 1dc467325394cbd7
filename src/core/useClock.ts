import { useSyncExternalStore } from 'react';
import { aheadOfDevice, houseNow, noticeCorrection } from './houseTime';

const second = 1000;
const minute = 60_000;

/** Calls at the beginning of every period, so that all countdowns of a page turn together. */
const every = (period: number) => (onTurn: () => void) => {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        noticeCorrection();
        onTurn();
        wait();
      },
      period - (houseNow() % period),
    );
  };
  wait();
  const stopListening = aheadOfDevice.subscribe(onTurn);
  return () => {
    stopListening();
    clearTimeout(timer);
  };
};

const clocks = { [second]: every(second), [minute]: every(minute) };
const stopped = () => () => {};

/**
 * The time in milliseconds at which the running second or minute began, on the house's clock. The
 * caller is drawn again with every new one, unless its clock is stopped.
 */
export const useClock = (period: keyof typeof clocks = second, isRunning = true): number =>
  useSyncExternalStore(isRunning ? clocks[period] : stopped, () => {
    const now = houseNow();
    return now - (now % period);
  });
