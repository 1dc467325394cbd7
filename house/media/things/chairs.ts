/*
 * Models seating: a single chair, a pair or a set of six. The brief first yields a look, meaning
 * frame, seat material and thickness of the tubes, and a builder then turns that look into one
 * chair. Builders join bent tubes for the frame with padded sheets for seat and back, both laid
 * along lines of points in metres-like units with the floor at 0. Sets are one finished chair
 * placed several times.
 */
import { told, type Brief, type Exhibit } from '../exhibits';
import { metals, stuff, type Material } from '../studio/materials';
import { block, tube } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import type { Point } from '../studio/vectors';
import { lacquer, wood } from '../studio/woods';

/**
 * `thick` is the basic radius of the frame's tubes, which the builders scale for legs, arms and
 * rails.
 */
type Look = { frame: Material; seat: Material; thick: number };

/** Woven cane: pale crossing strips with dark holes between them. */
function cane(): Material {
  // The pattern repeats after 16 pixels, and 64 is a multiple of that, so the tiles join without a
  // seam.
  const size = 64;
  const data = new Uint8Array(size * size * 3);
  for (let y = 0, at = 0; y < size; y++)
    for (let x = 0; x < size; x++, at += 3) {
      // Places 4 to 12 of every 16 are pale, which leaves seven for the hole.
      const strip = (place: number) => Math.abs((place % 16) - 8) < 4.4;
      // Adding the size keeps the remainder from going negative where y is greater than x, and
      // does not alter it, since 64 divides by 16.
      const slanted = (x + y) % 16 < 3 || (x - y + size) % 16 < 3;
      const tone = strip(x) || strip(y) || slanted ? [214, 178, 120] : [120, 88, 52];
      data.set(tone, at);
    }
  return stuff('#ffffff', {
    gloss: 0.3,
    texture: { width: size, height: size, data, tiles: true },
  });
}

const wools = ['#7d8b6a', '#a8482f', '#c9a24a', '#d8d2c4', '#3f5666', '#8f7a68'];
const hides = ['#8a4f2a', '#2a2422', '#6b3320', '#a5713f'];

/**
 * Functions, so that only the look chosen paints its cane or draws a colour from the random.
 */
const looks: Record<string, (brief: Brief) => Look> = {
  'oak-and-cane': () => ({ frame: wood('oak', 0.35), seat: cane(), thick: 0.02 }),
  'patinated-bronze': ({ random }) => ({
    frame: metals.bronze,
    seat: stuff(random.pick(wools)),
    thick: 0.013,
  }),
  'brass-and-leather': ({ random }) => ({
    frame: metals.brass,
    seat: stuff(random.pick(hides), { gloss: 0.45, mirror: 0.05 }),
    thick: 0.013,
  }),
  'lacquered-steel': ({ random }) => ({
    frame: lacquer(random.pick(['#1c1d20', '#b23a2a', '#e9e4d8', '#2c4c5e'])),
    seat: stuff(random.pick(wools)),
    thick: 0.011,
  }),
};

/** A padded sheet that follows a bent line from its front edge to its top. */
function pad(
  line: (part: number) => Point,
  wide: (part: number) => number,
  thick: number,
  material: Material,
): Thing {
  // One face of the pad. The second, with side -1, swells the other way and also runs its points
  // from right to left, so that it faces away from the first.
  const skin = (side: number) =>
    surface(
      16,
      20,
      material,
      (u, v) => {
        const [, y, z] = line(v);
        // Two points close to either side give the direction of the line here. At the ends they
        // are held within 0 to 1, and the fallback below covers points that coincide.
        const [, y2, z2] = line(Math.min(1, v + 0.02));
        const [, y1, z1] = line(Math.max(0, v - 0.02));
        const length = Math.hypot(y2 - y1, z2 - z1) || 1;
        const x = (u * 2 - 1) * side;
        // Nearly full over the middle and 0 along all four edges, where the two faces meet.
        // Halfway through the length, x = 0.5 still gives 0.998 of the thickness and x = 0.95 only
        // 0.58. `thick` is therefore half the pad's whole depth.
        const swell = side * thick * ((1 - x ** 8) * (1 - (v * 2 - 1) ** 12)) ** 0.5;
        // The swell goes at right angles to the line: up from a level seat, forwards from an
        // upright back.
        return [x * wide(v), y - (swell * (z2 - z1)) / length, z + (swell * (y2 - y1)) / length];
      },
      (u, v) => [u * 4, v * 5],
    );
  return [skin(1), skin(-1)];
}

/**
 * Joins two or more points, given as height and depth, by straight stretches. Each stretch takes
 * an equal share of the part, however long it is.
 */
const through =
  (...points: readonly (readonly [number, number])[]) =>
  (part: number): Point => {
    const place = part * (points.length - 1);
    // At part 1 the place is the last point, which begins no stretch, so the index stops one
    // short. With three points, 0.75 gives place 1.5, index 1 and t 0.5.
    const index = Math.min(points.length - 2, Math.floor(place));
    const [ay, az] = points[index]!;
    const [by, bz] = points[index + 1]!;
    const t = place - index;
    return [0, ay + (by - ay) * t, az + (bz - az) * t];
  };

