import { told, type Brief } from '../exhibits';
import { metals, stuff, type Material } from '../studio/materials';
import { ball, block, tube, turned } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';
import { head, skin } from '../things/heads';

const complexions = ['#d9a884', '#e2b592', '#c48f68', '#a8714a', '#dba98c'];
const hairs = ['#2b1c14', '#4a2f1c', '#7a4e28', '#1c1614', '#8f6a3c'];

/** Eyes, brows, lips and the blood under the skin, unrolled: 200 around, 100 upwards. */
export async function complexion({ random, pixels }: Brief, hair: string): Promise<Material> {
  const tone = random.pick(complexions);
  const iris = random.pick(['#3a2a1c', '#4f5f5a', '#5b4a2a', '#44586b']);
  const eye = (x: number) =>
    `<g transform="translate(${x} 49.4)"><ellipse rx="4.4" ry="1.9" fill="#efe6da"/><circle r="1.75" cy="-0.1" fill="${iris}"/><circle r="0.9" cy="-0.1" fill="#100c0a"/><circle cx="-0.6" cy="-0.7" r="0.45" fill="#fff"/><path d="M-4.8 0.3Q-1 -3.4 4.8 0.2" fill="none" stroke="#2a1a12" stroke-width="0.9"/><path d="M-5.4 -3Q0 -5.4 5.4 -2.6" fill="none" stroke="#7a4a34" stroke-width="0.5" opacity="0.6"/><path d="M-6 -6.2Q-1 -9.4 6.4 -6" fill="none" stroke="${hair}" stroke-width="1.5" opacity="0.8"/></g>`;
  const blush = (x: number) =>
    `<ellipse cx="${x}" cy="60.5" rx="7" ry="5" fill="#c2553f" opacity="0.2"/>`;
  const body =
    `<rect width="200" height="100" fill="${tone}"/>${blush(84)}${blush(116)}<ellipse cx="100" cy="61.5" rx="3.4" ry="2.8" fill="#c2553f" opacity="0.22"/>` +
    eye(90.4) +
    `<g transform="translate(200 0) scale(-1 1)">${eye(90.4)}</g>` +
    `<g transform="translate(0 7.2)"><path d="M93 64.2Q98 61.2 100 62.4Q102 61.2 107 64.2Q100 65 93 64.2z" fill="#a04a40"/><path d="M93 64.2Q100 69.4 107 64.2Q100 65.2 93 64.2z" fill="#b85c4e"/><path d="M92.4 64.2Q100 65.6 107.6 64.2" stroke="#5b2420" stroke-width="0.5" fill="none"/></g>`;
  return stuff('#ffffff', {
    gloss: 0.25,
    mirror: 0.03,
    texture: await printed(body, [200, 100], Math.min(800, pixels * 1.2)),
  });
}

/** Hair that lies close to the skull and ends at a line that rises over the forehead. */
export const scalp = (material: Material, size = 1.1, low = -0.45): Thing => [
  surface(60, 22, material, (u, v) => {
    const angle = (u - 0.5) * 2 * Math.PI;
    const front = Math.max(0, Math.cos(angle));
    const line = low + (0.74 - low) * front ** 1.1;
    const rise = line + (Math.PI / 2 - line) * v;
    const [x, y, z] = skin(Math.abs(angle) < 1.2 ? Math.sign(angle || 1) * 1.2 : angle, rise);
    const wide = Math.hypot(x, z);
    const wave = size + 0.012 * Math.sin(angle * 16 + v * 4);
    return [
      wide * Math.sin(angle) * wave,
      y * (1 + (size - 1) * v),
      wide * Math.cos(angle) * wave * 1.05,
    ];
  }),
];

