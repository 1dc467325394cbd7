import type { Random } from '../../seed/random';
import { stuff, type Material } from '../studio/materials';
import { pointsOf, runsOf } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';
import { gilt, wood } from '../studio/woods';

type Moulding = {
  material: () => Material;
  /** Away from the picture's edge, and forward from the wall; a point given twice is a corner. */
  profile: string;
  /** What is carved along it, in a box of 40 by 100 from the picture's edge outwards. */
  carving?: () => string;
};

const [bright, deep] = ['#fff6dc', '#6b4514'];

/** Pearls, hatching, a row of leaves and a twisted edge. */
const acanthus = () =>
  `<linearGradient id="c" x1="0" y1="0" x2="0" y2="1"><stop offset="0.08" stop-color="#b98f4c"/><stop offset="0.3" stop-color="#f3dca6"/><stop offset="0.5" stop-color="#c79c56"/><stop offset="1" stop-color="#dcb878"/></linearGradient><rect width="40" height="100" fill="url(#c)"/>` +
  [0, 10, 20, 30]
    .map(
      (x) =>
        `<circle cx="${x + 5}" cy="6" r="4.2" fill="${bright}" stroke="${deep}" stroke-width="1"/>`,
    )
    .join('') +
  `<path d="M0 12H40M0 46H40M0 90H40" stroke="${deep}" stroke-width="1.6"/><path d="M0 16L24 44M10 16L34 44M20 16L40 39M0 28L14 44M30 16L40 27" stroke="${deep}" stroke-width="0.6" opacity="0.5"/>` +
  `<path d="M20 48C26 56 38 60 39 88H1C2 60 14 56 20 48z" fill="${bright}" stroke="${deep}" stroke-width="1.4"/><path d="M20 52V88M20 62C15 64 11 72 10 87M20 62C25 64 29 72 30 87M14 58C8 62 5 72 4.6 86M26 58C32 62 35 72 35.4 86" fill="none" stroke="${deep}" stroke-width="1.2" opacity="0.8"/><path d="M0 48C3 52 3 58 0 64M40 48C37 52 37 58 40 64" fill="${bright}" stroke="${deep}" stroke-width="1"/>` +
  `<path d="M0 99L8 91M10 99L18 91M20 99L28 91M30 99L38 91" stroke="${deep}" stroke-width="1.8"/>`;

/** Smooth gold with a string of pearls and two fine lines. */
const pearls = () =>
  `<linearGradient id="c" x1="0" y1="0" x2="0" y2="1"><stop offset="0.1" stop-color="#c79c56"/><stop offset="0.45" stop-color="#f6e2b4"/><stop offset="0.75" stop-color="#dcb878"/><stop offset="1" stop-color="#c08f48"/></linearGradient><rect width="40" height="100" fill="url(#c)"/>` +
  [0, 8, 16, 24, 32]
    .map(
      (x) =>
        `<circle cx="${x + 4}" cy="7" r="3.4" fill="${bright}" stroke="${deep}" stroke-width="0.8"/>`,
    )
    .join('') +
  `<path d="M0 14H40M0 78H40M0 84H40" stroke="${deep}" stroke-width="1.1" opacity="0.7"/><path d="M4 30h0.1M22 52h0.1M34 38h0.1M12 66h0.1" stroke="#a8482a" stroke-width="2.4" stroke-linecap="round" opacity="0.5"/>`;

/** Ripples, as cut by a machine of the time. */
const ripples = () =>
  `<rect width="40" height="100" fill="#ffffff"/>` +
  Array.from(
    { length: 10 },
    (_, index) =>
      `<path d="M${index * 4 + 1} 2V22M${index * 4 + 1} 74V98" stroke="#8a8078" stroke-width="1.7"/>`,
  ).join('') +
  `<path d="M0 24H40M0 72H40" stroke="#5c544e" stroke-width="1.6"/>`;

