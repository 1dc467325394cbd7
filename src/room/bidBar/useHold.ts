import { useEffect, useState } from 'react';
import { useInSight } from '@/ui/useInSight';
import type { LiveBid } from './useLiveBid';

/** How long the button is held before the bid goes out, in milliseconds. */
export const holdTime = 300;

/**
 * A busy browser hears touches late, and draws its frames late as well. So these have to come steadily
 * until a hold ends, or as much time as a hold takes has to pass once more. Where they never do, bids go
 * out all the same.
 */
const longestFrame = 50;
const mostWaits = 4;
const oneFrame = 1000 / 60;

function createTimer() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let frame = 0;
  let heldFrom = Infinity;

  const clear = () => {
    clearTimeout(timer);
    cancelAnimationFrame(frame);
  };
  function wait(last: number, due: number, onHeld: () => void, waitsLeft = mostWaits) {
    const check = () => {
      const now = performance.now();
      const isLate = now - last > longestFrame && waitsLeft > 0;
      if (isLate) wait(now, now + holdTime, onHeld, waitsLeft - 1);
      else if (now < due) wait(now, due, onHeld, waitsLeft);
      else onHeld();
    };
    const left = due - performance.now();
    if (left < oneFrame) timer = setTimeout(check, Math.ceil(left));
    else frame = requestAnimationFrame(check);
  }
  return {
    start(since: number, onHeld: () => void) {
      clear();
      heldFrom = since + holdTime;
      wait(since, heldFrom, () => {
        heldFrom = Infinity;
        onHeld();
      });
    },
    /** Whether it had lasted long enough by then, though the timer is still to tell. */
    stop(moment: number): boolean {
      clear();
      const isHeld = moment >= heldFrom;
      heldFrom = Infinity;
      return isHeld;
    },
  };
}

/**
 * Holds the button in browsers, and everywhere for keys and screen readers. A hold lasts as long as its
 * own events say, however late they are heard.
 */
export function useHold({ onOffer, take, confirm, letGo }: LiveBid) {
  const amountAt = useInSight(onOffer);
  const [timer] = useState(createTimer);
  useEffect(() => () => void timer.stop(0), [timer]);

  return {
    /**
     * When it was pressed. A screen reader presses now, and nothing tells that it lets go. Gives whether
     * there was something to take.
     */
    press(time?: number): boolean {
      const amount = time === undefined ? onOffer : amountAt(time);
      if (amount === undefined) return false;
      take(amount);
      timer.start(time ?? performance.now(), () => {
        confirm();
        if (time === undefined) letGo();
      });
      return true;
    },
    /** When it was let go; without a time it was broken off. */
    release(time = 0) {
      if (timer.stop(time)) confirm();
      letGo();
    },
  };
}
