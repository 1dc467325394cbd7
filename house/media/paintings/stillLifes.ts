import { told, type Brief } from '../exhibits';
import { glazed, metal, stuff, type Material } from '../studio/materials';
import { ball, block, curve, pointsOf, tube, turned } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';

import { wood } from '../studio/woods';

/** A fruit turned on the wheel, a little crooked, with its stalk. */
function fruit(outline: string, color: Material, stalk = 0.05): Thing {
  const [, top] = pointsOf(outline).at(-1)!;
  return [
    ...turned(outline, color, { sides: 20, steps: 3 }),
    ...tube(
      [
        [0, top - 0.01, 0],
        [0.012, top + stalk, 0.01],
      ],
      0.006,
      stuff('#4a3420'),
      { sides: 6, steps: 2 },
    ),
  ];
}

const skinOf = (color: string) => stuff(color, { gloss: 0.5, mirror: 0.05 });

const pear = (color: string) =>
  fruit('0 0, 0.07 0.01, 0.12 0.08, 0.105 0.17, 0.055 0.25, 0.04 0.3, 0 0.315', skinOf(color));
const quince = (color: string) =>
  fruit('0 0.01, 0.06 0, 0.125 0.08, 0.12 0.16, 0.06 0.225, 0 0.215', skinOf(color), 0.03);
const lemon = (color: string) =>
  placed(
    fruit(
      '0 -0.02, 0.02 -0.01, 0.045 0.015, 0.085 0.07, 0.085 0.12, 0.045 0.18, 0.02 0.2, 0 0.215',
      skinOf(color),
      0.001,
    ),
    { roll: 78, y: 0.085 },
  );

const pewter = metal('#8f9490', 0.5);

const jug = (material: Material): Thing => [
  ...turned(
    '0.13 0, 0.14 0.02, 0.1 0.06, 0.17 0.2, 0.165 0.3, 0.09 0.44, 0.085 0.52, 0.12 0.6',
    material,
    { sides: 32 },
  ),
  ...tube('0.1 0.56 0, 0.24 0.54 0, 0.26 0.4 0, 0.16 0.26 0', 0.018, material),
  ...placed(
    turned('0.1 0, 0.11 0.02, 0.05 0.06, 0.02 0.08, 0.03 0.11, 0 0.12', material, { sides: 24 }),
    { y: 0.6 },
  ),
];

/** White linen that falls over the table's edge. */
const cloth = (wide: number): Thing => [
  surface(44, 30, stuff('#ece6d8'), (u, v) => {
    const x = (u - 0.5) * wide;
    const fold = 0.012 * Math.sin(x * 19 + v * 3) + 0.008 * Math.sin(x * 41);
    const way = (1 - v) * 0.62;
    const [over, y] =
      way < 0.5 ? [way, 0.008 + Math.abs(fold) * 0.8] : [0.5 + fold * 1.6 + 0.02, 0.5 - way + fold];
    return [x + 0.05 * way, y, over - 0.16];
  }),
];

function tulip(color: string, [x, y]: readonly [number, number], lean: number): Thing {
  const petal = stuff(color, { gloss: 0.25, glow: 0.06 });
  const cup = turned('0.01 0, 0.05 0.03, 0.062 0.08, 0.045 0.14, 0.03 0.165', petal, {
    sides: 24,
    wave: (angle, height) => 1 + 0.14 * height * Math.cos(angle * 3),
  });
  return [
    ...placed(cup, { x, y, roll: lean }),
    ...tube(
      [
        [0, 0.3, 0],
        [x * 0.6, (0.3 + y) / 2 + 0.06, 0],
        [x, y, 0],
      ],
      0.008,
      stuff('#4f7040'),
      { sides: 6 },
    ),
  ];
}

const leaf = (x: number, y: number, reach: number): Thing => {
  const line = curve([
    [0, 0.3, 0.03],
    [x * 0.5, y, 0.06],
    [x, y - reach, 0.08],
  ]);
  return [
    surface(4, 12, stuff('#47693c'), (u, v) => {
      const [px, py, pz] = line(v);
      const wide = 0.035 * Math.sin(Math.PI * Math.min(1, v + 0.08));
      return [px + (u - 0.5) * wide * 0.8, py + (u - 0.5) * wide * 2, pz];
    }),
  ];
};

const oyster = (turn: number): Thing =>
  placed(
    [
      ...turned('0 0, 0.09 0.012, 0.12 0.035', stuff('#6f6a60'), {
        sides: 28,
        wave: (angle) => 1 + 0.12 * Math.sin(angle * 5) + 0.2 * Math.cos(angle),
      }),
      ...turned('0.115 0.034, 0.08 0.02, 0 0.014', glazed('#cfd0c8', 0.8), {
        sides: 28,
        wave: (angle) => 1 + 0.12 * Math.sin(angle * 5) + 0.2 * Math.cos(angle),
      }),
      ...ball([0, 0.026, 0.01], [0.055, 0.014, 0.065], glazed('#b9b4a0', 0.8), 14),
    ],
    { turn, lean: 8 },
  );

