/** Ornament for bands around vessels, carpets and borders: SVG that fills a strip. */

import { repeat } from '../svg';

type Strip = { top: number; height: number; width: number; count: number };

/** Puts one motif, drawn in a box of 10 by 10, beside itself. */
export function band({ top, height, width, count }: Strip, motif: string): string {
  const step = width / count;
  return repeat(
    count,
    (index) =>
      `<g transform="translate(${index * step} ${top}) scale(${step / 10} ${height / 10})">${motif}</g>`,
  );
}

export const rule = (y: number, width: number, color: string, thick = 0.8) =>
  `<path d="M0 ${y}H${width}" stroke="${color}" stroke-width="${thick}"/>`;

/** Petals that stand in a row, each with a lighter heart. */
export const petal = (dark: string, pale: string) =>
  `<path d="M0.4 10C0.2 4 2 1 5 0.3 8 1 9.8 4 9.6 10z" fill="${pale}" stroke="${dark}" stroke-width="0.7"/><path d="M2.5 10C2.4 6 3.4 3.4 5 2.8 6.6 3.4 7.6 6 7.5 10z" fill="${dark}"/>`;

/** A border of hooked squares. */
export const fret = (color: string) =>
  `<path d="M0 9H9V1H2V6.4H6V3.8" fill="none" stroke="${color}" stroke-width="1.1"/>`;

export const wave = (color: string) =>
  `<path d="M0 9C2 9 3 2 6 2S9 6 6.6 6.4M0 9C4 9.6 7 9.6 10 9M3.5 9C5 7.6 7.4 7.4 8.6 9" fill="none" stroke="${color}" stroke-width="0.8"/>`;

export const leaf = (dark: string, pale: string) =>
  `<path d="M5 0C8 3.4 8.6 7 8.4 10H1.6C1.4 7 2 3.4 5 0z" fill="${pale}" stroke="${dark}" stroke-width="0.6"/><path d="M5 1.5V10M5 4L3 6M5 4L7 6M5 6.5L2.6 8.8M5 6.5L7.4 8.8" stroke="${dark}" stroke-width="0.6" fill="none"/>`;

/** An open flower seen from above, of the given radius. */
export function flower(
  x: number,
  y: number,
  radius: number,
  colors: readonly string[],
  petals = 8,
) {
  const [outer = '#000', inner = outer, heart = inner] = colors;
  // Each petal has its edge and its vein in the colour of the next ring.
  const ring = (
    count: number,
    size: number,
    [fill, line]: readonly [string, string],
    turn: number,
  ) =>
    repeat(
      count,
      (index) =>
        `<path d="M0 0C${-size * 0.45} ${-size * 0.45} ${-size * 0.3} ${-size} 0 ${-size}S${size * 0.45} ${-size * 0.45} 0 0zM0 ${-size * 0.3}V${-size * 0.8}" fill="${fill}" stroke="${line}" stroke-width="${radius * 0.055}" transform="rotate(${(index * 360) / count + turn})"/>`,
    );
  return `<g transform="translate(${x} ${y})">${ring(petals, radius, [outer, inner], 0)}${ring(petals, radius * 0.68, [inner, outer], 180 / petals)}<circle r="${radius * 0.2}" fill="${heart}"/></g>`;
}

/** A stem that winds through a strip, with a flower in each bow and leaves along it. */
export function scroll(
  { top, height, width, count }: Strip,
  stem: string,
  blossom: (x: number, y: number, radius: number, index: number) => string,
): string {
  const step = width / count;
  const middle = top + height / 2;
  const bow = height * 0.42;
  const line = repeat(count, (index) => `q${step / 2} ${index % 2 ? -bow * 2 : bow * 2} ${step} 0`);
  const leaves = repeat(count * 4, (index) => {
    const part = (index + 0.5) / 4;
    const bend = Math.sin((part % 1) * Math.PI) * bow * (Math.floor(part) % 2 ? -1 : 1);
    const turn = (index % 2 ? 40 : -130) + (Math.floor(part) % 2 ? -20 : 20);
    const size = height * 0.16;
    return `<path d="M0 0C${size * 0.6} ${-size * 0.7} ${size * 1.6} ${-size * 0.5} ${size * 2} 0 ${size * 1.6} ${size * 0.4} ${size * 0.6} ${size * 0.5} 0 0z" fill="${stem}" transform="translate(${part * step} ${middle + bend}) rotate(${turn})"/>`;
  });
  const blossoms = repeat(count, (index) =>
    blossom((index + 0.5) * step, middle - bow * 0.32 * (index % 2 ? -1 : 1), height * 0.34, index),
  );
  return `<path d="M0 ${middle}${line}" fill="none" stroke="${stem}" stroke-width="${height * 0.035}"/>${leaves}${blossoms}`;
}
