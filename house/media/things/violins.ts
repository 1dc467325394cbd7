import type { Brief, Exhibit } from '../exhibits';
import { metals, stuff } from '../studio/materials';
import { ball, block, curve, tube } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';
import type { Point } from '../studio/vectors';
import { wood } from '../studio/woods';

/** Half the breadth of the body from its lower end to the neck, in parts of its length. */
const outline = curve(
  '0 0 0, 0.16 0.006 0, 0.262 0.06 0, 0.29 0.17 0, 0.262 0.29 0, 0.225 0.345 0, 0.236 0.37 0, 0.236 0.37 0, 0.176 0.44 0, 0.155 0.51 0, 0.168 0.59 0, 0.205 0.645 0, 0.205 0.645 0, 0.2 0.68 0, 0.232 0.76 0, 0.23 0.87 0, 0.17 0.965 0, 0.06 0.998 0, 0 1 0',
);

const varnishes = [
  ['#e8a04c', '#a8481a', '#5e1f0c'],
  ['#e6b060', '#b8662a', '#6a3012'],
  ['#d98a4a', '#8c3216', '#43140a'],
  ['#e9bd74', '#c98638', '#83501e'],
  ['#c9743c', '#7a2418', '#35100c'],
  ['#d9a866', '#94602c', '#4a2c14'],
] as const;

/** The top of spruce: golden where bows and hands have worn it, dark at its edge, with two f-holes. */
async function top(brief: Brief) {
  const [worn, red, dark] = brief.random.pick(varnishes);
  const grain = Array.from({ length: 70 }, (_, index) => {
    const x = index * 0.86 + brief.random.next() * 0.4;
    return `<path d="M${x} 0V100" stroke="${dark}" stroke-width="0.16" opacity="${0.15 + brief.random.next() * 0.25}"/>`;
  }).join('');
  const hole = `<path d="M1.6 -9.6C-1 -11.6 -3 -8.4 -1.2 -6.6 1.6 -4 1.4 4 -1 6.4 -3.4 9 -0.6 11.4 1.2 9.4" fill="none" stroke="#160a05" stroke-width="1.15" stroke-linecap="round"/><circle cx="0.6" cy="-9" r="1.25" fill="#160a05"/><circle cx="0" cy="9" r="1.5" fill="#160a05"/><path d="M-1.4 0H2.6" stroke="#160a05" stroke-width="0.5"/>`;
  const body =
    `<radialGradient id="v" cx="0.5" cy="0.48" r="0.62" gradientTransform="translate(0 0)"><stop offset="0.1" stop-color="${worn}"/><stop offset="0.62" stop-color="${red}"/><stop offset="1" stop-color="${dark}"/></radialGradient><rect width="60" height="100" fill="url(#v)"/>${grain}` +
    `<g transform="translate(18.4 55) rotate(-5) scale(-1 1)">${hole}</g><g transform="translate(41.6 55) rotate(5)">${hole}</g>`;
  return {
    ...stuff('#ffffff', { gloss: 0.8, mirror: 0.05 }),
    texture: await printed(body, [60, 100], Math.min(1400, brief.pixels * 0.7)),
  };
}

export async function violin(brief: Brief): Promise<Exhibit> {
  const skin = await top(brief);
  const [ebony, maple] = [wood('ebony', 0.6), wood('maple', 0.75)];
  // Round the edge once: right side up, left side down.
  const edge = (u: number): Point => {
    const [x, y] = u < 0.5 ? outline(u * 2) : outline(2 - u * 2);
    return [u < 0.5 ? x : -x, y, 0];
  };
  const belly = surface(
    96,
    10,
    skin,
    (u, v) => {
      const [x, y] = edge(u);
      const part = 1 - v;
      return [
        x * part,
        0.48 + (y - 0.48) * part,
        0.1 + 0.045 * Math.cos((part * Math.PI) / 2) + (part > 0.95 ? 0.006 : 0),
      ];
    },
    (u, v) => {
      const [x, y] = edge(u);
      return [0.5 + (x * (1 - v)) / 0.6, 0.48 + (y - 0.48) * (1 - v)];
    },
  );
  const ribs = surface(
    96,
    1,
    maple,
    (u, v) => {
      const [x, y] = edge(u);
      return [x * 0.97, 0.48 + (y - 0.48) * 0.985, v * 0.1];
    },
    (u, v) => [v * 0.2, u * 6],
  );
  const strings = [-1.5, -0.5, 0.5, 1.5].flatMap((place) =>
    tube(
      [
        [place * 0.018, 0.27, 0.195],
        [place * 0.018, 0.43, 0.225],
        [place * 0.011, 1.36, 0.165],
      ],
      0.0022,
      metals.silver,
      { sides: 4, steps: 1 },
    ),
  );
  const scroll = Array.from({ length: 22 }, (_, index): Point => {
    const angle = index * 0.42;
    const radius = 0.056 * (1 - index / 26);
    return [0, 1.58 + radius * Math.cos(angle), 0.09 - radius * Math.sin(angle)];
  });
  const thing: Thing = [
    belly,
    ribs,
    // Fingerboard, neck, pegs.
    surface(8, 8, ebony, (u, v) => {
      const wide = 0.042 - v * 0.013;
      const x = u * 2 - 1;
      return [x * wide, 0.66 + v * 0.72, 0.19 - v * 0.03 - x * x * 0.012];
    }),
    ...tube('0 0.97 0.1, 0 1.2 0.125, 0 1.38 0.13', 0.03, maple),
    ...tube('0 1.36 0.135, 0 1.48 0.12, 0 1.6 0.1', (part) => 0.034 - 0.008 * part, maple),
    ...tube(scroll, (part) => 0.026 - part * 0.012, maple, { steps: 2 }),
    ...[0, 1, 2, 3].flatMap((index) => {
      const [side, y] = [index % 2 ? 1 : -1, 1.41 + index * 0.036];
      return [
        ...tube(
          [
            [0, y, 0.13],
            [side * 0.07, y, 0.13],
          ],
          0.008,
          ebony,
          { sides: 8, steps: 1 },
        ),
        ...ball([side * 0.088, y, 0.13], [0.022, 0.016, 0.008], ebony, 12),
      ];
    }),
    // Bridge, tailpiece and chin rest.
    ...placed(block(0.1, 0.012, 0.07, stuff('#d9a866', { gloss: 0.4 }), 0.004), {
      y: 0.425,
      z: 0.18,
    }),
    surface(6, 6, ebony, (u, v) => [
      (u * 2 - 1) * (0.02 + v * 0.022),
      0.05 + v * 0.22,
      0.16 + v * 0.03,
    ]),
    ...ball([-0.1, 0.07, 0.15], [0.085, 0.055, 0.02], ebony, 20),
    ...strings,
  ];
  return {
    thing: placed(thing, {
      roll: brief.random.pick([-1, 1]) * brief.random.between(6, 24),
      z: 0.03,
    }),
    place: 'lying',
    focus: [0.5, 0.36],
    stand: { above: 0, beside: brief.random.between(-24, 24), fill: 0.88 },
  };
}
