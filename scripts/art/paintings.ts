/**
 * Invented works of art, for the app's larger pictures. Each painting fills a box of 100 units in
 * breadth and the given height; colours bleed into one another through the `brush` filter.
 */

/** The same numbers at every run, so that a redrawn picture stays the same file. */
export function dice(seed: number) {
  let state = seed * 2654435761;
  return (from: number, to: number) => {
    state = (state ^ (state << 13)) >>> 0;
    state = (state ^ (state >>> 17)) >>> 0;
    state = (state ^ (state << 5)) >>> 0;
    return from + (state / 4294967296) * (to - from);
  };
}

const rect = (x: number, y: number, width: number, height: number, fill: string, opacity = 1) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" opacity="${opacity}"/>`;

type Palette = readonly string[];

const pick = (roll: (from: number, to: number) => number, colors: Palette) =>
  colors[Math.floor(roll(0, colors.length))] ?? '#000000';

/** Long strokes of a broad brush, level or bent, between two heights. */
function strokes(
  seed: number,
  top: number,
  bottom: number,
  colors: Palette,
  count: number,
  bend = 1,
) {
  const roll = dice(seed);
  return Array.from({ length: count }, () => {
    const [x, y, length] = [roll(-20, 90), roll(top, bottom), roll(15, 60)];
    return `<path d="M${x} ${y}q${length / 2} ${roll(-bend, bend)} ${length} ${roll(-bend, bend)}" stroke="${pick(roll, colors)}" stroke-width="${roll(0.5, 2.6)}" fill="none" stroke-linecap="round" opacity="${roll(0.35, 0.9)}"/>`;
  }).join('');
}

/** Evening over the water. */
function sea(height: number, seed: number) {
  const horizon = height * 0.56;
  return (
    rect(0, 0, 100, height, '#E7B77A') +
    strokes(seed, 0, horizon * 0.45, ['#5F7FA0', '#86A0B4', '#B9B9B0', '#476787'], 150, 3) +
    strokes(
      seed + 1,
      horizon * 0.4,
      horizon,
      ['#E9C08A', '#F2D6A5', '#DE9561', '#C9785A', '#F6E3C0'],
      130,
      2,
    ) +
    `<circle cx="64" cy="${horizon - 9}" r="5.5" fill="#FFF3D2"/>` +
    rect(0, horizon, 100, height - horizon, '#2E4F68') +
    strokes(seed + 2, horizon + 1, height, ['#274258', '#3F6780', '#6B8B97', '#1C3348'], 190, 1) +
    Array.from({ length: 16 }, (_, row) =>
      rect(
        64 - 5 - row * 0.5 + (row % 3),
        horizon + 1.5 + row * 2,
        9 + row * 0.8,
        0.7,
        '#F6D9A0',
        0.75,
      ),
    ).join('')
  );
}

/** Two clouds of colour on a warm ground. */
const fields = (height: number, seed: number) => {
  const [ground, upper, lower] = (
    [
      ['#7A1F1A', '#C8451F', '#E08A2B'],
      ['#23304A', '#3C5C8A', '#D9B65A'],
      ['#D9C7A4', '#2F4B45', '#B5502F'],
    ] as const
  )[seed % 3]!;
  return (
    rect(0, 0, 100, height, ground) +
    `<g filter="url(#soft)">${rect(9, height * 0.07, 82, height * 0.46, upper, 0.95)}${rect(9, height * 0.59, 82, height * 0.33, lower, 0.95)}</g>` +
    strokes(seed + 5, height * 0.08, height * 0.92, [upper, lower, ground], 60, 1).replaceAll(
      'opacity="0.',
      'opacity="0.0',
    )
  );
};

