/*
 * Builds a teapot, or a taller chocolate pot, with a printed body. The chosen ground gives the
 * sheet its colour and drawing, and the same colour glazes lid and spout so that they match the
 * body; its trim goes on foot, rim and knob. Lid, spout and handle take heights from the body's
 * upper end, though the low spout has fixed points of its own.
 */
import { told, type Brief, type Exhibit } from '../exhibits';
import { glazed, metals, type Material } from '../studio/materials';
import { ball, tube, turned } from '../studio/shapes';
import { placed, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';
import { band, flower, petal, rule, scroll } from './ornament';

/**
 * The drawing is a function so that only the chosen ground is drawn, with the brief at hand for
 * those that need random colours.
 */
type Ground = { color: string; trim: Material; drawing: (brief: Brief) => string };

/**
 * Width and height of the drawing. The background rectangle and the bands write 320 or 110 out
 * again, so they have to change with it.
 */
const sheet = [320, 110] as const;

/** A garden with pagodas, a bridge and birds, as Europe dreamt of China. */
const pagodas = (ink: string, gold: string) =>
  [0, 1, 2, 3]
    .map((index) => {
      // Four scenes 80 wide fill the sheet, centred at 40, 120, 200 and 280. The ground line
      // reaches 36 to each side, which leaves 8 between neighbours.
      const x = index * 80 + 40;
      // Here wide is half the roof's breadth, and the wall below it is as broad as wide. The three
      // roofs grow from 9 to 17 on the way down.
      const roof = (y: number, wide: number) =>
        `<path d="M${x - wide} ${y}q${wide * 0.7} -1 ${wide} -7 ${wide * 0.3} 6 ${wide} 7z" fill="${ink}"/><rect x="${x - wide * 0.5}" y="${y}" width="${wide}" height="8" fill="none" stroke="${ink}" stroke-width="1.2"/>`;
      return (
        `<path d="M${x - 36} 84q18 -9 36 -5t36 3" stroke="${gold}" stroke-width="1.6" fill="none"/>${roof(44, 9)}${roof(56, 13)}${roof(69, 17)}` +
        `<path d="M${x + 24} 82q2 -16 -2 -30" stroke="${ink}" stroke-width="1.6" fill="none"/>${flower(x + 22, 48, 8, [gold, ink], 6)}${flower(x + 28, 58, 6, [ink, gold], 6)}` +
        `<path d="M${x - 26} 38q4 -4 7 0 3 -4 7 0M${x - 36} 48q3 -3 5 0 2 -3 5 0" stroke="${ink}" stroke-width="1.1" fill="none"/>`
      );
    })
    .join('');

const grounds: Record<string, Ground> = {
  'gilt-ground': {
    color: '#d9b04c',
    trim: glazed('#f7f4ea'),
    drawing: () =>
      [0, 1, 2, 3]
        .map((index) => {
          const x = index * 80 + 40;
          return `<ellipse cx="${x}" cy="56" rx="25" ry="22" fill="#fbf8ef" stroke="#8c6414" stroke-width="1.4"/>${flower(x - 6, 54, 10, ['#c8476b', '#f1b7c3', '#e8c85a'], 8)}${flower(x + 8, 60, 7, ['#5f7fc0', '#c5d3ee', '#e8c85a'], 7)}${flower(x + 5, 46, 5, ['#e08a3c', '#f6d9a8', '#8c6414'], 6)}<path d="M${x - 16} 62q6 6 14 6M${x + 2} 70q8 0 14 -8" stroke="#4c8a5a" stroke-width="1.6" fill="none"/>`;
        })
        .join('') + scroll({ top: 3, height: 18, width: 320, count: 10 }, '#a87a1e', () => ''),
  },
  lustre: {
    color: '#b0655a',
    trim: metals.gold,
    // The band covers 38 to 64, and the rules at 34 and 68 keep 4 units clear on both sides.
    drawing: () =>
      band({ top: 38, height: 26, width: 320, count: 12 }, petal('#7d3448', '#e3b48a')) +
      [34, 68].map((y) => rule(y, 320, '#f0d28a', 2)).join(''),
  },
  chinoiserie: {
    color: '#f7f5ee',
    trim: metals.gold,
    drawing: ({ random }) =>
      pagodas(random.pick(['#27408b', '#8d2f2a', '#2f6b52']), '#c79b3b') +
      band({ top: 4, height: 9, width: 320, count: 30 }, petal('#c79b3b', '#f7e6b8')),
  },
};

export async function teapot(brief: Brief): Promise<Exhibit> {
  const { color, trim, drawing } = told(brief, grounds);
  const texture = await printed(
    `<rect width="320" height="110" fill="${color}"/>${drawing(brief)}`,
    sheet,
    Math.min(2000, brief.pixels * 1.6),
  );
  const skin = { ...glazed('#ffffff'), texture };
  const plain = glazed(color);
  const isTall = brief.title.includes('chocolate');
  const tall = isTall ? 1.5 : 1;
  const belly = isTall ? 0.3 : 0.36;
  // Only heights are stretched, so the tall pot gets slimmer and not larger: the point 0.25, 0.5
  // becomes 0.25, 0.75.
  const body = (
    [
      [0.2, 0.04],
      [0.26, 0.08],
      [belly, 0.24],
      [belly * 0.98, 0.36],
      [0.25, 0.5],
      [0.17, 0.56],
    ] as const
  ).map(([radius, height]) => [radius, height * tall] as const);
  // Has to equal the last height in body, 0.56 or 0.84 when tall, or lid and rim would part from
  // the pot.
  const top = 0.56 * tall;
  // Parts overlap where they join. The trim ring covers the seam of lid and body from 0.004 below
  // top to 0.016 above, the knob starts at top + 0.1 inside the lid, and the low spout starts at
  // radius 0.29, within the belly's wall.
  const pot: Thing = [
    ...turned(
      [
        [0.19, 0],
        [0.21, 0.015],
        [0.2, 0.04 * tall],
      ],
      trim,
      { steps: 2 },
    ),
    ...turned(body, skin),
    ...turned(
      [
        [0.175, top],
        [0.18, top + 0.012],
        [0.17, top + 0.02],
        [0.12, top + 0.075],
        [0.045, top + 0.1],
        [0.03, top + 0.12],
      ],
      plain,
    ),
    ...turned(
      [
        [0.182, top - 0.004],
        [0.19, top + 0.006],
        [0.182, top + 0.016],
      ],
      trim,
      { steps: 2 },
    ),
    ...ball([0, top + 0.15, 0], [0.045, 0.05, 0.045], trim, 16),
    ...(isTall
      ? tube(
          [
            [0.2, top - 0.1, 0],
            [0.3, top - 0.06, 0],
            [0.36, top + 0.02, 0],
          ],
          (part) => 0.08 - part * 0.04,
          plain,
        )
      : tube(
          '0.29 0.17 0, 0.45 0.22 0, 0.5 0.38 0, 0.6 0.53 0',
          (part) => 0.085 - part * 0.052,
          plain,
          { steps: 8 },
        )),
    ...tube(
      [
        [-0.24, top - 0.06, 0],
        [-0.42, top + 0.02, 0],
        [-0.54, top * 0.72, 0],
        [-0.46, top * 0.4, 0],
        [-0.3, top * 0.32, 0],
      ],
      (part) => 0.032 - 0.01 * Math.abs(part - 0.5),
      brief.random.chance(0.5) ? trim : plain,
      { steps: 8 },
    ),
  ];
  return { thing: placed(pot, { turn: 14 }), place: 'standing', stand: { above: 14, fill: 0.72 } };
}
