import type { Brief, Exhibit } from '../exhibits';
import { facing, standing } from '../studio/camera';
import { boundsOf, placed, type Thing } from '../studio/surfaces';
import { minus } from '../studio/vectors';
import type { Shot } from './shot';
import { groundOf } from './views';

/** Works side by side: the first in the middle, larger, and those that are shown like it around it. */
export function together(works: readonly (readonly [Brief, Exhibit])[], ratio: number): Shot {
  const [brief, first] = works[0]!;
  const row = works
    .map(([, exhibit]) => exhibit)
    .filter(({ place }) => place === first.place)
    .map(({ thing }, index) => {
      const { size, middle } = boundsOf(thing);
      const scale = (index ? 0.78 : 1.12) / Math.sqrt(size[0] * size[1]);
      return { thing, middle, scale, wide: size[0] * scale, isFirst: !index };
    });
  const [best, left, right] = row;
  const order = [left, best, right].filter((one) => one !== undefined);
  const gap = 0.16;
  let x = 0;
  const thing: Thing = order.flatMap(({ thing: one, middle, scale, wide, isFirst }) => {
    const at = x + wide / 2;
    x += wide + gap;
    return placed(one, {
      scale,
      x: at - middle[0] * scale,
      y: first.place === 'standing' ? 0 : -middle[1] * scale,
      z: first.place === 'standing' ? (isFirst ? 0.12 : -0.2) : 0,
    });
  });
  // A little above the middle: on cards, the sale's name stands below.
  const above = first.place === 'standing' ? 9 : 0;
  const [wide, tall] = boundsOf(thing).size;
  const fill = wide * ratio > tall * 1.25 ? 0.94 : 0.74;
  const whole = facing(thing, ratio, { above, fill });
  const target = minus(whole.target, [0, whole.reach * 0.08, 0]);
  const camera = standing(target, whole.reach, { above });
  return { thing, ground: groundOf(first, brief, camera), camera };
}
