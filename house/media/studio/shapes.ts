import type { Material } from './materials';
import { surface, type Thing } from './surfaces';
import { add, between, clamp, cross, minus, times, unit, type Point } from './vectors';

/** Places as numbers, or written as "0.2 0, 0.25 0.1": radius and height, or right, up and forward. */
type Line = string | readonly (readonly number[])[];

export const pointsOf = (line: Line): Point[] =>
  (typeof line === 'string'
    ? line.split(', ').map((place) => place.split(' ').map(Number))
    : line
  ).map(([x = 0, y = 0, z = 0]) => [x, y, z]);

const sameAs = (a: Point, b: Point) => a.every((value, axis) => value === b[axis]);

/** The smooth parts of a line: a point given twice is a corner. */
export function runsOf(points: readonly Point[]): Point[][] {
  const runs: Point[][] = [[]];
  for (const point of points) {
    const run = runs.at(-1)!;
    const before = run.at(-1);
    if (before && sameAs(before, point)) runs.push([point]);
    else run.push(point);
  }
  return runs.filter((run) => run.length > 1);
}

/** A smooth line through the points, from 0 to 1 at an even pace. */
export function curve(way: Line): (part: number) => Point {
  const points = pointsOf(way);
  const last = points.length - 1;
  const along = (place: number): Point => {
    const index = Math.min(Math.floor(place), last - 1);
    const t = place - index;
    const [b, c] = [points[index]!, points[index + 1]!];
    const a = points[index - 1] ?? minus(times(b, 2), c);
    const d = points[index + 2] ?? minus(times(c, 2), b);
    const on = (axis: 0 | 1 | 2) =>
      b[axis] +
      0.5 *
        t *
        (c[axis] -
          a[axis] +
          t *
            (2 * a[axis] -
              5 * b[axis] +
              4 * c[axis] -
              d[axis] +
              t * (3 * (b[axis] - c[axis]) + d[axis] - a[axis])));
    return [on(0), on(1), on(2)];
  };
  const steps = last * 8;
  const stops = Array.from({ length: steps + 1 }, (_, index) => along((index / steps) * last));
  const lengths = [0];
  for (let index = 1; index <= steps; index++)
    lengths.push(lengths[index - 1]! + Math.hypot(...minus(stops[index]!, stops[index - 1]!)));
  return (part) => {
    const wanted = part * lengths[steps]!;
    let index = 0;
    while (index < steps - 1 && lengths[index + 1]! < wanted) index++;
    const step = lengths[index + 1]! - lengths[index]! || 1;
    return between(stops[index]!, stops[index + 1]!, (wanted - lengths[index]!) / step);
  };
}

/** Where a line leads at a part of its way. */
export const directionAt = (line: (part: number) => Point, part: number): Point =>
  unit(minus(line(Math.min(1, part + 0.01)), line(Math.max(0, part - 0.01))));

type Turning = {
  sides?: number;
  steps?: number;
  /** Draws the circle out, by its angle from the front and the height from 0 to 1. */
  wave?: (angle: number, height: number) => number;
};

/**
 * What a potter's wheel makes: the outline, as radius and height from the foot up, turned about the
 * upright axis.
 */
export function turned(
  outline: Line,
  material: Material,
  { sides = 48, steps = 5, wave = () => 1 }: Turning = {},
): Thing {
  const points = pointsOf(outline);
  const [low, high] = [points[0]![1], points.at(-1)![1]];
  return runsOf(points).map((run) => {
    const line = curve(run);
    return surface(sides, (run.length - 1) * steps, material, (u, v) => {
      const [radius, height] = line(v);
      const angle = (u - 0.5) * 2 * Math.PI;
      const wide = Math.max(radius, 0) * wave(angle, (height - low) / (high - low));
      return [wide * Math.sin(angle), height, wide * Math.cos(angle)];
    });
  });
}

