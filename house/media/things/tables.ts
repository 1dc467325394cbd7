/*
 * Builds a console, writing or pembroke table from blocks, legs and drawers. Wood, leg and table
 * kind are chosen first, and the leg is built once and copied to four corners. Woods and table
 * kinds are stored as functions, so only the chosen one is made and only its random draws happen.
 * Heights are written out part by part, so a change to one means moving those that rest on it.
 */
import { told, type Brief, type Exhibit } from '../exhibits';
import { metals, stuff, type Material } from '../studio/materials';
import { ball, block, tube, turned } from '../studio/shapes';
import { placed, type Thing } from '../studio/surfaces';
import { gilt, wood } from '../studio/woods';

export const cabinetWoods: Record<string, () => Material> = {
  mahogany: () => wood('mahogany'),
  walnut: () => wood('walnut'),
  satinwood: () => wood('satinwood'),
  oak: () => wood('oak'),
  giltwood: () => gilt,
};

/** A drop handle of brass with its two roses. */
const handle = (wide = 0.09): Thing => [
  ...tube(
    [
      [-wide / 2, 0, 0.012],
      [-wide * 0.4, -0.03, 0.024],
      [wide * 0.4, -0.03, 0.024],
      [wide / 2, 0, 0.012],
    ],
    0.005,
    metals.brass,
    { sides: 6, steps: 4 },
  ),
  ...[-1, 1].flatMap((side) =>
    ball([(side * wide) / 2, 0, 0.006], [0.012, 0.012, 0.012], metals.brass, 10),
  ),
];

/** A drawer's front, with a line of pale inlay around it and its handles. */
export function drawer(width: number, height: number, material: Material, handles: number): Thing {
  const inlay = stuff('#d9b77c', { gloss: 0.4 });
  const [w, h] = [width * 0.93, height * 0.8];
  // Takes the middle of a strip and shifts it down by half its height, since a block stands on its
  // base. The drawer's face is at z 0.012, and a strip reaches from 0.011 to 0.015, partly sunk
  // and partly proud.
  const line = (x: number, y: number, wide: number, high: number) =>
    placed(block(wide, high, 0.004, inlay, 0.001), { x, y: y - high / 2, z: 0.013 });
  // The whole front is centred on the origin. The handle formula is balanced for two, at 0.28 of
  // the width on either side, and a single one is put at the middle.
  return [
    ...placed(block(width * 0.985, height * 0.93, 0.024, material, 0.006), {
      y: (-height * 0.93) / 2,
    }),
    ...line(0, h / 2, w, 0.005),
    ...line(0, -h / 2, w, 0.005),
    ...line(-w / 2, 0, 0.005, h),
    ...line(w / 2, 0, 0.005, h),
    ...Array.from({ length: handles }, (_, index) =>
      placed(handle(Math.min(0.09, width * 0.3)), {
        x: handles === 1 ? 0 : (index - 0.5) * width * 0.56,
        y: 0.012,
        z: 0.014,
      }),
    ).flat(),
  ];
}

/**
 * A leg stands on y 0, reaches up to height and is centred near the origin, so that atCorners can
 * move and turn it.
 */
type Leg = (height: number, material: Material) => Thing;

/**
 * Functions given to tube set the radius along its length. The bent leg thins from 0.042 and gains
 * 0.012 past 0.9 for its foot, ending at 0.028.
 */
