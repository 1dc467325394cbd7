import { told, type Brief, type Exhibit } from '../exhibits';
import { metals, stuff, type Material } from '../studio/materials';
import { ball, block, tube, turned } from '../studio/shapes';
import { placed, type Thing } from '../studio/surfaces';
import { wood } from '../studio/woods';
import { head, skin } from './heads';

const stuffs: Record<string, () => Material> = {
  bronze: () => metals.bronze,
  marble: () => stuff('#dcd7cd', { gloss: 0.42, mirror: 0.05 }),
  limewood: () => wood('limewood', 0.3),
};

/** A youth with short locks, cut off below the neck. */
function youth(material: Material, { random }: Brief): Thing {
  const locks = Array.from({ length: 9 }, (_, ring) => {
    const rise = 1.45 - ring * 0.235;
    const count = Math.max(4, Math.round(17 * Math.cos(rise)));
    return Array.from({ length: count }, (_, index): Thing => {
      const angle = ((index + (ring % 2) / 2) / count) * 2 * Math.PI - Math.PI;
      if (Math.abs(angle) < (rise > 0.62 ? 0 : 1.25 + (0.3 - rise) * 0.5)) return [];
      const [x, y, z] = skin(angle, rise);
      const size = 0.034 + random.next() * 0.012;
      return ball([x * 1.02, y, z * 1.02], [size, size * 0.9, size], material, 10);
    }).flat();
  }).flat();
  return placed(
    [
      ...head(material),
      ...locks,
      ...tube(
        '0 -0.32 -0.03, 0 -0.2 -0.035, 0 -0.06 -0.03',
        (part) => 0.108 - 0.022 * Math.sin(part * Math.PI),
        material,
        { sides: 24 },
      ),
      ...turned('0.05 -0.43, 0.16 -0.4, 0.19 -0.34, 0.1 -0.24', material, { sides: 32 }),
    ],
    { y: 0.55 },
  );
}

function heron(material: Material, { random }: Brief): Thing {
  const lift = random.chance(0.5);
  const leg = (x: number, z: number): Thing =>
    tube(
      [
        [x, 0.4, 0],
        [x * 1.1, 0.22, 0.012],
        [x, 0.03, z],
      ],
      0.009,
      material,
      { sides: 8 },
    );
  return [
    ...placed(ball([0, 0, 0], [0.09, 0.085, 0.2], material, 28), { y: 0.47, z: -0.02, lean: -24 }),
    ...tube(
      '0 0.52 0.11, 0 0.62 0.2, 0 0.72 0.14, 0 0.83 0.09, 0 0.9 0.15',
      (part) => 0.045 - part * 0.027,
      material,
    ),
    ...ball([0, 0.905, 0.165], [0.024, 0.023, 0.038], material, 16),
    ...tube('0 0.905 0.19, 0 0.895 0.33', (part) => 0.013 * (1 - part) + 0.002, material, {
      steps: 3,
    }),
    ...tube(
      '0 0.92 0.15, 0 0.91 0.08, 0 0.87 0.03',
      (part) => 0.008 * (1 - part) + 0.002,
      material,
    ),
    ...[-1, 1].flatMap((side) =>
      Array.from({ length: 6 }, (_, index) =>
        tube(
          [
            [side * 0.075, 0.53 - index * 0.014, 0.07],
            [side * 0.095, 0.46 - index * 0.01, -0.08],
            [side * 0.04, 0.36 - index * 0.016, -0.26],
          ],
          (part) => 0.02 * Math.sin(Math.min(1, part + 0.25) * Math.PI * 0.85) + 0.003,
          material,
          { sides: 8, steps: 4 },
        ),
      ).flat(),
    ),
    ...leg(-0.035, 0.03),
    ...(lift
      ? tube('0.035 0.4 0, 0.045 0.27 0.08, 0.04 0.2 0.03', 0.009, material, { sides: 8 })
      : leg(0.035, -0.05)),
    // Reeds around its feet.
    ...Array.from({ length: 7 }, (_, index) => {
      const [x, z] = [-0.12 + random.next() * 0.24, -0.14 + random.next() * 0.1];
      const bend = (random.next() - 0.5) * 0.14;
      return tube(
        [
          [x, 0, z],
          [x + bend * 0.3, 0.16, z],
          [x + bend, 0.3 + index * 0.015, z],
        ],
        (part) => 0.011 * (1 - part) + 0.002,
        material,
        { sides: 6, steps: 3 },
      );
    }).flat(),
    ...turned('0.2 -0.02, 0.21 0, 0.17 0.022, 0 0.035', material, {
      wave: (angle) => 1 + 0.06 * Math.sin(angle * 3 + 1),
    }),
  ];
}