/** A pipe along a smooth line; its radius may change on the way. */
export function tube(
  way: Line,
  radius: number | ((part: number) => number),
  material: Material,
  { sides = 10, steps = 6, flat = 1 } = {},
): Thing {
  const points = pointsOf(way);
  const line = curve(points);
  const rows = (points.length - 1) * steps;
  let side: Point = [0, 0, 0];
  const rings = Array.from({ length: rows + 1 }, (_, row) => {
    const part = row / rows;
    const centre = line(part);
    const ahead = directionAt(line, part);
    // The frame is carried along, so that the pipe never twists.
    const old = row ? side : Math.abs(ahead[1]) > 0.9 ? ([1, 0, 0] as const) : ([0, 1, 0] as const);
    const up = unit(cross(cross(ahead, old), ahead));
    side = up;
    return {
      centre,
      up,
      right: cross(ahead, up),
      size: typeof radius === 'number' ? radius : radius(part),
    };
  });
  return [
    surface(sides, rows, material, (u, v) => {
      const { centre, up, right, size } = rings[Math.round(v * rows)]!;
      const angle = u * 2 * Math.PI;
      return add(
        centre,
        add(times(up, size * flat * Math.cos(angle)), times(right, size * Math.sin(angle))),
      );
    }),
  ];
}

/** Breadth of a tile of wood or stone. */
const tile = 0.6;

/** A board or block with softened edges, standing on height 0; its grain runs along its length. */
export function block(
  width: number,
  height: number,
  depth: number,
  material: Material,
  edge = 0.008,
): Thing {
  const half = [width / 2, height / 2, depth / 2] as const;
  const round = Math.min(edge, ...half);
  const stops = (size: number) => [
    -size,
    -size + round * 0.3,
    -size + round,
    0,
    size - round,
    size - round * 0.3,
    size,
  ];
  const offset = (width * 7.3 + height * 3.1) % 1;
  return [0, 1, 2].flatMap((axis) =>
    [-1, 1].map((side) => {
      const [a, b] = [(axis + 1) % 3, (axis + 2) % 3];
      const [across, along] = [stops(half[a]!), stops(half[b]!)];
      const on = (u: number, v: number) =>
        [across[Math.round(side > 0 ? u * 6 : 6 - u * 6)]!, along[Math.round(v * 6)]!] as const;
      return surface(
        6,
        6,
        material,
        (u, v) => {
          const outer = [0, 0, 0] as [number, number, number];
          outer[axis] = side * half[axis]!;
          [outer[a], outer[b]] = on(u, v);
          const inner = outer.map((value, index) =>
            clamp(value, round - half[index]!, half[index]! - round),
          ) as unknown as Point;
          const [x, y, z] = add(inner, times(unit(minus(outer, inner)), round));
          return [x, y + half[1], z];
        },
        (u, v) => {
          const [p, q] = on(u, v);
          const [long, short] = half[a]! > half[b]! ? [p, q] : [q, p];
          return [short / tile + offset, long / tile + offset];
        },
      );
    }),
  );
}

/** A ball, drawn out or pressed by three radii. */
export const ball = (centre: Point, [x, y, z]: Point, material: Material, sides = 24): Thing => [
  surface(sides, sides / 2, material, (u, v) => {
    const [angle, height] = [(u - 0.5) * 2 * Math.PI, (v - 0.5) * Math.PI];
    return add(centre, [
      x * Math.sin(angle) * Math.cos(height),
      y * Math.sin(height),
      z * Math.cos(angle) * Math.cos(height),
    ]);
  }),
];

/** A round plate that faces the viewer; it may rise towards its edge. Its picture isn't bent. */
export function disc(
  radius: number,
  material: Material,
  depth: (part: number) => number = () => 0,
  rings = 4,
): Thing {
  const round = (u: number, v: number) =>
    [v * Math.sin(u * 2 * Math.PI), v * Math.cos(u * 2 * Math.PI)] as const;
  return [
    surface(
      64,
      rings,
      material,
      (u, v) => {
        const [x, y] = round(u, v);
        return [radius * x, radius * y, depth(v)];
      },
      (u, v) => {
        const [x, y] = round(u, v);
        return [0.5 + x / 2, 0.5 + y / 2];
      },
    ),
  ];
}
