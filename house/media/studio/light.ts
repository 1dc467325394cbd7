/*
 * Turns one row of surface traits into the bytes of a picture. For each pixel, develop takes the
 * material's colour, multiplies it by the texture, adds up light from the sky, the lamp and the
 * material's own glow, and asks studio what a shiny skin reflects. Sums are kept as light and
 * become bytes only in expose. A call writes just its own row of the shared bytes, so rows don't
 * depend on each other.
 */
import type { Camera } from './camera';
import { expose, lightOf } from './color';
import { stuff, type Material } from './materials';
import { lamp } from './shadows';

/**
 * Eases from 0 to 1 between the two ends. With from above to it falls instead: edge(0.45, 0.39,
 * 0.42) is 0.5. The ends must differ, or it divides by zero.
 */
const edge = (from: number, to: number, value: number) => {
  const part = (value - from) / (to - from);
  return part <= 0 ? 0 : part >= 1 ? 1 : part * part * (3 - 2 * part);
};

/**
 * What shines into a mirror from a direction: the broad lamp, a strip of light on the right, the
 * pale ground and a darker room behind the camera. The duller the skin, the softer all of it.
 */
function studio(x: number, y: number, z: number, gloss: number): number {
  // A gloss of 1 gives a blur of 0.03 and full strength; a gloss of 0 gives 0.93 and about 0.31,
  // so dull skins show a wide, faint lamp.
  const blur = 0.03 + (1 - gloss) * 0.9;
  const dim = 1 / (1 + (1 - gloss) * 2.2);
  let amount = 0.36 + 0.4 * y - 0.26 * z + 0.5 * edge(0.05, -0.4, y);
  const key = x * -0.62 + y * 0.5 + z * 0.6;
  // Dividing by key projects the direction onto the lamp's plane. The limit leaves out directions
  // that point away from the lamp or run almost along that plane, where the quotient would
  // explode.
  if (key > 0.1) {
    const across = Math.abs((x * 0.695 + z * 0.719) / key);
    const along = Math.abs((x * 0.36 + y * 0.866 - z * 0.347) / key);
    amount +=
      3.2 * dim * edge(0.42 + blur, 0.42 - blur, across) * edge(0.6 + blur, 0.6 - blur, along);
  }
  const strip = x * 0.92 + y * 0.1 + z * 0.38;
  if (strip > 0.1) {
    const across = Math.abs((z * 0.92 - x * 0.38) / strip);
    const along = Math.abs(y / strip);
    amount +=
      1.3 * dim * edge(0.14 + blur, 0.14 - blur, across) * edge(0.9 + blur, 0.9 - blur, along);
  }
  return amount < 0 ? 0 : amount;
}

/** A row of pixels: what is seen in each, and its traits. */
export type Row = {
  materials: (Material | undefined)[];
  /** Normal in three directions, light from all around, light from the lamp, place on the texture. */
  traits: Float32Array[];
};

type Spot = { line: number; width: number; height: number; zoom: number };

/**
 * The remainder of a negative number is negative in JavaScript, hence the second one: -1 in a size
 * of 8 becomes 7.
 */
const within = (place: number, size: number) => ((place % size) + size) % size;
const inside = (place: number, size: number) => (place < 0 ? 0 : place >= size ? size - 1 : place);

/** Where there is nothing. */
const blank = stuff('#000000');

