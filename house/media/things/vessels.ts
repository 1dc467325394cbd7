/*
 * Builds porcelain vases and bowls by turning outlines of radius and height. The outline's girth
 * and length go to porcelain, which makes a skin to fit. Foot ring, outer wall and inside are
 * turned apart but take their radii from the same outline, so a changed shape carries them along.
 * Shapes are recognised by comparing with the table's own entries, not by name.
 */
import { told, type Brief, type Exhibit } from '../exhibits';
import { glazed } from '../studio/materials';
import { pointsOf, tube, turned } from '../studio/shapes';
import { placed, type Thing } from '../studio/surfaces';
import type { Point } from '../studio/vectors';
import { biscuit, porcelain } from './porcelain';

/**
 * Points run from foot to lip and there has to be at least one, since the first is read as the
 * foot and the last as the lip.
 */
type Outline = readonly Point[];

/** From the foot to the lip; the widest place is about as wide as the vessel is high. */
const vases: Record<string, Outline> = {
  bottle: pointsOf(
    '0.17 0.03, 0.24 0.1, 0.33 0.25, 0.3 0.4, 0.17 0.52, 0.085 0.64, 0.07 0.8, 0.075 0.93, 0.1 1',
  ),
  baluster: pointsOf(
    '0.16 0.03, 0.15 0.1, 0.19 0.3, 0.28 0.55, 0.29 0.68, 0.22 0.79, 0.12 0.85, 0.11 0.92, 0.16 1',
  ),
  'garlic-mouth': pointsOf(
    '0.17 0.03, 0.26 0.12, 0.33 0.26, 0.26 0.42, 0.12 0.54, 0.07 0.66, 0.07 0.8, 0.115 0.88, 0.1 0.95, 0.05 1',
  ),
  moonflask: pointsOf(
    '0.13 0.03, 0.22 0.09, 0.35 0.26, 0.38 0.42, 0.34 0.57, 0.2 0.7, 0.08 0.78, 0.07 0.9, 0.1 1',
  ),
};

const aroundOf = (outline: Outline) => Math.max(...outline.map(([radius]) => radius)) * 2 * Math.PI;

function lengthOf(outline: Outline) {
  let sum = 0;
  outline.forEach(([radius, height], index) => {
    // The first point has none before it and is measured against itself, which adds 0.
    const [before, below] = outline[index - 1] ?? [radius, height];
    sum += Math.hypot(radius - before, height - below);
  });
  return sum;
}

/** A vessel with its foot ring, and its inside as far as one can look. */
async function vessel(brief: Brief, outline: Outline, depth = 0.12): Promise<Thing> {
  const skin = await porcelain(brief, aroundOf(outline), lengthOf(outline));
  const [foot] = outline[0]!;
  const [lip, top] = outline.at(-1)!;
  // Keeps the points less than depth below the lip and reverses them, so the profile goes on
  // downward from the lip. For the unscaled bottle only 0.075, 0.93 remains, drawn in to 0.066.
  const inside = outline
    .filter(([, height]) => height < top && height > top - depth)
    .reverse()
    .map(([radius, height]) => [radius * 0.88, height] as const);
  return [
    ...turned(
      [
        [foot * 0.94, 0],
        [foot, 0.012],
        [foot, 0.032],
      ],
      biscuit,
      { steps: 2 },
    ),
    ...turned(outline, skin),
    ...turned(
      [[lip, top], [lip * 0.95, top + 0.008], [lip * 0.88, top], ...inside],
      glazed('#e6e8e2'),
      {
        steps: 3,
      },
    ),
  ];
}

export async function vase(brief: Brief): Promise<Exhibit> {
  const { random } = brief;
  const shape = told(brief, vases);
  // The random ratio is used only when the brief has none. A ratio of 2 gives 0.8, held at 0.82; a
  // ratio of 1 gives 1.6, held at 1.25.
  const stout = Math.min(1.25, Math.max(0.82, 1.6 / (brief.ratio ?? 1.4 + random.next() * 0.5)));
  const made = await vessel(
    brief,
    shape.map(([radius, height]) => [radius * stout, height, 0]),
  );
  if (shape !== vases.moonflask) return { thing: made, place: 'standing', stand: { above: 9 } };
  // The flask is flattened to 0.55 in depth, but the handles are added afterwards and keep their
  // round section.
  const handle = (side: number) =>
    tube(
      [
        [side * 0.08, 0.92, 0],
        [side * 0.2, 0.93, 0],
        [side * 0.24, 0.82, 0],
        [side * 0.17, 0.7, 0],
      ],
      0.016,
      glazed('#dfe5e6'),
    );
  return {
    thing: [...placed(made, { scale: [1, 1, 0.55] }), ...handle(-1), ...handle(1)],
    place: 'standing',
    stand: { above: 9, beside: 12 },
  };
}

const bowls: Record<string, Outline> = {
  lotus: pointsOf('0.17 0.06, 0.3 0.1, 0.42 0.22, 0.5 0.42'),
  stem: pointsOf('0.17 0.02, 0.12 0.06, 0.075 0.16, 0.08 0.28, 0.24 0.33, 0.4 0.44, 0.46 0.62'),
};

export async function bowl(brief: Brief): Promise<Exhibit> {
  const shape = told(brief, bowls);
  const isLotus = shape === bowls.lotus;
  const skin = await porcelain(brief, aroundOf(shape), lengthOf(shape));
  const [lip, top] = shape.at(-1)!;
  const [foot, low] = shape[0]!;
  // Used for both outside and inside so that the lotus walls ripple together; 96 sides give each
  // of the 12 petals eight.
  const petals = {
    wave: (angle: number) => 1 + (isLotus ? 0.02 * Math.cos(angle * 12) : 0),
    sides: 96,
  };
  // The stem bowl keeps only its last three points, so its hollow ends above the stem. The added
  // profile point at radius 0 closes the floor.
  const inside = shape
    .slice(isLotus ? 0 : -3)
    .reverse()
    .map(([radius, height]) => [radius * 0.95, height + 0.016] as const);
  return {
    thing: [
      ...turned(
        [
          [foot * 0.92, 0],
          [foot, 0.01],
          [foot, low],
        ],
        biscuit,
        { steps: 2 },
      ),
      ...turned(shape, skin, petals),
      ...turned(
        [[lip, top], [lip * 0.98, top + 0.006], ...inside, [0, inside.at(-1)![1] - 0.01]],
        await lining(brief),
        petals,
      ),
    ],
    place: 'standing',
    stand: { above: 22, fill: 0.68 },
  };
}

/** The inside of a bowl in the colour of its glaze. */
async function lining(brief: Brief) {
  const { texture } = await porcelain({ ...brief, pixels: 20 }, 1, 1);
  const { width, data } = texture!;
  // Start of the middle row, at three bytes a pixel: 1200 bytes at width 20 make 20 rows, so row
  // 10 starts at 600.
  const from = Math.floor(data.length / 3 / width / 2) * width * 3;
  // Keeps 35 percent of the distance from 235, so 100 becomes 188, or bc. Bytes end between 153
  // and 242, which is two hex digits without padding.
  const tone = (at: number) => Math.round(235 - (235 - data[from + at]!) * 0.35).toString(16);
  return glazed(`#${tone(0)}${tone(1)}${tone(2)}`);
}
