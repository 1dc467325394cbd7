/**
 * The house's line drawings, in one hand: a grid of 24 units, one even line with round ends, and
 * 3 units of air around the shape. Each is the `d` of a path. The vector icons draw them as the app
 * runs, `scripts/drawAssets.ts` draws the packaged pictures from them.
 */

const round = (value: number) => Math.round(value * 100) / 100;

const points = (list: [number, number][]) =>
  `M${list.map(([x, y]) => `${round(x)} ${round(y)}`).join('L')}z`;

export const ring = (x: number, y: number, radius: number) =>
  `M${round(x - radius)} ${y}a${radius} ${radius} 0 1 0 ${radius * 2} 0a${radius} ${radius} 0 1 0 ${-radius * 2} 0z`;

const box = (x: number, y: number, width: number, height: number, corner = 1.5) => {
  const turn = `a${corner} ${corner} 0 0 1`;
  const [across, down] = [round(width - 2 * corner), round(height - 2 * corner)];
  return (
    `M${round(x + corner)} ${y}h${across}${turn} ${corner} ${corner}v${down}${turn} ${-corner} ${corner}` +
    `h${-across}${turn} ${-corner} ${-corner}v${-down}${turn} ${corner} ${-corner}z`
  );
};

/** A cross as an area, to be cut out of a disc. */
export const crossArea = (centre: number, arm: number, half: number) => {
  const quarter: [number, number][] = [
    [half, half],
    [arm, half],
    [arm, -half],
  ];
  const turned = [0, 1, 2, 3].flatMap((turn) =>
    quarter.map(([x, y]): [number, number] => {
      const angle = ((45 - turn * 90) * Math.PI) / 180;
      const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
      return [centre + x * cos - y * sin, centre + x * sin + y * cos];
    }),
  );
  return points(turned);
};

/** A dot as thick as the line itself, drawn by the line's round end. */
const dot = (x: number, y: number) => `M${x} ${y}h.01`;

/** A box turned about its centre. */
const slab = (x: number, y: number, length: number, breadth: number, degrees: number) => {
  const [cos, sin] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)];
  const corner = (along: number, across: number) =>
    `${round(x + (along * length * cos) / 2 - (across * breadth * sin) / 2)} ${round(
      y + (along * length * sin) / 2 + (across * breadth * cos) / 2,
    )}`;
  return `M${corner(-1, -1)}L${corner(1, -1)}L${corner(1, 1)}L${corner(-1, 1)}z`;
};

const around = (count: number, radius: (index: number) => number, start = -90) =>
  Array.from({ length: count }, (_, index): [number, number] => {
    const angle = ((start + (index * 360) / count) * Math.PI) / 180;
    return [12 + radius(index) * Math.cos(angle), 12 + radius(index) * Math.sin(angle)];
  });

const clockFace = ring(12, 12, 8.75);
const speaker = 'M4 9.5v5h3.5L12 18.5v-13L7.5 9.5z';
const filmCamera = `${box(3, 6.5, 12, 11)}M15 11l6-3.5v9L15 13`;
const page = 'M5.5 3.5h9l4 4v13h-13z M14.5 3.5v4h4';
const head = ring(12, 8, 3.75);
const shoulders = 'M4.5 20.25c.5-3.9 3.5-6 7.5-6s7 2.1 7.5 6';
const handset =
  'M6.25 3.75h2.5l1.75 4.25-2 1.75a12 12 0 0 0 5.75 5.75l1.75-2 4.25 1.75v2.5c0 1.4-1.1 2.5-2.5 2.4C10.3 19.7 4.3 13.7 3.85 6.25 3.75 4.85 4.85 3.75 6.25 3.75z';

