import { told, type Brief, type Exhibit } from '../exhibits';
import { metals, stuff } from '../studio/materials';
import { ball, block, tube, turned } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import { clamp, type Point } from '../studio/vectors';

const hides: Record<string, string> = {
  navy: '#1d2a4a',
  black: '#1b1a1c',
  tan: '#9c5a2c',
  red: '#8f1f28',
  green: '#2c4a3c',
  grey: '#a39a8e',
};

/** Nearly square, with soft corners. */
const squared = (angle: number) =>
  (Math.abs(Math.cos(angle)) ** 7 + Math.abs(Math.sin(angle)) ** 7) ** (-1 / 7);

export function handbag(brief: Brief): Exhibit {
  const color = told(brief, hides);
  const leather = stuff(color, { gloss: 0.48, mirror: 0.05 });
  const metal = color === hides.tan || color === hides.red ? metals.gold : metals.silver;
  const thread = stuff('#cfc4ae');
  const deep = 0.42;
  const body = placed(
    turned('0 0.02, 0.46 0.02, 0.5 0.05, 0.485 0.35, 0.43 0.66, 0.41 0.7, 0 0.71', leather, {
      wave: squared,
      sides: 96,
    }),
    { scale: [1, 1, deep] },
  );
  const front = (y: number) => deep * (0.5 - 0.07 * clamp((y - 0.05) / 0.65)) * 0.995;
  // The flap comes over the top and ends in two cuts, between which the belt runs.
  const flap = surface(40, 20, leather, (u, v) => {
    const x = (u * 2 - 1) * 0.395;
    const tongue = 0.4 + 0.03 * Math.cos(x * 9);
    const y = 0.725 - (0.725 - tongue) * (1 - v);
    return [x * (1 + (0.72 - y) * 0.16), y, front(y) + 0.012];
  });
  const lid = surface(12, 8, leather, (u, v) => [
    (u * 2 - 1) * 0.38,
    0.725 + 0.008 * Math.sin(v * Math.PI),
    (0.5 - v) * 2 * (front(0.7) + 0.012),
  ]);
  const handle = (z: number): Thing =>
    tube(
      [
        [-0.2, 0.6, z],
        [-0.2, 0.74, z * 1.02],
        [-0.15, 0.94, z * 0.86],
        [0, 1, z * 0.8],
        [0.15, 0.94, z * 0.86],
        [0.2, 0.74, z * 1.02],
        [0.2, 0.6, z],
      ],
      0.018,
      leather,
      { sides: 14 },
    );
  const seam = (points: readonly Point[]): Thing =>
    points.slice(1).flatMap((to, index) => {
      const from = points[index]!;
      const gap = from.map((value, axis) => value + (to[axis]! - value) * 0.62) as unknown as Point;
      return tube([from, gap], 0.0026, thread, { sides: 4, steps: 1 });
    });
  const stitches = seam(
    Array.from({ length: 45 }, (_, index): Point => {
      const x = ((index / 44) * 2 - 1) * 0.39;
      const y = 0.418 + 0.03 * Math.cos(x * 9);
      return [x, y, front(y) + 0.018];
    }),
  );
  const z = front(0.45) + 0.02;
  const thing: Thing = [
    ...body,
    flap,
    lid,
    ...stitches,
    ...handle(front(0.7) + 0.02),
    ...handle(-front(0.7) - 0.02),
    ...placed(block(0.86, 0.045, 0.012, leather, 0.005), { y: 0.46, z }),
    ...placed(block(0.1, 0.075, 0.014, metal, 0.012), { y: 0.445, z: z + 0.01 }),
    ...placed(tube('0 0 0, 0 0 0.02', 0.018, metal, { steps: 1 }), { y: 0.482, z: z + 0.018 }),
    ...ball([0, 0.482, z + 0.04], [0.03, 0.012, 0.01], metal, 12),
    ...[-1, 1].flatMap((side) => [
      ...placed(block(0.05, 0.06, 0.01, metal, 0.008), { x: side * 0.3, y: 0.452, z: z + 0.008 }),
      ...ball([side * 0.2, 0.6, front(0.6) + 0.034], [0.014, 0.014, 0.008], metal, 10),
      ...[-1, 1].flatMap((back) =>
        ball([side * 0.4, 0.012, back * 0.16], [0.018, 0.014, 0.018], metal, 10),
      ),
    ]),
    // The key's little bell on its thong.
    ...tube(
      [
        [0.18, 0.74, front(0.7) + 0.03],
        [0.22, 0.6, front(0.6) + 0.045],
        [0.21, 0.5, front(0.5) + 0.05],
      ],
      0.005,
      leather,
      { sides: 6 },
    ),
    ...placed(block(0.05, 0.085, 0.02, leather, 0.01), { x: 0.21, y: 0.42, z: front(0.45) + 0.05 }),
  ];
  return {
    thing: placed(thing, { turn: brief.random.pick([-24, 24]) }),
    place: 'standing',
    focus: [0.5, 0.5],
    stand: { above: 9, fill: 0.74 },
  };
}
