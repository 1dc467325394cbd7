import type { Brief, Exhibit } from '../exhibits';
import { facing } from '../studio/camera';
import { boundsOf, placed, type Thing } from '../studio/surfaces';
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
      const scale = (index ? 0.8 : 1) / Math.sqrt(size[0] * size[1]);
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
  const camera = facing(thing, ratio, { above: first.place === 'standing' ? 9 : 0, fill: 0.84 });
  return { thing, ground: groundOf(first, brief, camera), camera };
}
