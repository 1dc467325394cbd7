/*
 * Builds a jersey laid flat and a signed basketball on a ring. Both write their decoration as SVG,
 * wait for it to be printed to a texture and then put it on a shape, so lettering and seams are
 * placed in drawing units. The jersey's cloth and trim all take their positions from side, collar
 * and fold; a change to one of these moves cloth and trim together.
 */
import { makerOf, told, type Brief, type Exhibit } from '../exhibits';
import { lettering } from '../lettering';
import { stuff, type Material } from '../studio/materials';
import { ball, tube, turned } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';
import { smooth, type Point } from '../studio/vectors';

const teams: Record<string, { name: string; main: string; second: string }> = {
  comets: { name: 'COMETS', main: '#1c2f5e', second: '#e2a32e' },
  herons: { name: 'HERONS', main: '#1f5a54', second: '#d7dcd9' },
  meridians: { name: 'MERIDIANS', main: '#8c2331', second: '#e8c9a0' },
};

/** Half the breadth of the shirt at a height, and its upper edge across the breadth. */
const side = (v: number) =>
  0.37 - 0.02 * v - 0.115 * smooth(0.62, 0.86, v) - 0.01 * smooth(0.86, 1, v);
/**
 * Within 0.06 of the middle the edge drops by the full depth, and from 0.15 outward only the
 * shoulder slope remains. With a depth of 0.2 it is 0.82 at the middle and 1.02 at 0.15.
 */
const collar = (x: number, deep: number) =>
  1.02 - deep * (1 - smooth(0.06, 0.15, Math.abs(x)) * 1) - 0.12 * Math.max(0, Math.abs(x) - 0.15);

export async function jersey(brief: Brief): Promise<Exhibit> {
  const { random, title } = brief;
  const team = told(brief, teams);
  const isHome = title.includes('home');
  // Home is tested before playoff, so a title with both words gets the light shirt. A title with
  // neither gets the team's main colour as its ground.
  const [ground, ink, trim] = isHome
    ? ['#f4f2ec', team.main, team.second]
    : title.includes('playoff')
      ? ['#1b1b1f', team.second, team.main]
      : [team.main, '#f4f2ec', team.second];
  const number = String(random.between(3, 49));
  // Strokes 0.01 long with round caps show as dots, 4 units apart. One path holds all 884 of them,
  // which spares an element for each.
  const holes = Array.from(
    { length: 26 * 34 },
    (_, index) => `M${(index % 26) * 4} ${Math.floor(index / 26) * 4}h0.01`,
  ).join('');
  const body =
    `<rect width="100" height="130" fill="${ground}"/><path d="${holes}" stroke="#000" stroke-opacity="0.16" stroke-width="0.9" stroke-linecap="round"/>` +
    `<path d="M9 45V130M91 45V130" stroke="${trim}" stroke-width="9"/><path d="M15 45V130M85 45V130" stroke="${ink}" stroke-width="2"/>` +
    lettering(team.name, 50, 60, { face: 'bold', size: 15, color: ink, width: 58, spacing: 0.04 }) +
    `<g stroke="${trim}" stroke-width="1.6" stroke-linejoin="round">${lettering(number, 50, 102, { face: 'bold', size: 46, color: ink })}</g>`;
  const cloth = stuff('#ffffff', {
    texture: await printed(body, [100, 130], Math.min(1400, brief.pixels * 0.8)),
  });
  const inner = stuff(isHome ? '#d9d5cb' : ground);
  // Depth of the cloth at a place. For y from 0 to 1 the two waves take away at most 0.028, so it
  // stays at 0.022 or more.
  const fold = (x: number, y: number) =>
    0.05 +
    0.016 * Math.sin(x * 17 + Math.sin(y * 5) * 1.4) * (1 - y * 0.6) +
    0.012 * Math.sin(y * 9 + x * 12);
  // Here v is a share of the way up to the collar edge, not a height: at u 0.5, v 1 and depth 0.2
  // the point is at x 0, y 0.82.
  const spot = (u: number, v: number, deep: number): Point => {
    const x = (u * 2 - 1) * side(v);
    return [x, v * collar(x, deep), fold(x, v)];
  };
  // Runs to 0.155 on both sides, just past 0.15, where the neckline has risen to the shoulder.
  const rim = (deep: number, z: number): Thing =>
    tube(
      Array.from({ length: 25 }, (_, index): Point => {
        const x = ((index / 24) * 2 - 1) * 0.155;
        return [x, collar(x, deep) - 0.004, fold(x, 1) + z];
      }),
      0.011,
      stuff(trim),
      { sides: 8, steps: 1 },
    );
  // Starts at 0.62, where side begins to narrow, and uses the front's depth of 0.2 so the trim
  // follows the edge of the cloth.
  const armholes = [-1, 1].flatMap((way) =>
    tube(
      Array.from({ length: 15 }, (_, index): Point => {
        const v = 0.62 + (index / 14) * 0.38;
        const x = way * side(v);
        return [x, v * collar(x, 0.2), fold(x, v)];
      }),
      0.011,
      stuff(trim),
      { sides: 8, steps: 1 },
    ),
  );
  return {
    thing: [
      surface(
        40,
        48,
        cloth,
        (u, v) => spot(u, v, 0.2),
        (u, v) => {
          // The print is laid by position and not by u, so it is cut off at the narrow shoulders
          // instead of squeezed. At the hem x reaches 0.37, which maps to about 0.974, still
          // inside the drawing.
          const [x, y] = spot(u, v, 0.2);
          return [0.5 + x / 0.78, y];
        },
      ),
      ...placed([surface(24, 12, inner, (u, v) => spot(u, 0.6 + v * 0.4, 0.07))], { z: -0.03 }),
      ...rim(0.2, 0.004),
      ...placed(rim(0.07, 0), { z: -0.03 }),
      ...armholes,
    ],
    place: 'lying',
    stand: { above: 0, fill: 0.8 },
  };
}

