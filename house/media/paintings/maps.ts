/*
 * Draws two old-fashioned maps as SVG markup, 100 units wide: a sea chart with six wandering
 * coasts, and a walled town seen from above. Both begin with paper and end with frame, since each
 * piece covers what was joined before it. Compass rays and river run past the border, so they sit
 * in a nested svg whose viewBox repeats its own position and size: the units stay the same and the
 * overflow is cut off.
 */
import type { Brief } from '../exhibits';
import { lettering } from '../lettering';
import { repeat } from '../svg';

const tints = ['#d9a08c', '#d8c07a', '#a9bf94', '#c9a9b4', '#e0b98a'];
const ink = '#3a2c20';

/** A coast: a ring that wanders by chance. */
function coast({ random }: Brief, x: number, y: number, radius: number) {
  // Seven waves with 2 to 8 full turns around the ring; whole turns make its end meet its start.
  // Faster waves are held shallower, at most 1 / 2.4 = 0.42 for the first and 1 / 8.4 = 0.12 for
  // the last, so bays tend to outweigh notches.
  const waves = Array.from(
    { length: 7 },
    (_, index) => [index + 2, random.next() * 6.3, random.next() / (index + 2.4)] as const,
  );
  const at = (angle: number, size: number) => {
    const wander = waves.reduce(
      (sum, [many, start, deep]) => sum + deep * Math.sin(many * angle + start),
      1,
    );
    return `${(x + Math.sin(angle) * radius * wander * size * 1.25).toFixed(1)} ${(y - Math.cos(angle) * radius * wander * size).toFixed(1)}`;
  };
  // The waves are fixed before this function is handed back, so every size gives the same outline,
  // larger or smaller, and the shore lines in chart run side by side. The slice drops the first L,
  // because the path must start with M.
  return (size: number) =>
    `M${repeat(90, (index) => `L${at((index / 90) * 2 * Math.PI, size)}`).slice(1)}Z`;
}

const frame = (height: number) =>
  `<rect x="3" y="3" width="94" height="${height - 6}" fill="none" stroke="${ink}" stroke-width="0.4"/><rect x="5" y="5" width="90" height="${height - 10}" fill="none" stroke="${ink}" stroke-width="0.6"/>` +
  `<path d="M4 4H96M4 ${height - 4}H96" stroke="${ink}" stroke-width="1.3" stroke-dasharray="3 3"/><path d="M4 4V${height - 4}M96 4V${height - 4}" stroke="${ink}" stroke-width="1.3" stroke-dasharray="3 3"/>`;

const paper = (height: number) =>
  `<radialGradient id="p" r="0.85"><stop offset="0.5" stop-color="#efe3c6"/><stop offset="1" stop-color="#d3bc8e"/></radialGradient><rect width="100" height="${height}" fill="url(#p)"/><path d="M50 0V${height}" stroke="#b39a6c" stroke-width="0.35"/>`;

/**
 * The year here is a finished string and hides the function of the same name. Lines stand 4.2
 * apart from y - 4, so a third would fit at y + 4.4, but a fourth at y + 8.6 would run into the
 * year at y + 8.8.
 */
const cartouche = (x: number, y: number, lines: readonly string[], year: string) =>
  `<path d="M${x - 17} ${y - 8}q-5 -4 0 -6 8 3 17 0 9 3 17 0 5 2 0 6 3 8 0 16 5 4 0 6 -8 -3 -17 0 -9 -3 -17 0 -5 -2 0 -6 -3 -8 0 -16z" fill="#f3e8cc" stroke="${ink}" stroke-width="0.5"/><path d="M${x - 17} ${y - 8}q3 2 1 4M${x + 17} ${y - 8}q-3 2 -1 4" fill="none" stroke="#a8432f" stroke-width="0.9"/>` +
  lines
    .map((line, index) =>
      lettering(line, x, y - 4 + index * 4.2, { size: 3.6, color: ink, width: 28, spacing: 0.08 }),
    )
    .join('') +
  lettering(year, x, y + 8.8, { size: 2.8, face: 'italic', color: ink });

