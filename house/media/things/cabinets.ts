/*
 * Models a chest of drawers or a glazed bookcase in one of the cabinet woods. The title decides
 * between them where it can, and a draw does so otherwise. Both are stacks of blocks whose heights
 * are written out one by one, so a change to one block means moving those above it. The bookcase
 * first prints three rows of book backs and then uses them in each of its three sections.
 */
import { told, type Brief, type Exhibit } from '../exhibits';
import { metals, stuff, type Material } from '../studio/materials';
import { ball, block, tube } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';
import { cabinetWoods, drawer } from './tables';

/**
 * One foot at each corner, 0.1 high, which is where the body of the chest begins. On a breadth of
 * 1 a foot reaches 0.51 from the middle and so shows slightly beyond the side.
 */
const feet = (width: number, depth: number, material: Material): Thing =>
  [-1, 1].flatMap((x) =>
    [-1, 1].flatMap((z) =>
      placed(block(0.12, 0.1, 0.05, material, 0.02), {
        x: x * (width / 2 - 0.05),
        z: z * (depth / 2 - 0.02),
      }),
    ),
  );

function chest({ random }: Brief, material: Material): Thing {
  const [width, depth] = [1, 0.5];
  const rows = random.between(3, 4);
  const bow = random.chance(0.5);
  // The drawers share the height from 0.13 to 0.91: three rows of 0.26 or four of 0.195.
  const high = 0.78 / rows;
  return [
    ...feet(width, depth, material),
    ...placed(block(width, 0.82, depth, material, 0.01), { y: 0.1 }),
    ...placed(block(width + 0.07, 0.03, depth + 0.06, material, 0.012), { y: 0.92 }),
    ...placed(block(width + 0.05, 0.03, depth + 0.04, material, 0.012), { y: 0.09 }),
    ...Array.from({ length: rows }, (_, row) => {
      // The middle of the row, with row 0 on top: of three rows the first lies at 0.13 + 2.5 *
      // 0.26 = 0.78 and the last at 0.26.
      const y = 0.13 + (rows - row - 0.5) * high;
      // Without `bow` the top row is split into two drawers. Each is 0.48 wide and 0.245 off the
      // middle, which leaves a gap of 0.01 and keeps the outer edges in line with the wide drawers
      // at 0.485.
      return row === 0 && !bow
        ? [-0.245, 0.245].flatMap((x) =>
            placed(drawer(0.48, high, material, 1), { x, y, z: depth / 2 }),
          )
        : placed(drawer(0.97, high, material, 2), { y, z: depth / 2 });
    }).flat(),
  ];
}

const bindings = ['#6b2a22', '#3c2a1c', '#27384f', '#7d5a2e', '#2f4a38', '#8c6a44', '#4a2030'];

/** A row of backs in leather, with their gilt bands and labels, 60 by 30. */
async function books({ random, pixels }: Brief): Promise<Material> {
  const backs: string[] = [];
  // Each book is at least 2 wide, so the row does fill up. The last one may pass 60, and each runs
  // below the lower edge; the view box cuts off both.
  for (let x = 0; x < 60;) {
    const wide = 2 + random.next() * 2.6;
    const top = random.next() * 9;
    const gold = [5, 12, 19].map((y) => `M${x + 0.3} ${top + y}h${wide - 0.6}`).join('');
    backs.push(
      `<rect x="${x}" y="${top}" width="${wide - 0.15}" height="30" rx="0.6" fill="${random.pick(bindings)}"/><rect x="${x + 0.3}" y="${top + 6.4}" width="${wide - 0.8}" height="4" fill="#8c2a22" opacity="0.7"/><path d="${gold}" stroke="#d9b25a" stroke-width="0.5"/><rect x="${x + wide * 0.7}" y="${top}" width="${wide * 0.3}" height="30" fill="#000" opacity="0.35"/>`,
    );
    x += wide;
  }
  // The dark ground goes first, as it shows above the shorter books and in the slits between them.
  const body = `<rect width="60" height="30" fill="#1c110b"/>${backs.join('')}`;
  return stuff('#ffffff', { texture: await printed(body, [60, 30], Math.min(700, pixels * 0.4)) });
}

