import { told, type Brief } from '../exhibits';
import { repeat } from '../svg';

const ink = '#1f1d1b';

/** A mountain of washes: dark at its ridge, lost in mist below. */
function peak(
  { random }: Brief,
  x: number,
  top: number,
  wide: number,
  tall: number,
  tone: number,
  index: string,
): string {
  const edge = (side: number) =>
    repeat(7, (step) => {
      const part = (step + 1) / 7;
      return `L${x + side * wide * part ** 0.55 * (0.86 + random.next() * 0.28)} ${top + tall * part}`;
    });
  const right = edge(1);
  const left = edge(-1)
    .split('L')
    .slice(1)
    .reverse()
    .map((point) => `L${point}`)
    .join('');
  const folds = repeat(9, () => {
    const [px, py] = [
      x + (random.next() - 0.5) * wide * 0.9,
      top + tall * (0.12 + random.next() * 0.4),
    ];
    return `<path d="M${px} ${py}q${random.between(-2, 2)} ${tall * 0.08} ${random.between(-4, 4)} ${tall * 0.2}" stroke="${ink}" stroke-width="${0.4 + random.next() * 0.9}" opacity="${tone * 0.75}" fill="none"/>`;
  });
  return `<linearGradient id="m${index}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${ink}" stop-opacity="${tone}"/><stop offset="0.5" stop-color="#4a5a5c" stop-opacity="${tone * 0.5}"/><stop offset="1" stop-color="#6b7a7a" stop-opacity="0"/></linearGradient><path d="M${x} ${top}${right}${left}Z" fill="url(#m${index})"/>${folds}`;
}

function pine({ random }: Brief, x: number, foot: number, size: number): string {
  const trunk = `M${x} ${foot}C${x + size * 0.12} ${foot - size * 0.3} ${x - size * 0.16} ${foot - size * 0.5} ${x + size * 0.04} ${foot - size * 0.74}S${x + size * 0.1} ${foot - size * 0.95} ${x + size * 0.2} ${foot - size}`;
  const boughs = repeat(8, (index) => {
    const side = index % 2 ? 1 : -1;
    const y = foot - size * (0.42 + index * 0.075);
    const px = x + side * size * (0.3 - index * 0.014);
    const needles = repeat(
      14,
      (needle) =>
        `M${px} ${y}l${Math.cos(Math.PI + (needle / 13) * Math.PI) * size * 0.15} ${Math.sin(Math.PI + (needle / 13) * Math.PI) * size * 0.075}`,
    );
    return `<path d="M${x} ${y + size * 0.06}Q${(x + px) / 2} ${y + size * 0.02} ${px} ${y}" stroke="${ink}" stroke-width="${size * 0.018}" fill="none"/><ellipse cx="${px}" cy="${y - size * 0.02}" rx="${size * 0.16}" ry="${size * 0.055}" fill="#3f5a52" opacity="${0.3 + random.next() * 0.25}"/><path d="${needles}" stroke="${ink}" stroke-width="0.35"/>`;
  });
  return `<path d="${trunk}" fill="none" stroke="${ink}" stroke-width="${size * 0.055}" opacity="0.85"/>${boughs}`;
}

const hut = (x: number, y: number) =>
  `<path d="M${x - 6} ${y}L${x} ${y - 4.4}L${x + 6} ${y}z" fill="#6b4a34"/><path d="M${x - 4} ${y}v5M${x + 4} ${y}v5M${x - 4} ${y + 5}h8" stroke="${ink}" stroke-width="0.6"/>`;

const scholar = (x: number, y: number) =>
  `<path d="M${x} ${y - 7}c2 0 3 4 3 7h-5c0 -3 0 -7 2 -7z" fill="#b5583f"/><circle cx="${x}" cy="${y - 8.2}" r="1.3" fill="#d9b08c" stroke="${ink}" stroke-width="0.3"/><path d="M${x + 3} ${y}v-9" stroke="${ink}" stroke-width="0.45"/>`;

