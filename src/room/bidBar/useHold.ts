import { useEffect, useState } from 'react';
import { useInSight } from '@/ui/useInSight';
import type { LiveBid } from './useLiveBid';

/** How long the button is held before the bid goes out, in milliseconds. */
export const holdTime = 300;

/**
 * A page that stood still hears its timers before the touches that have waited for it, and some of these
 * long after. So the end of a hold has to pass on time, or as much time as a hold takes has to pass once
 * more. Where nothing is ever on time, bids go out all the same.
 */
const end = 50;
const tolerance = 20;
const mostWaits = 4;

function createTimer() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let heldFrom = Infinity;

  function wait(due: number, onHeld: () => void, waitsLeft = mostWaits) {
    const check = () => {
      const now = performance.now();
      const isOnTime = now - due < tolerance || waitsLeft === 0;
      if (now >= heldFrom && isOnTime) onHeld();
      else wait(Math.max(heldFrom, now + (isOnTime ? end : holdTime)), onHeld, waitsLeft - 1);
    };
    timer = setTimeout(check, Math.ceil(due - performance.now()));
  }
  return {
    start(since: number, onHeld: () => void) {
      clearTimeout(timer);
      heldFrom = since + holdTime;
      wait(heldFrom - end, () => {
        heldFrom = Infinity;
        onHeld();
      });
    },
    /** Whether it had lasted long enough by then, though the timer is still to tell. */
    stop(moment: number): boolean {
      clearTimeout(timer);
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
