import type { Random } from '../../seed/random';
import { stuff, type Material } from '../studio/materials';
import { pointsOf, runsOf } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import { gilt, wood } from '../studio/woods';

export type Moulding = {
  material: () => Material;
  /** Away from the picture's edge, and forward from the wall; a point given twice is a corner. */
  profile: string;
  /** Carved leaves: how high they stand, and how many there are on a unit. */
  carving?: readonly [number, number];
};

const black = () => stuff('#1d1b1a', { gloss: 0.4 });
const white = () => stuff('#f3f1ec', { gloss: 0.2 });

export const mouldings = {
  baroque: {
    material: () => gilt,
    profile:
      '0 0.02, 0.012 0.03, 0.02 0.022, 0.055 0.05, 0.085 0.062, 0.11 0.045, 0.125 0.05, 0.135 0',
    carving: [0.014, 26],
  },
  gilded: {
    material: () => gilt,
    profile: '0 0.022, 0.014 0.026, 0.03 0.02, 0.06 0.036, 0.082 0.05, 0.095 0.046, 0.1 0',
    carving: [0.004, 60],
  },
  dutch: {
    material: () => wood('ebony', 0.7),
    profile:
      '0 0.03, 0.01 0.034, 0.02 0.026, 0.04 0.04, 0.075 0.052, 0.1 0.036, 0.115 0.04, 0.12 0',
    carving: [0.0018, 160],
  },
  oak: {
    material: () => wood('oak', 0.3),
    profile: '0 0.035, 0 0.035, 0.035 0.035, 0.035 0.035, 0.035 0',
  },
  slim: {
    material: black,
    profile: '0 0.03, 0 0.03, 0.02 0.03, 0.02 0.03, 0.02 0',
  },
  pale: {
    material: white,
    profile: '0 0.035, 0 0.035, 0.025 0.035, 0.025 0.035, 0.025 0',
  },
  /** The canvas stands free within it. */
  floating: {
    material: black,
    profile:
      '0.004 -0.01, 0.012 -0.01, 0.012 -0.01, 0.012 0.034, 0.012 0.034, 0.026 0.034, 0.026 0.034, 0.026 0',
  },
} satisfies Record<string, Moulding>;

/** Four mitred sides around a picture whose middle is at 0. */
export function frame(
  width: number,
  height: number,
  { material, profile, carving }: Moulding,
): Thing {
  const skin = material();
  const side = (long: number, across: number, turn: number): Thing =>
    runsOf(pointsOf(profile))
      .map((run) => {
        const steps = (run.length - 1) * (carving ? 2 : 1);
        const columns = carving ? Math.min(220, Math.round(long * carving[1] * 6)) : 1;
        return surface(
          columns,
          steps,
          skin,
          (u, v) => {
            const place = v * (run.length - 1);
            const index = Math.min(run.length - 2, Math.floor(place));
            const [from, to] = [run[index]!, run[index + 1]!];
            const part = place - index;
            const away = from[0] + (to[0] - from[0]) * part;
            const x = (u - 0.5) * (long + 2 * away);
            const leaf = carving
              ? carving[0] *
                Math.abs(Math.sin(x * carving[1] * Math.PI + away * 40)) *
                Math.sin(v * Math.PI)
              : 0;
            return [x, across / 2 + away, from[1] + (to[1] - from[1]) * part + leaf] as const;
          },
          (u, v) => [v * 0.3, u * 3],
        );
      })
      .flatMap((part) => placed([part], { roll: turn }));
  return [
    ...side(width, height, 0),
    ...side(height, width, 90),
    ...side(width, height, 180),
    ...side(height, width, 270),
  ];
}

/** A picture that hangs in its frame, 1 long on its longer side; `mount` is the card around it. */
export function hung(
  picture: Material,
  ratio: number,
  moulding: Moulding,
  { mount = 0, glass = false }: { mount?: number; glass?: boolean } = {},
): Thing {
  const [width, height] = ratio > 1 ? [1 / ratio, 1] : [1, ratio];
  const [outerWidth, outerHeight] = [width + mount * 2, height + mount * 2.15];
  const card = stuff('#f6f3ec');
  const skin = glass ? { ...picture, gloss: 0.5, mirror: 0.03 } : picture;
  return placed(
    [
      surface(12, 12, skin, (u, v) => [
        (u - 0.5) * width,
        (v - 0.5) * height + mount * 0.075,
        0.016,
      ]),
      ...(mount
        ? [
            surface(12, 12, card, (u, v) => [
              (u - 0.5) * outerWidth,
              (v - 0.5) * outerHeight,
              0.012,
            ]),
          ]
        : []),
      ...frame(outerWidth, outerHeight, moulding),
    ],
    { z: 0.03 },
  );
}

export const framing = (random: Random, names: readonly (keyof typeof mouldings)[]): Moulding =>
  mouldings[random.pick(names)];
