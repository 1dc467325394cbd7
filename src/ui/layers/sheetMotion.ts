/** The heights at which a sheet rests: closed, open, and drawn up as far as its content reaches. */
type Stops = readonly [closed: number, open: number, full: number];

export const stopsOf = (snapPoint: number, maxHeight: number, content: number): Stops => [
  0,
  Math.min(snapPoint, content),
  Math.min(maxHeight, content),
];

/** How far a released sheet would still glide, in seconds of its speed. */
const glide = 0.15;

/** Where a sheet comes to rest that is let go at a height, moving up by so many points a second. */
export function restingStop(stops: Stops, height: number, speed: number): 0 | 1 | 2 {
  'worklet';
  const aim = height + speed * glide;
  const distances = stops.map((stop) => Math.abs(stop - aim));
  const nearest = distances.indexOf(Math.min(...distances));
  return nearest === 0 ? 0 : nearest === 1 ? 1 : 2;
}
