import { told, type Brief, type Exhibit } from '../exhibits';
import { stuff, type Material } from '../studio/materials';
import { ball, block, tube } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';
import type { Point } from '../studio/vectors';
import { gilt } from '../studio/woods';
import { cabinetWoods } from './tables';

/** What an old glass shows of the room before it: a window, a wall, and its own clouds. */
async function plate({ random, pixels }: Brief, ratio: number): Promise<Material> {
  const high = 100 * ratio;
  const body =
    `<linearGradient id="r" x2="1" y2="1"><stop offset="0" stop-color="#dfe6e6"/><stop offset="0.45" stop-color="#a9b6b8"/><stop offset="1" stop-color="#78868a"/></linearGradient><filter id="b" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="2"/></filter><rect width="100" height="${high}" fill="url(#r)"/>` +
    `<g filter="url(#b)"><path d="M${random.between(8, 20)} ${high * 0.12}h26v${high * 0.44}h-26z" fill="#f8fbfa"/><path d="M30 ${high * 0.1}v${high * 0.5}M10 ${high * 0.34}h40" stroke="#a9b6b8" stroke-width="2"/><path d="M0 ${high * 0.8}L100 ${high * 0.74}V${high}H0z" fill="#8a7460"/><path d="M66 ${high * 0.79}V${high * 0.42}h22v${high * 0.35}z" fill="#6b7a7c"/></g><path d="M0 ${high * 0.7}L70 0H92L0 ${high * 0.92}z" fill="#ffffff" opacity="0.16"/>`;
  return {
    ...stuff('#ffffff', { gloss: 0.9, mirror: 0.05, glow: 0.1 }),
    texture: await printed(body, [100, high], Math.min(900, pixels * 0.5)),
  };
}

/** Leaves that roll up on both sides of a shell. */
const crest = (material: Material): Thing => [
  ...[-1, 1].flatMap((side) => [
    ...tube(
      Array.from({ length: 16 }, (_, index): Point => {
        const angle = index * 0.5;
        const radius = 0.075 * (1 - index / 18);
        return [side * (0.13 + radius * Math.cos(angle)), 0.075 + radius * Math.sin(angle), 0.03];
      }),
      (part) => 0.024 - part * 0.01,
      material,
      { steps: 2 },
    ),
    ...tube(
      [
        [side * 0.2, 0.07, 0.03],
        [side * 0.3, 0.02, 0.03],
        [side * 0.4, 0.025, 0.03],
        [side * 0.45, 0, 0.03],
      ],
      (part) => 0.022 - part * 0.012,
      material,
    ),
  ]),
  ...Array.from({ length: 7 }, (_, index) => {
    const turn = (index - 3) * 24;
    return placed(ball([0, 0.075, 0.03], [0.016, 0.075, 0.024], material, 12), {
      roll: turn,
      y: 0.05,
    });
  }).flat(),
];

export async function mirror(brief: Brief): Promise<Exhibit> {
  const ratio = Math.min(2, Math.max(1.5, brief.ratio ?? 1.7));
  const material = told(brief, cabinetWoods)();
  const glass = await plate(brief, ratio);
  const rail = 0.085;
  const bead = Array.from({ length: 60 }, (_, index) => {
    const way = (index / 60) * 2 * (1 + ratio);
    const [x, y] =
      way < 1
        ? [way, 0]
        : way < 1 + ratio
          ? [1, way - 1]
          : way < 2 + ratio
            ? [2 + ratio - way, ratio]
            : [0, 2 + 2 * ratio - way];
    return ball([x! - 0.5, y!, 0.045], [0.013, 0.013, 0.013], gilt, 8);
  }).flat();
  const thing: Thing = [
    surface(2, 2, glass, (u, v) => [u - 0.5, v * ratio, 0.02]),
    ...[-1, 1].flatMap((side) => [
      ...placed(block(rail, ratio + rail * 2, 0.07, material, 0.03), {
        x: side * (0.5 + rail / 2),
        y: -rail,
        z: 0.03,
      }),
      ...placed(block(1 + rail * 2, rail, 0.07, material, 0.03), {
        y: side > 0 ? ratio : -rail,
        z: 0.03,
      }),
    ]),
    ...bead,
    ...placed(crest(gilt), { y: ratio + rail }),
    ...placed(crest(gilt), { y: -rail, roll: 180, scale: 0.6, z: 0.02 }),
  ];
  return { thing, place: 'hanging', metres: 1.3, stand: { above: 0, beside: -7, fill: 0.84 } };
}
