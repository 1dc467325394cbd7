import { told, type Brief, type Exhibit } from '../exhibits';
import { metals } from '../studio/materials';
import { ball, curve, directionAt, tube, turned } from '../studio/shapes';
import { grounded, placed, type Thing } from '../studio/surfaces';
import { add, cross, times, type Point } from '../studio/vectors';
import { gem, type Cut, type Stone } from './gems';

/** The stone in the middle, those around it, and the metal. */
type Parure = { main: Stone; small: Stone; metal: (typeof metals)[keyof typeof metals] };

const parures: Record<string, Parure> = {
  sapphire: { main: 'sapphire', small: 'diamond', metal: metals.silver },
  ruby: { main: 'ruby', small: 'diamond', metal: metals.silver },
  emerald: { main: 'emerald', small: 'diamond', metal: metals.silver },
  aquamarine: { main: 'aquamarine', small: 'diamond', metal: metals.gold },
  spinel: { main: 'spinel', small: 'pearl', metal: metals.gold },
  diamond: { main: 'diamond', small: 'diamond', metal: metals.silver },
};

const cuts: readonly Cut[] = ['round', 'oval', 'cushion', 'emerald'];

const circle = (count: number, radius: number, draw: (at: Point, index: number) => Thing): Thing =>
  Array.from({ length: count }, (_, index) => {
    const angle = (index / count) * 2 * Math.PI;
    return draw([radius * Math.sin(angle), radius * Math.cos(angle), 0], index);
  }).flat();

/** A large stone, alone or in a wreath of small ones, with its table towards the viewer. */
function cluster({ main, small, metal }: Parure, radius: number, cut: Cut, wreath: number): Thing {
  const [wide, high] = cut === 'oval' || cut === 'emerald' ? [0.8, 1.08] : [1, 1];
  const bead = (2 * Math.PI * radius * 1.2) / (wreath || 1) / 2.05;
  const around = circle(wreath, radius + bead * 0.92, ([x, y]) =>
    gem(small, { at: [x * wide, y * high, 0], radius: bead }),
  );
  const prongs = circle(4, radius * 0.95, ([x, y]) => {
    const [px, py] = [(x - y) * 0.72 * wide, (x + y) * 0.72 * high];
    return ball([px, py, radius * 0.12], [radius * 0.09, radius * 0.09, radius * 0.12], metal, 8);
  });
  const basket = placed(
    turned(
      [
        [radius * 0.5, -radius * 0.7],
        [radius * (wreath ? 1.3 : 0.98), -0.002],
      ],
      metal,
      { sides: 24 },
    ),
    { lean: 90, scale: [wide, 1, high] },
  );
  return [...gem(main, { radius, cut }), ...around, ...prongs, ...basket];
}

export function ring(brief: Brief): Exhibit {
  const { random, title } = brief;
  const parure = told(brief, parures);
  const isCluster = title.includes('cluster') || random.chance(0.3);
  const radius = isCluster ? 0.17 : 0.2 + random.next() * 0.04;
  const head = cluster(parure, radius, random.pick(cuts), isCluster ? random.between(12, 16) : 0);
  const hoop = circleOf(0.42, 64);
  const band = tube(hoop, (part) => 0.03 + 0.022 * Math.abs(part - 0.5) * 2, parure.metal, {
    sides: 12,
    steps: 1,
    flat: 1.5,
  });
  const shoulders = isCluster
    ? []
    : [-1, 1].flatMap((side) =>
        [0.4, 0.56, 0.71].flatMap((angle, index) => {
          const facing: Point = [side * Math.sin(angle), Math.cos(angle), 0];
          return gem(parure.small, {
            at: times(facing, 0.455),
            radius: 0.052 - index * 0.006,
            facing,
            up: [0, 0, 1],
          });
        }),
      );
  const top = placed(head, { lean: -90, y: 0.42 + radius * 0.68 });
  return {
    thing: grounded(
      placed([...band, ...top, ...shoulders], { lean: 38, turn: random.pick([-24, 24]) }),
    ),
    place: 'standing',
    metres: 0.14,
    stand: { above: 24, fill: 0.66 },
  };
}

/** A round wire, open where nobody looks. */
const circleOf = (radius: number, steps: number): Point[] =>
  Array.from({ length: steps + 1 }, (_, index) => {
    const angle = (index / steps) * 2 * Math.PI;
    return [radius * Math.sin(angle), radius * Math.cos(angle), 0];
  });

/** Stones in a row along a line, the largest in the middle. */
function row(
  line: (part: number) => Point,
  sizes: readonly number[],
  stone: (index: number) => [Stone, Cut],
) {
  const whole = sizes.reduce((sum, size) => sum + size, 0);
  let way = 0;
  return sizes.flatMap((size, index) => {
    const part = (way + size / 2) / whole;
    way += size;
    const along = directionAt(line, part);
    const [kind, cut] = stone(index);
    return gem(kind, { at: line(part), radius: size / 2, cut, up: cross([0, 0, 1], along) });
  });
}

