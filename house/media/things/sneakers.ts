import type { Brief, Exhibit } from '../exhibits';
import { stuff, type Material } from '../studio/materials';
import { tube } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import { clamp, smooth, type Point } from '../studio/vectors';

const colors = [
  { leather: '#f2f0ea', second: '#1f2f55', sole: '#f7f5ef' },
  { leather: '#f2f0ea', second: '#a52a2a', sole: '#f7f5ef' },
  { leather: '#1d1d20', second: '#b02f2c', sole: '#f0ede4' },
  { leather: '#ebe4d4', second: '#2f5a48', sole: '#e9e0c8' },
] as const;

/** Measures along the shoe, from the heel at 0 to the toe at 1. */
const breadth = (t: number) =>
  (0.118 + 0.034 * smooth(0.35, 0.75, t) - 0.012 * Math.sin(t * Math.PI)) *
  Math.sqrt(clamp(1 - clamp((t - 0.8) / 0.2) ** 2.4)) *
  Math.sqrt(clamp(1 - clamp((0.1 - t) / 0.1) ** 2.2));
const instep = (t: number) => 0.36 - 0.24 * smooth(0.28, 0.78, t) - 0.03 * smooth(0.8, 1, t);
const bend = (t: number) => 0.05 * smooth(0.1, 0.8, t);

/** A skin between two places along the shoe and two heights of its section, a little off the last. */
function panel(
  material: Material,
  from: readonly [number, number],
  to: readonly [number, number],
  off = 0,
): Surface[] {
  return [
    surface(28, 28, material, (u, v) => {
      const t = from[0] + (to[0] - from[0]) * v;
      const angle = Math.PI * (from[1] + (to[1] - from[1]) * u);
      const [wide, tall] = [breadth(t) + off, instep(t) + off];
      const power = 0.62;
      const across = -Math.sign(Math.cos(angle)) * Math.abs(Math.cos(angle)) ** power;
      return [
        wide * across * (1 - 0.2 * Math.sin(angle)) + bend(t),
        0.075 + tall * Math.sin(angle) ** power,
        (t - 0.5) * 1.02,
      ];
    }),
  ];
}
type Surface = Thing[number];

function shoe({ leather, second, sole }: (typeof colors)[number]): Thing {
  const upper = stuff(leather, { gloss: 0.35, mirror: 0.05 });
  const accent = stuff(second, { gloss: 0.35, mirror: 0.05 });
  const rubber = stuff(sole, { gloss: 0.2 });
  const lace = stuff('#fbfaf6');
  const edge = (high: number, out: number) =>
    surface(72, 3, rubber, (u, v) => {
      // Around the sole: out along one side, back along the other.
      const t = u < 0.5 ? 1 - u * 2 : u * 2 - 1;
      const wide = breadth(clamp(t, 0.004, 0.996)) + out * Math.sin(Math.PI * clamp(v * 0.8 + 0.1));
      return [(u < 0.5 ? 1 : -1) * -wide + bend(t), v * high, (t - 0.5) * 1.06];
    });
  const ankle = (material: Material, low: number, high: number, size: number) =>
    surface(40, 10, material, (u, v) => {
      const angle = (u - 0.5) * 2 * Math.PI;
      const y = low + (high - low) * v;
      const open = 1 + 0.1 * (y - 0.3);
      const front = Math.max(0, Math.cos(angle));
      return [
        0.108 * size * open * Math.sin(angle),
        y + 0.045 * v * front - 0.02 * v * (1 - Math.abs(Math.cos(angle))),
        -0.33 + (0.165 - 0.03 * v) * size * open * Math.cos(angle) - 0.03 * v,
      ];
    });
  const rows = Array.from({ length: 8 }, (_, index): Thing => {
    const part = index / 7;
    const t = 0.66 - part * 0.3;
    const y = part < 0.62 ? 0.09 + instep(t) : 0.43 + (part - 0.62) * 0.42;
    const z = part < 0.62 ? (t - 0.5) * 1.02 : -0.165 - (part - 0.62) * 0.1;
    const line: Point[] = [
      [bend(t) - 0.062, y - 0.035, z - 0.01],
      [bend(t), y + 0.016, z + 0.015],
      [bend(t) + 0.062, y - 0.035, z - 0.01],
    ];
    return tube(line, 0.0115, lace, { sides: 8, steps: 4, flat: 1.5 });
  }).flat();
  return [
    ...panel(upper, [0.01, 0], [0.995, 1]),
    ...panel(accent, [0.02, 0], [0.2, 1], 0.005),
    ...panel(accent, [0.84, 0], [0.985, 1], 0.004),
    ...[0, 1].flatMap((side) =>
      panel(accent, [0.3, side ? 0.86 : 0.08], [0.56, side ? 0.92 : 0.14], 0.006),
    ),
    ankle(upper, 0.2, 0.6, 1),
    ankle(accent, 0.55, 0.625, 1.045),
    ankle(stuff('#cfcac0'), 0.62, 0.3, 0.93),
    edge(0.095, 0.014),
    surface(2, 24, rubber, (u, v) => [
      (u * 2 - 1) * breadth(clamp(v, 0.004, 0.996)) + bend(v),
      0.085,
      (v - 0.5) * 1.04,
    ]),
    ...rows,
  ];
}

export function sneakers({ random }: Brief): Exhibit {
  const one = shoe(random.pick(colors));
  return {
    thing: [
      ...placed(one, { turn: -64, x: 0.1, z: 0.2 }),
      ...placed(one, { turn: -48, x: -0.12, z: -0.3, scale: 1 }),
    ],
    place: 'standing',
    stand: { above: 16, fill: 0.8 },
  };
}