const boat = (x: number, y: number) =>
  `<path d="M${x - 11} ${y - 1}Q${x} ${y + 4} ${x + 11} ${y - 1.6}" fill="none" stroke="${ink}" stroke-width="1.3"/><path d="M${x - 4} ${y}q4 -6 8 0z" fill="#8c6b4a"/>${scholar(x - 6, y + 0.6)}`;

const crane = (x: number, y: number, size: number, way: number) =>
  `<g transform="translate(${x} ${y}) scale(${way * size} ${size})"><path d="M-7 -10C-2 -15 6 -14 9 -9C5 -5 -2 -4 -8 -7z" fill="#fdfbf5" stroke="${ink}" stroke-width="0.4"/><path d="M-6 -8C-10 -7 -13 -4 -14 -1C-10 -2 -6 -3 -3 -5z" fill="${ink}"/><path d="M8 -11C13 -14 9 -20 12 -25" fill="none" stroke="${ink}" stroke-width="1.6"/><circle cx="12.4" cy="-25.6" r="1.5" fill="#fdfbf5" stroke="${ink}" stroke-width="0.4"/><path d="M11.6 -27.2h1.8l-0.3 1z" fill="#c4281f" stroke="#c4281f"/><path d="M13.8 -25.4l6 1.6" stroke="${ink}" stroke-width="0.6"/><path d="M1 -5L2 6L0 13M3 -5L7 4L5 13" fill="none" stroke="${ink}" stroke-width="0.6"/></g>`;

const mist = (y: number, opacity = 0.75) =>
  `<path d="M0 ${y}q18 -6 34 -1t32 -2 34 2v9q-20 6 -38 1t-34 2 -28 -2z" fill="#f0e9d8" opacity="${opacity}"/>`;

