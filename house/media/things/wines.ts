import { makerOf, told, type Brief, type Exhibit } from '../exhibits';
import { lettering } from '../lettering';
import { stuff, type Material } from '../studio/materials';
import { block, turned } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';
import { wood } from '../studio/woods';

/** The estate's house, engraved, with its vines before it. */
function engraving(ink: string, towers: number): string {
  const tower = (x: number, tall: number) =>
    `<path d="M${x - 5} 62V${62 - tall}h10v${tall}M${x - 6.5} ${62 - tall}L${x} ${50 - tall}L${x + 6.5} ${62 - tall}z" /><path d="M${x - 1.5} ${70 - tall}v4h3v-4z"/>`;
  const windows = Array.from(
    { length: 7 },
    (_, index) => `<path d="M${41 + index * 6} 46v6h2.4v-6z"/>`,
  ).join('');
  const vines = Array.from(
    { length: 9 },
    (_, row) => `<path d="M60 60L${-10 + row * 17.5} 78"/>`,
  ).join('');
  return `<g fill="none" stroke="${ink}" stroke-width="0.8"><path d="M36 62V42h48v20M34 42l5 -8h42l5 8z"/>${windows}${tower(34, 26)}${tower(86, 26)}${towers > 2 ? tower(60, 32) : ''}<path d="M14 62H106M20 62q4 -12 9 0M91 62q5 -14 10 0"/>${vines}</g>`;
}

async function label(brief: Brief, estate: string): Promise<Material> {
  const year =
    /-(1[89]\d\d|20\d\d)/.exec(brief.title)?.[1] ?? String(brief.random.between(1961, 2016));
  const [paper, ink, mark] = brief.random.pick([
    ['#f7f2e4', '#2b2622', '#8c2a22'],
    ['#fbfaf5', '#23304a', '#a8812f'],
    ['#f3e9cf', '#3b2a1a', '#3f5a3a'],
  ] as const);
  const body =
    `<rect width="120" height="130" fill="${paper}"/><rect x="5" y="5" width="110" height="120" fill="none" stroke="${mark}" stroke-width="1.2"/>` +
    engraving(ink, brief.random.between(2, 3)) +
    lettering(estate, 60, 93, { size: 13, color: ink, width: 92 }) +
    lettering(brief.title.includes('vieilles') ? 'VIEILLES VIGNES' : 'GRAND VIN', 60, 102, {
      size: 6,
      color: mark,
      spacing: 0.12,
    }) +
    lettering(year, 60, 118, { size: 13, color: mark, spacing: 0.08 });
  return {
    ...stuff('#ffffff'),
    texture: await printed(body, [120, 130], Math.min(1100, brief.pixels * 0.6)),
  };
}

function bottle(paper: Material, glass: Material, foil: Material, isRound: boolean): Thing {
  const shoulder = isRound
    ? ([
        [0.126, 0.42],
        [0.122, 0.52],
        [0.09, 0.66],
        [0.052, 0.78],
        [0.042, 0.88],
      ] as const)
    : ([
        [0.12, 0.6],
        [0.119, 0.66],
        [0.1, 0.72],
        [0.058, 0.76],
        [0.043, 0.81],
        [0.041, 0.88],
      ] as const);
  const body = isRound ? 0.127 : 0.121;
  return [
    ...turned(
      [
        [0.1, 0],
        [body, 0.02],
        [body, 0.06],
        [body, 0.06],
        [body, shoulder[0][1]],
        [body, shoulder[0][1]],
        ...shoulder,
      ],
      glass,
    ),
    ...turned(
      '0.0435 0.82, 0.0425 0.96, 0.0425 0.96, 0.047 0.965, 0.047 0.99, 0.047 0.99, 0 0.993',
      foil,
      { steps: 3 },
    ),
    surface(32, 2, paper, (u, v) => {
      const angle = (u - 0.5) * 2.1;
      return [
        (body + 0.0015) * Math.sin(angle),
        0.12 + v * 0.27,
        (body + 0.0015) * Math.cos(angle),
      ];
    }),
  ];
}

export async function wine(brief: Brief): Promise<Exhibit> {
  const { random, title } = brief;
  const estate = makerOf(brief) ?? 'Château Belormeaux';
  const paper = await label(brief, estate);
  const glass = stuff(random.pick(['#10190f', '#1a1210', '#16200f']), {
    gloss: 0.97,
    mirror: 0.07,
  });
  const foil = stuff(random.pick(['#6e1420', '#1d1d20', '#9c7c34', '#24304a']), {
    gloss: 0.6,
    mirror: 0.12,
  });
  const isRound = told(brief, {
    domaine: true,
    clos: true,
    chateau: false,
    tenuta: false,
    quinta: false,
  });
  const one = bottle(paper, glass, foil, isRound);
  const places = title.includes('magnum')
    ? [
        [-0.17, 0],
        [0.17, 0.04],
      ]
    : random.pick([
        [[0, 0]],
        [
          [-0.29, -0.16],
          [0, 0.08],
          [0.29, -0.16],
        ],
      ]);
  const bottles = places.flatMap(([x, z]) => placed(one, { x, z, turn: -x! * 30 }));
  const crate = wood('limewood', 0.15);
  // The case in which they came, behind them.
  const box = placed(
    [
      ...placed(block(0.78, 0.34, 0.02, crate), { z: 0.2 }),
      ...placed(block(0.78, 0.34, 0.02, crate), { z: -0.2 }),
      ...[-1, 1].flatMap((side) => placed(block(0.02, 0.34, 0.4, crate), { x: side * 0.38 })),
      ...placed(block(0.74, 0.28, 0.34, stuff('#cdb48a')), {}),
    ],
    { z: -0.62, x: 0.1, turn: 6 },
  );
  return {
    thing: random.chance(0.5) ? [...bottles, ...box] : bottles,
    place: 'standing',
    focus: [0.5, 0.36],
    stand: { above: 5, fill: 0.8 },
  };
}
