import { useLayoutEffect, useState } from 'react';

/** So many drawings are remembered: more than a press can wait to be heard. */
const most = 50;

function createMemory<Value>() {
  const drawings: { value: Value; drawnAt: number; seenFrom: number }[] = [];
  return {
    draw(value: Value) {
      const drawing = { value, drawnAt: performance.now(), seenFrom: Infinity };
      drawings.push(drawing);
      if (drawings.length > most) drawings.shift();
      // The frame is out once the next one begins and has let a timer through.
      requestAnimationFrame(() => setTimeout(() => (drawing.seenFrom = performance.now())));
    },
    at(moment: number): Value | undefined {
      const latest = drawings.findLast(({ drawnAt }) => drawnAt <= moment);
      return latest && latest.seenFrom <= moment ? latest.value : undefined;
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
