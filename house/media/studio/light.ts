import { expose } from './color';
import type { Material } from './materials';
import { lamp } from './shadows';

const edge = (from: number, to: number, value: number) => {
  const part = (value - from) / (to - from);
  return part <= 0 ? 0 : part >= 1 ? 1 : part * part * (3 - 2 * part);
};

/**
 * What shines into a mirror from a direction: the broad lamp, a strip of light on the right, the
 * pale ground and a darker room behind the camera. The duller the skin, the softer all of it.
 */
function studio(x: number, y: number, z: number, gloss: number): number {
  const blur = 0.03 + (1 - gloss) * 0.9;
  const dim = 1 / (1 + (1 - gloss) * 2.2);
  let amount = 0.36 + 0.4 * y - 0.26 * z + 0.5 * edge(0.05, -0.4, y);
  const key = x * -0.62 + y * 0.5 + z * 0.6;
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

/** A row of pixels: where each looks, what is there, and the light that reaches it. */
export type Row = ReturnType<typeof emptyRow>;

export function emptyRow(width: number) {
  const numbers = () => new Float32Array(width);
  return {
    width,
    materials: new Array<Material | undefined>(width).fill(undefined),
    normal: { x: numbers(), y: numbers(), z: numbers() },
    sight: { x: numbers(), y: numbers(), z: numbers() },
    light: { lamp: numbers(), sky: numbers() },
    color: { red: numbers(), green: numbers(), blue: numbers() },
  };
}

/** Writes the colours in which the camera sees a row, from the given byte on. */
export function develop(row: Row, bytes: Uint8Array, start: number) {
  const { normal, sight, color } = row;
  for (let column = 0, index = start; column < row.width; column++, index += 3) {
    const material = row.materials[column];
    if (!material) continue;
    const { gloss, metal, glow, mirror } = material;
    const [nx, ny, nz] = [normal.x[column]!, normal.y[column]!, normal.z[column]!];
    const sky = row.light.sky[column]!;
    const wrapped = (nx * lamp[0] + ny * lamp[1] + nz * lamp[2] + 0.25) / 1.25;
    const direct = wrapped > 0 ? 0.78 * wrapped * row.light.lamp[column]! : 0;
    let part = (0.42 + 0.16 * ny) * (0.2 + 0.8 * sky) + direct + glow;
    let rest = 0;
    if (metal || gloss > 0.15) {
      const [ex, ey, ez] = [sight.x[column]!, sight.y[column]!, sight.z[column]!];
      const straight = -(ex * nx + ey * ny + ez * nz);
      const slant = 1 - (straight < 0 ? 0 : straight);
      const rim = slant * slant * slant * slant * slant;
      const seen =
        studio(ex + 2 * straight * nx, ey + 2 * straight * ny, ez + 2 * straight * nz, gloss) *
        (0.3 + 0.7 * sky);
      if (metal) {
        part = seen * 0.85 + part * 0.2;
        rest = rim * seen * 0.3;
      } else rest = seen * (mirror + (1 - mirror) * rim * gloss * 0.7);
    }
    bytes[index] = expose(color.red[column]! * part + rest);
    bytes[index + 1] = expose(color.green[column]! * part + rest);
    bytes[index + 2] = expose(color.blue[column]! * part + rest);
  }
}