/** A dress with its folds, and buttons down the front. */
const shoulders = (material: Material): Thing => [
  ...placed(
    turned(
      '0.4 -1, 0.405 -0.7, 0.4 -0.54, 0.365 -0.44, 0.28 -0.375, 0.17 -0.32, 0.1 -0.27, 0.09 -0.2',
      material,
      {
        sides: 72,
        wave: (angle, height) =>
          1 +
          (1 - height) * (0.035 * Math.sin(angle * 11 + height * 5) + 0.02 * Math.sin(angle * 23)),
      },
    ),
    { scale: [1, 1, 0.6], z: -0.02 },
  ),
  ...Array.from({ length: 6 }, (_, index) =>
    ball(
      [0.004, -0.4 - index * 0.085, 0.178 + index * 0.012],
      [0.011, 0.011, 0.01],
      metals.gold,
      8,
    ),
  ).flat(),
];

export const neck = (material: Material): Thing =>
  tube(
    '0 -0.32 -0.03, 0 -0.1 -0.03',
    0.083,
    { ...material, texture: undefined, color: [0.62, 0.38, 0.25] },
    { sides: 20, steps: 3 },
  );

const collar: Thing = placed(
  turned('0.25 -0.085, 0.19 -0.03, 0.115 0.02, 0.097 0.03', stuff('#ebe5d8'), {
    sides: 60,
    wave: (angle, height) => 1 + 0.03 * (1 - height) * Math.cos(angle * 15),
  }),
  { y: -0.25, scale: [1, 1, 0.62] },
);

