/*
 * Models a clock, either a small bracket clock or a tall longcase. The dial is drawn as a picture
 * and laid on an arched plate with solid hands, and the same plate goes into both cases. Each case
 * is a stack of blocks and turned pieces at fixed heights. The function chosen for the case also
 * decides the size, the framing and whether the clock counts as furniture.
 */
import { makerOf, told, type Brief, type Exhibit } from '../exhibits';
import { lettering } from '../lettering';
import { metal, metals, stuff, type Material } from '../studio/materials';
import { ball, block, tube, turned } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';
import { moon, numerals, roman, ticks } from './dials';
import { cabinetWoods } from './tables';

/** A brass plate with an arch, a silvered ring of hours and a moon, 200 by 260. */
async function dial(brief: Brief): Promise<Material> {
  // The ornament grows right and down from its origin, so a quarter turn makes it point inwards
  // from the right-hand corner.
  const corner = (x: number, y: number, turn: number) =>
    `<g transform="translate(${x} ${y}) rotate(${turn})"><path d="M0 0q2 16 14 20 -2 -8 4 -10 -8 -4 0 -8 8 0 6 -8M4 4q14 -2 20 10" fill="none" stroke="#8a5f1c" stroke-width="2.4"/></g>`;
  // Later shapes cover earlier ones: the plate, the silvered disc, then a brass disc that leaves a
  // ring from 58 to 94. The hours sit at 76, midway across it. A fixed name fills the place when
  // the brief has no maker.
  const body =
    `<linearGradient id="brass" x2="1" y2="1"><stop offset="0" stop-color="#f0d391"/><stop offset="0.5" stop-color="#cda04a"/><stop offset="1" stop-color="#e6c57c"/></linearGradient><rect width="200" height="260" fill="url(#brass)"/>` +
    `<circle cx="100" cy="160" r="94" fill="#f1eee4"/><circle cx="100" cy="160" r="58" fill="#d9b25e"/><circle cx="100" cy="160" r="94" fill="none" stroke="#5c4a2a" stroke-width="1"/>` +
    numerals(roman, [100, 160], 76, { size: 22, color: '#17171a', isTurned: true }) +
    ticks([100, 160], 60, [89, 94], '#17171a', 0.9) +
    corner(6, 66, 0) +
    corner(194, 66, 90) +
    `<circle cx="100" cy="44" r="34" fill="#f1eee4" stroke="#8a5f1c"/>` +
    moon(100, 46, 27) +
    lettering(makerOf(brief) ?? 'Daniel Thorogate', 100, 188, {
      size: 12,
      color: '#3a2a12',
      width: 84,
    });
  return {
    ...stuff('#ffffff', { gloss: 0.5, mirror: 0.1 }),
    texture: await printed(body, [200, 260], Math.min(1200, brief.pixels * 0.7)),
  };
}

/** The arched plate with its hands, 0.3 wide, its foot on height 0. */
function face(skin: Material): Thing {
  const blued = metal('#1d2748', 0.8);
  // The plate's upper edge: 0.3 at the shoulders with a half circle of radius 0.09 on top. That
  // gives 0.39 in the middle, 0.372 at x = 0.054 and 0.3 from 0.09 outwards.
  const top = (x: number) =>
    0.3 + Math.sqrt(Math.max(0, 0.0081 - Math.min(1, Math.abs(x) / 0.09) ** 2 * 0.0081));
  // A hand is made upright with its foot at 0, turned clockwise about that foot and then set on
  // the dial's centre. The centre at 160 of 260 from the top lies 0.15 above the foot of a plate
  // 0.39 high, so this height depends on the drawing.
  const hand = (length: number, wide: number, turn: number): Thing =>
    placed(placed(block(wide, length, 0.004, blued, 0.001), { z: 0.008 }), {
      roll: -turn,
      y: 0.15,
    });
  // The picture's height is measured against the full 0.39, so the arch crops the drawing instead
  // of squeezing it. The hands show ten past ten: 305 degrees is ten hours of 30 and 5 more for
  // the ten minutes, which stand at 60.
  return [
    surface(
      24,
      8,
      skin,
      (u, v) => [(u - 0.5) * 0.3, v * top((u - 0.5) * 0.3), 0],
      (u, v) => [u, (v * top((u - 0.5) * 0.3)) / 0.39],
    ),
    ...hand(0.075, 0.012, 305),
    ...hand(0.125, 0.008, 60),
    ...ball([0, 0.15, 0.01], [0.008, 0.008, 0.006], metals.brass, 8),
  ];
}

/**
 * The moulding on top stands out by 0.025 on each side.
 */
