/*
 * Makes finishes for the modelled things: woods with a computed grain, a gilt metal and coloured
 * lacquers. A kind of wood stands for two colours and a figure, from which the grain is painted
 * pixel by pixel on first use. The result stays in a map shared by all callers, and a call sets
 * only the gloss for itself.
 */
import { createRandom } from '../../seed/random';
import { glazed, metal, stuff, type Material, type Texture } from './materials';

const size = 256;

/** Fibres that run upwards, a little bent, in the colours between `dark` and `pale`. */
function grain(dark: readonly number[], pale: readonly number[], figure: number): Texture {
  const random = createRandom(dark.join());
  // Whole numbers of waves across, from 2 to 78, and one full bend over the height make opposite
  // edges meet, so the picture can be tiled.
  const waves = Array.from({ length: 16 }, (_, index) => ({
    many: Math.round(2 + index ** 1.6),
    start: random.next(),
    bow: random.next(),
    deep: figure * random.next(),
  }));
  const data = new Uint8Array(size * size * 3);
  for (let y = 0, at = 0; y < size; y++)
    for (let x = 0; x < size; x++, at += 3) {
      let tone = 0.5;
      for (const { many, start, bow, deep } of waves) {
        const bent = deep * Math.sin(2 * Math.PI * (y / size + bow));
        tone += 0.1 * Math.sin(2 * Math.PI * (many * (x / size) + start + bent));
      }
      // Sixteen waves of 0.1 can carry the tone well past 0 or 1, where a byte could wrap round.
      const part = Math.min(1, Math.max(0, tone));
      for (let tint = 0; tint < 3; tint++)
        data[at + tint] = dark[tint]! + (pale[tint]! - dark[tint]!) * part;
    }
  return { width: size, height: size, data, tiles: true };
}

/**
 * The dark and the pale colour, then how many wave lengths a fibre may bend sideways at most.
 */
const kinds = {
  mahogany: [[84, 35, 20], [132, 62, 36], 0.9],
  walnut: [[84, 54, 32], [136, 94, 60], 1.3],
  satinwood: [[188, 134, 68], [218, 170, 100], 0.7],
  oak: [[146, 108, 66], [196, 160, 112], 0.4],
  ebony: [[28, 20, 16], [52, 38, 30], 0.3],
  spruce: [[176, 92, 34], [214, 130, 54], 0.1],
  maple: [[150, 70, 24], [205, 118, 48], 2.4],
  limewood: [[168, 132, 92], [206, 174, 132], 0.8],
} as const;

type Wood = keyof typeof kinds;

const made = new Map<Wood, Material>();

/** Polished wood; its picture is made once. */
export function wood(kind: Wood, gloss = 0.55): Material {
  let material = made.get(kind);
  if (!material) {
    const [dark, pale, figure] = kinds[kind];
    material = stuff('#ffffff', { mirror: 0.04, texture: grain(dark, pale, figure) });
    made.set(kind, material);
  }
  // A copy, because the gloss is not part of the map's key and must not change the wood that
  // others get.
  return { ...material, gloss };
}

export const gilt = metal('#f3d596', 0.66);
export const lacquer = (color: string) => glazed(color, 0.75);
