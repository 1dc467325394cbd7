import { told, type Brief } from '../exhibits';
import { rect, repeat } from '../svg';

const harmonies = [
  ['#f3ecdc', '#d9482f', '#1f3a5c', '#f0b13a', '#7fa99b'],
  ['#efe9df', '#22463f', '#e88a5c', '#f3d9a8', '#a3402f'],
  ['#f6f1e6', '#2a2a33', '#d9a832', '#5f86a8', '#c9573c'],
  ['#e9e4d6', '#6b2f4a', '#e0a3a0', '#2f5a6b', '#efc85c'],
] as const;
type Inks = readonly [string, string, string, string, string];

const bird = (x: number, y: number, size: number, way: number, body: string, wing: string) =>
  `<g transform="translate(${x} ${y}) scale(${way * size} ${size})"><path d="M-10 2C-6 -6 4 -8 9 -3L14 -4L10 0C8 6 0 9 -8 5L-16 9z" fill="${body}"/><path d="M-6 1C-2 -5 4 -4 5 0 2 5 -3 5 -10 6z" fill="${wing}"/><circle cx="8" cy="-2" r="0.9" fill="#fff"/></g>`;

/** Flat inks laid over one another, on paper 100 wide. */
const subjects: Record<string, (inks: Inks, height: number, brief: Brief) => string> = {
  stair: ([, a, b, c, d], height) => {
    const [steps, rise] = [8, (height * 0.86) / 8];
    return (
      rect(0, 0, 100, height, c) +
      `<circle cx="74" cy="${height * 0.24}" r="13" fill="${a}"/>` +
      repeat(steps, (index) => {
        const x = 4 + index * 11;
        const y = height - (index + 1) * rise * 0.82;
        return (
          rect(x, y, 100, height, index % 2 ? b : d) +
          rect(x, y, 100, rise * 0.16, '#ffffff', 'opacity="0.5"') +
          `<path d="M${x} ${y}v${height - y}" stroke="${a}" stroke-width="0.8"/>`
        );
      })
    );
  },
  swimmers: ([paper, a, b, c, d], height, { random }) =>
    rect(0, 0, 100, height, d) +
    repeat(
      9,
      (lane) =>
        `<path d="M0 ${(lane + 0.5) * (height / 9)}${repeat(10, () => 'q2.5 -3 5 0t5 0')}" stroke="${lane % 3 ? '#ffffff' : b}" stroke-width="1.1" fill="none" opacity="0.65"/>`,
    ) +
    repeat(4, (index) => {
      const [x, y] = [14 + index * 21, height * (0.18 + ((index * 3) % 4) * 0.21)];
      const reach = random.pick([-22, 20]);
      return `<g transform="translate(${x} ${y}) rotate(${reach})"><path d="M-4 7C-6 20 -4 26 0 30C4 26 6 20 4 7z" fill="${c}"/><path d="M-5 14H5V21H-5z" fill="${a}"/><circle cy="1" r="4.4" fill="${a}"/><path d="M3 9L12 -4M-3 9L-13 16M-1.4 29L-4 41M1.4 29L5 40" stroke="${c}" stroke-width="3" stroke-linecap="round"/></g>`;
    }) +
    rect(0, 0, 100, 3, paper),
  birds: ([paper, a, b, c, d], height, { random }) =>
    rect(0, 0, 100, height, paper) +
    repeat(
      5,
      (index) =>
        `<path d="M-2 ${height * (0.2 + index * 0.17)}C30 ${height * (0.13 + index * 0.17)} 60 ${height * (0.25 + index * 0.17)} 102 ${height * (0.15 + index * 0.17)}" stroke="${b}" stroke-width="1.3" fill="none"/>`,
    ) +
    repeat(6, (index) =>
      bird(
        22 + (index % 2) * 44 + random.between(-7, 7),
        height * (0.16 + Math.floor(index / 2) * 0.31),
        1.15,
        index % 2 ? -1 : 1,
        [a, b, d][index % 3]!,
        [c, a, b][index % 3]!,
      ),
    ),
  moon: ([, a, b, c, d], height, { random }) =>
    rect(0, 0, 100, height, b) +
    `<circle cx="${50 + random.between(-10, 10)}" cy="${height * 0.36}" r="25" fill="${c}"/><path d="M${40} ${height * 0.36 - 21}C52 ${height * 0.3} 52 ${height * 0.42} 40 ${height * 0.36 + 21}" fill="none" stroke="#ffffff" stroke-width="1" opacity="0.6"/>` +
    `<path d="M0 ${height * 0.72}L18 ${height * 0.6}L34 ${height * 0.74}L56 ${height * 0.58}L80 ${height * 0.75}L100 ${height * 0.64}V${height}H0z" fill="${d}"/><path d="M0 ${height * 0.86}L24 ${height * 0.76}L50 ${height * 0.88}L74 ${height * 0.78}L100 ${height * 0.86}V${height}H0z" fill="${a}"/>` +
    repeat(
      16,
      () =>
        `<path d="M${random.between(3, 97)} ${random.between(3, Math.round(height * 0.55))}l1 1.4 -1 1.4 -1 -1.4z" fill="#ffffff"/>`,
    ),
};

export const printOf = (brief: Brief, height: number) =>
  told(brief, subjects)(brief.random.pick(harmonies), height, brief);
