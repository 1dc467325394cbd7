import { useState } from 'react';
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

/** The end of a touch may be heard two frames late, also where nothing is busy. */
const lastFrames = 3;

function createTimer() {
  let frame = 0;
  let heldFrom = Infinity;
  return {
    start(since: number, onHeld: () => void) {
      heldFrom = since + holdTime;
      let [last, due, waitsLeft, framesLeft] = [since, heldFrom, mostWaits, lastFrames];
      const check = () => {
        const now = performance.now();
        if (now - last > longestFrame && waitsLeft > 0) {
          due = now + holdTime;
          waitsLeft -= 1;
        }
        last = now;
        if (now >= due) framesLeft -= 1;
        if (framesLeft > 0) return void (frame = requestAnimationFrame(check));
        heldFrom = Infinity;
        onHeld();
      };
      frame = requestAnimationFrame(check);
    },
    /** Whether it had lasted long enough by then, though a frame is still to tell. */
    stop(moment: number): boolean {
      cancelAnimationFrame(frame);
      const isHeld = moment >= heldFrom;
      heldFrom = Infinity;
      return isHeld;
    },
  };
}

/** Holds the button in browsers. A hold lasts as long as its own events say, however late they are heard. */
export function useHold({ onOffer, take, confirm, letGo }: LiveBid) {
  const amountAt = useInSight(onOffer);
  const [timer] = useState(createTimer);
  return {
    /** When it was pressed. Gives whether there was something to take. */
    press(time: number): boolean {
      const amount = amountAt(time);
      if (amount === undefined) return false;
      take(amount);
      timer.start(time, confirm);
      return true;
    },
    /** When it was let go; without a time it was broken off. */
    release(time = 0) {
      if (timer.stop(time)) confirm();
      letGo();
    },
  };
}