/** One of three who hold hands: her robe blows, one foot is off the ground. */
const dancer = (material: Material, sway: number): Thing => [
  ...ball([0, 0.83, 0.02], [0.032, 0.042, 0.036], material, 18),
  ...ball([0, 0.855, -0.018], [0.02, 0.018, 0.02], material, 10),
  ...tube(
    [
      [0, 0.8, 0.01],
      [0, 0.74, 0],
      [0, 0.62, 0.012],
      [0.01 * sway, 0.52, 0],
      [0.02 * sway, 0.45, -0.01],
    ],
    (part) => [0.016, 0.05, 0.045, 0.038, 0.055][Math.round(part * 4)]!,
    material,
    { sides: 16, flat: 0.8 },
  ),
  ...placed(
    turned('0.1 0.06, 0.115 0.1, 0.085 0.26, 0.058 0.42, 0.044 0.54', material, {
      sides: 56,
      wave: (angle, height) => 1 + 0.16 * (1 - height) * Math.cos(angle * 7 + height * 3),
    }),
    { x: 0.02 * sway, roll: 5 * sway },
  ),
  ...tube(
    '0.03 0.12 0, 0.035 0.03 0.01, 0.035 0.01 0.05',
    (part) => 0.019 - part * 0.007,
    material,
    { sides: 10 },
  ),
  ...tube(
    '-0.03 0.14 0, -0.06 0.1 -0.09, -0.07 0.07 -0.13',
    (part) => 0.019 - part * 0.008,
    material,
    { sides: 10 },
  ),
  ...[-1, 1].flatMap((side) =>
    tube(
      [
        [side * 0.045, 0.735, 0],
        [side * 0.12, 0.76, -0.02],
        [side * 0.19, 0.86, -0.09],
      ],
      (part) => 0.019 - part * 0.009,
      material,
      { sides: 10 },
    ),
  ),
];

const dancers = (material: Material): Thing => [
  ...[0, 120, 240].flatMap((turn, index) => {
    const angle = ((turn + 20) * Math.PI) / 180;
    return placed(dancer(material, index === 1 ? -1 : 1), {
      x: 0.15 * Math.sin(angle),
      z: 0.15 * Math.cos(angle),
      turn: turn + 20,
    });
  }),
  ...turned('0.3 -0.01, 0.3 0.012, 0 0.02', material, { sides: 40 }),
];

export function sculpture(brief: Brief): Exhibit {
  const { random } = brief;
  const material = told(brief, stuffs)();
  const make = told(brief, { heron, head: youth, dancers });
  const base = random.chance(0.5)
    ? wood('ebony', 0.7)
    : stuff(random.pick(['#2f3f3a', '#6b2f2a', '#d9cdb8']), { gloss: 0.8 });
  const isRound = make === dancers || random.chance(0.4);
  const size = make === dancers ? 0.33 : make === heron ? 0.24 : 0.15;
  const tall = make === youth ? 0.15 : 0.06;
  const socle = isRound
    ? turned(
        [
          [size, 0],
          [size, tall * 0.3],
          [size, tall * 0.3],
          [size * 0.92, tall * 0.4],
          [size * 0.92, tall],
          [size * 0.92, tall],
          [0, tall],
        ],
        base,
        { steps: 2 },
      )
    : [
        ...block(size * 2, tall * 0.35, size * 2, base),
        ...placed(block(size * 1.8, tall * 0.68, size * 1.8, base), { y: tall * 0.33 }),
      ];
  const turn = make === heron ? random.pick([-68, 64]) : random.between(-34, 34);
  return {
    thing: [...placed(make(material, brief), { y: make === youth ? 0.02 : tall, turn }), ...socle],
    place: 'standing',
    stand: { above: 6, fill: 0.82 },
  };
}
