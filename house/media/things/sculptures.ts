import { told, type Brief, type Exhibit } from '../exhibits';
import { metal, stuff, type Material } from '../studio/materials';
import { ball, block, tube, turned } from '../studio/shapes';
import { placed, type Thing } from '../studio/surfaces';
import { wood } from '../studio/woods';
import { head, skin } from './heads';

const stuffs: Record<string, (brief: Brief) => Material> = {
  bronze: ({ random }) =>
    metal(random.pick(['#8a6238', '#5f4a36', '#5c6f5e', '#a87c42', '#6b4530']), 0.55),
  marble: ({ random }) =>
    stuff(random.pick(['#dcd7cd', '#c9c8c4', '#d9c4b4']), { gloss: 0.42, mirror: 0.05 }),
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
      // Neck and chest in one, as the ancients cut them off.
      ...placed(
        turned(
          '0.07 -0.5, 0.15 -0.47, 0.19 -0.4, 0.17 -0.33, 0.11 -0.275, 0.088 -0.2, 0.086 -0.05',
          material,
        ),
        { scale: [1, 1, 0.85], z: -0.03 },
      ),
    ],
    { y: 0.52 },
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

/** One of three whose hands meet above them; her dress blows in the dance. */
const dancer = (material: Material, lean: number): Thing =>
  placed(
    [
      ...placed(
        turned(
          '0.11 0.07, 0.118 0.1, 0.092 0.24, 0.07 0.38, 0.062 0.46, 0.04 0.56, 0.042 0.6, 0.05 0.67, 0.046 0.72, 0.036 0.755, 0.016 0.78, 0.015 0.81',
          material,
          {
            sides: 64,
            wave: (angle, height) =>
              1 + 0.17 * Math.max(0, 0.62 - height) * Math.cos(angle * 8 + height * 5),
          },
        ),
        { scale: [1, 1, 0.78] },
      ),
      ...placed(ball([0, 0, 0], [0.029, 0.04, 0.034], material, 18), {
        y: 0.845,
        z: 0.006,
        lean: -16,
      }),
      ...ball([0, 0.862, -0.034], [0.021, 0.02, 0.02], material, 12),
      ...tube(
        '0.03 0.12 0, 0.034 0.03 0.012, 0.034 0.012 0.05',
        (part) => 0.02 - part * 0.009,
        material,
      ),
      ...tube(
        '-0.03 0.13 0, -0.05 0.08 -0.06, -0.06 0.07 -0.11',
        (part) => 0.02 - part * 0.011,
        material,
      ),
      ...[-1, 1].flatMap((side) =>
        tube(
          [
            [side * 0.036, 0.742, 0],
            [side * 0.1, 0.8, -0.01],
            [side * 0.105, 0.92, -0.05],
            [side * 0.05, 1.01, -0.1],
          ],
          (part) => 0.0155 - part * 0.0075,
          material,
        ),
      ),
    ],
    { roll: lean },
  );

const dancers = (material: Material): Thing => [
  ...[0, 120, 240].flatMap((turn, index) => {
    const angle = ((turn + 20) * Math.PI) / 180;
    return placed(dancer(material, index === 1 ? -3 : 3), {
      x: 0.125 * Math.sin(angle),
      z: 0.125 * Math.cos(angle),
      turn: turn + 20,
    });
  }),
  ...turned('0.25 -0.01, 0.25 0.012, 0 0.02', material, { sides: 40 }),
];

export function sculpture(brief: Brief): Exhibit {
  const { random } = brief;
  const material = told(brief, stuffs)(brief);
  const make = told(brief, { heron, head: youth, dancers });
  const base = random.chance(0.5)
    ? wood('ebony', 0.7)
    : stuff(random.pick(['#2f3f3a', '#6b2f2a', '#d9cdb8']), { gloss: 0.8 });
  const isRound = make === dancers || random.chance(0.4);
  const size = make === dancers ? 0.27 : make === heron ? 0.24 : 0.15;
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
  const turn =
    make === heron
      ? random.pick([-68, 64])
      : make === dancers
        ? random.between(0, 119)
        : random.between(-38, 38);
  return {
    thing: [...placed(make(material, brief), { y: make === youth ? 0.11 : tall, turn }), ...socle],
    place: 'standing',
    focus: [make === heron ? 0.6 : 0.5, make === youth ? 0.66 : 0.78],
    stand: { above: 6, fill: 0.82 },
  };
}
