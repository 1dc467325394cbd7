import { project, type Camera } from './camera';
import { develop, type Row } from './light';
import { cover, empty } from './raster';
import { join } from './scene';
import { shadows } from './shadows';
import type { Thing } from './surfaces';

/** Photographs a thing on its ground, as rows of red, green and blue bytes. */
export function photograph(
  thing: Thing,
  ground: Thing,
  camera: Camera,
  width: number,
  height: number,
  /** How brightly the lamp shines, and all the rest of the room. */
  [fromLamp, fromSky] = [1, 1],
): Uint8Array {
  const scene = join(thing, ground);
  const { triangles, materials, normals, at } = scene;
  const lit = shadows(scene);
  const { x, y, near, zoom } = project(scene.points, camera, width, height);
  const pixels = empty(width, height);
  cover(pixels, { triangles, x, y, near });
  const { owner } = pixels;
  const sky = lit.sky.map((part) => part * fromSky);
  const lamp = lit.lamp.map((part) => part * fromLamp);
  const traits = [...normals, sky, lamp, ...at];
  const row: Row = {
    materials: new Array(width).fill(undefined),
    traits: traits.map(() => new Float32Array(width)),
  };
  const bytes = new Uint8Array(width * height * 3);

  for (let line = 0; line < height; line++) {
    const start = line * width;
    for (let from = 0, to = 0; from < width; from = to) {
      // Neighbours that lie on the same triangle are done in one go.
      const first = owner[start + from]!;
      while (to < width && owner[start + to] === first) to++;
      row.materials.fill(materials[first / 3], from, to);
      if (first < 0) continue;
      const a = triangles[first]!;
      const b = triangles[first + 1]!;
      const c = triangles[first + 2]!;
      const area = (y[b]! - y[c]!) * (x[a]! - x[c]!) + (x[c]! - x[b]!) * (y[a]! - y[c]!);
      const px = from + 0.5 - x[c]!;
      const py = line + 0.5 - y[c]!;
      // The shares of the first two corners in a pixel, and how they change to the next.
      const stepA = (y[b]! - y[c]!) / area;
      const stepB = (y[c]! - y[a]!) / area;
      const shareA = stepA * px + ((x[c]! - x[b]!) / area) * py;
      const shareB = stepB * px + ((x[a]! - x[c]!) / area) * py;
      for (let trait = 0; trait < traits.length; trait++) {
        const values = traits[trait]!;
        const target = row.traits[trait]!;
        // Seen from behind, a skin's normals point the other way.
        const side = trait < 3 && area > 0 ? -1 : 1;
        const base = values[c]!;
        const [overA, overB] = [values[a]! - base, values[b]! - base];
        const step = side * (stepA * overA + stepB * overB);
        let value = side * (base + shareA * overA + shareB * overB);
        for (let column = from; column < to; column++) {
          target[column] = value;
          value += step;
        }
      }
    }
    develop(row, camera, { line, width, height, zoom }, bytes);
  }
  return bytes;
}
