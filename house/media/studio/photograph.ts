import { project, type Camera } from './camera';
import { develop, emptyRow } from './light';
import { cover } from './raster';
import { join } from './scene';
import { shadows } from './shadows';
import type { Thing } from './surfaces';

const within = (place: number, size: number) => ((Math.floor(place) % size) + size) % size;

/** Photographs a thing on its ground, as rows of red, green and blue bytes. */
export function photograph(
  thing: Thing,
  ground: Thing,
  camera: Camera,
  width: number,
  height: number,
): Uint8Array {
  const scene = join(thing, ground);
  const { points, normals, at, triangles, materials } = scene;
  const lit = shadows(scene);
  const { x, y, near, zoom } = project(points, camera, width, height);
  const { owner } = cover(width, height, { triangles, x, y, near });
  const { right, up, ahead } = camera;
  const bytes = new Uint8Array(width * height * 3);
  const line = emptyRow(width);
  const { normal, sight, light, color } = line;

  // Neighbouring pixels mostly lie on the same triangle, whose measures are kept.
  let [last, a, b, c] = [-1, 0, 0, 0];
  let [ax, ay, bx, by, cx, cy, side, material] = [0, 0, 0, 0, 0, 0, 1, materials[0]!];
  for (let row = 0, pixel = 0; row < height; row++) {
    for (let column = 0; column < width; column++, pixel++) {
      const first = owner[pixel]!;
      if (first < 0) {
        line.materials[column] = undefined;
        continue;
      }
      if (first !== last) {
        last = first;
        a = triangles[first]!;
        b = triangles[first + 1]!;
        c = triangles[first + 2]!;
        cx = x[c]!;
        cy = y[c]!;
        const area = (y[b]! - cy) * (x[a]! - cx) + (cx - x[b]!) * (y[a]! - cy);
        ax = (y[b]! - cy) / area;
        ay = (cx - x[b]!) / area;
        bx = (cy - y[a]!) / area;
        by = (x[a]! - cx) / area;
        side = area < 0 ? 1 : -1;
        material = materials[first / 3]!;
      }
      const px = column + 0.5;
      const py = row + 0.5;
      const pa = ax * (px - cx) + ay * (py - cy);
      const pb = bx * (px - cx) + by * (py - cy);
      const [na, nb, nc] = [pa * near[a]!, pb * near[b]!, (1 - pa - pb) * near[c]!];
      const whole = na + nb + nc;
      const wa = na / whole;
      const wb = nb / whole;
      const wc = nc / whole;

      const nx = wa * normals[a * 3]! + wb * normals[b * 3]! + wc * normals[c * 3]!;
      const ny = wa * normals[a * 3 + 1]! + wb * normals[b * 3 + 1]! + wc * normals[c * 3 + 1]!;
      const nz = wa * normals[a * 3 + 2]! + wb * normals[b * 3 + 2]! + wc * normals[c * 3 + 2]!;
      const length = side / (Math.sqrt(nx * nx + ny * ny + nz * nz) || 1);
      normal.x[column] = nx * length;
      normal.y[column] = ny * length;
      normal.z[column] = nz * length;
      light.sky[column] = wa * lit.sky[a]! + wb * lit.sky[b]! + wc * lit.sky[c]!;
      light.lamp[column] = wa * lit.lamp[a]! + wb * lit.lamp[b]! + wc * lit.lamp[c]!;
      const sx = (px - width / 2) / zoom;
      const sy = (height / 2 - py) / zoom;
      sight.x[column] = ahead[0] + sx * right[0] + sy * up[0];
      sight.y[column] = ahead[1] + sx * right[1] + sy * up[1];
      sight.z[column] = ahead[2] + sx * right[2] + sy * up[2];

      line.materials[column] = material;
      const { texture } = material;
      let [red, green, blue] = material.color;
      if (texture) {
        const { data, tiles } = texture;
        const u = (wa * at[a * 2]! + wb * at[b * 2]! + wc * at[c * 2]!) * texture.width;
        const v =
          (1 - wa * at[a * 2 + 1]! - wb * at[b * 2 + 1]! - wc * at[c * 2 + 1]!) * texture.height;
        const tx = tiles
          ? within(u, texture.width)
          : Math.min(texture.width - 1, Math.max(0, u | 0));
        const ty = tiles
          ? within(v, texture.height)
          : Math.min(texture.height - 1, Math.max(0, v | 0));
        const index = (ty * texture.width + tx) * 3;
        red *= (data[index]! / 255) ** 2;
        green *= (data[index + 1]! / 255) ** 2;
        blue *= (data[index + 2]! / 255) ** 2;
      }
      color.red[column] = red;
      color.green[column] = green;
      color.blue[column] = blue;
    }
    develop(line, bytes, (pixel - width) * 3);
  }
  return bytes;
}