const rose = (x: number, y: number, size: number, height: number) =>
  `<g stroke="${ink}" stroke-width="0.18" opacity="0.65">${repeat(32, (index) => `<path d="M${x} ${y}l${Math.sin((index * Math.PI) / 16) * 140} ${Math.cos((index * Math.PI) / 16) * 140}"/>`)}</g>` +
  repeat(16, (index) => {
    // Four points have full length, the four halfway between them three quarters and the eight odd
    // ones half: 9, 6.75 and 4.5 for a size of 9.
    const long = index % 4 === 0 ? size : index % 2 ? size * 0.5 : size * 0.75;
    return `<path d="M0 0L${size * 0.1} ${-size * 0.18}L0 ${-long}z" fill="${index % 2 ? '#a8432f' : ink}" transform="translate(${x} ${y}) rotate(${index * 22.5})"/><path d="M0 0L${-size * 0.1} ${-size * 0.18}L0 ${-long}z" fill="#e9d7a8" stroke="${ink}" stroke-width="0.15" transform="translate(${x} ${y}) rotate(${index * 22.5})"/>`;
  }) +
  `<clipPath id="in"><rect x="5" y="5" width="90" height="${height - 10}"/></clipPath>`;

const ship = (x: number, y: number) =>
  `<g transform="translate(${x} ${y})" stroke="${ink}" stroke-width="0.35"><path d="M-5 0q5 3 10 0l1 -2h-12z" fill="#b98a54"/><path d="M-2 -2v-7M2 -2v-8M-2 -9q4 2 0 6M2 -10q5 3 0 7" fill="#f6efdd"/><path d="M-8 2q2 -1.4 4 0t4 0 4 0 4 0" fill="none"/></g>`;

const year = ({ random }: Brief) => `ANNO ${random.between(1598, 1794)}`;

export function chart(brief: Brief, height: number): string {
  const { random } = brief;
  // Position and radius of each land. The order matters, as the first four take the names at the
  // same index. The last two, with a radius under 6, get neither name nor hills.
  const lands = [
    [16, height * 0.16, 17],
    [84, height * 0.2, 15],
    [58, height * 0.9, 19],
    [random.between(40, 62), height * random.pick([0.36, 0.42]), 8],
    [random.between(20, 34), height * 0.66, 4],
    [random.between(66, 80), height * 0.62, 3.4],
  ] as const;
  const names = ['TERRA BOREALIS', 'NOVA HIBERNIA', 'TERRA AUSTRALIS', 'INSULA MAGNA'];
  const drawn = lands
    .map(([x, y, radius], index) => {
      const shore = coast(brief, x, y, radius);
      const hills =
        radius > 6
          ? repeat(
              8,
              () =>
                `<path d="M${x + random.between(-9, 9) * (radius / 16)} ${y + random.pick([-8, -6, 5, 7]) * (radius / 16)}l1.4 -2 1.4 2" fill="none" stroke="${ink}" stroke-width="0.3"/>`,
            )
          : '';
      // The coloured band comes after the filled land, which would otherwise hide it. Labels are
      // held between 20 and 80 across, so the land at 16 has its name centred on 20.
      return (
        `<path d="${shore(1.12)}" fill="none" stroke="#7f9aa0" stroke-width="0.3"/><path d="${shore(1.06)}" fill="none" stroke="#7f9aa0" stroke-width="0.4"/><path d="${shore(1)}" fill="#f1e5c8" stroke="${ink}" stroke-width="0.45"/><path d="${shore(0.96)}" fill="none" stroke="${tints[index % tints.length]}" stroke-width="2" opacity="0.75"/>${hills}` +
        (names[index] && index < 4
          ? lettering(names[index], Math.min(80, Math.max(20, x)), y + 1, {
              size: 2.7,
              color: ink,
              spacing: 0.12,
              width: Math.max(16, radius * 1.7),
            })
          : '')
      );
    })
    .join('');
  return (
    paper(height) +
    `<rect x="5" y="5" width="90" height="${height - 10}" fill="#c9d2bd" opacity="0.55"/>` +
    `<svg x="5" y="5" width="90" height="${height - 10}" viewBox="5 5 90 ${height - 10}">${rose(38, height * 0.56, 9, height)}${drawn}${ship(74, height * 0.44)}${ship(22, height * 0.42)}</svg>` +
    cartouche(76, height * 0.76, ['MARE', 'AUSTRALE'], year(brief)) +
    frame(height)
  );
}

