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
  [0.17, [0, -0.2], [0.085, 0.08]],
  [0.11, [0, -0.06], [0.07, 0.15]],
  [0.045, [0.1, -0.24], [0.05, 0.05]],
  [0.05, [0.26, 0.15], [0.2, 0.055]],
  [-0.085, [0.3, 0.03], [0.13, 0.075]],
  [0.06, [0.3, 0.025], [0.085, 0.04]],
  [0.03, [0.45, -0.22], [0.2, 0.2]],
  [0.03, [0.05, -0.39], [0.12, 0.03]],
  [0.034, [0, -0.5], [0.13, 0.035]],
  [-0.035, [0, -0.445], [0.17, 0.014]],
  [-0.03, [0, -0.58], [0.2, 0.04]],
  [0.07, [0, -0.76], [0.2, 0.11]],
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
  const jaw = 1 - 0.2 * Math.max(0, -rise - 0.25) ** 1.2;
  return [
    0.158 * jaw * size * Math.sin(angle) * Math.cos(rise),
    0.215 * size * Math.sin(rise),
    0.185 * size * Math.cos(angle) * Math.cos(rise),
  ];
}

/** Face, skull and ears, without hair. */
export const head = (material: Material): Thing => [
  surface(72, 64, material, (u, v) => skin((u - 0.5) * 2 * Math.PI, (v - 0.5) * Math.PI)),
  ...[-1, 1].flatMap((side) =>
    ball([side * 0.158, -0.03, -0.01], [0.014, 0.042, 0.026], material, 12),
  ),
];
