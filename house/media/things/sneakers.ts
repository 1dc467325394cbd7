/*
 * Models a pair of sneakers from level cuts stacked from sole to collar. The curve gives breadth,
 * height and front end of a level, and ring turns these with an angle into a point; upper, lining
 * and sole all pass through ring, so they keep one footprint. The upper's colours and seams are
 * drawn flat and printed to a texture first. One finished shoe is then placed twice, so both share
 * the same random colours.
 */
import type { Brief, Exhibit } from '../exhibits';
import { stuff } from '../studio/materials';
import { curve, tube } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';
import type { Point } from '../studio/vectors';

const colors = [
  { leather: '#f2f0ea', second: '#1f2f55', sole: '#f7f5ef' },
  { leather: '#f2f0ea', second: '#a52a2a', sole: '#f7f5ef' },
  { leather: '#26262a', second: '#b02f2c', sole: '#f0ede4' },
  { leather: '#ebe4d4', second: '#2f5a48', sole: '#e9e0c8' },
] as const;

/** Where the shoe ends in front, and how wide it is, from the sole to the collar: breadth, height, end. */
const rise = curve(
  '0.128 0.075 0.5, 0.134 0.13 0.505, 0.122 0.185 0.44, 0.108 0.225 0.3, 0.098 0.3 0.13, 0.096 0.39 0.005, 0.094 0.49 -0.05, 0.098 0.6 -0.055',
);

/** A level cut through the shoe, wider at the ball of the foot than at the heel. */
function ring(angle: number, [wide, height, end]: Point, size = 1): Point {
  // Above height 0.2 the heel leans forward a little: at 0.6 it is at -0.468 instead of -0.48.
  const back = -0.48 + 0.03 * Math.max(0, height - 0.2);
  // Angle 0 is the toe. With end at 0.5 the factor is 1.08 there and 0.92 at the heel; near the
  // collar end is negative and the factor stays 1.
  const ball = 1 + 0.16 * Math.cos(angle) * Math.max(0, end);
  // A power below 1 makes the cut squarer than an ellipse. The sign is taken out first because a
  // negative number to a broken power is NaN.
  const across = Math.sign(Math.sin(angle)) * Math.abs(Math.sin(angle)) ** 0.82;
  return [
    wide * ball * across * size + 0.05 * (1 + Math.cos(angle)) * Math.max(0, end),
    height,
    (end + back) / 2 + ((end - back) / 2) * Math.cos(angle) * size,
  ];
}

/** The upper unrolled, 200 around with the toe in the middle, and 100 from the sole to the collar. */
const pattern = (leather: string, second: string) =>
  `<rect width="200" height="100" fill="${leather}"/><path d="M76 100C78 74 88 66 100 66S122 74 124 100z" fill="${second}"/><path d="M0 100V56C14 56 22 70 26 100zM200 100V56C186 56 178 70 174 100z" fill="${second}"/>` +
  `<rect width="200" height="9" fill="${second}"/><path d="M90 0V62Q100 68 110 62V0z" fill="#dedad0"/><path d="M82 0V60Q100 76 118 60V0" fill="none" stroke="${second}" stroke-width="7"/>` +
  [46, 154]
    .map(
      (x) =>
        `<path d="M${x} 40l2 8.4 4.6 1.2 -3.4 6.2 0.9 9 -4.1 -4.4 -4.1 4.4 0.9 -9 -3.4 -6.2 4.6 -1.2z" fill="${second}"/>`,
    )
    .join('') +
  `<path d="M74 100C76 72 87 63.5 100 63.5S124 72 126 100M28 100C24 68 15 53.5 0 53.5M172 100C176 68 185 53.5 200 53.5M0 11H200M78 0V61M122 0V61" fill="none" stroke="#00000055" stroke-width="0.6" stroke-dasharray="1.6 1"/>`;

async function shoe({ random, pixels }: Brief): Promise<Thing> {
  const { leather, second, sole } = random.pick(colors);
  const texture = await printed(pattern(leather, second), [200, 100], Math.min(1400, pixels * 1.2));
  const upper = stuff('#ffffff', { gloss: 0.35, mirror: 0.05, texture });
  const rubber = stuff(sole, { gloss: 0.2 });
  const line = stuff(second);
  // Puts u 0.5 at the toe, in the middle of the pattern, and lets the two edges of the drawing
  // meet at the heel.
  const around = (u: number) => (u - 0.5) * 2 * Math.PI;
  const tread = (height: number, out: number): Point => [0.134 + out, height, 0.515 + out];
  const laces = Array.from({ length: 8 }, (_, index): Thing => {
    const [, y, z] = rise(0.36 + index * 0.078);
    // Repeats the sideways bend that ring gives the toe, where 1 + cos 0 is 2, so the laces stay
    // centred on the bent upper.
    const x = 0.05 * Math.max(0, z) * 2;
    const hook = (side: number): Point => [x + side * 0.055, y - 0.012, z - 0.018];
    return tube([hook(-1), [x, y + 0.014, z + 0.012], hook(1)], 0.0115, stuff('#fbfaf6'), {
      sides: 8,
      steps: 4,
      flat: 1.6,
    });
  }).flat();
  // The sole bulges by at most 0.012 halfway up, so the coloured line at 0.0135 stands just clear
  // of it. The last rubber surface runs inward from the sole's upper edge to 0.8 of its size.
  return [
    surface(56, 40, upper, (u, v) => ring(around(u), rise(v))),
    // The lining, as far as one looks in.
    surface(40, 6, stuff('#c9c4b8'), (u, v) =>
      ring(around(u), [0.098, 0.6 - v * 0.24, -0.055 + v * 0.03], 0.93),
    ),
    surface(64, 4, rubber, (u, v) =>
      ring(around(u), tread(v * 0.088, 0.012 * Math.sin(v * Math.PI))),
    ),
    surface(64, 1, line, (u, v) => ring(around(u), tread(0.05 + v * 0.01, 0.0135))),
    surface(64, 2, rubber, (u, v) => ring(around(u), tread(0.088, 0), 1 - v * 0.2)),
    ...laces,
  ];
}

export async function sneakers(brief: Brief): Promise<Exhibit> {
  const one = await shoe(brief);
  return {
    thing: [
      ...placed(one, { turn: -62, x: 0.1, z: 0.2 }),
      ...placed(one, { turn: -44, x: -0.1, z: -0.28 }),
    ],
    place: 'standing',
    stand: { above: 15, fill: 0.8 },
  };
}