/** Names in a quick hand: loops that only their writers can read. */
function signature({ random }: Brief, x: number, y: number): string {
  // In SVG a t mirrors the control point of the curve before it, so the loops run on without a
  // kink.
  const strokes = Array.from(
    { length: random.between(5, 8) },
    () =>
      `q${random.between(1, 2)} ${random.between(-6, -1)} ${random.between(2, 4)} ${random.between(-1, 1)}t${random.between(1, 3)} 0`,
  ).join('');
  return `<path d="M${x} ${y}${strokes}" fill="none" stroke="#17181c" stroke-width="0.9" stroke-linecap="round" transform="rotate(${random.between(-14, 14)} ${x} ${y})"/>`;
}

export async function basketball(brief: Brief): Promise<Exhibit> {
  const { random } = brief;
  const leather = random.pick(['#b9561f', '#a84a1c', '#c0602a']);
  // Odd rows shift by 1.25, half the spacing of 2.5. Eighty dots fill the width of 200, and the
  // last row lies at 99.2 of 100.
  const pebbles = Array.from(
    { length: 2600 },
    (_, index) =>
      `M${((index % 80) * 2.5 + (Math.floor(index / 80) % 2) * 1.25).toFixed(1)} ${(Math.floor(index / 80) * 3.1).toFixed(1)}h0.01`,
  ).join('');
  const seam = 'fill="none" stroke="#17120f" stroke-width="1.5"';
  const body =
    `<rect width="200" height="100" fill="${leather}"/><path d="${pebbles}" stroke="#5e2408" stroke-opacity="0.55" stroke-width="0.8" stroke-linecap="round"/>` +
    `<g ${seam}><path d="M0 50H200M100 0V100M0 0V100M200 0V100"/><path d="M56 0C62 20 72 36 72 50S62 80 56 100M144 0C138 20 128 36 128 50S138 80 144 100M-20 0M156 0M44 0"/></g>` +
    lettering(makerOf(brief)?.toUpperCase() ?? 'HARBOR CITY', 100, 39, {
      face: 'bold',
      size: 5,
      color: '#1b1512',
      width: 30,
      spacing: 0.06,
    }) +
    Array.from({ length: 6 }, (_, index) =>
      signature(
        brief,
        62 + (index % 2) * 40 + random.between(-6, 6),
        30 + Math.floor(index / 2) * 20,
      ),
    ).join('');
  const skin: Material = {
    ...stuff('#ffffff', { gloss: 0.32, mirror: 0.04 }),
    texture: await printed(body, [200, 100], Math.min(2000, brief.pixels * 1.6)),
  };
  // The ball is centred on the origin with radius 0.5, so its tilt is free to vary and a lift of
  // 0.5 still sets its lowest point at 0.
  const sphere = placed(ball([0, 0, 0], [0.5, 0.5, 0.5], skin, 56), {
    roll: random.between(-30, 30),
    lean: random.between(8, 24),
    turn: random.between(-34, 34),
    y: 0.5,
  });
  // The ring's inner edge, radius 0.17 at height 0.03, is where the ball's underside passes: 0.5 -
  // √(0.25 - 0.0289) is about 0.03.
  const ringlet = turned('0.2 0, 0.21 0.02, 0.17 0.03', stuff('#1c1c1f', { gloss: 0.6 }), {
    steps: 2,
  });
  return { thing: [...sphere, ...ringlet], place: 'standing', stand: { above: 9, fill: 0.66 } };
}