function legs(
  { frame, thick }: Look,
  height: number,
  width: number,
  depth: number,
  splay: number,
): Thing {
  // Each leg runs from the seat down, thinning from 1.25 to 0.8 of the radius, with its foot moved
  // outwards by the splay.
  return [-1, 1].flatMap((x) =>
    [-1, 1].flatMap((z) =>
      tube(
        [
          [x * width, height, z * depth],
          [x * (width + splay), 0, z * (depth + splay)],
        ],
        (part) => thick * (1.25 - part * 0.45),
        frame,
        { steps: 3 },
      ),
    ),
  );
}

function dining(look: Look): Thing {
  const { frame, seat, thick } = look;
  // The frame's top is at 0.47, and the cushion above it reaches down to about 0.46, so no gap
  // shows between them.
  return [
    ...legs(look, 0.46, 0.19, 0.18, 0.02),
    ...placed(block(0.45, 0.035, 0.43, frame, 0.015), { y: 0.435 }),
    ...placed(
      pad(through([0, 0.2], [0.01, 0], [0, -0.2]), () => 0.215, 0.022, seat),
      { y: 0.48 },
    ),
    ...[-1, 1].flatMap((x) =>
      tube(
        [
          [x * 0.19, 0.44, -0.19],
          [x * 0.2, 0.7, -0.22],
          [x * 0.18, 0.92, -0.29],
        ],
        thick,
        frame,
      ),
    ),
    ...pad(through([0.64, -0.215], [0.76, -0.228], [0.9, -0.275]), () => 0.195, 0.014, seat),
  ];
}

function armchair(look: Look): Thing {
  const { frame, seat, thick } = look;
  return [
    ...legs(look, 0.4, 0.25, 0.25, 0.03),
    ...placed(
      pad(through([0, 0.29], [-0.015, 0], [-0.04, -0.26]), () => 0.265, 0.055, seat),
      { y: 0.42 },
    ),
    ...pad(through([0.44, -0.24], [0.62, -0.28], [0.84, -0.36]), () => 0.26, 0.045, seat),
    ...[-1, 1].flatMap((x) => [
      ...tube(
        [
          [x * 0.29, 0.38, 0.26],
          [x * 0.31, 0.58, 0.27],
          [x * 0.32, 0.62, 0.2],
          [x * 0.31, 0.61, -0.1],
          [x * 0.27, 0.6, -0.3],
        ],
        thick * 1.15,
        frame,
        { flat: 1.3 },
      ),
      ...tube(
        [
          [x * 0.27, 0.36, -0.24],
          [x * 0.27, 0.86, -0.39],
        ],
        thick,
        frame,
        { steps: 2 },
      ),
    ]),
  ];
}

function lounge(look: Look): Thing {
  const { frame, seat, thick } = look;
  // Seat and back are one line, from the front edge through the lowest point at 0.3 up to the
  // head. Eight points make seven stretches, and closer points bend it more finely.
  const shell = through(
    [0.37, 0.42],
    [0.36, 0.3],
    [0.3, 0.02],
    [0.32, -0.14],
    [0.48, -0.26],
    [0.72, -0.4],
    [0.86, -0.47],
    [0.9, -0.5],
  );
  return [
    ...pad(shell, (part) => 0.28 - 0.03 * part, 0.05, seat),
    ...[-1, 1].flatMap((x) => [
      ...tube(
        [
          [x * 0.3, 0.03, 0.36],
          [x * 0.3, 0.33, 0.3],
          [x * 0.3, 0.25, -0.02],
          [x * 0.3, 0.42, -0.26],
          [x * 0.28, 0.82, -0.5],
        ],
        thick * 1.2,
        frame,
      ),
      ...tube(
        [
          [x * 0.3, 0.03, 0.36],
          [x * 0.31, 0.02, -0.1],
          [x * 0.3, 0.02, -0.46],
          [x * 0.3, 0.42, -0.27],
        ],
        thick * 1.2,
        frame,
      ),
      ...tube(
        [
          [x * 0.31, 0.32, 0.28],
          [x * 0.35, 0.52, 0.2],
          [x * 0.36, 0.54, -0.06],
          [x * 0.3, 0.52, -0.31],
        ],
        thick * 1.4,
        frame,
        { flat: 1.4 },
      ),
    ]),
  ];
}

export function chair(brief: Brief): Exhibit {
  const { random, title } = brief;
  const look = told(brief, looks)(brief);
  const turn = random.pick([-32, 30]);
  // Tested before the kind is looked up: a set of six is made of dining chairs in any case.
  if (title.includes('six')) {
    const one = dining(look);
    // Two rows of three, shifted against each other so that the back row shows. Chair 4 is in the
    // middle of the front row, at x -0.12 and z 0.
    const thing = [0, 1, 2, 3, 4, 5].flatMap((index) =>
      placed(one, {
        x: ((index % 3) - 1) * 0.62 + (index < 3 ? 0.12 : -0.12),
        z: index < 3 ? -0.62 : 0,
        turn: turn * 0.8,
      }),
    );
    return {
      thing,
      place: 'standing',
      isFurniture: true,
      metres: 2,
      stand: { above: 16, fill: 0.84 },
    };
  }
  const one = told(brief, { pair: armchair, lounge, dining })(look);
  const thing = title.includes('pair')
    ? [
        ...placed(one, { x: -0.42, z: -0.12, turn: 30 }),
        ...placed(one, { x: 0.42, z: 0.05, turn: -24 }),
      ]
    : placed(one, { turn });
  return {
    thing,
    place: 'standing',
    isFurniture: true,
    metres: title.includes('pair') ? 1.5 : 0.95,
    stand: { above: 14, fill: 0.76 },
  };
}
