import { makers } from '../../house/media/makers';
import type { Motif } from '../../house/media/motifs';
import { standing, type Camera } from '../../house/media/studio/camera';
import { stuff } from '../../house/media/studio/materials';
import { block, tube } from '../../house/media/studio/shapes';
import { boundsOf, grounded, placed, surface } from '../../house/media/studio/surfaces';
import type { Thing } from '../../house/media/studio/surfaces';
import { shell } from '../../house/media/views/rooms';
import { createRandom } from '../../house/seed/random';

/**
 * The app's larger pictures: rooms of the house, photographed like its lots. What matters is in the
 * upper half, since texts stand in the lower. In wide windows more of each room is seen.
 */

const work = async (title: string) => {
  const motif = title.split('-', 1)[0] as Motif;
  const { thing } = await makers[motif]({ title, random: createRandom(title), pixels: 1100 });
  return thing;
};

/** On the wall, with its middle at a place and so wide in metres. */
async function hung(title: string, x: number, y: number, width: number): Promise<Thing> {
  const thing = await work(title);
  const { size, middle } = boundsOf(thing);
  const scale = width / size[0];
  return placed(thing, { scale, x: x - middle[0] * scale, y: y - middle[1] * scale, z: -0.6 });
}

async function stood(title: string, x: number, y: number, z: number, height: number) {
  const thing = grounded(await work(title));
  return placed(thing, { scale: height / boundsOf(thing).size[1], x, y, z });
}

/** `shade` is how dark its corners are. */
export type Room = { thing: Thing; ground: Thing; camera: Camera; shade: number };

/** A quiet room in the evening, one picture under its own lamp. */
async function lobby(isWide: boolean): Promise<Room> {
  const steel = stuff('#c9a45c', { gloss: 0.8, metal: true });
  const beside = [
    ...(await hung('portrait-cloak-salon-5', -1.5, 2.02, 0.7)),
    ...(await hung('still_life-pears-salon-4', 1.55, 2.02, 0.86)),
  ];
  return {
    thing: [
      ...(isWide ? beside : []),
      ...(await hung('seascape-sails-dusk-lobby', 0, 2.02, 1.36)),
      ...tube('-0.26 2.66 -0.4, 0.26 2.66 -0.4', 0.022, steel, { steps: 1 }),
      ...tube('0 2.5 -0.56, 0 2.61 -0.54, 0 2.65 -0.42', 0.011, steel),
    ],
    ground: shell('#2c4552', true),
    camera: isWide
      ? standing([0, 1.62, 0], 1.3, { above: 3 })
      : standing([0, 1.42, 0], 1.62, { above: 3 }),
    shade: 0.75,
  };
}

/** A painting and a fine vase by daylight. */
async function treasures(isWide: boolean): Promise<Room> {
  const plinth = (x: number) =>
    placed(block(0.36, 1.12, 0.36, stuff('#f1efe8'), 0.006), { x, z: 0.3 });
  const further = [
    ...(await hung('landscape-river-dusk-salon-7', 1.3, 2.06, 0.8)),
    ...plinth(-1.05),
    ...(await stood('sculpture-bronze-heron-treasures', -1.05, 1.12, 0.3, 0.78)),
  ];
  return {
    thing: [
      ...(isWide ? further : []),
      ...(await hung('abstract-chord-no-4-treasures', -0.16, 2.06, 0.82)),
      ...plinth(0.5),
      ...(await stood('vase-blue-and-white-bottle-treasures', 0.5, 1.12, 0.3, 0.5)),
    ],
    ground: shell('#9fb0aa', false),
    camera: isWide
      ? standing([0.1, 1.62, 0], 1.08, { above: 3 })
      : standing([0.08, 1.36, 0], 1.5, { above: 3 }),
    shade: 0.3,
  };
}

/** Pictures one below the other, from a height downwards. */
async function column(titles: readonly string[], x: number, top: number, width: number) {
  let y = top;
  const hanging: Thing[] = [];
  for (const title of titles) {
    const thing = await hung(title, x, 0, width);
    const { size } = boundsOf(thing);
    hanging.push(placed(thing, { y: y - size[1] / 2 }));
    y -= size[1] + 0.1;
  }
  return hanging.flat();
}

