import { drawings } from '../../src/ui/drawings';
import type { DrawingName } from '../../src/ui/drawings';

/** A packaged picture: its size in points, and what is drawn in it. */
export type Art = { width: number; height: number; body: string };

export const ink = {
  black: '#000000',
  charcoal: '#292929',
  navy: '#00253E',
  blue: '#23448D',
  grey: '#6B6B6B',
  faint: '#CECECE',
  mist: '#F1F1F1',
  white: '#FFFFFF',
  gold: '#C29B40',
  green: '#4F9E53',
  red: '#DD2415',
  orange: '#E95500',
} as const;

type LineOptions = {
  width?: number;
  height?: number;
  stroke?: number;
  /** Fills the shape, for the chosen state of a pair. */
  solid?: boolean;
};

/** One line drawing of the grid, scaled to fit and centred. */
export function line(name: DrawingName, color: string, options: LineOptions = {}): Art {
  const { width = 24, height = options.width ?? 24, stroke = 1.5, solid } = options;
  const scale = Math.min(width, height) / 24;
  const [x, y] = [(width - 24 * scale) / 2, (height - 24 * scale) / 2];
  return {
    width,
    height,
    body: `<g transform="translate(${x} ${y}) scale(${scale})">${stroked(drawings[name], color, stroke, solid ? color : 'none')}</g>`,
  };
}

export const stroked = (d: string, color: string, width = 1.5, fill = 'none') =>
  `<path d="${d}" fill="${fill}" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A tight drawing whose picture ends where the shape ends, for rows that place it by its edge. */
export const trimmed = (
  width: number,
  height: number,
  d: string,
  color: string,
  stroke = 1.5,
): Art => ({
  width,
  height,
  body: stroked(d, color, stroke),
});

/** A line drawing on a filled disc. */
export function onDisc(name: DrawingName, size: number, disc: string, color: string): Art {
  const scale = (size * 0.55) / 24;
  const inset = size * 0.225;
  return {
    width: size,
    height: size,
    body: `<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}" fill="${disc}"/><g transform="translate(${inset} ${inset}) scale(${scale})">${stroked(drawings[name], color)}</g>`,
  };
}

export const svg = ({ width, height, body }: Art, scale: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width * scale}" height="${height * scale}" viewBox="0 0 ${width} ${height}">${body}</svg>`;
