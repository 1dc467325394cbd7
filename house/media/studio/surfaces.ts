import type { Material } from './materials';
import { between, degrees, minus, type Point } from './vectors';

/** A net of points that is drawn as one smooth skin; corners lie between surfaces. */
export type Surface = {
  columns: number;
  rows: number;
  /** (columns + 1) by (rows + 1) points, row after row, three numbers each. */
  points: Float32Array;
  /** Where each point lies on the texture, two numbers each; by default the texture is spread over the net. */
  at: Float32Array;
  material: Material;
  /** Every second row of the net is left out: what remains are single flat facets. */
  apart?: true;
};

/** A thing is the list of its surfaces. It stands on height 0 and is about 1 high or wide. */
export type Thing = readonly Surface[];

type Spot = (u: number, v: number) => readonly [number, number];

/** Seen from outside, `u` runs to the right and `v` upwards. */
export function surface(
  columns: number,
  rows: number,
  material: Material,
  place: (u: number, v: number) => Point,
  on: Spot = (u, v) => [u, v],
): Surface {
  const count = (columns + 1) * (rows + 1);
  const [points, at] = [new Float32Array(count * 3), new Float32Array(count * 2)];
  for (let row = 0, index = 0; row <= rows; row++)
    for (let column = 0; column <= columns; column++, index++) {
      const [u, v] = [column / columns, row / rows];
      points.set(place(u, v), index * 3);
      if (material.texture) at.set(on(u, v), index * 2);
    }
  return { columns, rows, points, at, material };
}

export type Facet = {
  /** Left below, right below, left above, right above. */
  corners: readonly [Point, Point, Point, Point];
  /** Where it lies on the texture, from 0 to 1 in both directions. */
  tone?: number;
};

/** Flat pieces that meet in sharp edges. */
export function facets(pieces: readonly Facet[], material: Material): Surface {
  const points = new Float32Array(pieces.length * 12);
  const at = new Float32Array(pieces.length * 8);
  pieces.forEach(({ corners, tone = 0.5 }, index) => {
    corners.forEach((corner, place) => points.set(corner, index * 12 + place * 3));
    at.fill(tone, index * 8, index * 8 + 8);
  });
  return { columns: 1, rows: pieces.length * 2 - 1, points, at, material, apart: true };
}

type Place = {
  x?: number;
  y?: number;
  z?: number;
  scale?: number | Point;
  /** Degrees, taken in this order: sideways, towards the viewer, about the upright axis. */
  roll?: number;
  lean?: number;
  turn?: number;
};

export function placed(thing: Thing, place: Place): Thing {
  const { x = 0, y = 0, z = 0, scale = 1, roll = 0, lean = 0, turn = 0 } = place;
  const [sx, sy, sz] = typeof scale === 'number' ? [scale, scale, scale] : scale;
  const [sr, cr] = [Math.sin(roll * degrees), Math.cos(roll * degrees)];
  const [sl, cl] = [Math.sin(lean * degrees), Math.cos(lean * degrees)];
  const [st, ct] = [Math.sin(turn * degrees), Math.cos(turn * degrees)];
  return thing.map((part) => {
    const points = new Float32Array(part.points.length);
    for (let index = 0; index < points.length; index += 3) {
      const px = part.points[index]! * sx;
      const py = part.points[index + 1]! * sy;
      const pz = part.points[index + 2]! * sz;
      const rx = px * cr - py * sr;
      const ry = px * sr + py * cr;
      const ly = ry * cl - pz * sl;
      const lz = ry * sl + pz * cl;
      points[index] = rx * ct + lz * st + x;
      points[index + 1] = ly + y;
      points[index + 2] = lz * ct - rx * st + z;
    }
    return { ...part, points };
  });
}

/** The box that holds a thing: its lowest and highest corner, its size and its middle. */
export function boundsOf(thing: Thing): { low: Point; high: Point; size: Point; middle: Point } {
  const low: [number, number, number] = [Infinity, Infinity, Infinity];
  const high: [number, number, number] = [-Infinity, -Infinity, -Infinity];
  for (const { points } of thing)
    for (let index = 0; index < points.length; index++) {
      const axis = (index % 3) as 0 | 1 | 2;
      const value = points[index]!;
      if (value < low[axis]) low[axis] = value;
      if (value > high[axis]) high[axis] = value;
    }
  return { low, high, size: minus(high, low), middle: between(low, high, 0.5) };
}

/** Lets a thing down until it touches the ground. */
export const grounded = (thing: Thing): Thing => placed(thing, { y: -boundsOf(thing).low[1] });
