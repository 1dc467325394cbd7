import type { Brief, Exhibit } from '../exhibits';
import { standing } from '../studio/camera';
import { boundsOf, placed, type Thing } from '../studio/surfaces';
import type { Shot } from './shot';
import { groundOf } from './views';

/** How much of the picture's height the works take: wide windows cut off its upper and lower edge. */
const part = 0.6;
const gap = 0.32;

/**
 * Works in a row, all equally high, until the picture is full. The first is in the middle, which is
 * all that phones show; the others follow on both sides.
 */
export function frieze(works: readonly (readonly [Brief, Exhibit])[], ratio: number): Shot {
  const upright = works.filter(([, { place }]) => place === 'standing');
  const isStanding = upright.length * 2 > works.length;
  const row = isStanding ? upright : works.filter(([, { place }]) => place !== 'standing');
  const end = 0.5 / ratio / part;
  let [left, right] = [0, 0];
  const thing: Thing = row.flatMap(([, { thing: work }], index) => {
    if (Math.min(left, right) > end) return [];
    const { size, middle } = boundsOf(work);
    const scale = Math.min(1 / size[1], 1.5 / size[0]);
    const wide = size[0] * scale;
    let x = 0;
    if (!index) left = right = wide / 2;
    else if (left <= right) {
      left += gap + wide;
      x = wide / 2 - left;
    } else {
      right += gap + wide;
      x = right - wide / 2;
    }
    const y = isStanding ? 0 : -middle[1] * scale;
    return placed(work, { scale, x: x - middle[0] * scale, y });
  });
  const above = isStanding ? 7 : 0;
  const camera = standing([0, isStanding ? 0.47 : 0, 0], 0.5 / part, { above });
  const [[brief, first]] = row as [(typeof row)[number]];
  return { thing, ground: groundOf(first, brief, { ...camera, reach: 1 / part }), camera };
}
