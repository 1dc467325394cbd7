/*
 * Draws two kinds of book page as SVG markup, 100 units wide and as high as the caller asks: one
 * with text between flowered margins, one with a flowering plant above four lines of text. Both
 * lay vellum first, because it covers the whole page, and then join the pieces in painting order,
 * later ones on top. Chance comes from the random in the Brief, which script and border share, so
 * the order of their calls decides which numbers each one gets.
 */
import type { Brief } from '../exhibits';
import { flower } from '../things/ornament';
import { repeat } from '../svg';

const [ink, red, blue, gold] = ['#2b2019', '#a5281f', '#25458c', '#d9a832'];

const vellum = (height: number) =>
  `<radialGradient id="p" r="0.8"><stop offset="0.5" stop-color="#f1e6cd"/><stop offset="1" stop-color="#dcc79d"/></radialGradient><rect width="100" height="${height}" fill="url(#p)"/>`;

/** A line in a book hand: upright strokes of the pen, tied into words. */
function script(
  { random }: Brief,
  x: number,
  y: number,
  width: number,
  size: number,
  color = ink,
): string {
  const strokes: string[] = [];
  // Each turn writes one word and the gap after it. A width no greater than size gives no strokes
  // and an empty path.
  for (let place = x; place < x + width - size;) {
    const letters = random.between(3, 8);
    // Two strokes make one letter, so a draw of 5 gives ten strokes 0.27 of size apart, 2.7 sizes
    // in all. The second test breaks a word off at the edge of the column.
    for (let index = 0; index < letters * 2 && place < x + width - size * 0.4; index++) {
      // About one stroke in six rises 0.55 of size above the others; of the rest, about one in
      // twelve drops 0.4 below the line. The sign tells them apart: through Math.max a positive
      // value moves only the top and a negative one only the foot.
      const tall = random.chance(0.16) ? 0.55 : random.chance(0.08) ? -0.4 : 0;
      strokes.push(
        `M${place.toFixed(2)} ${(y - size * (0.62 + Math.max(0, tall))).toFixed(2)}l${(size * 0.09).toFixed(2)} ${(size * 0.1).toFixed(2)}V${(y + size * Math.max(0, -tall)).toFixed(2)}l${(size * 0.12).toFixed(2)} ${(-size * 0.08).toFixed(2)}`,
      );
      place += size * 0.27;
    }
    place += size * 0.4;
  }
  return `<path d="${strokes.join('')}" fill="none" stroke="${color}" stroke-width="${size * 0.14}"/>`;
}

/** Leaves, buds and drops of gold on a thin stem, along a margin. */
function border({ random }: Brief, x: number, y: number, wide: number, high: number): string {
  const isTall = high > wide;
  const count = Math.round((isTall ? high : wide) / 7);
  const colors = [red, blue, '#4c7a3f', '#c46a8a'];
  const stem = repeat(count, (index) =>
    isTall
      ? `q${index % 2 ? -wide * 0.7 : wide * 0.7} ${high / count / 2} 0 ${high / count}`
      : `q${wide / count / 2} ${index % 2 ? -high * 0.7 : high * 0.7} ${wide / count} 0`,
  );
  const start = isTall ? `M${x + wide / 2} ${y}` : `M${x} ${y + high / 2}`;
  const buds = repeat(count, (index) => {
    const part = (index + 0.5) / count;
    // Buds sit across from the bend. An even bend swings out to 0.85 of the breadth, half as far
    // from the middle as its control point, while its bud lies at 0.5 - 0.2 = 0.3.
    const bow = index % 2 ? -0.2 : 0.2;
    const [px, py] = isTall
      ? [x + wide * (0.5 - bow), y + high * part]
      : [x + wide * part, y + high * (0.5 - bow)];
    return index % 3 === 1
      ? flower(px, py, Math.min(wide, high) * 0.3, [random.pick(colors), '#f6ecd4', gold], 6)
      : `<circle cx="${px}" cy="${py}" r="${Math.min(wide, high) * 0.13}" fill="${gold}" stroke="${ink}" stroke-width="0.15"/><path d="M${px} ${py}q2 -3 4 -1 -1 3 -4 1zM${px} ${py}q-2 3 -4 1 1 -3 4 -1z" fill="${random.pick(colors)}"/>`;
  });
  // Worked out after the buds but painted under them; trading the two places would hand each a
  // different run of chances.
  const dots = repeat(
    count * 5,
    () =>
      `<circle cx="${x + random.next() * wide}" cy="${y + random.next() * high}" r="0.34" fill="${gold}"/>`,
  );
  return `<path d="${start}${stem}" fill="none" stroke="${ink}" stroke-width="0.4"/>${dots}${buds}`;
}

