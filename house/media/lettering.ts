import { loadSync, type Font } from 'opentype.js';

import { projectFile } from '../files';

const faces = {
  serif: 'FrankRuhlLibre-Regular',
  bold: 'LibreFranklin-Bold',
  plain: 'LibreFranklin-Medium',
  italic: 'CrimsonPro-Regular_Italic',
  narrow: 'ArchivoNarrow-Regular',
} as const;

const fonts = new Map<string, Font>();

function fontOf(face: keyof typeof faces): Font {
  const known = fonts.get(face);
  if (known) return known;
  const font = loadSync(projectFile('assets/fonts', `${faces[face]}.ttf`));
  fonts.set(face, font);
  return font;
}

type Style = {
  face?: keyof typeof faces;
  color?: string;
  /** Height of the letters' box. */
  size: number;
  /** Longer texts are set smaller, so that they fit. */
  width?: number;
  spacing?: number;
};

/** A line of text as outlines, its middle at `x` and standing on `y`: pictures need no fonts. */
export function lettering(text: string, x: number, y: number, style: Style): string {
  const { face = 'serif', color = '#000', width = Infinity, spacing = 0 } = style;
  const font = fontOf(face);
  const options = { letterSpacing: spacing };
  const natural = font.getAdvanceWidth(text, style.size, options);
  const size = style.size * Math.min(1, width / natural);
  const left = x - (natural * size) / style.size / 2;
  return `<path d="${font.getPath(text, left, y, size, options).toPathData(2)}" fill="${color}"/>`;
}