/** Circles, arcs and bars in balance. */
function composition(height: number, seed: number) {
  const roll = dice(seed);
  const colors = ['#1F2A38', '#B8432F', '#E0A93B', '#3D6C8C', '#7B8F6A'];
  const cy = height * 0.42;
  return (
    rect(0, 0, 100, height, '#EFE6D3') +
    `<circle cx="58" cy="${cy}" r="27" fill="${pick(roll, colors)}"/><circle cx="40" cy="${cy + 13}" r="17" fill="${pick(roll, colors)}" opacity="0.9"/>` +
    `<path d="M14 ${height * 0.86}a36 36 0 0 1 72 0z" fill="${pick(roll, colors)}" opacity="0.92"/>` +
    `<g transform="rotate(${roll(-38, -22)} 50 ${cy})">${rect(-10, cy - 1.5, 120, 2.6, '#1F2A38')}${rect(6, cy + 9, 60, 1, '#1F2A38')}</g>` +
    `<circle cx="74" cy="${height * 0.17}" r="5" fill="#E0A93B"/>`
  );
}

/** Hills, trees and a road in broad dabs. */
function hills(height: number, seed: number) {
  const ridge = (y: number, fill: string, step: number) =>
    `<path d="M-5 ${y}C20 ${y - step} 35 ${y + step * 0.6} 55 ${y - step * 0.5}S90 ${y - step} 105 ${y}V${height + 5}H-5z" fill="${fill}"/>`;
  const roll = dice(seed);
  const trees = Array.from({ length: 13 }, () => {
    const [x, y, size] = [roll(4, 96), height * roll(0.6, 0.72), roll(2, 5)];
    return `<ellipse cx="${x}" cy="${y - size}" rx="${size * 0.45}" ry="${size * 1.5}" fill="#2C4434"/>`;
  }).join('');
  return (
    rect(0, 0, 100, height, '#BFD0D2') +
    strokes(seed, 0, height * 0.4, ['#A9C0C8', '#E8DFC8', '#D3D9D2', '#8FAEBB'], 130, 3) +
    ridge(height * 0.46, '#8DA3A0', 8) +
    ridge(height * 0.57, '#7F9468', 7) +
    ridge(height * 0.68, '#B9A250', 6) +
    ridge(height * 0.84, '#6E7F3E', 5) +
    strokes(seed + 3, height * 0.62, height, ['#C9B463', '#8C9A4B', '#5F7037', '#DCCB86'], 150, 2) +
    trees
  );
}

/** A jug and fruit on a table. */
const stillLife = (height: number, seed: number) => {
  const table = height * 0.66;
  const fruit = (x: number, r: number, fill: string) =>
    `<circle cx="${x}" cy="${table + 5 - r * 0.5}" r="${r}" fill="${fill}"/><circle cx="${x - r * 0.3}" cy="${table + 5 - r * 0.85}" r="${r * 0.3}" fill="#FFFFFF" opacity="0.35"/>`;
  return (
    rect(0, 0, 100, height, '#4E5F57') +
    strokes(seed, 0, table, ['#5E7067', '#43534C', '#6F8075'], 120, 4) +
    rect(0, table, 100, height - table, '#C8A98A') +
    strokes(seed + 1, table, height, ['#B99877', '#D8BDA0', '#E6D3BC'], 80, 1) +
    `<path d="M28 ${table + 6}c-9-10-8-22 0-28 3-3 3-7 2-12h16c-1 5-1 9 2 12 8 6 9 18 0 28z" fill="#E4E0D2"/><path d="M48 ${table - 24}c12-2 12 14 3 16" fill="none" stroke="#E4E0D2" stroke-width="2.5"/><path d="M31 ${table + 3}c-6-8-5-17 0-22" fill="none" stroke="#FFFFFF" stroke-width="2" opacity="0.7"/>` +
    fruit(60, 7, '#C9682C') +
    fruit(72, 6, '#D9A441') +
    fruit(67, 5, '#A33B2B') +
    fruit(17, 5.5, '#7E8B3F')
  );
};

export const paintings = { sea, fields, composition, hills, stillLife };
export type Painting = keyof typeof paintings;