async function bookcase(brief: Brief, material: Material): Promise<Thing> {
  // Each call makes its draws before it first waits, so the three rows take theirs one after
  // another and not mixed, though the printing overlaps.
  const rows = await Promise.all([0, 1, 2].map(() => books(brief)));
  const glazing = stuff('#d8b06a', { gloss: 0.6, metal: true });
  // One section from plinth to cornice. Shelves stand 0.3 apart and the backs end 0.268 above a
  // shelf's foot, so they clear the next one.
  const part = (width: number, depth: number, x: number): Thing =>
    placed(
      [
        ...placed(block(width, 0.52, depth, material), { y: 0.06 }),
        ...placed(drawer(width * 0.94, 0.44, material, 0), { y: 0.32, z: depth / 2 }),
        ...ball([width * 0.36, 0.32, depth / 2 + 0.02], [0.012, 0.012, 0.012], metals.brass, 10),
        ...placed(block(width + 0.02, 0.03, depth + 0.02, material), { y: 0.58 }),
        ...placed(block(width, 0.94, 0.03, material), { y: 0.6, z: -depth / 2 + 0.1 }),
        ...[-1, 1].flatMap((side) =>
          placed(block(0.036, 0.94, depth * 0.8, material), {
            x: side * (width / 2 - 0.018),
            y: 0.6,
          }),
        ),
        ...rows.flatMap((row, index) =>
          placed(
            [
              ...block(width * 0.94, 0.018, depth * 0.6, material),
              surface(8, 2, row, (u, v) => [
                (u - 0.5) * width * 0.92,
                0.018 + v * 0.25,
                depth * 0.22,
              ]),
            ],
            { y: 0.62 + index * 0.3 },
          ),
        ),
        ...placed(block(width, 0.05, depth * 0.9, material), { y: 1.5 }),
        ...placed(block(width + 0.06, 0.045, depth + 0.04, material, 0.02), { y: 1.55 }),
        // Glazing bars that cross in lozenges.
        ...[-1, 1].flatMap((side) =>
          [0, 1].flatMap((row) =>
            tube(
              [
                [side * width * 0.46, 0.62 + row * 0.44, depth * 0.42],
                [0, 0.84 + row * 0.44, depth * 0.42],
                [side * width * 0.46, 1.06 + row * 0.44, depth * 0.42],
              ],
              0.007,
              glazing,
              { sides: 4, steps: 2 },
            ),
          ),
        ),
      ],
      { x },
    );
  // The wings, 0.44 wide and set 0.5 off, begin at 0.28, just where the middle section ends. That
  // section is 0.1 deeper and so stands 0.05 further forward.
  return [
    ...part(0.56, 0.42, 0),
    ...part(0.44, 0.32, -0.5),
    ...part(0.44, 0.32, 0.5),
    ...placed(block(1.5, 0.06, 0.36, material), {}),
    ...placed(block(0.5, 0.08, 0.1, material, 0.03), { y: 1.59, z: 0.05 }),
  ];
}

export async function cabinet(brief: Brief): Promise<Exhibit> {
  const material = told(brief, cabinetWoods)();
  // A bookcase in the title wins over a chest, and the random is asked only when neither is named.
  const isBookcase =
    brief.title.includes('bookcase') ||
    (!brief.title.includes('chest') && brief.random.chance(0.4));
  return {
    thing: isBookcase ? await bookcase(brief, material) : chest(brief, material),
    place: 'standing',
    isFurniture: true,
    metres: isBookcase ? 2 : 1,
    stand: { above: 9, beside: brief.random.pick([-24, 24]), fill: 0.8 },
  };
}
