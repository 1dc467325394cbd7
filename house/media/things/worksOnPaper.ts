import type { Brief, Exhibit } from '../exhibits';
import { lettering } from '../lettering';
import { inkPainting } from '../paintings/inkPaintings';
import { photographed } from '../paintings/photographs';
import { printOf } from '../paintings/prints';
import { stuff } from '../studio/materials';
import { placed, surface, type Thing } from '../studio/surfaces';
import { tube } from '../studio/shapes';
import { grained, printed } from '../studio/textures';
import { wood } from '../studio/woods';
import { framing, hung, sidesOf, type mouldings } from './frames';

const within = ({ ratio, random }: Brief, least: number, most: number) =>
  Math.min(most, Math.max(least, ratio ?? least + random.next() * (most - least)));

const framed = async (
  brief: Brief,
  ratio: number,
  body: string,
  frames: readonly (keyof typeof mouldings)[],
  grain = 5,
): Promise<Exhibit> => {
  const breadth = ratio > 1 ? 1 / ratio : 1;
  const sheet = await printed(body, [100, 100 * ratio], Math.min(1800, brief.pixels * breadth));
  const texture = grained(sheet, brief.random, grain);
  return {
    thing: await hung(
      stuff('#ffffff', { texture, glow: 0.08 }),
      ratio,
      framing(brief.random, frames),
      {
        mount: 0.13,
        glass: true,
      },
    ),
    place: 'hanging',
    detail: [Math.min(...sidesOf(ratio)), 0],
    stand: { above: 0, fill: 0.8 },
  };
};

/** Signed and numbered in pencil below the plate. */
export const print = (brief: Brief) => {
  const ratio = within(brief, 0.8, 1.35);
  const height = 100 * ratio;
  const { random } = brief;
  const edition = random.pick([30, 50, 75, 99]);
  const body =
    `<rect width="100" height="${height}" fill="#f4efe3"/><svg x="6" y="6" width="88" height="${height - 18}" viewBox="0 0 100 ${((height - 18) / 88) * 100}">${printOf(brief, ((height - 18) / 88) * 100)}</svg>` +
    lettering(`${random.between(1, edition)}/${edition}`, 11, height - 5, {
      face: 'italic',
      size: 4,
      color: '#5c5a58',
    }) +
    `<path d="M74 ${height - 5}q2 -5 3 -1t3 -1 2 0 3 -2 2 2 5 -2" fill="none" stroke="#5c5a58" stroke-width="0.5"/>`;
  return framed(brief, ratio, body, ['oak', 'slim', 'pale']);
};

export const photograph = (brief: Brief) => {
  const ratio = within(brief, 0.72, 1.32);
  return framed(brief, ratio, photographed(brief, 100 * ratio), ['slim', 'slim', 'oak'], 26);
};

const silks = [
  ['#a9b3a0', '#93a08c'],
  ['#c9b48c', '#b8a075'],
  ['#8f9fae', '#7c8da0'],
  ['#b59a8c', '#a5887a'],
  ['#5f6f62', '#516055'],
  ['#d3c8b4', '#c3b69e'],
  ['#6b5a6b', '#5c4c5c'],
] as const;

/** A hanging scroll: the painting on its silk, between two rods. */
export async function inkScroll(brief: Brief): Promise<Exhibit> {
  const ratio = within(brief, 1.6, 2.3);
  const height = 100 * ratio;
  const [silk, figure] = brief.random.pick(silks);
  const [wide, tall] = [124, height + 74];
  const brocade = Array.from({ length: 17 * Math.ceil(tall / 8) }, (_, index) => {
    const [x, y] = [
      (index % 17) * 7.5 + (Math.floor(index / 17) % 2) * 3.75,
      Math.floor(index / 17) * 8,
    ];
    return `M${x} ${y}l2 2 -2 2 -2 -2z`;
  }).join('');
  const body =
    `<rect width="${wide}" height="${tall}" fill="${silk}"/><path d="${brocade}" fill="${figure}"/><rect x="9" y="44" width="106" height="${height + 8}" fill="#efe6d0"/><path d="M36 0V44M88 0V44" stroke="#efe6d0" stroke-width="3.4"/>` +
    `<svg x="12" y="48" width="100" height="${height}">${inkPainting(brief, height)}</svg>`;
  const size = 1 / tall;
  const texture = await printed(
    body,
    [wide, tall],
    Math.min(1100, brief.pixels * wide * size * 1.2),
  );
  const rod = wood('ebony', 0.6);
  const half = (wide * size) / 2;
  const thing: Thing = [
    surface(8, 40, stuff('#ffffff', { texture }), (u, v) => [
      (u - 0.5) * wide * size,
      v - 0.5,
      0.016 + 0.006 * Math.sin(v * 7),
    ]),
    ...tube(
      [
        [-half - 0.035, -0.5, 0.024],
        [half + 0.035, -0.5, 0.024],
      ],
      0.016,
      rod,
      { steps: 1, sides: 16 },
    ),
    ...tube(
      [
        [-half, 0.5, 0.02],
        [half, 0.5, 0.02],
      ],
      0.007,
      rod,
      { steps: 1 },
    ),
    ...tube(
      [
        [-half * 0.5, 0.5, 0.02],
        [0, 0.55, 0.01],
        [0, 0.55, 0.01],
        [half * 0.5, 0.5, 0.02],
      ],
      0.0025,
      stuff('#7a5a44'),
      { steps: 1, sides: 5 },
    ),
  ];
  return {
    thing: placed(thing, {}),
    place: 'hanging',
    // Below its middle, where the ground is.
    detail: [100 * size, 0.5 - (48 + height * 0.62) * size],
    stand: { above: 0, fill: 0.9 },
  };
}