export function necklace(brief: Brief): Exhibit {
  const { random, title } = brief;
  const parure = told(brief, parures);
  const isRiver = title.includes('riviere');
  const line = curve(
    '-0.3 0.98 0.05, -0.42 0.7 0.05, -0.38 0.34 0.05, 0 0.1 0.05, 0.38 0.34 0.05, 0.42 0.7 0.05, 0.3 0.98 0.05',
  );
  const count = isRiver ? 45 : 47;
  const cut = random.pick(['round', 'oval', 'cushion'] as const);
  const graded = (index: number) => 1 - Math.abs(index - (count - 1) / 2) / (count / 2);
  const sizes = Array.from({ length: count }, (_, index) => {
    const swell = 0.5 + 0.75 * graded(index) ** 1.6;
    return isRiver || index % 2 ? swell : swell * 0.5;
  });
  const total = sizes.reduce((sum, size) => sum + size, 0);
  const length = 2.26 / total;
  const stones = row(
    line,
    sizes.map((size) => size * length),
    (index) =>
      isRiver
        ? [parure.main, 'round']
        : index % 2
          ? [graded(index) > 0.25 ? parure.main : parure.small, cut]
          : [parure.small, 'round'],
  );
  const chain = tube(
    Array.from({ length: 25 }, (_, index) => add(line(index / 24), [0, 0, -0.03])),
    0.008,
    parure.metal,
    { sides: 6, steps: 2 },
  );
  const drop = isRiver
    ? []
    : placed(cluster(parure, 0.07, random.pick(['pear', 'oval', 'emerald'] as const), 0), {
        y: -0.045,
        z: 0.06,
      });
  return {
    thing: [...stones, ...chain, ...drop],
    place: 'lying',
    focus: [0.5, 0.14],
    metres: 0.14,
    stand: { above: 0, fill: 0.82 },
  };
}

export function earrings(brief: Brief): Exhibit {
  const { random } = brief;
  const parure = told(brief, parures);
  const cut = random.pick(['pear', 'oval', 'emerald', 'round'] as const);
  const links = random.between(1, 4);
  const size = 0.15 + random.next() * 0.03;
  const wreath = random.chance(0.6) ? 18 : 0;
  const one: Thing = [
    ...placed(
      cluster(
        { ...parure, main: parure.small === 'pearl' ? parure.main : 'diamond' },
        0.075,
        'round',
        10,
      ),
      {
        y: 0.88,
      },
    ),
    ...Array.from({ length: links }, (_, index) =>
      gem(parure.small, { at: [0, 0.73 - index * 0.075, 0], radius: 0.034 }),
    ).flat(),
    ...placed(cluster(parure, size, cut, wreath), {
      y: 0.73 - links * 0.075 - size * (wreath ? 1.36 : 1.1),
    }),
  ];
  const pair = [-1, 1].flatMap((side) => placed(one, { x: side * 0.29, roll: side * -4, z: 0.1 }));
  return {
    thing: pair,
    place: 'lying',
    focus: [0.24, 0.5],
    metres: 0.14,
    stand: { above: 0, fill: 0.72 },
  };
}

export function bracelet(brief: Brief): Exhibit {
  const { random } = brief;
  const parure = told(brief, parures);
  const count = random.pick([22, 26, 30]);
  const cut = random.pick(cuts);
  const rows = random.pick([1, 1, 3]);
  const link = (2 * Math.PI * 0.5) / count / 2.06;
  const links = Array.from({ length: count }, (_, index) => {
    const angle = (index / count) * 2 * Math.PI;
    const facing: Point = [Math.sin(angle), 0, Math.cos(angle)];
    const main = rows === 3 || index % 2 === 0;
    return Array.from({ length: rows }, (_, line) => {
      const middle = line === (rows - 1) / 2;
      return gem(middle && main ? parure.main : parure.small, {
        at: add(times(facing, 0.5), [0, (line - (rows - 1) / 2) * link * 1.9, 0]),
        radius: link * (middle ? 1 : 0.85),
        cut: middle ? cut : 'round',
        facing,
      });
    }).flat();
  }).flat();
  const high = link * rows;
  const back = turned(
    [
      [0.485, -high],
      [0.495, -high],
      [0.495, -high],
      [0.495, high],
      [0.495, high],
      [0.485, high],
      [0.485, high],
      [0.485, -high],
    ],
    parure.metal,
    { sides: 72, steps: 1 },
  );
  return {
    thing: placed([...links, ...back], { y: high * 1.1 }),
    place: 'standing',
    focus: [0.5, 0.5, 1],
    metres: 0.14,
    stand: { above: 32, beside: 10, fill: 0.78 },
  };
}
