/*
 * Builds a still life as a list of surfaces from turned outlines, tubes, balls and bent sheets.
 * Small builders each make a thing around its own origin, and a table sets them out with x to the
 * right, y up and z towards the viewer. Told gets the brief and the tables, and the builder it
 * returns is called with that same brief, from which the tulips draw their random numbers. Tables
 * are functions, so their things are built only when one is called.
 */
import { told, type Brief } from '../exhibits';
import { glazed, metal, stuff, type Material } from '../studio/materials';
import { ball, block, curve, disc, pointsOf, tube, turned } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';

import { wood } from '../studio/woods';

/** A fruit turned on the wheel, a little crooked, with its stalk. */
function fruit(outline: string, color: Material, stalk = 0.05): Thing {
  // The outline runs from foot to tip, so its last point gives the height for the stalk. The stalk
  // starts 0.01 lower to leave no gap: on a pear it runs from 0.305 to 0.365.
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

const pewter = metal('#8f9490', 0.5);

const skinOf = (color: string) => stuff(color, { gloss: 0.5, mirror: 0.05 });

const pear = (color: string) =>
  fruit('0 0, 0.07 0.01, 0.12 0.08, 0.105 0.17, 0.055 0.25, 0.04 0.3, 0 0.315', skinOf(color));
/**
 * The outline ends at 0.215, below its shoulder at 0.225, which leaves a hollow for the short
 * stalk.
 */
const quince = (color: string) =>
  fruit('0 0.01, 0.06 0, 0.125 0.08, 0.12 0.16, 0.06 0.225, 0 0.215', skinOf(color), 0.03);
/** Lies on its side, its point to the right. */
const lemon = (color: string) =>
  placed(
    turned(
      '0 0, 0.022 0.006, 0.05 0.03, 0.086 0.09, 0.088 0.14, 0.06 0.2, 0.028 0.232, 0.02 0.252, 0 0.262',
      skinOf(color),
      { sides: 32 },
    ),
    { roll: -84, x: -0.13, y: 0.088 },
  );

/** Stands on its edge and shows the cut: pale pith around nine wedges of flesh. */
const halfLemon = (color: string): Thing => {
  const flesh = stuff('#f0cf4e', { gloss: 0.7, glow: 0.1 });
  const wedge = (index: number) =>
    surface(6, 6, flesh, (u, v) => {
      // Each wedge has 40 degrees of the circle but fills 80 percent of them: the first runs from
      // 4 to 36 degrees, and the 8 degrees before the next stay pith.
      const angle = ((index + 0.5 + (u - 0.5) * 0.8) / 9) * 2 * Math.PI;
      const out = 0.014 + v * 0.06;
      return [out * Math.sin(angle), out * Math.cos(angle), 0.004];
    });
  // The rind is 0.11 deep, so once tipped over and moved back by as much, its open rim meets the
  // pith. The flesh lies 0.004 in front of the pith, or the two would compete for the same pixels.
  // Raising it all by the radius sets the lowest edge on the table.
  return placed(
    [
      ...placed(turned('0 0, 0.022 0.006, 0.05 0.03, 0.084 0.086, 0.088 0.11', skinOf(color)), {
        lean: 90,
        z: -0.11,
      }),
      ...disc(0.088, stuff('#f4ebc8')),
      ...Array.from({ length: 9 }, (_, index) => wedge(index)),
    ],
    { y: 0.088 },
  );
};

/**
 * Drawn for a radius of 1 and then scaled, so height grows with breadth: a dish of 0.3 has its rim
 * at 0.027.
 */
const dish = (radius: number): Thing =>
  placed(
    [
      ...turned('0.7 0, 1 0.08, 1 0.09', pewter, { sides: 40 }),
      ...turned('1 0.09, 0.78 0.075, 0.78 0.075, 0.7 0.015, 0.6 0.01, 0 0.01', pewter, {
        sides: 40,
      }),
    ],
    { scale: radius },
  );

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
    // Up to 0.5 from the back edge the cloth lies flat, and the absolute value keeps its folds
    // from dipping into the table. The last 0.12 hangs, where the fold sways it forwards and back
    // instead: at a way of 0.6, y is about -0.1.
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
  // The cup has to stay first, because the tulips table cuts its fallen blossom from this list
  // with slice(0, 1).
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
      // The added 0.08 gives the base some breadth. The limit of 1 holds the width at zero from v
      // 0.92 on; without it the sine would turn negative and the sides would cross at the tip.
      const wide = 0.035 * Math.sin(Math.PI * Math.min(1, v + 0.08));
      return [px + (u - 0.5) * wide * 0.8, py + (u - 0.5) * wide * 2, pz];
    }),
  ];
};

