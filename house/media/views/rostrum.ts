import { createRandom } from '../../seed/random';
import { lettering } from '../lettering';
import type { Pose } from '../pictures';
import { complexion, neck, scalp } from '../paintings/sitters';
import { standing } from '../studio/camera';
import { metals, stuff } from '../studio/materials';
import { ball, block, disc, pointsOf, tube, turned } from '../studio/shapes';
import { placed, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';
import { add, between, minus, times, unit, type Point } from '../studio/vectors';
import { wood } from '../studio/woods';
import { head } from '../things/heads';
import { shell } from './rooms';
import type { Shot } from './shot';

type Arms = { left: string; right: string; gavel: number; turn: number; hasBidder?: true };

/** Elbow and hand of each arm, seen from the middle of the head, and how the gavel is held. */
const atRest: Arms = {
  left: '-0.5 -0.84 0.06, -0.25 -1.03 0.4',
  right: '0.5 -0.84 0.06, 0.27 -1.02 0.4',
  gavel: 101,
  turn: -8,
};
const pointing: Arms = { ...atRest, left: '-0.66 -0.62 0.16, -1.02 -0.34 0.34', turn: -30 };
const poses: Record<Pose, Arms> = {
  waits: atRest,
  points: pointing,
  'points-at-room': { ...pointing, hasBidder: true },
  warns: { ...atRest, right: '0.6 -0.8 0.12, 0.5 -0.4 0.36', gavel: -12, turn: 10 },
  knocks: { ...atRest, right: '0.54 -0.8 0.1, 0.2 -0.95 0.4', gavel: 104, turn: -4 },
};

const cloth = '#1d2530';
const jacket = stuff(cloth);
const hand = stuff('#c9946e', { gloss: 0.2 });
const linen = stuff('#eef0f2');

/** Shirt, tie and lapels, unrolled: 200 around, 100 upwards. */
const suit = () =>
  printed(
    `<rect width="200" height="100" fill="${cloth}"/>
    <path d="M88 0L100 62L112 0z" fill="#f1f2f4"/>
    <path d="M97 6h6l-1.4 6 2.6 34-4.2 8-4.2-8 2.6-34z" fill="#7c2230"/>
    <path d="M86 0L79 22l6 3-4 4L100 66 88 0zM114 0l7 22-6 3 4 4L100 66 112 0z" fill="#28323f"/>
    <path d="M100 64v36" stroke="#11161d" stroke-width="0.8"/>
    <path d="M118 34l8-1 .4 3-8 1z" fill="#f1f2f4"/>`,
    [200, 100],
    600,
  );

function arm(side: -1 | 1, way: string): Thing {
  const [elbow, wrist] = pointsOf(way) as [Point, Point];
  const shoulder: Point = [side * 0.29, -0.46, -0.03];
  const ahead = unit(minus(wrist, elbow));
  const cuff = add(wrist, times(ahead, -0.05));
  return [
    ...ball(shoulder, [0.125, 0.11, 0.12], jacket, 20),
    ...tube(
      [shoulder, between(shoulder, elbow, 0.5), elbow, between(elbow, cuff, 0.5), cuff],
      (part) => 0.118 - part * 0.05,
      jacket,
      { sides: 18, steps: 8 },
    ),
    ...tube([cuff, wrist], 0.058, linen, { sides: 14, steps: 2 }),
    ...ball(add(wrist, times(ahead, 0.04)), [0.055, 0.046, 0.06], hand, 16),
    ...[-0.03, -0.01, 0.01, 0.03].flatMap((apart) =>
      tube(
        [
          add(wrist, [0, apart, 0]),
          add(add(wrist, times(ahead, 0.15 - Math.abs(apart) * 0.8)), [0, apart * 1.1, 0]),
        ],
        0.015,
        hand,
        { sides: 8, steps: 2 },
      ),
    ),
  ];
}

const mahogany = wood('mahogany', 0.7);
const gavel: Thing = [
  ...tube('0 -0.04 0, 0 0.27 0', 0.015, mahogany, { steps: 2 }),
  ...placed(
    turned(
      '0 -0.09, 0.056 -0.09, 0.062 -0.05, 0.046 -0.02, 0.046 0.02, 0.062 0.05, 0.056 0.09, 0 0.09',
      mahogany,
    ),
    { y: 0.28, roll: 90 },
  ),
];

async function auctioneer(pose: Pose): Promise<Thing> {
  const { left, right, gavel: lean, turn } = poses[pose];
  const hair = stuff('#2b1c14', { gloss: 0.35, mirror: 0.05 });
  const face = await complexion(
    { title: '', random: createRandom('auctioneer'), pixels: 400 },
    '#2b1c14',
  );
  const coat = { ...stuff('#ffffff'), texture: await suit() };
  const [x, y, z] = pointsOf(right)[1]!;
  return [
    ...placed(
      [
        ...head(face),
        ...scalp(hair, 1.12, -0.5),
        ...placed(ball([0, 0, 0], [0.135, 0.05, 0.085], hair, 20), {
          x: 0.012,
          y: 0.17,
          z: 0.085,
          lean: 28,
          roll: -8,
        }),
      ],
      { turn, y: -0.045 },
    ),
    ...neck(face),
    ...placed(turned('0.125 -0.08, 0.11 -0.02, 0.1 0.02', linen, { sides: 40 }), {
      y: -0.27,
      scale: [1, 1, 0.85],
    }),
    ...placed(
      turned(
        '0.33 -1.2, 0.34 -0.95, 0.375 -0.7, 0.385 -0.54, 0.35 -0.44, 0.26 -0.375, 0.16 -0.325, 0.1 -0.28',
        coat,
        { sides: 72 },
      ),
      { scale: [1, 1, 0.6], z: -0.02 },
    ),
    ...arm(-1, left),
    ...arm(1, right),
    ...placed(gavel, { x, y: y + 0.02, z: z + 0.06, lean }),
  ];
}

const walnut = wood('walnut', 0.6);

const sign = () =>
  printed(
    `<rect width="100" height="100" fill="#fff"/><circle cx="50" cy="50" r="45" fill="none" stroke="#5a4420" stroke-width="3"/>${lettering('Q', 50, 73, { size: 68, color: '#5a4420' })}`,
    [100, 100],
    128,
  );

/** Its top lies at height 0. */
const desk = async (): Promise<Thing> => [
  ...placed(block(0.92, 0.035, 0.4, walnut), { y: -0.035 }),
  ...placed(block(0.86, 0.03, 0.36, walnut), { y: -0.065 }),
  ...placed(block(0.8, 1.1, 0.3, walnut), { y: -1.165 }),
  ...placed(block(0.74, 0.5, 0.02, wood('mahogany', 0.6)), { y: -0.6, z: 0.15 }),
  // The house's sign, the block for the hammer, and a microphone.
  ...placed(disc(0.045, { ...metals.brass, texture: await sign() }), { y: -0.115, z: 0.172 }),
  ...placed(turned('0.06 0, 0.06 0.012, 0.052 0.016, 0 0.016', mahogany), { x: 0.1, z: 0.09 }),
  ...tube('0.3 0 0.08, 0.31 0.1 0.08, 0.27 0.19 0.05', 0.004, metals.iron, { sides: 6 }),
  ...ball([0.268, 0.195, 0.048], [0.011, 0.016, 0.011], stuff('#101214'), 10),
];

/** A moulding around a field of the wall. */
const field = (x: number, width: number): Thing => {
  const [low, high] = [1.36, 2.34];
  const strip = (wide: number, tall: number) => block(wide, tall, 0.02, stuff('#3d5b65'), 0.006);
  return [
    ...[low, high].flatMap((y) => placed(strip(width, 0.018), { x, y, z: -0.59 })),
    ...[-1, 1].flatMap((side) =>
      placed(strip(0.018, high - low), { x: x + (side * width) / 2, y: low, z: -0.59 }),
    ),
  ];
};

/** A bidder in the first row holds up a number. */
const bidder = async (): Promise<Thing> => [
  ...placed(
    disc(0.064, {
      ...linen,
      texture: await printed(
        `<rect width="100" height="100" fill="#f4f1ea"/>${lettering('214', 50, 62, { face: 'bold', size: 34, color: '#1b2a35' })}`,
        [100, 100],
        160,
      ),
    }),
    { y: 0.24, z: 0.006 },
  ),
  ...tube('0 0 0, 0 0.18 0', 0.01, walnut, { steps: 2 }),
  ...ball([0, 0.03, 0.01], [0.03, 0.036, 0.026], hand, 16),
  ...tube('0.02 -0.3 0, 0 0 0', 0.036, stuff('#5a4a5c'), { steps: 4 }),
];

/**
 * The front of a sale room, from its middle. The player lays the lot over the dark screen on the wall,
 * and prices over the foot of the picture.
 */
export async function rostrum(pose: Pose): Promise<Shot> {
  const thing = [
    ...field(-0.53, 0.9),
    ...field(0.5, 0.98),
    ...placed(await auctioneer(pose), { scale: 0.44, x: 0.42, y: 2.02 }),
    ...placed(await desk(), { x: 0.42, y: 1.55, z: 0.2 }),
    ...placed(block(0.66, 0.66, 0.03, stuff('#0b1116')), { x: -0.53, y: 1.5, z: -0.58 }),
  ];
  if (poses[pose].hasBidder) thing.push(...placed(await bidder(), { x: -0.3, y: 1.24, z: 0.5 }));
  return {
    thing,
    ground: shell('#33505a', true),
    camera: standing([0, 1.7, 0], 0.5, { above: 0, lens: 8 }),
  };
}
