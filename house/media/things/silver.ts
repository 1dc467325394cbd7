/*
 * Builds two or four matching candlesticks as one exhibit. A stick is three turned profiles that
 * meet at heights 0.08 and 0.74, so a new stem has to start and end there. Foot and stem are
 * picked once, before the stick is copied to its places, which keeps the set alike.
 */
import { told, type Brief, type Exhibit } from '../exhibits';
import { metal, metals } from '../studio/materials';
import { turned } from '../studio/shapes';
import { placed, type Thing } from '../studio/surfaces';

/** Stems between foot and socket; a point given twice is an edge. */
const stems: readonly string[] = [
  '0.06 0.08, 0.045 0.13, 0.085 0.19, 0.085 0.21, 0.085 0.21, 0.04 0.25, 0.055 0.42, 0.1 0.6, 0.1 0.62, 0.1 0.62, 0.05 0.66, 0.045 0.7, 0.075 0.74',
  '0.05 0.08, 0.09 0.15, 0.04 0.23, 0.045 0.3, 0.1 0.42, 0.06 0.54, 0.04 0.62, 0.08 0.66, 0.05 0.7, 0.075 0.74',
  '0.07 0.08, 0.06 0.1, 0.06 0.1, 0.05 0.62, 0.05 0.62, 0.09 0.64, 0.095 0.68, 0.095 0.68, 0.05 0.7, 0.07 0.74',
];

/**
 * Factors on the foot's radius by angle: round, eight slight lobes, or a rounded square, which
 * gives 1 at angle 0 and about 1.26 at 45 degrees.
 */
const feet: readonly ((angle: number) => number)[] = [
  () => 1,
  (angle) => 1 + 0.05 * Math.abs(Math.cos(angle * 4)),
  (angle) => (Math.abs(Math.cos(angle)) ** 6 + Math.abs(Math.sin(angle)) ** 6) ** (-1 / 6),
];

export function candlesticks(brief: Brief): Exhibit {
  const { random, title } = brief;
  const silver = told(brief, {
    'silver-gilt': metal('#f0c878', 0.88),
    'cast-silver': metals.silver,
    silver: metals.silver,
  });
  const foot = random.pick(feet);
  const one: Thing = [
    ...turned(
      '0.2 0, 0.205 0.015, 0.205 0.015, 0.19 0.03, 0.15 0.035, 0.12 0.055, 0.06 0.08',
      silver,
      {
        // Fades the foot's outline into a round one: a factor of 1.26 is 1.13 at height 0.5 and 1
        // at height 1, where the round stem takes over.
        wave: (angle, height) => 1 + (foot(angle) - 1) * (1 - height),
        sides: 64,
        steps: 3,
      },
    ),
    ...turned(random.pick(stems), silver, { steps: 4 }),
    ...turned(
      '0.075 0.74, 0.08 0.79, 0.065 0.83, 0.07 0.86, 0.105 0.88, 0.105 0.895, 0.105 0.895, 0.045 0.9, 0.045 0.9, 0.04 0.84',
      silver,
      { steps: 3 },
    ),
  ];
  const places: readonly (readonly [number, number])[] =
    title.includes('four') || title.includes('long-table')
      ? [
          [-0.62, -0.25],
          [-0.2, 0.1],
          [0.24, -0.25],
          [0.66, 0.1],
        ]
      : [
          [-0.27, -0.1],
          [0.27, 0.12],
        ];
  return {
    thing: places.flatMap(([x, z]) => placed(one, { x, z, turn: 45 })),
    place: 'standing',
    focus: [0.22, 0.7],
    stand: { above: 10, fill: 0.74 },
  };
}