export const drawings = {
  // Signs
  cross: 'M5.5 5.5l13 13M18.5 5.5l-13 13',
  smallCross: 'M8 8l8 8M16 8l-8 8',
  check: 'M4.5 12.75l5 5L19.5 7',
  chevronDown: 'M5 8.5l7 7 7-7',
  chevronUp: 'M5 15.5l7-7 7 7',
  chevronLeft: 'M15.5 4.5L8 12l7.5 7.5',
  chevronRight: 'M8.5 4.5L16 12l-7.5 7.5',
  burger: 'M3.5 6.5h17M3.5 12h17M3.5 17.5h17',
  info: `${clockFace}M12 11v5.5${dot(12, 7.75)}`,
  question: `${clockFace}M9.5 9.75a2.5 2.5 0 1 1 3.75 2.15c-.85.5-1.25 1-1.25 1.85${dot(12, 16.75)}`,
  exclamation: `${clockFace}M12 7.25v6${dot(12, 16.5)}`,
  triangle: `M12 3.75L21.25 20H2.75zM12 9.75v5${dot(12, 17.25)}`,
  checkCircle: `${clockFace}M8 12.5l2.75 2.75L16 9.5`,
  moreDown: `${ring(12, 5.5, 0.75)}${ring(12, 12, 0.75)}${ring(12, 18.5, 0.75)}`,
  moreAcross: `${ring(5.5, 12, 0.75)}${ring(12, 12, 0.75)}${ring(18.5, 12, 0.75)}`,
  star: points(around(10, (index) => (index % 2 ? 4.1 : 9.5))),
  bulb: 'M9 17.5c0-2.25-3-3.75-3-7.5a6 6 0 1 1 12 0c0 3.75-3 5.25-3 7.5zM9.75 20.75h4.5',
  newspaper: `${box(3.25, 4.25, 14, 15.5)}M17.25 9h3.5v8.25a2.5 2.5 0 0 1-2.5 2.5h-2.5M6.5 8h7.5M6.5 11.75h7.5M6.5 15.5h4.5`,

  // The sale
  gavel: `${slab(9.75, 8.75, 10.5, 5.5, -45)}M9.65 5l3.85 3.85M6 8.65l3.85 3.85M11.7 10.7l9.05 9.05M3.25 20.5h8.5`,
  paddle: `${ring(12, 9, 6)}M10.75 15v5.75h2.5V15M9.75 9h4.5`,
  lot: 'M9 3.5h6M10 3.5v3.25c-2.75 1.25-4.25 3.5-4.25 6.25 0 3.25 2 5.75 4 7.5h4.5c2-1.75 4-4.25 4-7.5 0-2.75-1.5-5-4.25-6.25V3.5M6.25 11h11.5',
  sofa: 'M5 11V7.5C5 6.1 6.1 5 7.5 5h9C17.9 5 19 6.1 19 7.5V11M6.5 14.5V12.75a2 2 0 1 0-3 1.75V18h17v-3.5a2 2 0 1 0-3-1.75v1.75zM5.5 18v2M18.5 18v2M12 5v9.5',
  cube: 'M12 3l8 4.5v9L12 21l-8-4.5v-9zM4 7.5l8 4.5 8-4.5M12 12v9',
  painting: `M9 6.5l3-3.25 3 3.25${box(3.5, 6.5, 17, 14, 0.5)}${box(6.5, 9.5, 11, 8, 0.25)}M6.5 16l3.5-3 2.5 2 2-1.5 3 2.5`,
  truck: `M3 6h11v10.5h-4M14 9.5h3.5l3.5 3.75v3.25h-2M15 16.5h-1M6 16.5H3V6${ring(8, 17, 2)}${ring(17, 17, 2)}`,
  shieldCheck:
    'M12 3.25l7.5 2.5v5.75c0 4.4-2.9 7.6-7.5 9.25-4.6-1.65-7.5-4.85-7.5-9.25V5.75zM8.5 12l2.5 2.5 4.5-5',
  cardHolder: `${box(3.25, 9, 17.5, 11)}M5.75 9V5.5a1.5 1.5 0 0 1 1.5-1.5h9.5a1.5 1.5 0 0 1 1.5 1.5V9M9.25 9a2.75 2.75 0 0 0 5.5 0`,
  barrier: `${box(6.5, 3, 11, 8, 0.5)}M9 8.75l2-2 1.75 1.5 1.25-1 1.25 1.25M4 13v7.5M20 13v7.5M2.5 20.5h3M18.5 20.5h3M4 14.25c3 4.5 13 4.5 16 0`,

  // People and ways to reach them
  person: head + shoulders,
  personInCircle: `${clockFace}${ring(12, 9.5, 2.75)}M6.25 18.5c.8-2.6 2.9-4 5.75-4s4.95 1.4 5.75 4`,
  personChecked: `${ring(10, 8, 3.75)}M2.75 20.25c.5-3.9 3.25-6 7.25-6 1.5 0 2.85.3 3.95.9M15 18.25l2 2 4-4.25`,
  envelope: `${box(3, 5.25, 18, 13.5)}M3.75 6.25L12 13l8.25-6.75`,
  handset,
  deskPhone:
    'M6 10.5c-2 0-3-.75-3-2.25C3 5.5 7 4 12 4s9 1.5 9 4.25c0 1.5-1 2.25-3 2.25-1.75 0-2.25-.75-2.25-2.25-2.25-.65-5.25-.65-7.5 0C8.25 9.75 7.75 10.5 6 10.5zM8.5 10.25L4.5 16v4h15v-4l-4-5.75' +
    ring(12, 15, 2.25),
  cellPhone: `${box(6.75, 2.75, 10.5, 18.5, 2)}M11 18.25h2`,
  laptop: `${box(4.75, 5, 14.5, 10.5, 1)}M2.5 18.75h19`,

  // Things of the app
  home: 'M3.75 10.75L12 3.75l8.25 7V20.25h-5.5V14.5h-5.5v5.75h-5.5z',
  heart:
    'M12 20.25C7.5 17 3.25 13.4 3.25 9.1A4.85 4.85 0 0 1 12 6.25a4.85 4.85 0 0 1 8.75 2.85c0 4.3-4.25 7.9-8.75 11.15z',
  search: `${ring(10.5, 10.5, 6.75)}M15.5 15.5l5.25 5.25`,
  sliders: `M3.5 7.5h8M16.5 7.5h4M3.5 16.5h4M12.5 16.5h8${ring(14, 7.5, 2.5)}${ring(10, 16.5, 2.5)}`,
  gear: `${points(around(32, (index) => (index % 4 < 2 ? 9.25 : 7), -96))}${ring(12, 12, 3)}`,
  calendar: `${box(3.75, 5.25, 16.5, 15)}M3.75 10h16.5M8 3.25v4M16 3.25v4${dot(8, 13.5)}${dot(12, 13.5)}${dot(16, 13.5)}${dot(8, 17)}${dot(12, 17)}`,
  bell: 'M5 17.25h14c-1.25-1.25-1.75-2.5-1.75-4.75v-2a5.25 5.25 0 0 0-10.5 0v2c0 2.25-.5 3.5-1.75 4.75zM9.75 19.75c.9 1.35 3.6 1.35 4.5 0M12 3v2.25',
  lock: `${box(4.75, 10.25, 14.5, 10.5)}M8 10.25V7.25a4 4 0 0 1 8 0v3M12 14.25v2.5`,
  globe: `${clockFace}M3.25 12h17.5M12 3.25c4.75 5 4.75 12.5 0 17.5M12 3.25c-4.75 5-4.75 12.5 0 17.5`,
  coin: `${clockFace}M14.9 9.5c-.4-1.25-1.5-1.9-2.9-1.9-1.65 0-2.9.85-2.9 2.15 0 3.1 6 1.5 6 4.55 0 1.35-1.35 2.2-3.1 2.2-1.6 0-2.8-.7-3.2-2M12 6v1.6M12 16.5v1.6`,
  download: 'M12 3.75v11.5M7 10.5l5 4.75 5-4.75M4 16.75v3.5h16v-3.5',
  shareUp: 'M8 9.5H5v11h14v-11h-3M12 15V3.5M8.25 7.25L12 3.5l3.75 3.75',
  shareNodes: `${ring(6, 12, 2.25)}${ring(17.75, 5.75, 2.25)}${ring(17.75, 18.25, 2.25)}M8 10.95l7.75-4.15M8 13.05l7.75 4.15`,
  turn: 'M20 12a8 8 0 1 1-2.35-5.65M17.75 2.75v3.75H14',
  turnBoth:
    'M4 11a8.1 8.1 0 0 1 14.5-3.75M20 13a8.1 8.1 0 0 1-14.5 3.75M18.75 3.25v4.25H14.5M5.25 20.75V16.5H9.5',
  pin: `M12 21.25c-4-4-6.75-7.5-6.75-11.25a6.75 6.75 0 0 1 13.5 0c0 3.75-2.75 7.25-6.75 11.25z${ring(12, 10, 2.5)}`,
  eye: `M2.25 12C4.75 7.9 8 5.75 12 5.75S19.25 7.9 21.75 12C19.25 16.1 16 18.25 12 18.25S4.75 16.1 2.25 12z${ring(12, 12, 2.75)}`,
  camera: `M3 7.75h4.5L9 5h6l1.5 2.75H21v11.5H3z${ring(12, 13.25, 3.5)}`,
  code: `${box(4, 4, 6, 6, 0.5)}${box(14, 4, 6, 6, 0.5)}${box(4, 14, 6, 6, 0.5)}M14 14h2.5v2.5M20 14v6h-6v-1M18 17.5h2`,
  clock: `${clockFace}M12 6.75V12l3.75 2.25`,
  clockCrossed:
    'M20.75 12a8.75 8.75 0 1 0-8.75 8.75M12 6.75V12l2.5 1.5M16 16l4.75 4.75M20.75 16L16 20.75',
  page: `${page}M8.75 11h6.5M8.75 14h6.5M8.75 17h4`,
  frames: `${box(3, 7.5, 14, 12, 1)}M7 7.5v-3h14v11.5h-4M3.25 16.5l4-3.75 3 2.75 2-1.75 4.5 4`,
  film: `${box(3, 4.75, 18, 14.5)}M10 8.75v6.5l5.25-3.25z`,
  list: `M8.5 6.5h12M8.5 12h12M8.5 17.5h12${dot(4.25, 6.5)}${dot(4.25, 12)}${dot(4.25, 17.5)}`,
  twoTiles: `${box(3.5, 4, 7, 16, 0.75)}${box(13.5, 4, 7, 16, 0.75)}`,
  threeTiles: `${box(3, 5, 4.5, 14, 0.5)}${box(9.75, 5, 4.5, 14, 0.5)}${box(16.5, 5, 4.5, 14, 0.5)}`,
  fourTiles: `${box(4, 4, 6.5, 6.5, 0.75)}${box(13.5, 4, 6.5, 6.5, 0.75)}${box(4, 13.5, 6.5, 6.5, 0.75)}${box(13.5, 13.5, 6.5, 6.5, 0.75)}`,
  caption: `M3.5 5h17v12h-9L7 20.5V17H3.5zM7.5 9.5h9M7.5 12.75h6`,
  headset: `M5.5 13.5V11a6.5 6.5 0 0 1 13 0v2.5${box(3.5, 13.5, 4, 6, 1)}${box(16.5, 13.5, 4, 6, 1)}`,

  // Sound and picture
  sound: `${speaker}M15 9.25c1.35 1.6 1.35 3.9 0 5.5M17.75 6.75c2.75 3.1 2.75 7.4 0 10.5`,
  soundOff: `${speaker}M15.5 9.5l5 5M20.5 9.5l-5 5`,
  filmCamera,
  filmCameraOff: `${filmCamera}M3 3l18 18`,
  live: `${ring(12, 12, 2)}M8 8a5.65 5.65 0 0 0 0 8M16 8a5.65 5.65 0 0 1 0 8M5.25 5.25a9.55 9.55 0 0 0 0 13.5M18.75 5.25a9.55 9.55 0 0 1 0 13.5`,
} as const;

export type DrawingName = keyof typeof drawings;
