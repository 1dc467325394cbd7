import type { Brief, Exhibit } from '../exhibits';
import { boundsOf } from '../studio/bounds';
import { standing } from '../studio/camera';
import { stuff } from '../studio/materials';
import { block } from '../studio/shapes';
import { grounded, placed, surface, type Thing } from '../studio/surfaces';
import { wood } from '../studio/woods';
import { lamp } from '../things/lamps';
import { table } from '../things/tables';
import type { Shot } from './shot';

const paints = ['#5f7476', '#8c9a8a', '#a8917a', '#7a5a52', '#4d5f73', '#b3a894'];
const darkPaints = ['#26383c', '#33302f', '#2c3a33', '#3f2a2a', '#25304a'];

/** A finer net where things stand, so that their shadows are crisp. */
const even = (
  material: ReturnType<typeof stuff>,
  place: (u: number, v: number) => readonly [number, number, number],
  scale: readonly [number, number],
): Thing => [surface(64, 48, material, place, (u, v) => [u * scale[0], v * scale[1]])];

/** Wall, skirting and boards, 7 metres wide. */
const shell = (paint: string, isDark: boolean): Thing => [
  ...even(stuff(paint), (u, v) => [(u - 0.5) * 7, v * 4, -0.6], [1, 1]),
  ...even(wood(isDark ? 'walnut' : 'oak', 0.3), (u, v) => [(u - 0.5) * 7, 0, 2.4 - v * 3], [9, 2]),
];

/** The thing where it would live: on the wall over a table, on that table, or on the floor. */
export function inRoom(exhibit: Exhibit, brief: Brief, ratio: number, isDark = false): Shot {
  const { place, isFurniture } = exhibit;
  const { random } = brief;
  const { low, high } = boundsOf(exhibit.thing);
  const measure = Math.max(high[0] - low[0], high[1] - low[1]);
  const scale = (exhibit.metres ?? (place === 'hanging' ? 0.95 : 0.42)) / measure;
  const middle = { x: -((low[0] + high[0]) / 2) * scale, y: -((low[1] + high[1]) / 2) * scale };
  const quiet = { ...brief, title: 'console-mahogany table-lamp-brass' };
  const skirting = placed(block(7, 0.14, 0.03, stuff(isDark ? '#1d1f20' : '#e9e5da')), {
    z: -0.58,
  });
  const ground = shell(random.pick(isDark ? darkPaints : paints), isDark);

  const desk = () => placed(table(quiet).thing, { z: -0.32 });
  const light = (x: number) => placed(lamp(quiet).thing, { x, y: 0.76, z: -0.34, scale: 0.8 });
  if (isFurniture) {
    const thing = grounded(placed(exhibit.thing, { scale }));
    const tall = (high[1] - low[1]) * scale;
    const camera = standing(
      [0, tall * 0.55, 0],
      Math.max(0.85, tall * 0.72, (measure * scale * ratio) / 1.5),
      { above: 5 },
    );
    return { thing: [...thing, ...skirting], ground, camera };
  }
  if (place === 'hanging') {
    const thing = placed(exhibit.thing, { scale, x: middle.x, y: middle.y + 1.55, z: -0.6 });
    const camera = standing([0, 1.22, -0.4], 0.98 * Math.max(1, ratio * 0.92), { above: 3 });
    return { thing: [...thing, ...desk(), ...light(-0.44), ...skirting], ground, camera };
  }
  const object = place === 'lying' ? placed(exhibit.thing, { lean: -78 }) : exhibit.thing;
  const thing = placed(grounded(placed(object, { scale })), { x: 0.12, y: 0.762, z: -0.28 });
  const camera = standing([0.02, 0.98, -0.3], 0.46 * Math.max(1, ratio * 0.9), { above: 9 });
  return { thing: [...thing, ...desk(), ...light(-0.36), ...skirting], ground, camera };
}