const hood = (material: Material, width: number, tall: number, depth: number): Thing => [
  ...placed(block(width, tall, depth, material, 0.01), {}),
  ...placed(block(width + 0.05, 0.03, depth + 0.05, material, 0.012), { y: tall }),
];

const finial = (material: Material) =>
  turned('0.014 0, 0.012 0.016, 0.026 0.04, 0.01 0.064, 0.004 0.085', material, { sides: 16 });

function bracket(material: Material, skin: Material): Thing {
  // The case front lies at 0.11 and the dial at 0.114, just before it. The handle starts at 0.62,
  // where the turned top of 0.09 ends above its foot at 0.53.
  return [
    ...[-1, 1].flatMap((x) =>
      [-1, 1].flatMap((z) =>
        ball([x * 0.17, 0.015, z * 0.09], [0.02, 0.016, 0.02], metals.brass, 12),
      ),
    ),
    ...placed(block(0.43, 0.04, 0.26, material, 0.012), { y: 0.03 }),
    ...placed(hood(material, 0.38, 0.44, 0.22), { y: 0.07 }),
    ...placed(
      turned('0.17 0, 0.15 0.04, 0.09 0.07, 0.08 0.09', material, {
        sides: 48,
        // Swells the round turning into a square with soft corners: the factor is 1 along the axes
        // and about 1.3 at 45 degrees. The scale of 0.62 then fits its depth to the oblong case.
        wave: (angle) =>
          (Math.abs(Math.cos(angle)) ** 8 + Math.abs(Math.sin(angle)) ** 8) ** (-1 / 8),
      }),
      { y: 0.53, scale: [1, 1, 0.62] },
    ),
    ...tube('-0.05 0.62 0, -0.05 0.69 0, 0.05 0.69 0, 0.05 0.62 0', 0.008, metals.brass),
    ...[-1, 1].flatMap((x) => placed(finial(metals.brass), { x: x * 0.17, y: 0.54, z: 0.08 })),
    ...placed(face(skin), { y: 0.09, z: 0.114 }),
  ];
}

function longcase(material: Material, skin: Material): Thing {
  // Its height of 0.44 fits under the moulding of the hood: from 1.39 it ends at 1.83, and the
  // moulding begins at 1.84.
  const column = turned('0.012 0, 0.01 0.42, 0.014 0.44', metals.brass, { sides: 12, steps: 2 });
  // Built upwards from the floor, each block starting where the one below ends, as 0.07 + 0.38 =
  // 0.45. The middle finial stands higher than the outer two because it sits on the domed top.
  return [
    ...placed(block(0.46, 0.07, 0.26, material, 0.01), {}),
    ...placed(block(0.42, 0.38, 0.23, material, 0.008), { y: 0.07 }),
    ...placed(block(0.45, 0.03, 0.25, material, 0.012), { y: 0.45 }),
    ...placed(block(0.31, 0.86, 0.18, material, 0.006), { y: 0.48 }),
    ...placed(block(0.22, 0.74, 0.02, material, 0.012), { y: 0.54, z: 0.09 }),
    ...ball([0.08, 0.92, 0.105], [0.007, 0.012, 0.005], metals.brass, 8),
    ...placed(block(0.44, 0.04, 0.25, material, 0.016), { y: 1.34 }),
    ...placed(hood(material, 0.4, 0.46, 0.22), { y: 1.38 }),
    ...[-1, 1].flatMap((x) => placed(column, { x: x * 0.18, y: 1.39, z: 0.125 })),
    ...placed(turned('0.19 0, 0.16 0.05, 0.04 0.1, 0 0.1', material), {
      y: 1.87,
      scale: [1, 1, 0.6],
    }),
    ...[-0.17, 0, 0.17].flatMap((x) =>
      placed(finial(metals.brass), { x, y: x ? 1.87 : 1.96, z: x ? 0.08 : 0 }),
    ),
    ...placed(face(skin), { y: 1.41, z: 0.114 }),
  ];
}

export async function clock(brief: Brief): Promise<Exhibit> {
  const material = told(brief, cabinetWoods)();
  const skin = await dial(brief);
  // The function itself is kept, not just its result, since the fields below compare it with
  // `longcase`.
  const make = told(brief, { bracket, longcase });
  return {
    thing: placed(make(material, skin), { turn: brief.random.pick([-18, 18]) }),
    place: 'standing',
    metres: make === longcase ? 2.1 : 0.48,
    isFurniture: make === longcase,
    stand: { above: 6, fill: make === longcase ? 0.9 : 0.78 },
  };
}
