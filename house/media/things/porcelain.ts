import type { Brief } from '../exhibits';
import { told } from '../exhibits';
import { glazed, stuff, type Material } from '../studio/materials';
import { printed } from '../studio/textures';
import { band, flower, fret, leaf, petal, rule, scroll, wave } from './ornament';

/** The strip that is laid around a vessel: as wide as its belly is round, in units of 1/100. */
type Sheet = { width: number; height: number };
type Glaze = (sheet: Sheet, brief: Brief) => { color: string; body: string };

const blueAndWhite: Glaze = ({ width, height }, { random }) => {
  const [dark, middle, pale] = ['#1d3a86', '#3f64ad', '#b9c9e4'];
  const main = { top: height * 0.34, height: height * 0.34, width, count: 6 };
  return {
    color: '#f4f5f2',
    body:
      band({ top: height * 0.02, height: height * 0.05, width, count: 40 }, fret(dark)) +
      band({ top: height * 0.09, height: height * 0.13, width, count: 16 }, leaf(dark, pale)) +
      band({ top: height * 0.235, height: height * 0.075, width, count: 18 }, petal(dark, pale)) +
      scroll(main, middle, (x, y, radius) =>
        flower(x, y, radius, [dark, pale, dark], random.between(8, 10)),
      ) +
      band({ top: height * 0.72, height: height * 0.06, width, count: 30 }, wave(middle)) +
      band({ top: height * 0.81, height: height * 0.14, width, count: 16 }, petal(dark, pale)) +
      [0.08, 0.225, 0.32, 0.7, 0.79, 0.965]
        .map((part) => rule(height * part, width, dark))
        .join(''),
  };
};

const familleRose: Glaze = ({ width, height }, { random }) => {
  const ground = random.pick(['#f5f3ec', '#f5f3ec', '#efd98a', '#a9c9b8', '#e9b8b4']);
  const colors = [
    ['#c8476b', '#eda3b4', '#f0d36a'],
    ['#e08aa0', '#f7d4da', '#c8476b'],
    ['#e3b23c', '#f6e3a1', '#a8442f'],
    ['#7a5aa6', '#cdbbe3', '#f0d36a'],
  ];
  const branch = (top: number, size: number) =>
    scroll({ top, height: size, width, count: 5 }, '#4c8a5a', (x, y, radius, index) =>
      flower(x, y, radius, colors[index % colors.length]!, 9),
    );
  return {
    color: ground,
    body:
      band(
        { top: height * 0.03, height: height * 0.08, width, count: 20 },
        petal('#c8476b', '#f3c9d0'),
      ) +
      branch(height * 0.22, height * 0.26) +
      branch(height * 0.5, height * 0.3) +
      band(
        { top: height * 0.86, height: height * 0.09, width, count: 20 },
        petal('#3f7d6a', '#bfe0d2'),
      ) +
      [0.025, 0.12, 0.85, 0.96].map((part) => rule(height * part, width, '#c9a14a', 1.2)).join(''),
  };
};

/** Glazes of one colour run thin at the lip and pool towards the foot. */
const plain =
  (color: string, stops: readonly (readonly [number, string])[]): Glaze =>
  ({ width, height }) => ({
    color,
    body: `<linearGradient id="run" x1="0" y1="0" x2="0" y2="1">${stops.map(([offset, tone]) => `<stop offset="${offset}" stop-color="${tone}"/>`).join('')}</linearGradient><rect width="${width}" height="${height}" fill="url(#run)"/>`,
  });

const flambe: Glaze = ({ width, height }, { random }) => {
  const streaks = Array.from({ length: 130 }, () => {
    const [x, y] = [random.next() * width, random.next() * height * 0.5];
    const tone = random.pick(['#3f5fa8', '#7d8fc9', '#b23a2e', '#5d1620', '#c9b8d8', '#8c2233']);
    return `<path d="M${x} ${y}q${random.between(-4, 4)} ${height * 0.2} 0 ${height * (0.15 + random.next() * 0.45)}" stroke="${tone}" stroke-width="${0.6 + random.next() * 3.4}" opacity="${0.2 + random.next() * 0.45}" fill="none" stroke-linecap="round"/>`;
  }).join('');
  const base = plain('#7a1d24', [
    [0, '#d9c9b8'],
    [0.05, '#a9483a'],
    [0.35, '#8c2029'],
    [1, '#4f1019'],
  ])({ width, height }, {} as Brief);
  return { ...base, body: base.body + streaks };
};

const glazes: Record<string, Glaze> = {
  celadon: plain('#a9c3ae', [
    [0, '#cfdccb'],
    [0.1, '#adc7b1'],
    [0.8, '#9dbaa6'],
    [1, '#84a592'],
  ]),
  'blue-and-white': blueAndWhite,
  'copper-red': plain('#8d2320', [
    [0, '#efe2d6'],
    [0.03, '#d9a08c'],
    [0.07, '#a5302a'],
    [0.6, '#8a1f1f'],
    [1, '#68141a'],
  ]),
  flambe,
  'famille-rose': familleRose,
};

/** The glaze that the title names, for a vessel whose outline is `height` long and so wide around. */
export async function porcelain(brief: Brief, width: number, height: number): Promise<Material> {
  const sheet = { width: width * 100, height: height * 100 };
  const { color, body } = told(brief, glazes)(sheet, brief);
  const texture = await printed(
    `<rect width="${sheet.width}" height="${sheet.height}" fill="${color}"/>${body}`,
    [sheet.width, sheet.height],
    Math.min(2400, brief.pixels * 1.6),
  );
  return { ...glazed('#ffffff'), texture };
}

export const biscuit = stuff('#e9e2d4');