export const mouldings = {
  baroque: {
    material: () => gilt,
    profile:
      '0 0.022, 0.012 0.03, 0.02 0.022, 0.05 0.034, 0.085 0.06, 0.115 0.055, 0.13 0.04, 0.135 0',
    carving: acanthus,
  },
  gilded: {
    material: () => gilt,
    profile: '0 0.022, 0.012 0.028, 0.022 0.02, 0.05 0.03, 0.082 0.05, 0.095 0.046, 0.1 0',
    carving: pearls,
  },
  dutch: {
    material: () => stuff('#4a3a30', { gloss: 0.72, mirror: 0.05 }),
    profile:
      '0 0.03, 0.01 0.034, 0.02 0.026, 0.04 0.04, 0.075 0.052, 0.1 0.036, 0.115 0.04, 0.12 0',
    carving: ripples,
  },
  oak: {
    material: () => wood('oak', 0.3),
    profile: '0 0.035, 0 0.035, 0.035 0.035, 0.035 0.035, 0.035 0',
  },
  slim: {
    material: () => stuff('#1d1b1a', { gloss: 0.4 }),
    profile: '0 0.03, 0 0.03, 0.02 0.03, 0.02 0.03, 0.02 0',
  },
  pale: {
    material: () => stuff('#f3f1ec', { gloss: 0.2 }),
    profile: '0 0.035, 0 0.035, 0.025 0.035, 0.025 0.035, 0.025 0',
  },
  /** The canvas stands free within it. */
  floating: {
    material: () => stuff('#1d1b1a', { gloss: 0.4 }),
    profile:
      '0.004 -0.01, 0.012 -0.01, 0.012 -0.01, 0.012 0.034, 0.012 0.034, 0.026 0.034, 0.026 0.034, 0.026 0',
  },
} satisfies Record<string, Moulding>;

const carved = new Map<Moulding, Promise<Material>>();

/** A moulding's skin; its carving is drawn once. */
function skinOf(moulding: Moulding): Promise<Material> {
  const { material, carving } = moulding;
  const known = carved.get(moulding);
  if (known) return known;
  const made = (async () => {
    if (!carving) return material();
    const texture = await printed(carving(), [40, 100], 96);
    return { ...material(), texture: { ...texture, tiles: true as const } };
  })();
  carved.set(moulding, made);
  return made;
}

/** Breadth and height of a picture whose longer side is 1. */
export const sidesOf = (ratio: number): [number, number] =>
  ratio > 1 ? [1 / ratio, 1] : [1, ratio];

/** Four mitred sides around a picture whose middle is at 0. */
async function frame(width: number, height: number, moulding: Moulding): Promise<Thing> {
  const skin = await skinOf(moulding);
  const points = pointsOf(moulding.profile);
  const breadth = points.at(-1)![0];
  const side = (long: number, across: number, turn: number): Thing =>
    runsOf(points)
      .map((run) => {
        const place = (u: number, v: number) => {
          const [away, forward] = run[Math.round(v * (run.length - 1))]!;
          return [(u - 0.5) * (long + 2 * away), away, forward] as const;
        };
        return surface(
          Math.round(long * 8),
          run.length - 1,
          skin,
          (u, v) => {
            const [x, away, forward] = place(u, v);
            return [x, across / 2 + away, forward];
          },
          (u, v) => {
            const [x, away] = place(u, v);
            return moulding.carving
              ? [x / (breadth * 0.4), 0.995 - (away / breadth) * 0.99]
              : [away * 4, x * 1.5 + turn / 7];
          },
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
export async function hung(
  picture: Material,
  ratio: number,
  moulding: Moulding,
  { mount = 0, glass = false }: { mount?: number; glass?: boolean } = {},
): Promise<Thing> {
  const [width, height] = sidesOf(ratio);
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
      ...(await frame(outerWidth, outerHeight, moulding)),
    ],
    { z: 0.03 },
  );
}

export const framing = (random: Random, names: readonly (keyof typeof mouldings)[]): Moulding =>
  mouldings[random.pick(names)];
