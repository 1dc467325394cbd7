import type { Material } from '../studio/materials';
import { ball } from '../studio/shapes';
import { surface, type Thing } from '../studio/surfaces';
import type { Point } from '../studio/vectors';

type Hill = readonly [
  height: number,
  at: readonly [number, number],
  size: readonly [number, number],
];

/** What rises from the egg of a head, at angles from the nose's root; the left side is a mirror. */
const features: readonly Hill[] = [
  [0.2, [0, -0.36], [0.085, 0.085]],
  [0.12, [0, -0.13], [0.07, 0.2]],
  [0.05, [0.11, -0.39], [0.05, 0.055]],
  [0.05, [0.27, 0.16], [0.2, 0.06]],
  [-0.09, [0.31, 0.01], [0.14, 0.085]],
  [0.06, [0.31, 0.005], [0.09, 0.045]],
  [0.035, [0.5, -0.3], [0.2, 0.24]],
  [0.075, [0.07, -0.62], [0.15, 0.05]],
  [0.09, [0, -0.77], [0.17, 0.055]],
  [-0.07, [0, -0.69], [0.26, 0.022]],
  [-0.05, [0, -0.9], [0.24, 0.05]],
  [0.13, [0, -1.08], [0.24, 0.16]],
];

const hill = (angle: number, rise: number, [height, at, size]: Hill) =>
  height * Math.exp(-(((angle - at[0]) / size[0]) ** 2) - ((rise - at[1]) / size[1]) ** 2);

/** A place on a head whose middle is at 0, by the angle from its front and the angle upwards. */
export function skin(angle: number, rise: number): Point {
  const away = Math.abs(angle);
  let size = 1;
  if (away < 1.2)
    for (const feature of features)
      size += hill(away, rise, feature) + (feature[1][0] ? hill(-away, rise, feature) : 0);
  // Below the cheeks the egg stays full and narrows only towards the chin.
  const full = Math.cos(rise) ** (rise < 0 ? 0.66 : 1);
  const jaw = 1 - 0.27 * Math.max(0, -rise - 0.1) ** 1.3;
  return [
    0.155 * jaw * size * Math.sin(angle) * full,
    0.222 * Math.sin(rise),
    0.182 * size * Math.cos(angle) * full * (angle > 1.6 || angle < -1.6 ? jaw : 1),
  ];
}

/** Face, skull and ears, without hair. */
export const head = (material: Material): Thing => [
  surface(160, 144, material, (u, v) => skin((u - 0.5) * 2 * Math.PI, (v - 0.5) * Math.PI)),
  ...[-1, 1].flatMap((side) =>
    ball([side * 0.158, -0.03, -0.01], [0.014, 0.042, 0.026], material, 12),
  ),
];