/** A wall hung from floor to ceiling. */
async function salon(isWide: boolean): Promise<Room> {
  const further = [
    ...(await column(
      [
        'still_life-lemons-salon-1',
        'landscape-birches-morning-salon-2',
        'portrait-engraver-salon-1',
      ],
      -1.28,
      2.98,
      0.72,
    )),
    ...(await column(
      [
        'landscape-quarry-rain-salon-1',
        'portrait-reading-salon-3',
        'seascape-skerries-dusk-salon-2',
      ],
      1.2,
      3.04,
      0.78,
    )),
  ];
  return {
    thing: [
      ...(isWide ? further : []),
      ...(await column(
        [
          'landscape-orchard-morning-salon-3',
          'seascape-harbour-dusk-salon-2',
          'portrait-goldfinch-salon-2',
          'landscape-rooftops-snow-salon-1',
        ],
        -0.43,
        3.02,
        0.76,
      )),
      ...(await column(
        [
          'portrait-cloak-salon-5',
          'still_life-pears-salon-4',
          'landscape-river-dusk-salon-7',
          'seascape-sails-morning-salon-1',
        ],
        0.37,
        2.94,
        0.64,
      )),
    ],
    ground: shell('#7a2a2a', true),
    camera: isWide
      ? standing([-0.04, 2.0, -0.6], 1, { above: 0 })
      : standing([-0.06, 1.78, -0.6], 1.3, { above: 0 }),
    shade: 0.3,
  };
}

/** A wall with an arch to walk through, 1.5 wide. */
const arch = (paint: string, z: number): Thing => [
  surface(64, 6, stuff(paint), (u, v) => {
    // Up one side, around the bow, and down the other.
    const way = u * 2 - 1;
    const angle = Math.min(1, Math.abs(way) * 2) * (Math.PI / 2) * Math.sign(way);
    const foot = Math.max(0, Math.abs(way) * 2 - 1);
    const out = 1 + v * 4;
    return [0.75 * Math.sin(angle) * out, 1.75 * (1 - foot) + 0.75 * Math.cos(angle) * out, z];
  }),
];

/** Room behind room, and a bright picture at the end of them. */
async function enfilade(isWide: boolean): Promise<Room> {
  const colors = ['#3f6270', '#d9cfb8', '#8c4434'];
  return {
    thing: await hung('seascape-sails-dusk-lobby', 0, 1.72, 1.15),
    ground: [
      ...colors.flatMap((color, index) => arch(color, 5.2 - index * 1.9)),
      ...shell('#ece6d6', false),
    ],
    camera: standing([0, isWide ? 1.5 : 1.6, 5.2], isWide ? 1.1 : 1.75, { above: 1, lens: 2.2 }),
    shade: 0.3,
  };
}

/** A sofa, with or without the picture that a client tries over it. */
async function livingRoom(hasPicture: boolean): Promise<Room> {
  const wool = stuff('#3f6259');
  const sofa: Thing = [
    ...placed(block(1.9, 0.26, 0.86, wool, 0.06), { y: 0.12 }),
    ...placed(block(1.86, 0.44, 0.24, wool, 0.09), { y: 0.36, z: -0.31 }),
    ...[-0.42, 0.42].flatMap((x) =>
      placed(block(0.8, 0.15, 0.62, wool, 0.06), { x, y: 0.36, z: 0.1 }),
    ),
    ...[-0.96, 0.96].flatMap((x) => placed(block(0.2, 0.56, 0.86, wool, 0.08), { x, y: 0.1 })),
    ...[-0.9, 0.9].flatMap((x) => placed(block(0.04, 0.12, 0.5, stuff('#2a1c12')), { x })),
  ];
  return {
    thing: [
      ...placed(sofa, { z: 0.1 }),
      ...(hasPicture ? await hung('seascape-sails-dusk-lobby', 0, 1.68, 1.1) : []),
    ],
    ground: shell('#dcd6c8', false),
    camera: standing([0, 1.08, 0], 1.42, { above: 4 }),
    shade: 0.1,
  };
}

export const rooms = { lobby, treasures, salon, enfilade, livingRoom };
