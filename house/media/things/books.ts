/*
 * Models two volumes of one work, either standing together or one upon the other. One leather
 * scheme is picked for both, the front board is printed once and shared, and each volume gets its
 * own printed back with its number. The pictures are laid on a solid of boards, pages and a
 * rounded back. Draws from the brief's random come in a fixed order, leather, specks and then
 * arrangement, so an added draw shifts those after it.
 */
import { told, type Brief, type Exhibit } from '../exhibits';
import { lettering } from '../lettering';
import { stuff, type Material } from '../studio/materials';
import { block, tube } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';

/**
 * Four short lines to a title: the label on the back runs from 18.6 to 32.6, and the fourth line
 * already sits at 31.7.
 */
const titles: Record<string, readonly string[]> = {
  voyage: ['VOYAGE', 'TO THE', 'NORTHERN', 'ISLES'],
  treatise: ['A', 'TREATISE', 'ON', 'ORCHARDS'],
  birds: ['THE', 'BIRDS', 'OF THE', 'ESTUARY'],
};

/**
 * The leather itself, its darker shade and the colour of the label.
 */
const leathers = [
  ['#7a4526', '#5b2f18', '#8c1f1f'],
  ['#5b2620', '#431a16', '#1f3a30'],
  ['#8c5f36', '#6b4424', '#6b1d1d'],
  ['#33402f', '#242e21', '#7a2420'],
  ['#2c3448', '#1f2536', '#7a2420'],
] as const;

type Leather = (typeof leathers)[number];

const sprig = (x: number, y: number, turn: number, gold: string) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})" fill="none" stroke="${gold}" stroke-width="0.8"><path d="M0 0Q6 3 9 9M3 1.4q3 -3 6 -1M1.4 3q-3 3 -1 6M6 5q4 -1 5 2M5 6q-1 4 2 5"/><circle cx="9.6" cy="9.6" r="1.1" fill="${gold}"/></g>`;

/** The front board, 70 by 100: frames of gold lines with a sprig in each corner. */
async function board({ random, pixels }: Brief, [leather, shade]: Leather): Promise<Material> {
  const gold = '#e0b95c';
  // Each speck is a stroke of almost no length, which the round caps swell to a dot 1.6 across.
  const specks = Array.from(
    { length: 90 },
    () => `M${random.between(0, 70)} ${random.between(0, 100)}h0.01`,
  ).join('');
  const body =
    `<radialGradient id="l" r="0.8"><stop offset="0.4" stop-color="${leather}"/><stop offset="1" stop-color="${shade}"/></radialGradient><rect width="70" height="100" fill="url(#l)"/><path d="${specks}" stroke="${shade}" stroke-width="1.6" stroke-linecap="round" opacity="0.5"/>` +
    `<g fill="none" stroke="${gold}"><rect x="4" y="4" width="62" height="92" stroke-width="0.9"/><rect x="6" y="6" width="58" height="88" stroke-width="0.4"/><rect x="14" y="16" width="42" height="68" stroke-width="0.8"/></g>` +
    sprig(14, 16, 0, gold) +
    sprig(56, 16, 90, gold) +
    sprig(56, 84, 180, gold) +
    sprig(14, 84, 270, gold) +
    [0, 90, 180, 270].map((turn) => sprig(35, 50, turn + 45 - 45, gold)).join('');
  return stuff('#ffffff', {
    gloss: 0.42,
    mirror: 0.04,
    texture: await printed(body, [70, 100], Math.min(1000, pixels * 0.6)),
  });
}

