import { told, type Brief, type Exhibit } from '../exhibits';
import { stuff } from '../studio/materials';
import { surface } from '../studio/surfaces';
import { printed } from '../studio/textures';
import { flower } from './ornament';

type Colors = {
  field: string;
  border: string;
  medal: string;
  ink: string;
  bright: string;
  soft: string;
};

const schools: Record<string, { colors: readonly Colors[]; isStraight: boolean }> = {
  heriz: {
    isStraight: true,
    colors: [
      {
        field: '#9c3a2c',
        border: '#22365a',
        medal: '#22365a',
        ink: '#f0dfbf',
        bright: '#d98f5c',
        soft: '#7fa0ad',
      },
      {
        field: '#a8492f',
        border: '#e6d3ac',
        medal: '#e6d3ac',
        ink: '#2a3350',
        bright: '#6f8f8a',
        soft: '#c9885a',
      },
    ],
  },
  kashan: {
    isStraight: false,
    colors: [
      {
        field: '#8a1f2a',
        border: '#1b2a4f',
        medal: '#1b2a4f',
        ink: '#ecd9b4',
        bright: '#c9954f',
        soft: '#7b98b5',
      },
      {
        field: '#1f2f55',
        border: '#8a2530',
        medal: '#8a2530',
        ink: '#ecdcbc',
        bright: '#d6a860',
        soft: '#8fae9b',
      },
      {
        field: '#e8dcc0',
        border: '#8c2b2e',
        medal: '#2c4468',
        ink: '#7a2a2a',
        bright: '#b98a45',
        soft: '#7f9b83',
      },
    ],
  },
  ushak: {
    isStraight: true,
    colors: [
      {
        field: '#c98a5c',
        border: '#e4c79a',
        medal: '#7f9a8c',
        ink: '#8a4a30',
        bright: '#efe0bf',
        soft: '#b5683f',
      },
      {
        field: '#b8573a',
        border: '#5f7f86',
        medal: '#d9b06a',
        ink: '#f0e0bd',
        bright: '#e9c98f',
        soft: '#3f5f6b',
      },
    ],
  },
};

/** One quarter is drawn and mirrored: carpets are even on all sides. */
const even = (width: number, height: number, quarter: string) =>
  [
    '',
    `translate(${width} 0) scale(-1 1)`,
    `translate(0 ${height}) scale(1 -1)`,
    `translate(${width} ${height}) scale(-1 -1)`,
  ]
    .map((way) => `<g transform="${way}">${quarter}</g>`)
    .join('');

function star(
  x: number,
  y: number,
  wide: number,
  high: number,
  points: number,
  isStraight: boolean,
  fill: string,
  line: string,
) {
  const corners = Array.from({ length: points * 2 }, (_, index) => {
    const angle = (index * Math.PI) / points;
    const size = index % 2 ? 0.8 : 1;
    return [x + Math.sin(angle) * wide * size, y - Math.cos(angle) * high * size] as const;
  });
  const way = corners
    .map(([px, py], index) => {
      const [nx, ny] = corners[(index + 1) % corners.length]!;
      return isStraight
        ? `L${px} ${py}`
        : `L${px} ${py}Q${(px + nx) / 2 + (px - x) * 0.06} ${(py + ny) / 2 + (py - y) * 0.06} ${nx} ${ny}`;
    })
    .join('');
  return `<path d="M${way.slice(1)}Z" fill="${fill}" stroke="${line}" stroke-width="1.6"/>`;
}

