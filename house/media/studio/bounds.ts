/*
 * Finds the box around a thing by widening two corners over the points of all its surfaces.
 */
import type { Thing } from './surfaces';
import type { Point } from './vectors';

/** The corners of the box that holds a thing. */
export function boundsOf(thing: Thing): { low: Point; high: Point } {
  // A thing without points keeps these infinities, low above high.
  const low: [number, number, number] = [Infinity, Infinity, Infinity];
  const high: [number, number, number] = [-Infinity, -Infinity, -Infinity];
  for (const { points } of thing)
    for (let index = 0; index < points.length; index++) {
      // Points lie flat as x, y, z in turn.
      const axis = (index % 3) as 0 | 1 | 2;
      const value = points[index]!;
      if (value < low[axis]) low[axis] = value;
      if (value > high[axis]) high[axis] = value;
    }
  return { low, high };
}
