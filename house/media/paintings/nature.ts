/*
 * Builds the pieces of a landscape as strings of SVG: sky, ridges, trees, houses, water and haze.
 * The Canvas handed to them carries size, mood and random; colours come mainly from the mood, and
 * each draw moves the shared random on, so the order of calls changes the picture. The brushwork
 * of clouds, stars, foliage and water goes through dabs. Besides its drawing, sky returns the
 * column of its disc, which water can take as under to lay the reflection beneath it.
 */
import type { Random } from '../../seed/random';
import { rect, repeat } from '../svg';
import type { Mood } from './moods';

/** A picture that is being drawn: its breadth and height (10,000 units in all), hour and chance. */
export type Canvas = { width: number; height: number; mood: Mood; random: Random };

/**
 * The ratio is height over width and must be above zero. The area stays at 10,000: a ratio of 0.64
 * gives 125 by 80.
 */
export const sheet = (ratio: number) => ({
  width: 100 / Math.sqrt(ratio),
  height: 100 * Math.sqrt(ratio),
});

/** Touches of a loaded brush in an area. */
export function dabs(
  { random }: Canvas,
  count: number,
  [left, top, right, bottom]: readonly [number, number, number, number],
  colors: readonly string[],
  [wide, high]: readonly [number, number],
) {
  return repeat(count, () => {
    // Scales a touch to between half and one and a half times its radii. Only the centre is held
    // inside the area, so a touch with a radius of 9 can stick out by up to 13.5.
    const size = 0.5 + random.next();
    return `<ellipse cx="${left + random.next() * (right - left)}" cy="${top + random.next() * (bottom - top)}" rx="${wide * size}" ry="${high * size}" fill="${random.pick(colors)}" opacity="${0.35 + random.next() * 0.6}"/>`;
  });
}

export function sky(canvas: Canvas, horizon: number) {
  const { width, mood, random } = canvas;
  const [top, middle, low] = mood.sky;
  // Drawn even when the mood has no disc, so that leaving the disc out doesn't shift the numbers
  // for the clouds.
  const x = width * (0.2 + random.next() * 0.6);
  const disc = mood.disc
    ? `<circle cx="${x}" cy="${horizon * (1 - mood.disc[1])}" r="11" fill="${mood.disc[0]}" opacity="0.28"/><circle cx="${x}" cy="${horizon * (1 - mood.disc[1])}" r="4.2" fill="${mood.disc[0]}"/>`
    : '';
  const stars = mood.isDark
    ? dabs(canvas, 26, [0, 0, width, horizon * 0.8], ['#f6efcf', '#c9d6ee'], [0.6, 0.6])
    : '';
  return {
    x,
    drawing:
      `<linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="0.6" stop-color="${middle}"/><stop offset="1" stop-color="${low}"/></linearGradient>` +
      rect(0, 0, width, horizon + 2, 'url(#sky)') +
      repeat(5, () => {
        const [cx, cy] = [random.next() * width, horizon * (0.1 + random.next() * 0.72)];
        return dabs(canvas, 9, [cx - 20, cy - 3, cx + 20, cy + 3], mood.clouds, [9, 2.4]);
      }) +
      stars +
      disc,
  };
}

/** A ridge from side to side, filled down to the lower edge. */
export function ridge({ width, height, random }: Canvas, y: number, bow: number, fill: string) {
  // Each offset lies between -bow and bow. The line starts at y + a and ends at y - a, so a ridge
  // that begins low ends high. It runs 2 units past the sides and the lower edge, which leaves no
  // bare strip there.
  const [a, b, c] = [random.next(), random.next(), random.next()].map(
    (part) => (part - 0.5) * 2 * bow,
  ) as [number, number, number];
  return `<path d="M-2 ${y + a}C${width * 0.25} ${y - b} ${width * 0.4} ${y + c} ${width * 0.6} ${y + b * 0.4}S${width * 0.9} ${y - c} ${width + 2} ${y - a}V${height + 2}H-2z" fill="${fill}"/>`;
}