const tables: Record<string, (brief: Brief) => Thing> = {
  pears: () => [
    ...placed(jug(pewter), { x: -0.22, z: -0.12 }),
    ...placed(pear('#b9a03c'), { x: 0.1, z: 0.02, roll: -6 }),
    ...placed(pear('#a8923a'), { x: 0.34, z: -0.06, roll: 12 }),
    ...placed(pear('#b5692f'), { x: 0.24, y: 0.1, z: 0.2, roll: 82 }),
    ...placed(ball([0, 0.05, 0], [0.05, 0.05, 0.05], skinOf('#5b1f2c'), 14), { x: -0.02, z: 0.26 }),
  ],
  lemons: () => [
    ...cloth(1.25),
    ...placed(turned('0.09 0, 0.1 0.015, 0.22 0.03, 0.27 0.055', pewter, { sides: 40 }), {
      x: -0.02,
      y: 0.02,
    }),
    ...placed(lemon('#e0bd33'), { x: 0.04, y: 0.07, turn: 20 }),
    ...placed(lemon('#d8b02c'), { x: -0.06, y: 0.07, z: 0.1, turn: -50 }),
    ...placed(lemon('#e6c84a'), { x: 0.02, y: 0.2, z: 0.04, turn: 70 }),
    ...placed(lemon('#dcb838'), { x: 0.4, y: 0.02, z: 0.12, turn: -20 }),
    ...placed(
      turned(
        '0.07 0, 0.07 0.01, 0.012 0.02, 0.012 0.16, 0.06 0.2, 0.08 0.32, 0.065 0.44',
        glazed('#5f6b52'),
        { sides: 28 },
      ),
      { x: -0.4, y: 0.02, z: -0.1 },
    ),
  ],
  tulips: ({ random }) => {
    const colors = ['#c43a2c', '#e8b63c', '#e9ddc9', '#a5284a', '#d9673a'];
    const heads = [
      [-0.3, 0.62, 30],
      [-0.14, 0.82, 12],
      [0.04, 0.92, -4],
      [0.2, 0.78, -16],
      [0.34, 0.58, -36],
      [0.05, 0.66, 6],
      [-0.08, 0.56, 20],
    ] as const;
    return [
      ...turned(
        '0.09 0, 0.1 0.02, 0.13 0.1, 0.12 0.2, 0.07 0.28, 0.09 0.34',
        glazed('#7fa3a0', 0.98),
        { sides: 36 },
      ),
      ...heads.flatMap(([x, y, lean], index) =>
        placed(tulip(colors[(index + random.between(0, 1)) % colors.length]!, [x, y], lean), {
          z: (index % 3) * 0.07 - 0.05,
        }),
      ),
      ...leaf(-0.36, 0.52, 0.16),
      ...leaf(0.34, 0.5, 0.2),
      ...leaf(-0.2, 0.6, 0.02),
      ...leaf(0.22, 0.64, 0.06),
      ...placed(tulip('#c43a2c', [0, 0], 0).slice(0, 1), { x: 0.36, y: 0.05, z: 0.2, roll: 96 }),
    ];
  },
  oysters: () => [
    ...placed(turned('0.12 0, 0.24 0.012, 0.31 0.035', pewter, { sides: 40 }), { x: -0.16 }),
    ...[0, 1, 2, 3, 4].flatMap((index) =>
      placed(oyster(index * 70), {
        x: -0.16 + 0.17 * Math.sin(index * 1.257),
        y: 0.035,
        z: 0.16 * Math.cos(index * 1.257),
      }),
    ),
    ...placed(ball([0, 0.1, 0], [0.2, 0.11, 0.13], stuff('#b5763a', { gloss: 0.25 }), 24), {
      x: 0.32,
      z: -0.1,
      turn: 24,
    }),
    ...placed(ball([0, 0.04, 0], [0.2, 0.01, 0.016], metal('#c9ccca', 0.9), 16), {
      x: 0.22,
      z: 0.26,
      turn: 24,
    }),
    ...placed(tube('0 0.04 0, 0.17 0.04 0', 0.018, wood('ebony', 0.6), { steps: 2 }), {
      x: 0.4,
      z: 0.18,
      turn: 24,
    }),
    ...placed(
      turned(
        '0.07 0, 0.07 0.01, 0.014 0.03, 0.02 0.12, 0.07 0.17, 0.085 0.3, 0.075 0.38',
        glazed('#8c8a4c'),
        { sides: 28 },
      ),
      { x: 0.06, z: -0.3 },
    ),
  ],
  quinces: () => [
    ...[
      [-0.36, 0, '#c9a63a'],
      [-0.1, 0.06, '#d3b548'],
      [0.17, -0.02, '#bf9a34'],
    ].flatMap(([x, z, color]) =>
      placed(quince(color as string), { x: x as number, z: z as number }),
    ),
    ...placed(quince('#cfae42'), { x: 0.42, y: 0.1, z: 0.06, roll: 64 }),
    ...placed(quince('#c4a03a'), { x: 0.03, y: 0.19, z: 0.01, roll: -14 }),
    ...[
      [-0.5, 40],
      [0.3, -30],
      [0.56, -60],
    ].flatMap(([x, turn]) =>
      placed(ball([0, 0.02, 0], [0.09, 0.012, 0.045], stuff('#4f6236'), 12), {
        x: x!,
        z: 0.15,
        turn: turn!,
      }),
    ),
  ],
};

/** The ledge on which all of it stands. */
export const ledge = (material = '#5b4634'): Thing =>
  placed(block(1.9, 0.3, 0.95, stuff(material, { gloss: 0.2 }), 0.02), { y: -0.3, z: -0.02 });

export const stillLifeOf = (brief: Brief): Thing => told(brief, tables)(brief);