/** A great first letter on gold, with a small scene in it. */
const initial = (x: number, y: number, size: number) =>
  `<rect x="${x}" y="${y}" width="${size}" height="${size}" fill="${gold}" stroke="${ink}" stroke-width="0.5"/><rect x="${x + 1}" y="${y + 1}" width="${size - 2}" height="${size - 2}" fill="${red}"/>` +
  `<circle cx="${x + size / 2}" cy="${y + size / 2}" r="${size * 0.37}" fill="#7fa3c4" stroke="${blue}" stroke-width="${size * 0.11}"/>` +
  `<path d="M${x + size * 0.24} ${y + size * 0.6}q${size * 0.26} -${size * 0.2} ${size * 0.52} 0v${size * 0.08}q-${size * 0.26} ${size * 0.2} -${size * 0.52} 0z" fill="#6f9450"/>` +
  `<path d="M${x + size * 0.42} ${y + size * 0.74}l${size * 0.04} -${size * 0.28}h${size * 0.1}l${size * 0.05} ${size * 0.28}z" fill="${red}"/><circle cx="${x + size * 0.51}" cy="${y + size * 0.4}" r="${size * 0.055}" fill="#f0cfae" stroke="${gold}" stroke-width="${size * 0.025}"/>`;

export function hours(brief: Brief, height: number): string {
  const lines = 15;
  const [top, bottom] = [height * 0.13, height * 0.8];
  // Text and initial share this line height. At a height of 150 it is (120 - 19.5) / 15 = 6.7, so
  // the initial is 33.5 wide and the first five lines start at 55.5 with 17.5 units of room. The
  // others start at 21 with 52, and both kinds end at 73.
  const step = (bottom - top) / lines;
  return (
    vellum(height) +
    `<rect x="20" y="${top - 3}" width="54" height="${bottom - top + 4}" fill="none" stroke="#b58a8a" stroke-width="0.25"/>` +
    border(brief, 5, height * 0.05, 12, height * 0.9) +
    border(brief, 77, height * 0.05, 17, height * 0.9) +
    border(brief, 18, height * 0.03, 58, height * 0.065) +
    border(brief, 18, height * 0.84, 58, height * 0.12) +
    initial(20.5, top - 2, step * 5) +
    repeat(lines, (index) =>
      script(
        brief,
        index < 5 ? 22 + step * 5 : 21,
        top + (index + 0.7) * step,
        index < 5 ? 51 - step * 5 : 52,
        step * 0.62,
        index % 6 === 5 ? red : ink,
      ),
    ) +
    [6, 10, 13]
      .map(
        (line) =>
          `<rect x="20.5" y="${top + line * step - step * 0.1}" width="${step * 0.9}" height="${step * 0.9}" fill="${line % 4 ? blue : red}"/><circle cx="${20.5 + step * 0.45}" cy="${top + (line + 0.35) * step}" r="${step * 0.24}" fill="none" stroke="${gold}" stroke-width="0.5"/>`,
      )
      .join('')
  );
}

export function herbal(brief: Brief, height: number): string {
  const { random } = brief;
  const foot = height * 0.72;
  const hue = random.pick([
    ['#b5324a', '#e9a9b4'],
    ['#3a5aa8', '#b4c6e6'],
    ['#d9a02c', '#f3dc94'],
    ['#7d4a94', '#d3b8de'],
  ]);
  const branches = repeat(7, (index) => {
    const side = index % 2 ? 1 : -1;
    const y = foot - height * (0.12 + index * 0.066);
    const reach = side * (24 - index * 2.2);
    const [x2, y2] = [48 + reach, y - 8 - index];
    // A leaf is drawn pointing right and then turned. The left side takes the mirrored angles, 180
    // - 34 = 146 and 180 + 60 = 240.
    const leaf = (part: number, turn: number) =>
      `<path d="M0 0C3 -4 9 -4 12 0 9 3 3 3 0 0zM0 0H11" fill="#5f8a48" stroke="#2f4a26" stroke-width="0.35" transform="translate(${48 + reach * part} ${y - 8 * part}) rotate(${turn})"/>`;
    return `<path d="M48 ${y}Q${48 + reach * 0.6} ${y} ${x2} ${y2}" fill="none" stroke="#4c6b34" stroke-width="0.9"/>${leaf(0.45, side > 0 ? 34 : 146)}${leaf(0.7, side > 0 ? -60 : 240)}${flower(x2, y2, 4.6, [hue[0]!, hue[1]!, gold], 7)}`;
  });
  const roots = repeat(
    7,
    (index) =>
      `<path d="M48 ${foot}q${(index - 3) * 2} 5 ${(index - 3) * 4.4} ${10 - Math.abs(index - 3)}" fill="none" stroke="#8a6238" stroke-width="${1 - Math.abs(index - 3) * 0.14}"/>`,
  );
  // Two lines start at 20 to clear the initial, which ends at 18; all four end at 90. Their
  // spacing of 4.6 doesn't grow with the page, so the last baseline stays on it only above a
  // height of 92.
  return (
    vellum(height) +
    `<path d="M48 ${foot}C46 ${foot - 30} 50 ${foot - 50} 48 ${foot - height * 0.58}" fill="none" stroke="#4c6b34" stroke-width="1.6"/>${roots}${branches}${flower(48, foot - height * 0.59, 6.5, [hue[0]!, hue[1]!, gold], 9)}` +
    initial(9, height * 0.83 - 1, 9) +
    repeat(4, (index) =>
      script(
        brief,
        index < 2 ? 20 : 9,
        height * 0.85 + index * 4.6,
        index < 2 ? 70 : 81,
        3,
        index ? ink : red,
      ),
    )
  );
}