/** Opened: a rough shell, dark pearl within, and the flesh in its frill towards the hinge. */
const oyster = (turn: number): Thing => {
  // Every layer shares this wave, so edges still meet where one outline starts at the last point
  // of another. It stretches the radius to 1.32 at angle 0 and shrinks it to 0.68 opposite.
  const drop = (angle: number) => 1 + 0.07 * Math.sin(angle * 5) + 0.32 * Math.cos(angle);
  const layer = (outline: string, material: Material) =>
    turned(outline, material, { sides: 28, wave: drop });
  return placed(
    [
      ...layer('0.06 0, 0.11 0.02, 0.124 0.042', stuff('#4d483f')),
      ...layer('0.124 0.042, 0.106 0.044', stuff('#8a8373')),
      ...layer('0.106 0.044, 0.08 0.026, 0 0.02', glazed('#7f8684', 0.9)),
      ...layer('0.078 0.03, 0.064 0.038', stuff('#3f3e38', { gloss: 0.6 })),
      ...layer('0.064 0.036, 0.05 0.05, 0 0.054', glazed('#bdb9a4', 0.95)),
    ],
    { turn, lean: 10 },
  );
};

/** Bread that was cut across before it went into the oven. */
const loaf: Thing = [
  ...ball([0, 0.09, 0], [0.21, 0.1, 0.13], stuff('#8f5c2c', { gloss: 0.2 }), 24),
  ...[-0.09, 0, 0.08].flatMap((x) =>
    placed(ball([0, 0, 0], [0.013, 0.012, 0.055], stuff('#d9b47c'), 12), {
      x,
      y: 0.177 - Math.abs(x) * 0.08,
      z: 0.05,
      lean: 32,
      turn: 35,
    }),
  ),
];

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
    ...placed(dish(0.3), { x: 0.02, y: 0.02 }),
    ...placed(lemon('#e0bd33'), { x: -0.08, y: 0.035, z: -0.06, turn: 14 }),
    ...placed(lemon('#d8b02c'), { x: 0.16, y: 0.035, z: -0.04, turn: -24 }),
    ...placed(halfLemon('#e6c84a'), { x: 0.03, y: 0.035, z: 0.12, turn: -8, lean: -8 }),
    ...placed(lemon('#dcb838'), { x: 0.44, y: 0.02, z: 0.12, turn: 20 }),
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
    // Place of each blossom and its lean in degrees, positive to the left, so the outermost heads
    // bend outwards.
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
  // A step of 1.257 radians is a fifth of a circle, which spaces the oysters evenly. The knife is
  // two pieces with the same turn: its blade reaches 0.2 from its middle and so ends near x 0.40
  // and z 0.18, where the handle starts. Move or turn both together.
  oysters: () => [
    ...placed(dish(0.31), { x: -0.16 }),
    ...[0, 1, 2, 3, 4].flatMap((index) =>
      placed(oyster(index * 70), {
        x: -0.16 + 0.17 * Math.sin(index * 1.257),
        y: 0.035,
        z: 0.16 * Math.cos(index * 1.257),
      }),
    ),
    ...placed(loaf, { x: 0.32, z: -0.1, turn: 24 }),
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
  // The row stands about 0.26 apart, just over a quince's breadth of 0.25. The last fruit sits at
  // x 0.03, over the gap between the second and third.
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
