import type { Brief, Exhibit } from '../exhibits';
import { boundsOf } from '../studio/bounds';
import { facing } from '../studio/camera';
import { placed, type Thing } from '../studio/surfaces';
import type { Shot } from './shot';
import { groundOf } from './views';

/** Works side by side: the first in the middle, larger, and those that are shown like it around it. */
export function together(works: readonly (readonly [Brief, Exhibit])[], ratio: number): Shot {
  const [brief, first] = works[0]!;
  const row = works
    .map(([, exhibit]) => exhibit)
    .filter(({ place }) => place === first.place)
    .map(({ thing }, index) => {
      const { low, high } = boundsOf(thing);
      const size = [high[0] - low[0], high[1] - low[1]] as const;
      const scale = (index ? 0.8 : 1) / Math.sqrt(size[0] * size[1]);
      return { thing, low, high, scale, wide: size[0] * scale, isFirst: !index };
    });
  const [middle, left, right] = row;
  const order = [left, middle, right].filter((one) => one !== undefined);
  const gap = 0.16;
  let x = 0;
  const thing: Thing = order.flatMap(({ thing: one, low, high, scale, wide, isFirst }) => {
    const at = x + wide / 2;
    x += wide + gap;
    return placed(one, {
      scale,
      x: at - ((low[0] + high[0]) / 2) * scale,
      y: first.place === 'standing' ? 0 : -((low[1] + high[1]) / 2) * scale,
      z: first.place === 'standing' ? (isFirst ? 0.12 : -0.2) : 0,
    });
  });
  const camera = facing(thing, ratio, { above: first.place === 'standing' ? 9 : 0, fill: 0.84 });
  return { thing, ground: groundOf(first, brief, camera), camera };
}