/** A town in its star of ramparts, with streets, gardens and a moat. */
export function city(brief: Brief, height: number): string {
  const { random } = brief;
  const [x, y] = [52, height * 0.46];
  const size = height * 0.33;
  const points = random.pick([7, 8, 9]);
  // Corners come in pairs, two far out at 1.16 and two drawn in at 0.92, which gives blunt
  // bastions instead of spikes. The number of points is drawn once, outside, so that the three
  // rings line up.
  const star = (reach: number) =>
    `M${repeat(points * 4, (index) => {
      const angle = ((index + 0.5) / (points * 4)) * 2 * Math.PI;
      const away = size * reach * (index % 4 < 2 ? 1.16 : 0.92);
      return `L${(x + Math.sin(angle) * away * 1.12).toFixed(1)} ${(y - Math.cos(angle) * away).toFixed(1)}`;
    }).slice(1)}Z`;
  const blocks = repeat(13 * 13, (index) => {
    const [column, row] = [(index % 13) - 6, Math.floor(index / 13) - 6];
    const [px, py] = [column * size * 0.135, row * size * 0.125];
    // Blocks must stay within the walls: 0.78 is just under the inner corners of the smallest
    // star, 0.86 * 0.92 = 0.79. Three cells in the middle are kept free for the pale tower. The
    // chance stands last and is drawn only for cells that pass the other two tests.
    if (
      Math.hypot(px / 1.1, py) > size * 0.78 ||
      (Math.abs(column) < 1 && Math.abs(row) < 2) ||
      random.chance(0.06)
    )
      return '';
    const color = random.chance(0.14) ? '#8fa877' : random.pick(['#c9705a', '#cf8068', '#d9a184']);
    return `<rect x="${x + px - size * 0.055}" y="${y + py - size * 0.05}" width="${size * 0.11}" height="${size * 0.1}" fill="${color}" stroke="${ink}" stroke-width="0.2" transform="rotate(${random.between(-4, 4)} ${x + px} ${y + py})"/>`;
  });
  const fields = repeat(46, () => {
    const [fx, fy] = [random.between(8, 92), random.between(8, Math.round(height) - 8)];
    // The outer ring reaches 1.16 * 1.16 = 1.35 sizes, with the same stretch of 1.12 sideways.
    // Asking for 1.5 leaves a margin for the field itself, whose corners lie 5 units from its
    // centre.
    const far = Math.hypot((fx - x) / 1.12, fy - y) > size * 1.5;
    return far
      ? `<g transform="translate(${fx} ${fy}) rotate(${random.between(0, 90)})"><rect x="-4" y="-3" width="8" height="6" fill="${random.pick(['#c5cf9c', '#dccf98', '#b5c494'])}" opacity="0.8"/><path d="M-4 -1.5h8M-4 0h8M-4 1.5h8" stroke="${ink}" stroke-width="0.15"/></g>`
      : '';
  });
  // The river goes over the fields and under the town, which hides its middle.
  return (
    paper(height) +
    `<svg x="5" y="5" width="90" height="${height - 10}" viewBox="5 5 90 ${height - 10}">${fields}<path d="M-5 ${height * 0.9}C20 ${height * 0.7} 20 ${height * 0.62} ${x} ${y}S80 ${height * 0.3} 105 ${height * 0.12}" fill="none" stroke="#8fb0b4" stroke-width="5"/></svg>` +
    `<path d="${star(1.16)}" fill="#9cbabc" stroke="${ink}" stroke-width="0.4"/><path d="${star(1)}" fill="#cdbf8c" stroke="${ink}" stroke-width="0.6"/><path d="${star(0.86)}" fill="#f1e6c9" stroke="${ink}" stroke-width="0.4"/>${blocks}` +
    `<path d="M${x - 1.6} ${y + 3}v-7l1.6 -3.4 1.6 3.4v7z" fill="#f6efdd" stroke="${ink}" stroke-width="0.35"/>` +
    cartouche(24, height * 0.83, ['CIVITAS', 'MUNITA'], year(brief)) +
    frame(height)
  );
}