function carpet(
  { random }: Brief,
  { colors, isStraight }: (typeof schools)[string],
  height: number,
): string {
  const { field, border, medal, ink, bright, soft } = random.pick(colors);
  const width = 200;
  const edge = 34;
  const blossom = (x: number, y: number, size: number, hue = bright) =>
    isStraight
      ? star(x, y, size, size, 4, true, hue, ink) +
        `<rect x="${x - size * 0.25}" y="${y - size * 0.25}" width="${size * 0.5}" height="${size * 0.5}" fill="${medal}"/>`
      : flower(x, y, size, [hue, ink, medal], 8);
  const vines = Array.from({ length: Math.round(height / 12) }, () => {
    const [x, y] = [random.between(edge + 6, 98), random.between(edge + 6, height / 2 - 2)];
    const turn = random.between(0, 3) * 90 + (isStraight ? 45 : 20);
    return `<path d="M${x} ${y}${isStraight ? 'l7 -7 7 7 7 -7' : 'q6 -12 13 -3t12 -5'}" fill="none" stroke="${ink}" stroke-width="1.2" transform="rotate(${turn} ${x} ${y})"/>${blossom(x, y, random.between(4, 8), random.pick([bright, soft, ink]))}`;
  }).join('');
  const frame = (inset: number, thick: number, color: string) =>
    `<rect x="${inset}" y="${inset}" width="${width - inset * 2}" height="${height - inset * 2}" fill="none" stroke="${color}" stroke-width="${thick}"/>`;
  const along = (length: number, place: (at: number, index: number) => string) => {
    const count = Math.round(length / 16);
    return Array.from({ length: count + 1 }, (_, index) =>
      place(22 + (index * (length - 22)) / count, index),
    ).join('');
  };
  const tone = (index: number) => (index % 2 ? bright : soft);
  const bands =
    along(100, (at, index) => blossom(at, 21, 6.5, tone(index))) +
    along(height / 2, (at, index) => (index ? blossom(21, at, 6.5, tone(index)) : ''));
  const reach = Math.min(height * 0.3, 88);
  return (
    `<rect width="${width}" height="${height}" fill="${field}"/>` +
    even(
      width,
      height,
      vines +
        `<path d="M${edge} ${edge}h46${isStraight ? 'l-12 12v12l-12 6v12l-10 4' : 'q-2 34 -46 46'}V${edge}z" fill="${medal}" stroke="${ink}" stroke-width="1.4"/>${blossom(edge + 13, edge + 13, 8)}`,
    ) +
    star(100, height / 2, 50, reach, 8, isStraight, medal, ink) +
    star(100, height / 2, 34, reach * 0.68, 8, isStraight, soft, ink) +
    star(100, height / 2, 20, reach * 0.4, 8, isStraight, field, ink) +
    blossom(100, height / 2, 11) +
    blossom(100, height / 2 - reach - 8, 7) +
    blossom(100, height / 2 + reach + 8, 7) +
    frame(21, 20, border) +
    even(width, height, bands) +
    [
      frame(8, 4, bright),
      frame(3, 6, field),
      frame(11, 1.2, ink),
      frame(32, 3, soft),
      frame(34, 1.2, ink),
    ].join('')
  );
}

export async function rug(brief: Brief): Promise<Exhibit> {
  const school = told(brief, schools);
  const ratio = brief.title.includes('runner')
    ? 2.7
    : Math.min(1.7, Math.max(1.25, brief.ratio ?? 1.45));
  const [width, height] = [200, 200 * ratio];
  const fringe = Array.from(
    { length: 67 },
    (_, index) =>
      `<path d="M${index * 3 + 1} 0V${height + 16}" stroke="#e9dfc8" stroke-width="1.5"/>`,
  ).join('');
  const pixels = Math.min(1600, (brief.pixels * 1.1) / ratio);
  const texture = await printed(
    `<rect width="200" height="${height + 16}" fill="#cfc6b4"/>${fringe}<svg y="8" width="200" height="${height}">${carpet(brief, school, height)}</svg>`,
    [width, height + 16],
    pixels,
  );
  const wool = stuff('#ffffff', { texture });
  return {
    thing: [
      surface(24, 32, wool, (u, v) => {
        const x = u - 0.5;
        // It lies a little unevenly, as wool does.
        const wave = 0.012 * (1 + Math.sin(v * 9 + x * 4) * Math.cos(x * 7 + v * 2));
        return [x, (v - 0.5) * (ratio + 0.08), 0.012 + wave];
      }),
    ],
    place: 'lying',
    isFurniture: true,
    metres: 2.4,
    stand: { above: 0, fill: 0.86 },
  };
}