/** The back with its raised bands, its title on a coloured label. */
async function spine(
  brief: Brief,
  [leather, shade, label]: Leather,
  volume: string,
): Promise<Material> {
  const gold = '#e6c169';
  const lines = told(brief, titles);
  // Pairs of gold lines on a height of 100, counted from the top. The cords in `volume` are the
  // same places counted from the foot, as 1 - 0.17 = 0.83, so both lists have to change together.
  const bands = [0, 17, 34, 51, 68, 85, 100]
    .map((y) => `<path d="M0 ${y + 1}H24M0 ${y - 1}H24" stroke="${gold}" stroke-width="0.7"/>`)
    .join('');
  const body =
    `<rect width="24" height="100" fill="${leather}"/><rect width="24" height="100" fill="${shade}" opacity="0.25"/>${bands}` +
    `<rect x="0" y="18.6" width="24" height="14" fill="${label}"/>` +
    lines
      .map((line, index) =>
        lettering(line, 12, 22.4 + index * 3.1, { size: 3, color: gold, width: 14, spacing: 0.06 }),
      )
      .join('') +
    lettering(volume, 12, 45, { size: 6, color: gold }) +
    [8, 60, 77, 93]
      .map(
        (y) =>
          `<path d="M12 ${y - 4.5}l3 4.5 -3 4.5 -3 -4.5z" fill="none" stroke="${gold}" stroke-width="0.6"/><circle cx="12" cy="${y}" r="1" fill="${gold}"/>`,
      )
      .join('');
  return stuff('#ffffff', {
    gloss: 0.45,
    mirror: 0.04,
    texture: await printed(body, [24, 100], Math.min(500, brief.pixels * 0.3)),
  });
}

/** A bound book that stands upright with its back to the left of its front board. */
function volume(front: Material, back: Material, leather: string, ratio: number): Thing {
  // The height is fixed at 1, so a ratio of 1.4 gives a breadth of about 0.714.
  const [wide, tall, thick] = [1 / ratio, 1, 0.2];
  const cover = stuff(leather, { gloss: 0.4 });
  const pages = stuff('#e6d8b8');
  // The printed front lies 0.001 before the board's face at 0.1, so that the two do not coincide.
  // The pages are 0.17 thick between boards 0.168 apart and sink slightly into them, which leaves
  // no gap.
  return [
    surface(2, 2, front, (u, v) => [(u - 0.5) * wide, v * tall, thick / 2 + 0.001]),
    ...[-1, 1].flatMap((side) =>
      placed(block(wide, tall, 0.016, cover, 0.006), { z: side * (thick / 2 - 0.008) }),
    ),
    ...placed(block(wide - 0.05, tall - 0.03, thick - 0.03, pages, 0.002), { x: -0.01, y: 0.015 }),
    surface(20, 60, back, (u, v) => {
      // Half a turn across the back: at both edges the cosine is 0 and the leather meets the
      // boards, while the middle stands out by 0.055, or 0.063 over a cord.
      const angle = (u - 0.5) * Math.PI;
      // Cords under the leather.
      const band = Math.min(...[0.15, 0.32, 0.49, 0.66, 0.83].map((at) => Math.abs(v - at)));
      const out = 0.055 + (band < 0.012 ? 0.008 : 0);
      return [-wide / 2 + 0.004 - out * Math.cos(angle), v * tall, (thick / 2) * Math.sin(angle)];
    }),
    ...tube(
      [
        [-wide / 2, tall - 0.012, thick * 0.4],
        [-wide / 2 - 0.03, tall - 0.01, 0],
        [-wide / 2, tall - 0.012, -thick * 0.4],
      ],
      0.012,
      stuff('#a83a30'),
      { sides: 6 },
    ),
  ];
}

export async function book(brief: Brief): Promise<Exhibit> {
  const { random } = brief;
  const leather = random.pick(leathers);
  // Keeps the breadth between 0.625 and 0.8 of the height, whatever ratio the brief gives.
  const ratio = Math.min(1.6, Math.max(1.25, brief.ratio ?? 1.4));
  const front = await board(brief, leather);
  const first = volume(front, await spine(brief, leather, 'I'), leather[0], ratio);
  const second = volume(front, await spine(brief, leather, 'II'), leather[0], ratio);
  // In the second arrangement one volume lies with its middle at 0.1, half its thickness of 0.2,
  // and the other stands on top of it at 0.2.
  return {
    thing: random.chance(0.55)
      ? [...placed(first, { turn: 38 }), ...placed(second, { turn: 50, x: -0.5, z: -0.42 })]
      : [
          ...placed(first, { turn: 40, y: 0.2 }),
          ...placed(second, { lean: -90, turn: 12, y: 0.1, z: 0.45, x: -0.05 }),
        ],
    place: 'standing',
    stand: { above: 10, fill: 0.76 },
  };
}