/** Writes the colours in which the camera sees a row. */
export function develop(
  { materials, traits }: Row,
  { right, up, ahead }: Camera,
  { line, width, height, zoom }: Spot,
  bytes: Uint8Array,
) {
  const [nxs, nys, nzs, skies, lamps, us, vs] = traits as [
    ...[Float32Array, Float32Array, Float32Array],
    ...[Float32Array, Float32Array, Float32Array, Float32Array],
  ];
  const sy = (height / 2 - line - 0.5) / zoom;
  let material: Material | undefined;
  // These match the undefined material above, so a row that begins with empty pixels needs no
  // switch.
  let { gloss, metal, glow, mirror, texture, color } = blank;
  for (let column = 0, index = line * width * 3; column < width; column++, index += 3) {
    if (materials[column] !== material) {
      material = materials[column];
      ({ gloss, metal, glow, mirror, texture, color } = material ?? blank);
    }
    let red = color[0];
    let green = color[1];
    let blue = color[2];
    if (texture) {
      // Between the four nearest points of the texture.
      const { data, tiles } = texture;
      // Half a point is taken off because colours sit at the middle of texture points: at width 4,
      // u 0.5 gives 1.5, equally far from points 1 and 2. Below, v is flipped, as rows count
      // downwards.
      const x = us[column]! * texture.width - 0.5;
      const y = (1 - vs[column]!) * texture.height - 0.5;
      const [left, above] = [Math.floor(x), Math.floor(y)];
      const fit = tiles ? within : inside;
      const [x0, x1] = [fit(left, texture.width), fit(left + 1, texture.width)];
      const top = fit(above, texture.height) * texture.width;
      const below = fit(above + 1, texture.height) * texture.width;
      const [a, b, c, d] = [(top + x0) * 3, (top + x1) * 3, (below + x0) * 3, (below + x1) * 3];
      const [fx, fy] = [x - left, y - above];
      const [wa, wb, wc, wd] = [(1 - fx) * (1 - fy), fx * (1 - fy), (1 - fx) * fy, fx * fy];
      red *= lightOf[(wa * data[a]! + wb * data[b]! + wc * data[c]! + wd * data[d]!) | 0]!;
      green *=
        lightOf[
          (wa * data[a + 1]! + wb * data[b + 1]! + wc * data[c + 1]! + wd * data[d + 1]!) | 0
        ]!;
      blue *=
        lightOf[
          (wa * data[a + 2]! + wb * data[b + 2]! + wc * data[c + 2]! + wd * data[d + 2]!) | 0
        ]!;
    }
    let nx = nxs[column]!;
    let ny = nys[column]!;
    let nz = nzs[column]!;
    // An empty normal has length 0; dividing by 1 instead keeps NaN out of the sums.
    const length = 1 / (Math.sqrt(nx * nx + ny * ny + nz * nz) || 1);
    nx *= length;
    ny *= length;
    nz *= length;
    const sky = skies[column]!;
    // Lets lamplight reach a little past the edge of shadow: a skin at right angles to the lamp
    // still gets 0.2, and it ends where the product is -0.25.
    const wrapped = (nx * lamp[0] + ny * lamp[1] + nz * lamp[2] + 0.25) / 1.25;
    const direct = wrapped > 0 ? 0.78 * wrapped * lamps[column]! : 0;
    let part = (0.42 + 0.16 * ny) * (0.2 + 0.8 * sky) + direct + glow;
    let rest = 0;
    if (metal || gloss > 0.15) {
      const sx = (column + 0.5 - width / 2) / zoom;
      const ex = ahead[0] + sx * right[0] + sy * up[0];
      const ey = ahead[1] + sx * right[1] + sy * up[1];
      const ez = ahead[2] + sx * right[2] + sy * up[2];
      const straight = -(ex * nx + ey * ny + ez * nz);
      const slant = 1 - (straight < 0 ? 0 : straight);
      const rim = slant * slant * slant * slant * slant;
      const seen =
        studio(ex + 2 * straight * nx, ey + 2 * straight * ny, ez + 2 * straight * nz, gloss) *
        (0.3 + 0.7 * sky);
      // Metal tints what it mirrors, so the reflection goes into part, which the colour
      // multiplies. On other skins it goes into rest, which is added uncoloured and grows towards
      // the rim.
      if (metal) {
        part = seen * 0.85 + part * 0.2;
        rest = rim * seen * 0.3;
      } else rest = seen * (mirror + (1 - mirror) * rim * gloss * 0.7);
    }
    bytes[index] = expose(red * part + rest);
    bytes[index + 1] = expose(green * part + rest);
    bytes[index + 2] = expose(blue * part + rest);
  }
}
