/** Right, up and towards the viewer. */
export type Point = readonly [number, number, number];

export const add = (a: Point, b: Point): Point => [a[0] + b[0], a[1] + b[1], a[2] + b[2]];
export const minus = (a: Point, b: Point): Point => [a[0] - b[0], a[1] - b[1], a[2] - b[2]];
export const times = (a: Point, size: number): Point => [a[0] * size, a[1] * size, a[2] * size];
export const dot = (a: Point, b: Point) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
export const cross = (a: Point, b: Point): Point => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];
/**
 * A zero vector has length 0; the fallback of 1 hands it back as zeros instead of NaN.
 */
export const unit = (a: Point): Point => times(a, 1 / (Math.hypot(...a) || 1));
export const between = (a: Point, b: Point, part: number): Point =>
  add(times(a, 1 - part), times(b, part));

export const clamp = (value: number, least = 0, most = 1) =>
  value < least ? least : value > most ? most : value;
/** 0 before `from`, 1 after `to`, and a smooth way between. */
export function smooth(from: number, to: number, value: number) {
  // The part has to be clamped first, because the curve bends back outside 0 to 1. With `from` 0,
  // `to` 10 and a value of 2.5 the part is 0.25 and the result 0.0625 * 2.5, about 0.156.
  const part = clamp((value - from) / (to - from));
  return part * part * (3 - 2 * part);
}
export const degrees = Math.PI / 180;
