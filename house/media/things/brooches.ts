/*
 * Models a jewelled brooch as a swallow or a spray of flowers. The brief settles a main and a
 * small stone first, and both shapes are built from these. Flat outlines are filled with rows of
 * stones and edged with silver wire; the spray adds blossoms of single gems on gold stems. The
 * finished shape is tilted a little and shown lying down.
 */
import { told, type Brief, type Exhibit } from '../exhibits';
import { metals } from '../studio/materials';
import { pointsOf, tube } from '../studio/shapes';
import { placed, type Thing } from '../studio/surfaces';
import type { Point } from '../studio/vectors';
import { gem, type Stone } from './gems';

type Outline = readonly Point[];

/**
 * Counts the edges that cross a line running right from the point: an odd number means inside. In
 * a square from 0 to 1 the point 0.5, 0.5 meets only the right edge. Level edges fail the first
 * test, so the division never has 0 below it.
 */
const isInside = (outline: Outline, x: number, y: number) =>
  outline.reduce((inside, [ax, ay], index) => {
    const [bx, by] = outline[(index + 1) % outline.length]!;
    return ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax ? !inside : inside;
  }, false);

/** Covers a shape with small stones in rows like a honeycomb. */
function paved(outline: Outline, stone: Stone, size: number): Thing {
  // Stones in a row are two radii apart, odd rows are shifted by one, and rows follow at 1.74,
  // close to the root of 3, so neighbours just touch. Only a stone's centre is tested, so it may
  // reach under the wire. The size must be above 0 or the loops would not end.
  const stones: Thing[] = [];
  const xs = outline.map(([x]) => x);
  const ys = outline.map(([, y]) => y);
  let line = 0;
  for (let y = Math.min(...ys); y <= Math.max(...ys); y += size * 1.74, line++)
    for (let x = Math.min(...xs) + (line % 2 ? size : 0); x <= Math.max(...xs); x += size * 2)
      if (isInside(outline, x, y)) stones.push(gem(stone, { at: [x, y, 0.03], radius: size }));
  return [
    ...stones.flat(),
    ...tube(
      [...outline, outline[0]!].map(([x, y]): Point => [x, y, 0.015]),
      0.011,
      metals.silver,
      { sides: 6, steps: 3 },
    ),
  ];
}

const mirrored = (outline: Outline): Outline => outline.map(([x, y]) => [-x, y, 0]);

function swallow(main: Stone, small: Stone): Thing {
  const wing = pointsOf(
    '0.04 0.62, 0.16 0.75, 0.32 0.84, 0.54 0.87, 0.82 0.78, 0.62 0.75, 0.43 0.65, 0.27 0.51, 0.08 0.42',
  );
  const tail = pointsOf('0.01 0.34, 0.075 0.25, 0.13 0.09, 0.25 -0.17, 0.09 0.03, 0.015 0.15');
  const side = pointsOf('0 0.93, 0.055 0.9, 0.072 0.83, 0.058 0.76, 0.092 0.63, 0.08 0.44, 0 0.26');
  // Down the right side and back up the left. The mirrored half drops its two end points, which
  // lie on the axis and would otherwise appear twice.
  const body = [...side, ...mirrored(side).slice(1, -1).reverse()];
  return [
    ...paved(wing, small, 0.026),
    ...paved(mirrored(wing), small, 0.026),
    ...paved(tail, small, 0.024),
    ...paved(mirrored(tail), small, 0.024),
    ...placed(paved(body, main, 0.03), { z: 0.04 }),
    ...tube('0 0.93 0.06, 0 1 0.06', (part) => 0.018 * (1 - part) + 0.002, metals.gold),
    ...gem('ruby', { at: [0.035, 0.865, 0.1], radius: 0.016 }),
  ];
}

function spray(main: Stone, small: Stone, random: Brief['random']): Thing {
  const blossom = (x: number, y: number, size: number) => [
    ...Array.from({ length: 6 }, (_, index) => {
      // Six centres on a ring lie one `size` apart, so stones with a radius of 0.52 of it overlap
      // slightly and close the ring.
      const angle = (index / 6) * 2 * Math.PI;
      return gem(main, {
        at: [x + Math.sin(angle) * size, y + Math.cos(angle) * size, 0.08],
        radius: size * 0.52,
        cut: 'oval',
        up: [Math.sin(angle), Math.cos(angle), 0],
      });
    }).flat(),
    ...gem(small, { at: [x, y, 0.11], radius: size * 0.42 }),
  ];
  const leaf = pointsOf('0 0, 0.07 0.08, 0.08 0.19, 0 0.32, -0.08 0.19, -0.07 0.08');
  const heads = [
    [-0.2, 0.72],
    [0.05, 0.86],
    [0.25, 0.66],
  ] as const;
  // The stems of all three heads end in this one point.
  const foot: Point = [0.02, 0.02, 0.03];
  return [
    ...heads.flatMap(([x, y], index) => [
      ...blossom(x, y, 0.085 + (index === 1 ? 0.02 : 0) + random.next() * 0.01),
      ...tube([[x, y, 0.04], [x * 0.55, 0.42, 0.04], foot], 0.013, metals.gold, { sides: 8 }),
    ]),
    ...[
      [-0.06, 0.3, 52],
      [0.1, 0.34, -48],
      [-0.1, 0.14, 70],
      [0.12, 0.14, -66],
    ].flatMap(([x, y, roll]) => placed(paved(leaf, small, 0.024), { x, y, roll })),
    ...tube('-0.06 0.2 0.07, 0.02 0.16 0.09, 0.09 0.2 0.07', 0.018, metals.gold),
  ];
}

export function brooch(brief: Brief): Exhibit {
  const { random } = brief;
  const [main, small] = told<[Stone, Stone]>(brief, {
    sapphire: ['sapphire', 'diamond'],
    ruby: ['ruby', 'diamond'],
    emerald: ['emerald', 'diamond'],
    aquamarine: ['aquamarine', 'diamond'],
    spinel: ['spinel', 'pearl'],
    diamond: ['diamond', 'diamond'],
  });
  // The entries are functions, so only the chosen shape is built, and the swallow takes nothing
  // from the random.
  const thing = told(brief, {
    swallow: () => placed(swallow(main, small), { roll: -24 }),
    spray: () => placed(spray(main, small, random), { roll: 14 }),
  })();
  return { thing, place: 'lying', metres: 0.16, stand: { above: 0, fill: 0.72 } };
}
