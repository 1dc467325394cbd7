import type { Thing } from './surfaces';
import { add, cross, degrees, dot, times, unit, type Point } from './vectors';

export type Camera = {
  eye: Point;
  target: Point;
  right: Point;
  up: Point;
  ahead: Point;
  /** How far the target is, and half the height of what is seen there. */
  distance: number;
  reach: number;
};

export type Stand = {
  /** Degrees above the ground and to the right of the thing. */
  above?: number;
  beside?: number;
  /** How much of the picture's height or breadth the thing takes. */
  fill?: number;
  /** How far away it stands for what it sees. From afar, things keep their shape. */
  lens?: number;
};

export function standing(
  target: Point,
  reach: number,
  { above = 8, beside = 0, lens = 9 }: Stand,
): Camera {
  const way: Point = [
    Math.sin(beside * degrees) * Math.cos(above * degrees),
    Math.sin(above * degrees),
    Math.cos(beside * degrees) * Math.cos(above * degrees),
  ];
  const distance = reach * lens;
  const right = unit(cross([0, 1, 0], way));
  const eye = add(target, times(way, distance));
  return { eye, target, right, up: cross(way, right), ahead: times(way, -1), distance, reach };
}

/** The middle of a thing, and how broad and high it looks, as seen from a place. */
export function outline(thing: Thing, stand: Stand) {
  const { right, up, ahead } = standing([0, 0, 0], 1, stand);
  const axes = [right, up, ahead];
  const low = [1e9, 1e9, 1e9];
  const high = [-1e9, -1e9, -1e9];
  for (const { points } of thing)
    for (let index = 0; index < points.length; index += 3) {
      const point: Point = [points[index]!, points[index + 1]!, points[index + 2]!];
      axes.forEach((axis, place) => {
        const value = dot(point, axis);
        if (value < low[place]!) low[place] = value;
        if (value > high[place]!) high[place] = value;
      });
    }
  const middle = axes.reduce<Point>(
    (sum, axis, place) => add(sum, times(axis, (low[place]! + high[place]!) / 2)),
    [0, 0, 0],
  );
  return { middle, breadth: high[0]! - low[0]!, height: high[1]! - low[1]! };
}

/** Stands so that the whole thing is in the middle of a picture of this height for a breadth of 1. */
export function facing(thing: Thing, ratio: number, stand: Stand): Camera {
  const { middle, breadth, height } = outline(thing, stand);
  const reach = Math.max(height, breadth * ratio) / 2;
  return standing(middle, reach / (stand.fill ?? 0.72), stand);
}

/** Where points fall on a picture of this size, and how near they are. */
export function project(points: Float32Array, camera: Camera, width: number, height: number) {
  const { eye, right, up, ahead, distance, reach } = camera;
  const zoom = ((height / 2) * distance) / reach;
  const count = points.length / 3;
  const x = new Float32Array(count);
  const y = new Float32Array(count);
  const near = new Float32Array(count);
  const from = [dot(eye, right), dot(eye, up), dot(eye, ahead)] as const;
  for (let index = 0, at = 0; index < count; index++, at += 3) {
    const [px, py, pz] = [points[at]!, points[at + 1]!, points[at + 2]!];
    const depth = px * ahead[0] + py * ahead[1] + pz * ahead[2] - from[2];
    const scale = zoom / Math.max(depth, 0.01);
    x[index] = width / 2 + (px * right[0] + py * right[1] + pz * right[2] - from[0]) * scale;
    y[index] = height / 2 - (px * up[0] + py * up[1] + pz * up[2] - from[1]) * scale;
    near[index] = 1 / Math.max(depth, 0.01);
  }
  return { x, y, near, zoom };
}