/** The filters and shades that paintings and rooms are drawn with. */
export const studio = `
<filter id="brush" x="-5%" y="-5%" width="110%" height="110%"><feTurbulence type="fractalNoise" baseFrequency="0.09 0.14" numOctaves="3" seed="4" result="noise"/><feDisplacementMap in="SourceGraphic" in2="noise" scale="3.2" xChannelSelector="R" yChannelSelector="G"/></filter>
<filter id="soft" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="1.6"/></filter>
<filter id="shade" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="14"/></filter>
<linearGradient id="gilt" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#F0D79A"/><stop offset="0.35" stop-color="#B58A3C"/><stop offset="0.6" stop-color="#E5C57E"/><stop offset="1" stop-color="#7C5A22"/></linearGradient>
<linearGradient id="oak" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#4A3526"/><stop offset="1" stop-color="#20150E"/></linearGradient>
<linearGradient id="glaze" x1="0" x2="1"><stop offset="0" stop-color="#000000" stop-opacity="0.35"/><stop offset="0.3" stop-color="#FFFFFF" stop-opacity="0.3"/><stop offset="0.55" stop-color="#FFFFFF" stop-opacity="0"/><stop offset="1" stop-color="#000000" stop-opacity="0.5"/></linearGradient>`;

/** A painting alone, cut to its edges. */
export function canvas(
  kind: Painting,
  x: number,
  y: number,
  width: number,
  height: number,
  seed = 1,
) {
  const scale = width / 100;
  const paint = `<g transform="translate(-6 -6) scale(1.12)">${paintings[kind](height / scale, seed)}</g>`;
  // The brush leaves gaps along the edge of the whole picture; there the plain colours show.
  return `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="0 0 100 ${height / scale}" preserveAspectRatio="none">${paint}<g filter="url(#brush)">${paint}</g></svg>`;
}

/** The same on a wall: frame, mount and shadow. */
export function hung(
  kind: Painting,
  x: number,
  y: number,
  width: number,
  height: number,
  seed = 1,
  frame = 'gilt',
) {
  const edge = Math.max(6, width * 0.045);
  return (
    `<rect x="${x - edge}" y="${y - edge + 14}" width="${width + 2 * edge}" height="${height + 2 * edge}" fill="#000000" opacity="0.55" filter="url(#shade)"/>` +
    `<rect x="${x - edge}" y="${y - edge}" width="${width + 2 * edge}" height="${height + 2 * edge}" fill="url(#${frame})"/>` +
    `<rect x="${x - edge * 0.45}" y="${y - edge * 0.45}" width="${width + edge * 0.9}" height="${height + edge * 0.9}" fill="none" stroke="#000000" stroke-opacity="0.3" stroke-width="${edge * 0.16}"/>` +
    canvas(kind, x, y, width, height, seed) +
    `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="none" stroke="#000000" stroke-opacity="0.45" stroke-width="2"/>`
  );
}

const shapes = {
  vase: 'M38 0h24v6c-3 8-2 14 6 22 14 13 20 26 20 42 0 26-14 46-24 58H36C26 116 12 96 12 70c0-16 6-29 20-42 8-8 9-14 6-22z',
  bottle: 'M43 0h14v46c0 10 27 16 27 44 0 20-6 32-12 38H28c-6-6-12-18-12-38 0-28 27-34 27-44z',
  bowl: 'M2 60h96c-2 34-20 56-34 62v6H36v-6C22 116 4 94 2 60z',
} as const;

/** A glazed vessel, 100 by 128 units before scaling, standing on `y`. */
export function vessel(
  shape: keyof typeof shapes,
  x: number,
  y: number,
  width: number,
  color: string,
) {
  const scale = width / 100;
  const d = shapes[shape];
  return `<ellipse cx="${x + width / 2}" cy="${y}" rx="${width * 0.5}" ry="${width * 0.05}" fill="#000000" opacity="0.45" filter="url(#soft)"/><g transform="translate(${x} ${y - 128 * scale}) scale(${scale})"><path d="${d}" fill="${color}"/><path d="${d}" fill="url(#glaze)"/></g>`;
}
