import { useLayoutEffect, useState } from 'react';
import { firstFrame } from '@/platform/firstFrame';

/** So many drawings are remembered: more than a press can wait to be heard. */
const most = 50;

/** So long a frame is on its way to the eye, in milliseconds. */
const oneFrame = 1000 / 60;

function createMemory<Value>() {
  const drawings: { value: Value; drawnAt: number; frameAt: () => number }[] = [];
  return {
    draw(value: Value) {
      drawings.push({ value, drawnAt: performance.now(), frameAt: firstFrame() });
      if (drawings.length > most) drawings.shift();
    },
    at(moment: number): Value | undefined {
      const latest = drawings.findLast(({ drawnAt }) => drawnAt <= moment);
      return latest && latest.frameAt() + oneFrame <= moment ? latest.value : undefined;
    },
  };
}

/**
 * Remembers what a component has shown, and tells what was in sight at a moment of `performance.now`:
 * on a busy device a press is heard long after it was made. Nothing while one value gave way to the next.
 */
export function useInSight<Value>(value: Value): (moment: number) => Value | undefined {
  const [memory] = useState(createMemory<Value>);
  useLayoutEffect(() => memory.draw(value), [memory, value]);
  return memory.at;
}