/** Dress, hat and what the sitter holds, by the picture's title. */
const roles: Record<string, (hair: Material, brief: Brief) => Thing> = {
  cloak: (hair) => {
    const grey = stuff('#6f7276');
    const hood = surface(48, 20, grey, (u, v) => {
      const angle = 0.92 + u * (2 * Math.PI - 1.84);
      const rise = -1 + v * 2.5;
      const wave = 1 + 0.02 * Math.sin(angle * 9);
      return [
        0.235 * wave * Math.sin(angle) * Math.cos(rise * 0.78),
        0.01 + 0.285 * Math.sin(rise),
        -0.035 + 0.255 * wave * Math.cos(angle) * Math.cos(rise * 0.6),
      ];
    });
    return [...scalp(hair), hood, ...shoulders(grey), ...collar];
  },
  engraver: (hair) => [
    ...scalp(hair, 1.09),
    ...placed(
      turned('0.2 0, 0.235 0.03, 0.24 0.08, 0.12 0.13, 0 0.135', stuff('#3a1f22'), { sides: 40 }),
      { y: 0.1, z: -0.025, lean: -14, roll: 6 },
    ),
    ...shoulders(stuff('#4a3626')),
    ...collar,
    ...placed(block(0.34, 0.25, 0.012, stuff('#c07a44', { gloss: 0.7, metal: true })), {
      x: -0.2,
      y: -0.8,
      z: 0.36,
      lean: -20,
      roll: 8,
    }),
    ...tube(
      '-0.02 -0.5 0.38, -0.13 -0.68 0.38',
      0.01,
      stuff('#d8d6cf', { gloss: 0.8, metal: true }),
      { steps: 2 },
    ),
  ],
  goldfinch: (hair) => {
    const bird = placed(
      [
        ...ball([0, 0, 0], [0.045, 0.045, 0.07], stuff('#b98a54'), 16),
        ...ball([0, 0.05, 0.055], [0.032, 0.032, 0.034], stuff('#b32f24'), 14),
        ...ball([0, 0.06, 0.035], [0.03, 0.028, 0.03], stuff('#1c1715'), 14),
        ...tube(
          '0 0.048 0.085, 0 0.044 0.112',
          (part) => 0.01 * (1 - part) + 0.001,
          stuff('#d9c9a8'),
          { sides: 6, steps: 2 },
        ),
        ...[-1, 1].flatMap((side) =>
          ball([side * 0.038, 0, -0.02], [0.014, 0.03, 0.07], stuff('#201a16'), 12),
        ),
        ...[-1, 1].flatMap((side) =>
          ball([side * 0.047, 0.002, -0.01], [0.008, 0.014, 0.045], stuff('#e0b02c'), 12),
        ),
        ...tube('0 -0.01 -0.06, 0 -0.035 -0.14', 0.012, stuff('#1c1715'), { sides: 6, steps: 2 }),
      ],
      { x: 0.27, y: -0.27, z: 0.12, turn: -70, scale: 1.25 },
    );
    return [...scalp(hair, 1.13, -0.6), ...shoulders(stuff('#7a2a26')), ...collar, ...bird];
  },
  beekeeper: (hair) => {
    const straw = stuff('#cfae6a');
    return [
      ...scalp(hair),
      ...placed(
        turned('0.38 -0.03, 0.33 0, 0.19 0.02, 0.17 0.1, 0.12 0.16, 0 0.17', straw, { sides: 56 }),
        { y: 0.11, z: -0.04, lean: -24 },
      ),
      ...shoulders(stuff('#d9d3c2')),
      ...placed(
        turned('0.22 0, 0.23 0.1, 0.2 0.22, 0.12 0.32, 0 0.36', straw, {
          sides: 40,
          wave: (_, height) => 1 + 0.025 * Math.sin(height * 60),
        }),
        { x: 0.4, y: -0.86, z: 0.2 },
      ),
    ];
  },
  cellist: (hair) => {
    const varnish = stuff('#8a4218', { gloss: 0.6 });
    return [
      ...scalp(hair, 1.13, -0.75),
      ...shoulders(stuff('#23262c')),
      ...collar,
      ...tube('0.5 -0.95 0.3, 0.36 -0.4 0.24, 0.25 0.04 0.16', 0.028, varnish, { sides: 12 }),
      ...placed(ball([0, 0, 0], [0.045, 0.05, 0.05], varnish, 16), { x: 0.24, y: 0.07, z: 0.15 }),
      ...[0, 1].flatMap((index) =>
        tube(
          [
            [0.18, -0.02 - index * 0.07, 0.17],
            [0.36, -0.04 - index * 0.07, 0.19],
          ],
          0.012,
          stuff('#1c1512'),
          { steps: 2 },
        ),
      ),
      ...placed(ball([0, 0, 0], [0.32, 0.4, 0.1], varnish, 32), { x: 0.5, y: -1.05, z: 0.3 }),
    ];
  },
  /** Somebody of today, in a jacket over a light shirt. */
  specialist: (hair, { random }) => {
    const length = random.pick([-0.45, -0.62, -1]);
    const shirt = stuff(random.pick(['#eef0f2', '#dfe6ee', '#f3ece0']));
    const jacket = stuff(random.pick(['#26303f', '#3b3f44', '#4b3a34', '#2f4540', '#5a4a5c']));
    return [
      ...scalp(hair, 1.1 + random.next() * 0.05, length),
      ...shoulders(jacket),
      ...placed(turned('0.128 -0.09, 0.108 -0.02, 0.094 0.035', shirt, { sides: 40 }), {
        y: -0.235,
        scale: [1, 1, 0.8],
      }),
    ];
  },
  reading: (hair) => {
    const page = stuff('#efe8d6');
    return [
      ...scalp(hair, 1.11),
      ...ball([0, 0.08, -0.24], [0.09, 0.085, 0.075], hair, 18),
      ...shoulders(stuff('#2f4a5e')),
      ...collar,
      ...[-1, 1].flatMap((side) =>
        placed(block(0.24, 0.32, 0.02, page), {
          x: side * 0.115,
          y: -0.7,
          z: 0.34,
          lean: -38,
          turn: side * 16,
        }),
      ),
    ];
  },
};

/** Head and shoulders of somebody who never lived. */
export async function sitter(brief: Brief): Promise<Thing> {
  const { random } = brief;
  const color = random.pick(hairs);
  const hair = stuff(color, { gloss: 0.35, mirror: 0.05 });
  const face = await complexion(brief, color);
  const side = random.pick([-1, 1]);
  const isReading = brief.title.includes('reading');
  return placed(
    [...placed(head(face), { turn: side * 6 }), ...neck(face), ...told(brief, roles)(hair, brief)],
    { turn: side * (isReading ? 34 : 24) },
  );
}