const legs: readonly Leg[] = [
  // Square and tapering, with a spade foot.
  (height, material) => [
    ...placed(block(1, 1, 1, material, 0.03), { scale: [0.045, 0.1, 0.045], y: height - 0.1 }),
    ...tube(
      [
        [0, height - 0.09, 0],
        [0, 0.05, 0],
      ],
      (part) => 0.031 - part * 0.014,
      material,
      { sides: 4, steps: 2 },
    ),
    ...placed(block(0.036, 0.055, 0.036, material, 0.006), {}),
  ],
  // Turned and fluted.
  (height, material) =>
    turned(
      [
        [0.016, 0],
        [0.022, 0.03],
        [0.014, 0.06],
        [0.014, 0.06],
        [0.026, height * 0.72],
        [0.026, height * 0.72],
        [0.032, height * 0.75],
        [0.024, height * 0.8],
        [0.024, height * 0.8],
        [0.034, height * 0.84],
        [0.034, height],
      ],
      material,
      {
        sides: 32,
        steps: 3,
        // Eight ridges change the radius by up to 8 percent between 0.1 and 0.7 only, so foot and
        // top stay round. With 32 sides each ridge gets four.
        wave: (angle, at) => 1 + (at > 0.1 && at < 0.7 ? 0.08 * Math.cos(angle * 8) : 0),
      },
    ),
  // Bent like a knee, on a round foot.
  (height, material) =>
    tube(
      [
        [0, height, 0],
        [0.035, height * 0.84, 0.035],
        [0.012, height * 0.5, 0.012],
        [-0.006, height * 0.16, -0.006],
        [0.03, 0.012, 0.03],
      ],
      (part) => 0.042 - part * 0.026 + (part > 0.9 ? 0.012 : 0),
      material,
      { sides: 12 },
    ),
];

/**
 * The bent leg's knee points to positive x and z. The turns of 0, 90, -90 and 180 make it point
 * outward at its own corner.
 */
const atCorners = (width: number, depth: number, leg: Thing) =>
  [-1, 1].flatMap((x) =>
    [-1, 1].flatMap((z) =>
      placed(leg, {
        x: (x * width) / 2,
        z: (z * depth) / 2,
        turn: x > 0 ? (z > 0 ? 0 : 90) : z > 0 ? -90 : 180,
      }),
    ),
  );

export function table(brief: Brief): Exhibit {
  const { random } = brief;
  const material = told(brief, cabinetWoods)();
  const leg = random.pick(legs)(0.62, material);
  const marble = stuff(random.pick(['#e8e4dc', '#7f8f86', '#c9a58f']), { gloss: 0.8 });
  const thing = told<() => Thing>(brief, {
    console: () => [
      ...placed(block(1.24, 0.032, 0.42, random.chance(0.6) ? marble : material, 0.012), {
        y: 0.73,
      }),
      ...placed(block(1.16, 0.1, 0.37, material), { y: 0.63 }),
      ...placed(block(0.4, 0.13, 0.38, material, 0.01), { y: 0.6 }),
      ...ball([0, 0.665, 0.2], [0.05, 0.045, 0.02], gilt, 16),
      ...atCorners(1.08, 0.3, leg),
    ],
    // The frame reaches 0.61 + 0.13 = 0.74, where the top begins. The top ends at 0.774, and the
    // writing surface starts at 0.773, sunk by 0.001 so that no gap shows.
    writing: () => [
      ...placed(block(1.3, 0.034, 0.66, material, 0.012), { y: 0.74 }),
      ...placed(
        block(
          1.2,
          0.004,
          0.56,
          stuff(random.pick(['#2f4f3a', '#5b1f1f', '#22314f']), { gloss: 0.35 }),
          0.001,
        ),
        { y: 0.773 },
      ),
      ...placed(block(1.22, 0.13, 0.58, material), { y: 0.61 }),
      ...[-0.4, 0, 0.4].flatMap((x) =>
        placed(drawer(0.39, 0.12, material, 1), { x, y: 0.675, z: 0.29 }),
      ),
      ...atCorners(1.14, 0.5, leg),
    ],
    // Each leaf is 0.3 wide and centred at 0.455, so its inner edge, near 0.305, is tucked under
    // the top's edge at 0.31. The roll changes sign with the side, so the leaves tilt opposite
    // ways.
    pembroke: () => [
      ...placed(block(0.62, 0.024, 0.72, material, 0.01), { y: 0.74 }),
      ...[-1, 1].flatMap((side) =>
        placed(block(0.3, 0.02, 0.7, material, 0.01), {
          x: side * 0.455,
          y: 0.735,
          roll: side * -9,
        }),
      ),
      ...placed(block(0.56, 0.13, 0.6, material), { y: 0.61 }),
      ...placed(drawer(0.5, 0.12, material, 1), { y: 0.675, z: 0.3 }),
      ...atCorners(0.5, 0.54, leg),
    ],
  })();
  return {
    thing,
    place: 'standing',
    isFurniture: true,
    metres: 1.25,
    stand: { above: 16, beside: random.pick([-28, 28]), fill: 0.78 },
  };
}
