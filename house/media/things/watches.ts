import { makerOf, told, type Brief, type Exhibit } from '../exhibits';
import { lettering } from '../lettering';
import { glazed, metals, stuff, type Material } from '../studio/materials';
import { block, disc, tube, turned } from '../studio/shapes';
import { placed, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';
import type { Point } from '../studio/vectors';
import { strap } from './straps';
import { arabic, date, moon, numerals, register, roman, ticks } from './dials';

const cases: Record<string, Material> = {
  'yellow-gold': metals.gold,
  'pink-gold': metals.pinkGold,
  platinum: metals.silver,
  'stainless-steel': metals.steel,
};

type Face = { ground: string; edge: string; ink: string; hands: Material };
const faces: readonly Face[] = [
  { ground: '#f3f0e6', edge: '#d8d3c4', ink: '#2a2a2c', hands: metals.steel },
  { ground: '#1c2a4a', edge: '#0b1122', ink: '#e9ecf2', hands: metals.silver },
  { ground: '#202022', edge: '#060607', ink: '#ece6d6', hands: metals.silver },
  { ground: '#f0dfc3', edge: '#d9bd92', ink: '#4a3320', hands: metals.gold },
  { ground: '#2f4f44', edge: '#152a23', ink: '#eee8d4', hands: metals.gold },
];

/** A round thing on the wheel, lying on its back. */
const lying = (outline: readonly (readonly [number, number])[], material: Material, sides = 64) =>
  placed(turned(outline, material, { sides, steps: 3 }), { lean: 90 });

const hand = (length: number, width: number, turn: number, z: number, material: Material): Thing =>
  placed(placed(block(width, length * 1.18, 0.006, material, 0.003), { y: -length * 0.18, z }), {
    roll: -turn,
  });

const dialOf: Record<string, (face: Face, brief: Brief) => string> = {
  chronograph: ({ edge, ink, ground }, { random }) => {
    const bright = random.chance(0.5) ? ground : edge;
    return (
      numerals(
        arabic.map((text, index) => (index % 3 === 2 && index !== 11 ? '' : text)),
        [100, 100],
        71,
        {
          size: 15,
          color: ink,
          face: 'plain',
        },
      ) +
      ticks([100, 100], 60, [88, 93], ink, 0.9) +
      register(62, 100, 23, { ground: bright, ink, turn: 200, ticks: 30 }) +
      register(138, 100, 23, { ground: bright, ink, turn: 40, ticks: 30 }) +
      register(100, 138, 23, { ground: bright, ink, turn: 300, ticks: 24 })
    );
  },
  'perpetual-calendar': ({ ink, ground }, { random }) =>
    ticks([100, 100], 12, [74, 90], ink, 3) +
    ticks([100, 100], 60, [88, 92], ink, 0.7) +
    date(85, 74, 'THU', 26) +
    date(115, 74, 'OCT', 26) +
    register(100, 136, 25, { ground, ink, turn: random.between(0, 360), ticks: 31 }) +
    moon(100, 138, 14),
  'dual-time': ({ ink }, { random }) =>
    numerals(
      Array.from({ length: 12 }, (_, index) => String((index + 1) * 2)),
      [100, 100],
      86,
      {
        size: 9,
        color: ink,
        face: 'plain',
      },
    ) +
    ticks([100, 100], 12, [62, 76], ink, 4) +
    `<path d="M100 100V38M100 30l-6 11h12z" stroke="#c4472f" stroke-width="2" fill="#c4472f" transform="rotate(${random.between(60, 300)} 100 100)"/>` +
    date(148, 100, '17'),
  diver: ({ ink }) =>
    ticks([100, 100], 60, [86, 92], ink, 1) +
    ticks([100, 100], 4, [62, 82], '#f3efd9', 8) +
    Array.from({ length: 12 }, (_, index) =>
      index % 3
        ? `<circle cx="100" cy="27" r="6.5" fill="#f3efd9" transform="rotate(${index * 30} 100 100)"/>`
        : '',
    ).join(''),
};

async function dial(brief: Brief, { ground, edge, ink }: Face, drawing: string) {
  const name = makerOf(brief) ?? 'Orvane';
  const body =
    `<radialGradient id="sun"><stop offset="0.2" stop-color="${ground}"/><stop offset="1" stop-color="${edge}"/></radialGradient><rect width="200" height="200" fill="url(#sun)"/>` +
    drawing +
    lettering(name, 100, 58, { size: 11, color: ink, width: 60 });
  const texture = await printed(body, [200, 200], Math.min(1400, brief.pixels * 0.8));
  return { ...stuff('#ffffff', { gloss: 0.5, mirror: 0.03, glow: 0.05 }), texture };
}

export async function watch(brief: Brief): Promise<Exhibit> {
  const { random, title } = brief;
  const metal = told(brief, cases);
  const isDiver = title.includes('diver');
  const face = isDiver ? faces[random.between(1, 2)]! : random.pick(faces);
  const skin = await dial(brief, face, told(brief, dialOf)(face, brief));
  const bezel = isDiver ? glazed('#15171c') : metal;
  const [hours, minutes] = [305 + random.between(-3, 3), 60];
  const lugs = [-1, 1].flatMap((x) =>
    [-1, 1].flatMap((y) =>
      tube(
        [
          [x * 0.3, y * 0.28, 0.01],
          [x * 0.285, y * 0.42, 0.015],
          [x * 0.275, y * 0.52, -0.06],
        ],
        (part) => 0.05 - part * 0.015,
        metal,
        { steps: 4 },
      ),
    ),
  );
  const pusher = (turn: number, length: number, radius: number) =>
    placed(
      turned(
        [
          [radius, 0],
          [radius, length],
          [radius, length],
          [0, length + 0.006],
        ],
        metal,
        { sides: 16, steps: 2 },
      ),
      { y: 0.45, roll: 0 },
    ).flatMap((part) => placed([part], { roll: -turn }));
  const thing: Thing = [
    ...strap(brief, metal),
    ...lugs,
    ...lying(
      [
        [0.4, -0.07],
        [0.46, -0.02],
        [0.47, 0.03],
        [0.45, 0.07],
        [0.45, 0.07],
        [0.43, 0.08],
      ],
      metal,
    ),
    ...lying(
      [
        [0.445, 0.075],
        [0.44, 0.1],
        [0.375, 0.118],
        [0.375, 0.118],
        [0.365, 0.09],
      ],
      bezel,
    ),
    ...(isDiver
      ? Array.from({ length: 12 }, (_, index) =>
          placed(block(0.012, index ? 0.035 : 0.05, 0.004, metals.silver, 0.001), {
            y: 0.39,
            z: 0.112,
          }).flatMap((part) => placed([part], { roll: index * 30 })),
        ).flat()
      : []),
    ...placed(disc(0.375, skin), { z: 0.085 }),
    ...hand(0.2, 0.026, hours, 0.1, face.hands),
    ...hand(0.3, 0.02, minutes, 0.106, face.hands),
    ...hand(0.33, 0.007, 212, 0.112, isDiver ? metals.pinkGold : face.hands),
    ...lying(
      [
        [0.02, 0.098],
        [0.02, 0.118],
        [0.02, 0.118],
        [0, 0.12],
      ],
      metal,
      16,
    ),
    ...pusher(90, 0.07, 0.036),
    ...(title.includes('chronograph')
      ? [...pusher(58, 0.06, 0.024), ...pusher(122, 0.06, 0.024)]
      : []),
  ];
  return {
    thing: placed(thing, { roll: -6, z: 0.62 }),
    place: 'lying',
    metres: 0.2,
    stand: { above: 0, fill: 0.92 },
  };
}

export async function pocketWatch(brief: Brief): Promise<Exhibit> {
  const metal = told(brief, cases);
  const enamel: Face = { ground: '#fdfcf7', edge: '#f1eee3', ink: '#1c1c22', hands: metals.iron };
  const drawing =
    numerals(roman, [100, 100], 74, { size: 21, color: enamel.ink, isTurned: true }) +
    ticks([100, 100], 60, [90, 95], enamel.ink, 1) +
    register(100, 140, 22, { ground: '#f6f3ea', ink: enamel.ink, turn: 130, ticks: 12 });
  const skin = await dial(brief, enamel, drawing);
  const blued = stuff('#1c2f6e', { gloss: 0.9, metal: true });
  const chain = Array.from({ length: 24 }, (_, index) => {
    const part = index / 23;
    const link = Array.from({ length: 13 }, (_, step): Point => {
      const angle = (step / 12) * 2 * Math.PI;
      return [0.021 * Math.cos(angle), 0.036 * Math.sin(angle), 0];
    });
    return placed(tube(link, 0.008, metal, { sides: 6, steps: 1 }), {
      x: 0.06 + 0.52 * Math.sin(part * 2.6),
      y: 0.72 - 0.3 * part - 0.5 * part * part,
      z: 0.03 + (index % 2) * 0.01,
      roll: -60 - part * 90,
    });
  }).flat();
  const bow = Array.from({ length: 25 }, (_, index): Point => {
    const angle = (index / 24) * 2 * Math.PI;
    return [0.085 * Math.cos(angle), 0.65 + 0.085 * Math.sin(angle), 0.06];
  });
  const thing: Thing = [
    ...lying(
      [
        [0.42, 0],
        [0.47, 0.04],
        [0.48, 0.08],
        [0.46, 0.12],
        [0.46, 0.12],
        [0.43, 0.14],
        [0.42, 0.14],
        [0.42, 0.14],
        [0.41, 0.1],
      ],
      metal,
    ),
    ...placed(disc(0.42, skin), { z: 0.11 }),
    ...hand(0.2, 0.024, 304, 0.125, blued),
    ...hand(0.33, 0.016, 62, 0.13, blued),
    ...placed(
      turned('0.03 0.46, 0.04 0.52, 0.055 0.53, 0.055 0.57, 0 0.585', metal, { sides: 20 }),
      { z: 0.06 },
    ),
    ...tube(bow, 0.014, metal, { sides: 8, steps: 1 }),
    ...chain,
  ];
  return { thing, place: 'lying', metres: 0.2, stand: { above: 0, fill: 0.78 } };
}
