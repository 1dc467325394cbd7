import { stuff, type Material } from '../studio/materials';
import { ball } from '../studio/shapes';
import { facets, type Facet, type Thing } from '../studio/surfaces';
import type { Point } from '../studio/vectors';

/** What light makes of a stone, from its depth to its brightest flash. */
const fires = {
  diamond: ['#4d5a66', '#a3b1bd', '#dde6ec', '#ffffff', '#eef4f8', '#8795a3', '#ffffff'],
  sapphire: ['#08123f', '#10267a', '#1a3ba8', '#2c58d0', '#1a3ba8', '#5e86ee', '#c9d9ff'],
  ruby: ['#3d0410', '#7a0a20', '#ad1230', '#d42445', '#b01433', '#f0647c', '#ffd3d8'],
  emerald: ['#03301f', '#075c3b', '#0c8052', '#1fa76f', '#0c8052', '#5fd0a0', '#d5fbe8'],
  aquamarine: ['#4f98ab', '#7cc3d3', '#a5dde8', '#c9eff5', '#9ad6e2', '#e5fafd', '#ffffff'],
  spinel: ['#52102f', '#8e1f4e', '#bd3a6c', '#db6490', '#b93568', '#f3a3bf', '#ffe6ee'],
} as const;

export type Stone = keyof typeof fires | 'pearl';

const tones = (colors: readonly string[]): Material => ({
  ...stuff('#ffffff', { gloss: 0.97, mirror: 0.1, glow: 0.32 }),
  texture: {
    width: colors.length,
    height: 1,
    data: Uint8Array.from(
      colors.flatMap((color) =>
        [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16)),
      ),
    ),
  },
});
const stones = Object.fromEntries(
  Object.entries(fires).map(([name, colors]) => [name, tones(colors)]),
) as Record<keyof typeof fires, Material>;
const pearl = stuff('#f1e8dc', { gloss: 0.82, mirror: 0.12, glow: 0.12 });

/** How far the edge is from the middle, seen from above, at an angle from the top. */
const cuts = {
  round: () => 1,
  cushion: (angle: number) =>
    (Math.abs(Math.cos(angle)) ** 3.2 + Math.abs(Math.sin(angle)) ** 3.2) ** (-1 / 3.2),
  pear: (angle: number) => 0.86 + 0.62 * Math.max(0, Math.cos(angle)) ** 5,
};
export type Cut = keyof typeof cuts | 'oval' | 'emerald';

/** A long rectangle without its corners, clockwise from the top. */
const octagon = [
  [0.5, 1.1],
  [0.8, 0.8],
  [0.8, -0.8],
  [0.5, -1.1],
  [-0.5, -1.1],
  [-0.8, -0.8],
  [-0.8, 0.8],
  [-0.5, 1.1],
] as const;

/** From the girdle to the middle of the table: distance from the middle, and height. */
const crown = [
  [1, 0],
  [0.88, 0.15],
  [0.75, 0.26],
  [0.58, 0.34],
  [0.4, 0.34],
  [0.2, 0.34],
  [0, 0.34],
] as const;
const small = [
  [1, 0],
  [0.58, 0.3],
  [0, 0.3],
] as const;

type Setting = {
  at?: Point;
  radius: number;
  cut?: Cut;
  /** The way in which the table looks, and the way up along it. */
  facing?: Point;
  up?: Point;
};

/** Places a point of a thing that lies flat on a slanted or turned spot. */
function seat({ at = [0, 0, 0], facing = [0, 0, 1], up = [0, 1, 0] }: Setting) {
  const right: Point = [
    up[1] * facing[2] - up[2] * facing[1],
    up[2] * facing[0] - up[0] * facing[2],
    up[0] * facing[1] - up[1] * facing[0],
  ];
  return (x: number, y: number, z: number): Point => [
    at[0] + x * right[0] + y * up[0] + z * facing[0],
    at[1] + x * right[1] + y * up[1] + z * facing[1],
    at[2] + x * right[2] + y * up[2] + z * facing[2],
  ];
}

/** One cut stone with its table upwards; little ones have fewer facets. */
export function gem(stone: Stone, setting: Setting): Thing {
  const { radius, cut = 'round' } = setting;
  const on = seat(setting);
  if (stone === 'pearl') {
    const size = radius * 0.95;
    return ball(on(0, 0, size * 0.4), [size, size, size], pearl, 16);
  }
  const rings = radius > 0.05 ? crown : small;
  const stepped = cut === 'emerald';
  const sides = stepped ? 8 : radius > 0.05 ? 12 : radius > 0.028 ? 8 : 6;
  const [wide, high] = cut === 'oval' ? [0.8, 1.08] : [1, 1];
  const edge = cut === 'oval' || cut === 'emerald' ? cuts.round : cuts[cut];
  const corner = (ring: number, index: number): Point => {
    const [size, height] = rings[ring]!;
    if (stepped) {
      const [x, y] = octagon[index % sides]!;
      return on(x * size * radius, y * size * radius, height * radius);
    }
    const angle = ((index + (ring % 2) / 2) / sides) * 2 * Math.PI;
    const away = size * edge(angle) * radius;
    return on(Math.sin(angle) * away * wide, Math.cos(angle) * away * high, height * radius);
  };
  const pieces: Facet[] = [];
  const fire = (ring: number, index: number) =>
    ((ring * 5 + index * 3 + (index >> 1) * 2) % 7) / 7 + 0.07;
  for (let ring = 0; ring < rings.length - 1; ring++)
    for (let index = 0; index < sides; index++) {
      const [a, b] = [corner(ring, index), corner(ring, index + 1)];
      const inner = (step: number) => corner(ring + 1, index + step);
      if (stepped) {
        pieces.push({ corners: [b, a, inner(1), inner(0)], tone: fire(ring, index) });
        continue;
      }
      const ahead = ring % 2 ? 1 : 0;
      pieces.push({ corners: [b, a, inner(ahead), inner(ahead)], tone: fire(ring, index) });
      const next = ahead ? [a, inner(0), inner(1)] : [b, inner(0), inner(1)];
      pieces.push({
        corners: [next[0]!, next[0]!, next[2]!, next[1]!],
        tone: fire(ring + 1, index + 2),
      });
    }
  return [facets(pieces, stones[stone])];
}