const subjects: Record<string, (brief: Brief, height: number) => string> = {
  mist: (brief, height) =>
    repeat(9, (index) => {
      const row = Math.floor(index / 3);
      return (
        peak(
          brief,
          16 + (index % 3) * 34 + brief.random.between(-7, 7),
          height * (0.16 + row * 0.17),
          17 + row * 3,
          height * 0.26,
          0.32 + row * 0.2,
          String(index),
        ) + (index % 3 === 2 ? mist(height * (0.38 + row * 0.17)) : '')
      );
    }) +
    pine(brief, 22, height * 0.94, 30) +
    hut(70, height * 0.84) +
    mist(height * 0.93, 0.5),
  bamboo: (brief, height) => {
    const { random } = brief;
    return repeat(6, (index) => {
      const x = 14 + index * 14 + random.between(-3, 3);
      const tone = 0.35 + ((index * 5) % 7) / 11;
      const knots = repeat(7, (knot) => {
        const y = height * (0.97 - knot * 0.125);
        return `<path d="M${x + knot * 0.7} ${y}l0.6 ${-height * 0.113}" stroke="${ink}" stroke-width="2.3" opacity="${tone}"/>`;
      });
      const leaves = repeat(15, () => {
        const [lx, ly] = [x + random.between(-8, 12), height * (0.12 + random.next() * 0.6)];
        const [dx, dy] = [random.between(-9, 9), random.between(5, 12)];
        return `<path d="M${lx} ${ly}Q${lx + dx * 0.3 + 1.6} ${ly + dy * 0.4} ${lx + dx} ${ly + dy}Q${lx + dx * 0.3 - 1.4} ${ly + dy * 0.6} ${lx} ${ly}z" fill="${ink}" opacity="${tone + 0.12}"/><path d="M${lx - 1} ${ly - 0.6}q2 -1.4 4 0" stroke="#fdfbf5" stroke-width="1.5" fill="none"/>`;
      });
      return knots + leaves;
    });
  },
  scholar: (brief, height) =>
    peak(
      brief,
      brief.random.between(50, 74),
      height * 0.14,
      brief.random.between(22, 32),
      height * 0.42,
      0.5,
      'a',
    ) +
    peak(brief, brief.random.between(18, 36), height * 0.26, 20, height * 0.3, 0.34, 'b') +
    mist(height * 0.5) +
    peak(brief, 88, height * 0.52, 26, height * 0.34, 0.7, 'c') +
    pine(brief, 78, height * 0.8, 40) +
    `<path d="M14 ${height * 0.8}Q38 ${height * 0.73} 62 ${height * 0.8}" fill="none" stroke="${ink}" stroke-width="1.6"/>${repeat(6, (index) => `<path d="M${20 + index * 7} ${height * (0.778 - Math.sin(((index + 0.6) / 6) * Math.PI) * 0.014)}v7" stroke="${ink}" stroke-width="0.6"/>`)}` +
    scholar(37, height * 0.762) +
    `<path d="M0 ${height * 0.88}q20 -3 40 0t60 -1M6 ${height * 0.93}q20 -3 44 0" fill="none" stroke="${ink}" stroke-width="0.5" opacity="0.6"/>`,
  river: (brief, height) =>
    peak(brief, brief.random.between(16, 40), height * 0.16, 26, height * 0.3, 0.4, 'a') +
    peak(brief, 62, height * 0.2, 20, height * 0.24, 0.26, 'b') +
    mist(height * 0.43) +
    repeat(
      12,
      (index) =>
        `<path d="M${(index * 31) % 80} ${height * (0.5 + index * 0.03)}q9 -2 20 0" fill="none" stroke="${ink}" stroke-width="0.4" opacity="0.5"/>`,
    ) +
    boat(56, height * 0.63) +
    `<path d="M100 ${height * 0.74}C80 ${height * 0.75} 70 ${height * 0.84} 40 ${height * 0.9}L100 ${height * 0.96}z" fill="#8a7a5c" opacity="0.5"/>` +
    pine(brief, 80, height * 0.86, 34) +
    repeat(
      34,
      () =>
        `<circle cx="${66 + brief.random.next() * 32}" cy="${height * (0.58 + brief.random.next() * 0.16)}" r="${0.6 + brief.random.next()}" fill="#c4502c" opacity="0.75"/>`,
    ),
  cranes: (brief, height) =>
    `<circle cx="70" cy="${height * 0.2}" r="9" fill="#c4402c" opacity="0.7"/>${pine(brief, 34, height * 0.9, 76)}${crane(66, height * 0.8, 1.15, 1)}${crane(40, height * 0.9, 1, -1)}` +
    `<path d="M0 ${height * 0.95}q24 -5 50 -1t50 -2V${height}H0z" fill="#5f6b5a" opacity="0.45"/>`,
};

/** Characters in a running hand, one below the other, and the painter's seal. */
function inscription({ random }: Brief, x: number, y: number): string {
  const signs = repeat(random.between(6, 9), (index) => {
    const top = y + index * 3.7;
    const strokes = repeat(
      5,
      () =>
        `M${x + random.next() * 2.6} ${top + random.next() * 2.6}l${random.between(-1, 2)} ${random.between(0, 2)}`,
    );
    return `M${x} ${top + 0.8}h2.6M${x + 1.3} ${top}v2.9${strokes}`;
  });
  return `<path d="${signs}" fill="none" stroke="${ink}" stroke-width="0.45" stroke-linecap="round"/><rect x="${x - 0.6}" y="${y + 37}" width="4" height="4" fill="#b8281e"/><path d="M${x + 0.4} ${y + 38.2}h2M${x + 1.4} ${y + 37.6}v2.8M${x + 0.4} ${y + 39.6}h2" stroke="#f6e9dc" stroke-width="0.4"/>`;
}

/** The painting alone, 100 wide. */
export function inkPainting(brief: Brief, height: number): string {
  return (
    `<linearGradient id="silk" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#ece2cb"/><stop offset="1" stop-color="#e4d7b9"/></linearGradient><rect width="100" height="${height}" fill="url(#silk)"/>` +
    `<g transform="${brief.random.chance(0.5) ? '' : 'translate(100 0) scale(-1 1)'}">${told(brief, subjects)(brief, height)}</g>` +
    inscription(brief, brief.random.pick([6, 90]), height * 0.05)
  );
}
