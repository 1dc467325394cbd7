import { told, type Brief, type Exhibit } from '../exhibits';
import { glazed, stuff } from '../studio/materials';
import { block, disc } from '../studio/shapes';
import { placed, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';
import { flower } from './ornament';

type Colors = { ground: string; ink: string; second: string; pale: string };

const glazes: Record<string, Colors> = {
  celadon: { ground: '#a9c3ae', ink: '#7fa48f', second: '#8fb29b', pale: '#b9d0bb' },
  'blue-and-white': { ground: '#f4f5f2', ink: '#1d3a86', second: '#3f64ad', pale: '#b9c9e4' },
  'copper-red': { ground: '#f3ede4', ink: '#96261f', second: '#b5483a', pale: '#e6b5a4' },
  flambe: { ground: '#8c2029', ink: '#4d6bb5', second: '#c9a2b4', pale: '#5d1620' },
  'famille-rose': { ground: '#f6f3ea', ink: '#c8476b', second: '#4c8a5a', pale: '#f0d36a' },
};

const polar = (radius: number, angle: number) =>
  `${(100 + radius * Math.sin(angle)).toFixed(1)} ${(100 - radius * Math.cos(angle)).toFixed(1)}`;

/** A dragon that chases a pearl around the middle of the dish. */
function dragon({ ink, second, pale }: Colors): string {
  const steps = 90;
  const spine = Array.from({ length: steps + 1 }, (_, index) => {
    const part = index / steps;
    return { angle: -2.5 + part * 5.3, radius: 40 + 8.5 * Math.sin(part * 12.5 + 0.6), part };
  });
  const girth = (part: number) => 10.5 * Math.sin(Math.PI * Math.min(1, part * 0.8 + 0.02)) ** 0.6;
  const side = (sign: number) =>
    spine.map(({ angle, radius, part }) => polar(radius + (sign * girth(part)) / 1.6, angle));
  const body = `M${side(1).join('L')}L${side(-1).reverse().join('L')}Z`;
  const fins = spine
    .filter((_, index) => index % 3 === 0)
    .map(({ angle, radius, part }) => {
      const edge = radius + girth(part) / 1.6;
      return `M${polar(edge - 1, angle - 0.05)}L${polar(edge + 4, angle - 0.08)}L${polar(edge - 1, angle + 0.05)}Z`;
    })
    .join('');
  const scales = spine
    .filter((_, index) => index % 2 === 0 && index > 6)
    .map(({ angle, radius, part }) => {
      const wide = girth(part) / 2.2;
      return `M${polar(radius - wide, angle)}Q${polar(radius, angle + 0.07)} ${polar(radius + wide, angle)}`;
    })
    .join('');
  const legs = [0.24, 0.42, 0.62, 0.78]
    .map((part) => {
      const { angle, radius } = spine[Math.round(part * steps)]!;
      const foot = [radius - 17, angle + 0.16] as const;
      const claws = [-0.14, -0.04, 0.07, 0.17]
        .map((turn) => `M${polar(...foot)}L${polar(foot[0] - 5, foot[1] + turn)}`)
        .join('');
      return `<path d="M${polar(radius, angle)}Q${polar(radius - 8, angle - 0.12)} ${polar(...foot)}" stroke-width="4.5"/><path d="${claws}" stroke-width="1.5"/>`;
    })
    .join('');
  const head = spine.at(-1)!;
  const turn = (head.angle * 180) / Math.PI;
  const [hx, hy] = polar(head.radius, head.angle).split(' ');
  const face = `<g transform="translate(${hx} ${hy}) rotate(${turn}) scale(1.25)"><path d="M-6 8C-9 0 -5 -8 3 -8C10 -9 17 -7 20 -3L12 -1L19 3C13 7 7 6 4 9C0 12 -4 12 -6 8Z" fill="${ink}"/><circle cx="5" cy="-3" r="1.9" fill="${pale}"/><path d="M-2 -7C-8 -14 -13 -14 -17 -19M2 -8C0 -15 -4 -18 -7 -23M17 -5C22 -12 20 -17 25 -20M17 4C23 9 21 13 26 16M-5 6C-12 9 -15 5 -20 9M-4 9C-9 15 -14 13 -17 18" fill="none" stroke="${ink}" stroke-width="1.7"/></g>`;
  const flames = [0.9, 1.7, 2.9, 4.4, 5.5]
    .map(
      (angle, index) =>
        `<path d="M${polar(62 - index * 2, angle)}q4 -7 -1 -11 9 3 7 11 4 -1 4 -5 2 9 -6 10z" fill="${second}"/>`,
    )
    .join('');
  return `<path d="${fins}" fill="${second}"/><g fill="none" stroke="${ink}" stroke-linecap="round">${legs}</g><path d="${body}" fill="${ink}"/><path d="${scales}" fill="none" stroke="${pale}" stroke-width="0.9"/>${face}${flames}<circle cx="100" cy="100" r="7" fill="${pale}" stroke="${ink}" stroke-width="1.6"/><path d="M97 100q3 -4 6 0t-6 3" fill="none" stroke="${ink}"/>`;
}

const bouquet = ({ ink, second, pale }: Colors) =>
  `<path d="M100 138C96 110 104 92 88 70M100 138C104 112 118 100 122 80M99 130C84 116 74 112 66 98M101 128C120 122 128 118 134 112" fill="none" stroke="${second}" stroke-width="2.4"/>` +
  flower(86, 68, 19, [ink, pale, second], 10) +
  flower(124, 80, 15, [ink, pale, second], 9) +
  flower(64, 98, 12, [second, pale, ink], 8) +
  flower(136, 112, 10, [ink, pale, second], 8) +
  flower(102, 104, 12, [second, pale, ink], 8);

function border({ ink, second, pale }: Colors, count: number) {
  const cells = Array.from({ length: count }, (_, index) => {
    const turn = (index * 360) / count;
    const motif =
      index % 2 === 0
        ? flower(100, 15, 7.5, [ink, pale, second], 8)
        : `<path d="M88 15q6 -7 12 0t12 0M94 20q6 4 12 0" fill="none" stroke="${second}" stroke-width="1.7"/>`;
    return `<g transform="rotate(${turn} 100 100)">${motif}</g>`;
  }).join('');
  const rings = [97, 72, 69].map(
    (radius) =>
      `<circle cx="100" cy="100" r="${radius}" fill="none" stroke="${ink}" stroke-width="1.3"/>`,
  );
  return cells + rings.join('');
}

/** The back of the dish: its foot, and the mark of the reign in two columns. */
async function underside({ random, pixels }: Brief, { ground, ink }: Colors) {
  const signs = Array.from({ length: 6 }, (_, index) => {
    const [x, y] = [index % 2 ? 90 : 104, 84 + Math.floor(index / 2) * 12];
    const strokes = Array.from(
      { length: 4 },
      () =>
        `M${x + random.between(0, 7)} ${y + random.between(0, 7)}l${random.between(-3, 4)} ${random.between(1, 4)}`,
    );
    return `M${x} ${y + 2}h8M${x + 4} ${y - 1}v9${strokes.join('')}`;
  }).join('');
  const body = `<rect width="200" height="200" fill="${ground}"/><circle cx="100" cy="100" r="58" fill="none" stroke="#d9c9ac" stroke-width="4"/><g fill="none" stroke="${ink}"><circle cx="101" cy="101" r="25" stroke-width="1"/><circle cx="101" cy="101" r="28" stroke-width="1"/><path d="${signs}" stroke-width="1.3" stroke-linecap="round"/></g>`;
  const texture = await printed(body, [200, 200], Math.min(1000, pixels * 0.6));
  return { ...glazed('#ffffff', 0.9), texture };
}

/** A dish on its stand, so that its inside is seen. */
export async function plate(brief: Brief): Promise<Exhibit> {
  const { random } = brief;
  const colors = told(brief, glazes);
  const picture = told(brief, { dragon, saucer: random.chance(0.5) ? bouquet : dragon });
  const texture = await printed(
    `<rect width="200" height="200" fill="${colors.ground}"/>${border(colors, random.pick([16, 20]))}${picture(colors)}`,
    [200, 200],
    Math.min(2000, brief.pixels),
  );
  const skin = { ...glazed('#ffffff', 0.9), texture };
  // Deep in the middle, with a flat rim that bends outwards.
  const depth = (radius: number) => 0.085 * (radius < 0.62 ? 0 : ((radius - 0.62) / 0.38) ** 0.7);
  const dish: Thing = [
    ...disc(0.5, skin, depth, 16),
    ...placed(
      disc(0.497, await underside(brief, colors), (part) => -depth(part), 16),
      {
        z: -0.014,
        turn: 180,
      },
    ),
  ];
  const wood = stuff('#3b2218', { gloss: 0.5 });
  const foot = [-0.2, 0.2].flatMap((x) => [
    ...placed(block(0.035, 0.03, 0.3, wood), { x, z: 0.02 }),
    ...placed(block(0.035, 0.09, 0.03, wood), { x, z: 0.15 }),
  ]);
  return {
    thing: [...placed(dish, { y: 0.51, z: 0.1, lean: -12 }), ...foot],
    place: 'standing',
    stand: { above: 6, fill: 0.76 },
  };
}