/** A crown of leaves on a trunk, lit from one side. */
export function tree(canvas: Canvas, x: number, foot: number, size: number) {
  const { mood } = canvas;
  const [a = '', b = '', c = '', d = ''] = mood.leaves;
  const bare = mood.snow && size > 12;
  const trunk = `<path d="M${x - size * 0.05} ${foot}C${x - size * 0.02} ${foot - size * 0.4} ${x - size * 0.1} ${foot - size * 0.6} ${x - size * 0.2} ${foot - size * 0.85}M${x} ${foot}C${x + size * 0.02} ${foot - size * 0.5} ${x + size * 0.05} ${foot - size * 0.6} ${x + size * 0.22} ${foot - size * 0.9}M${x} ${foot - size * 0.4}L${x} ${foot - size}" fill="none" stroke="${mood.dark}" stroke-width="${size * 0.07}"/>`;
  // Left, top, right and bottom for the centres of the touches. With a size of 10 the box lies
  // from 5 to 11.5 above the foot, around the upper half of the trunk.
  const crown = [x - size * 0.45, foot - size * 1.15, x + size * 0.45, foot - size * 0.5] as const;
  // The shadow falls to the right while the later touches of a full crown keep to the upper left.
  // Both tell where the light comes from, so they must change together.
  return (
    `<ellipse cx="${x + size * 0.3}" cy="${foot + 0.5}" rx="${size * 0.5}" ry="${size * 0.07}" fill="${mood.dark}" opacity="0.4"/>${trunk}` +
    (bare
      ? dabs(canvas, 10, crown, [c, d], [size * 0.1, size * 0.05])
      : dabs(canvas, 12, crown, [b, a, b], [size * 0.2, size * 0.16]) +
        dabs(
          canvas,
          9,
          [crown[0], crown[1], x + size * 0.1, foot - size * 0.7],
          [c, d],
          [size * 0.1, size * 0.08],
        ))
  );
}

export const poplar = (canvas: Canvas, x: number, foot: number, size: number) =>
  dabs(canvas, 12, [x - size * 0.05, foot - size, x + size * 0.05, foot], canvas.mood.leaves, [
    size * 0.09,
    size * 0.16,
  ]);

/** A house with its roof; at night its windows are lit. */
export function house({ mood, random }: Canvas, x: number, foot: number, size: number) {
  // Here x is the left wall, not the middle. The breadth varies from 0.9 to 1.4 sizes, so shade
  // and windows are placed in parts of it.
  const wide = size * (0.9 + random.next() * 0.5);
  const pane = mood.isDark ? mood.light : mood.dark;
  return (
    rect(x, foot - size * 0.7, wide, size * 0.7, mood.wall) +
    rect(x + wide * 0.68, foot - size * 0.7, wide * 0.32, size * 0.7, mood.dark, 'opacity="0.3"') +
    `<path d="M${x - size * 0.08} ${foot - size * 0.68}L${x + wide * 0.3} ${foot - size * 1.2}H${x + wide * 0.78}L${x + wide + size * 0.08} ${foot - size * 0.68}z" fill="${mood.roof}"/>` +
    `<path d="M${x + wide * 0.78} ${foot - size * 1.2}L${x + wide + size * 0.08} ${foot - size * 0.68}H${x + wide * 0.62}L${x + wide * 0.5} ${foot - size * 1.2}z" fill="${mood.dark}" opacity="${random.next() * 0.4}"/><path d="M${x - size * 0.08} ${foot - size * 0.66}H${x + wide + size * 0.08}" stroke="${mood.dark}" stroke-width="${size * 0.07}" opacity="0.55"/>` +
    rect(x + wide * 0.6, foot - size * 1.38, size * 0.12, size * 0.3, mood.roof) +
    [0.14, 0.42]
      .map((part) => rect(x + wide * part, foot - size * 0.5, size * 0.15, size * 0.22, pane))
      .join('')
  );
}

/** Water that mirrors the sky, broken by strokes of light. */
export function water(
  canvas: Canvas,
  area: readonly [number, number, number, number],
  under: number,
) {
  const { mood } = canvas;
  const [deep, shine] = mood.water;
  const [left, top, right, bottom] = area;
  const depth = bottom - top;
  // Each touch is partly clear and may leave gaps, so what was painted underneath shows through.
  return (
    dabs(canvas, 46, area, [deep, mood.sky[1], mood.sky[0], deep], [8, 0.9]) +
    dabs(canvas, 14, area, [shine], [4, 0.5]) +
    (mood.disc
      ? repeat(13, (index) => {
          const y = top + (depth * (index + 0.5)) / 13;
          // The trail widens towards the viewer: this radius is 2.4 to 5.4 for the first stroke
          // and 8.4 to 11.4 for the last, where index is 12.
          const wide = 2.4 + index * 0.5 + canvas.random.next() * 3;
          return `<ellipse cx="${Math.min(right, Math.max(left, under + (canvas.random.next() - 0.5) * 3))}" cy="${y}" rx="${wide}" ry="0.8" fill="${mood.disc![0]}" opacity="0.85"/>`;
        })
      : '')
  );
}

/** What the weather lays over all: haze that thins towards the viewer. */
export const veil = ({ width, height, mood }: Canvas, horizon: number) =>
  mood.haze
    ? `<linearGradient id="haze" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${mood.haze[0]}" stop-opacity="${mood.haze[1]}"/><stop offset="${horizon / height}" stop-color="${mood.haze[0]}" stop-opacity="${mood.haze[1]}"/><stop offset="1" stop-color="${mood.haze[0]}" stop-opacity="0"/></linearGradient>` +
      rect(0, 0, width, height, 'url(#haze)')
    : '';
