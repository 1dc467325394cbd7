import { lettering } from '../lettering';
import { repeat } from '../svg';

/** Drawings on the faces of watches and clocks, in a box of 200 by 200. */

const around = (count: number, draw: (index: number, angle: number) => string) =>
  repeat(count, (index) => draw(index, (index * 360) / count));

/** Strokes from one distance to another, every so many degrees. */
export const ticks = (
  [x, y]: readonly [number, number],
  count: number,
  [from, to]: readonly [number, number],
  color: string,
  thick: number,
) =>
  `<g stroke="${color}" stroke-width="${thick}">${around(count, (_, angle) => `<path d="M${x} ${y - from}V${y - to}" transform="rotate(${angle} ${x} ${y})"/>`)}</g>`;

/** Numerals that stand upright, or turned with their feet to the middle. */
export const numerals = (
  texts: readonly string[],
  [x, y]: readonly [number, number],
  radius: number,
  style: { size: number; color: string; face?: 'serif' | 'plain' | 'narrow'; isTurned?: boolean },
) =>
  texts
    .map((text, index) => {
      const angle = ((index + 1) * 2 * Math.PI) / texts.length;
      if (style.isTurned)
        return `<g transform="rotate(${(angle * 180) / Math.PI} ${x} ${y})">${lettering(text, x, y - radius + style.size * 0.35, style)}</g>`;
      const [px, py] = [x + radius * Math.sin(angle), y - radius * Math.cos(angle)];
      return lettering(text, px, py + style.size * 0.35, style);
    })
    .join('');

export const roman = ['I', 'II', 'III', 'IIII', 'V', 'VI', 'VII', 'VIII', 'IX', 'X', 'XI', 'XII'];
export const arabic = Array.from({ length: 12 }, (_, index) => String(index + 1));

/** A small dial for seconds, days or a second time. */
export function register(
  x: number,
  y: number,
  radius: number,
  { ground, ink, turn, ticks: count }: { ground: string; ink: string; turn: number; ticks: number },
) {
  return (
    `<circle cx="${x}" cy="${y}" r="${radius}" fill="${ground}" stroke="${ink}" stroke-opacity="0.35" stroke-width="0.8"/>` +
    ticks([x, y], count, [radius * 0.78, radius * 0.94], ink, 0.9) +
    numerals(['15', '30', '45', '60'], [x, y], radius * 0.56, {
      size: radius * 0.34,
      color: ink,
      face: 'narrow',
    }) +
    `<path d="M${x} ${y + radius * 0.2}V${y - radius * 0.8}" stroke="${ink}" stroke-width="1.6" transform="rotate(${turn} ${x} ${y})"/><circle cx="${x}" cy="${y}" r="2.2" fill="${ink}"/>`
  );
}

/** The moon in its window. */
export const moon = (x: number, y: number, radius: number) =>
  `<clipPath id="moon"><path d="M${x - radius} ${y}a${radius} ${radius} 0 0 1 ${radius * 2} 0v${radius * 0.25}h-${radius * 2}z"/></clipPath><g clip-path="url(#moon)"><rect x="${x - radius}" y="${y - radius}" width="${radius * 2}" height="${radius * 2}" fill="#1a2c5b"/><circle cx="${x + radius * 0.15}" cy="${y - radius * 0.35}" r="${radius * 0.45}" fill="#f0d38a"/><circle cx="${x - radius * 0.6}" cy="${y - radius * 0.3}" r="1" fill="#f0d38a"/><circle cx="${x + radius * 0.75}" cy="${y - radius * 0.15}" r="1" fill="#f0d38a"/></g>`;

/** A date in a window cut into the dial. */
export const date = (x: number, y: number, text: string, width = 15) =>
  `<rect x="${x - width / 2}" y="${y - 6}" width="${width}" height="12" fill="#fbfaf5" stroke="#999" stroke-width="0.8"/>${lettering(text, x, y + 3.4, { face: 'plain', size: 9, color: '#222' })}`;
