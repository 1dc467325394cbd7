import { told, type Brief, type Exhibit } from '../exhibits';
import { metals, stuff, type Material } from '../studio/materials';
import { ball, tube, turned } from '../studio/shapes';
import { placed, type Thing } from '../studio/surfaces';
import { lacquer, wood } from '../studio/woods';

const stuffs: Record<string, (brief: Brief) => Material> = {
  'oak-and-cane': () => wood('oak', 0.35),
  'patinated-bronze': () => metals.bronze,
  'brass-and-leather': () => metals.brass,
  'lacquered-steel': ({ random }) =>
    lacquer(random.pick(['#1c1d20', '#a5382a', '#e4dfd2', '#31566b'])),
};

const shadeOf = (color: string) => stuff(color, { glow: 0.42 });

/** A shade seen from outside and, where one can look in, from inside. */
const shade = (low: number, high: number, tall: number, material: Material): Thing => {
  const inner = { ...material, glow: 0.8 };
  return [
    ...turned(
      [
        [low, 0],
        [high, tall],
      ],
      material,
      { steps: 8 },
    ),
    ...turned(
      [
        [high * 0.98, tall],
        [low * 0.98, 0],
      ],
      inner,
      { steps: 8 },
    ),
  ];
};

type Body = (frame: Material, paper: Material, brief: Brief) => Thing;

const floorLamps: readonly Body[] = [
  // An upright stem with a wide drum.
  (frame, paper) => [
    ...turned('0.15 0, 0.15 0.014, 0.15 0.014, 0.02 0.03, 0.011 0.06, 0.011 1.3', frame, {
      steps: 4,
    }),
    ...placed(shade(0.22, 0.17, 0.27, paper), { y: 1.16 }),
    ...ball([0, 1.46, 0], [0.014, 0.02, 0.014], frame, 10),
  ],
  // An arm that leans over the reader.
  (frame, paper) => [
    ...turned('0.14 0, 0.14 0.025, 0.14 0.025, 0.012 0.035', frame, { steps: 3 }),
    ...tube('0 0.02 0, 0 0.8 0, 0.02 1.15 0, 0.16 1.38 0, 0.38 1.34 0', 0.01, frame),
    ...placed(shade(0.15, 0.05, 0.17, { ...frame, texture: frame.texture }), { x: 0.41, y: 1.16 }),
    ...ball([0.41, 1.19, 0], [0.045, 0.045, 0.045], { ...paper, glow: 1.6 }, 14),
  ],
  // Three legs.
  (frame, paper) => [
    ...[0, 120, 240].flatMap((turn) =>
      placed(
        tube('0.02 1.14 0, 0.3 0 0', (part) => 0.017 - part * 0.005, frame, { steps: 4 }),
        { turn: turn + 20 },
      ),
    ),
    ...ball([0, 1.13, 0], [0.035, 0.025, 0.035], metals.brass, 14),
    ...placed(shade(0.24, 0.2, 0.27, paper), { y: 1.16 }),
  ],
];

const tableLamps: readonly Body[] = [
  (frame, paper) => [
    ...turned(
      '0.12 0, 0.12 0.02, 0.12 0.02, 0.07 0.04, 0.14 0.16, 0.13 0.27, 0.03 0.38, 0.02 0.46',
      frame,
    ),
    ...placed(shade(0.25, 0.14, 0.24, paper), { y: 0.42 }),
    ...ball([0, 0.69, 0], [0.012, 0.018, 0.012], metals.brass, 10),
  ],
  // A mushroom of metal that hides its bulb.
  (frame, paper) => [
    ...turned('0.13 0, 0.13 0.015, 0.13 0.015, 0.03 0.05, 0.022 0.36', frame),
    ...placed(turned('0.24 0, 0.225 0.07, 0.14 0.14, 0 0.165', frame), { y: 0.36 }),
    ...placed(turned('0.23 0.002, 0.02 0.03', { ...paper, glow: 1.3 }), { y: 0.355 }),
  ],
  (frame, paper) => [
    ...turned('0.11 0, 0.11 0.03, 0.11 0.03, 0.016 0.034, 0.016 0.5', frame, { steps: 3 }),
    ...ball([0, 0.42, 0], [0.15, 0.15, 0.15], { ...paper, glow: 0.62, gloss: 0.6 }, 32),
  ],
];

export function lamp(brief: Brief): Exhibit {
  const { random } = brief;
  const frame = told(brief, stuffs)(brief);
  const paper = shadeOf(random.pick(['#f0e2c4', '#f3ead8', '#e8cfa8', '#efe6d6']));
  const bodies = told(brief, { floor: floorLamps, table: tableLamps });
  return {
    thing: random.pick(bodies)(frame, paper, brief),
    place: 'standing',
    metres: bodies === floorLamps ? 1.5 : 0.6,
    isFurniture: bodies === floorLamps,
    stand: { above: 7, fill: bodies === floorLamps ? 0.86 : 0.74 },
  };
}
