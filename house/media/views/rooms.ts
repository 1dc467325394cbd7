import type { Brief, Exhibit } from '../exhibits';
import { standing } from '../studio/camera';
import { stuff } from '../studio/materials';
import { block } from '../studio/shapes';
import { boundsOf, grounded, placed, surface, type Thing } from '../studio/surfaces';
import { wood } from '../studio/woods';
import { lamp } from '../things/lamps';
import { table } from '../things/tables';
import { times, type Point } from '../studio/vectors';
import type { Shot } from './shot';

const paints = ['#5f7476', '#8c9a8a', '#a8917a', '#7a5a52', '#4d5f73', '#b3a894'];

/** A finer net where things stand, so that their shadows are crisp. */
const even = (
  material: ReturnType<typeof stuff>,
  place: (u: number, v: number) => readonly [number, number, number],
  scale: readonly [number, number],
): Thing => [surface(64, 48, material, place, (u, v) => [u * scale[0], v * scale[1]])];

/** Wall, skirting and boards, 7 metres wide. */
export const shell = (paint: string, isEvening: boolean): Thing => [
  ...even(stuff(paint), (u, v) => [(u - 0.5) * 7, v * 4, -0.6], [1, 1]),
  ...even(
    wood(isEvening ? 'walnut' : 'oak', 0.3),
    (u, v) => [(u - 0.5) * 7, 0, 9 - v * 9.6],
    [9, 6],
  ),
  ...placed(block(7, 0.14, 0.03, stuff(isEvening ? '#1d1f20' : '#e9e5da')), { z: -0.58 }),
];

type Setting = { thing: Thing; ground?: Thing; target: Point; reach: number; above: number };

/** On the floor: furniture, and carpets. */
function onFloor({ thing, place }: Exhibit, scale: number): Setting {
  const lying = place === 'lying';
  const set = placed(grounded(placed(thing, { scale, lean: lying ? -90 : 0 })), {
    z: lying ? 0.9 : 0.2,
  });
  const [wide, tall, deep] = boundsOf(set).size;
  const reach = Math.max(0.85, tall * 0.72, wide * 0.62, deep * 0.4);
  return { thing: set, target: [0, tall * 0.55, lying ? 0.5 : 0], reach, above: lying ? 24 : 5 };
}

/** On the wall over a table. */
function onWall({ thing }: Exhibit, scale: number, furniture: Thing): Setting {
  const [x, y] = times(boundsOf(thing).middle, -scale);
  const hung = placed(thing, { scale, x, y: y + 1.6, z: -0.6 });
  return { thing: [...hung, ...furniture], target: [0, 1.22, -0.4], reach: 0.98, above: 3 };
}

/** On the table, near the lamp. */
function onTable({ thing }: Exhibit, scale: number, furniture: Thing): Setting {
  const set = placed(grounded(placed(thing, { scale })), { x: 0.12, y: 0.762, z: -0.28 });
  const reach = Math.max(0.3, Math.max(...boundsOf(set).size) * 1.1);
  const target: Point = [0.12 - reach * 0.22, 0.74 + reach * 0.5, -0.3];
  return { thing: [...set, ...furniture], target, reach, above: 9 };
}

/** On a desk, looked at from close by. */
function onDesk({ thing, place }: Exhibit, scale: number): Setting {
  const lying = place === 'lying';
  const set = placed(grounded(placed(thing, { scale, lean: lying ? -86 : 0 })), { y: 0.76 });
  const { size, middle } = boundsOf(set);
  const reach = Math.max(...size) * (lying ? 0.62 : 0.85);
  const desk = surface(
    48,
    48,
    wood('walnut', 0.4),
    (u, v) => [(u - 0.5) * reach * 6, 0.76, (0.6 - v) * reach * 6],
    (u, v) => [v * 9, u * 3],
  );
  return { thing: set, ground: [desk], target: middle, reach, above: lying ? 50 : 20 };
}

/** The thing where it would live. */
export function inRoom(exhibit: Exhibit, brief: Brief, ratio: number): Shot {
  const { place, isFurniture, metres = place === 'hanging' ? 0.95 : 0.42 } = exhibit;
  const [wide, tall] = boundsOf(exhibit.thing).size;
  const scale = metres / Math.max(wide, tall);
  const plain = { ...brief, title: 'console mahogany table brass' };
  const furniture = [
    ...placed(table(plain).thing, { z: -0.32 }),
    ...placed(lamp(plain).thing, { x: -0.46, y: 0.76, z: -0.34, scale: 0.8 }),
  ];
  const set = isFurniture
    ? onFloor
    : place === 'hanging'
      ? onWall
      : metres < 0.25 || place === 'lying'
        ? onDesk
        : onTable;
  const { thing, ground = [], target, reach, above } = set(exhibit, scale, furniture);
  const walls = shell(brief.random.pick(paints), false);
  return {
    thing,
    ground: [...ground, ...walls],
    camera: standing(target, reach * Math.max(1, ratio * 0.9), { above }),
  };
}
