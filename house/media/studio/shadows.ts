import { cover, empty } from './raster';
import type { Scene } from './scene';
import { cross, unit, type Point } from './vectors';

/** Where the main lamp hangs: to the left, above and before the thing. */
export const lamp: Point = unit([-0.62, 1, 0.62]);

const golden = Math.PI * (3 - Math.sqrt(5));
const spread = (count: number, way: (angle: number, part: number) => Point) =>
  Array.from({ length: count }, (_, index) => way(index * golden, (index + 0.5) / count));

/** Ways in which light comes from the broad lamp, and from all around. */
const ways = {
  lamp: spread(9, (angle, part) => {
    const radius = 0.3 * Math.sqrt(part);
    const side = unit(cross(lamp, [0, 1, 0]));
    const up = cross(side, lamp);
    const [across, along] = [radius * Math.cos(angle), radius * Math.sin(angle)];
    return unit([
      lamp[0] + across * side[0] + along * up[0],
      lamp[1] + across * side[1] + along * up[1],
      lamp[2] + across * side[2] + along * up[2],
    ]);
  }),
  sky: spread(8, (angle, part) => {
    const height = 0.12 + 0.86 * part;
    const radius = Math.sqrt(1 - height * height);
    return [radius * Math.cos(angle), height, radius * Math.sin(angle)];
  }),
};

/** Breadth of the small picture in which one way of the light sees the scene. */
const size = 128;
/** Shadows are looked up a little above the skin, or it would lie in its own. */
const lift = 1.6;

/** How much of the light that comes in these ways reaches each corner, from 0 to 1. */
function reaching(scene: Scene, light: readonly Point[]): Float32Array {
  const { points, normals, casters } = scene;
  const count = points.length / 3;
  const [open, whole] = [new Float32Array(count), new Float32Array(count)];
  const x = new Float32Array(count);
  const y = new Float32Array(count);
  const near = new Float32Array(count);
  const seen = empty(size, size);
  for (const way of light) {
    const [wx, wy, wz] = way;
    const [rx, ry, rz] = unit(cross([0, 1, 0.01], way));
    const [ux, uy, uz] = cross(way, [rx, ry, rz]);
    for (let index = 0, at = 0; index < count; index++, at += 3) {
      const [px, py, pz] = [points[at]!, points[at + 1]!, points[at + 2]!];
      x[index] = px * rx + py * ry + pz * rz;
      y[index] = px * ux + py * uy + pz * uz;
      near[index] = px * wx + py * wy + pz * wz;
    }
    let [left, low, back, right, high] = [1e9, 1e9, 1e9, -1e9, -1e9];
    for (const corner of casters) {
      left = Math.min(left, x[corner]!);
      right = Math.max(right, x[corner]!);
      low = Math.min(low, y[corner]!);
      high = Math.max(high, y[corner]!);
      back = Math.min(back, near[corner]!);
    }
    const scale = (size - 4) / Math.max(right - left, high - low);
    for (let index = 0; index < count; index++) {
      x[index] = (x[index]! - left) * scale + 2;
      y[index] = (y[index]! - low) * scale + 2;
      near[index] = near[index]! - back + 1;
    }
    cover(seen, { triangles: casters, x, y, near });
    const map = seen.near;
    for (let index = 0; index < count; index++) {
      const [nx, ny, nz] = [normals[0][index]!, normals[1][index]!, normals[2][index]!];
      const facing = nx * wx + ny * wy + nz * wz;
      if (facing <= 0) continue;
      whole[index]! += facing;
      const px = x[index]! - 0.5 + lift * (nx * rx + ny * ry + nz * rz);
      const py = y[index]! - 0.5 + lift * (nx * ux + ny * uy + nz * uz);
      const limit = near[index]! + (lift * (facing + 0.3)) / scale;
      if (px <= 0 || py <= 0 || px >= size - 1 || py >= size - 1) {
        open[index]! += facing;
        continue;
      }
      const [column, row] = [px | 0, py | 0];
      const [fx, fy, cell] = [px - column, py - row, row * size + column];
      open[index]! +=
        facing *
        ((map[cell]! > limit ? 0 : (1 - fx) * (1 - fy)) +
          (map[cell + 1]! > limit ? 0 : fx * (1 - fy)) +
          (map[cell + size]! > limit ? 0 : (1 - fx) * fy) +
          (map[cell + size + 1]! > limit ? 0 : fx * fy));
    }
  }
  const part = open.map((amount, index) => amount / (whole[index]! || 1));
  for (const net of scene.ground) soften(part, net);
  return part;
}

/** Melts the edges of the single shadows into one another, as the light of a broad lamp does. */
function soften(part: Float32Array, { first, columns, rows }: Scene['ground'][number]) {
  const wide = columns + 1;
  const blur = (start: number, step: number, count: number) => {
    let before = part[start]!;
    for (let place = 1; place < count; place++) {
      const index = start + place * step;
      const here = part[index]!;
      part[index] = (before + 2 * here + part[index + step]!) / 4;
      before = here;
    }
  };
  for (let pass = 0; pass < 3; pass++) {
    for (let row = 0; row <= rows; row++) blur(first + row * wide, 1, columns);
    for (let column = 0; column <= columns; column++) blur(first + column, wide, rows);
  }
}

export const shadows = (scene: Scene) => ({
  lamp: reaching(scene, ways.lamp),
  sky: reaching(scene, ways.sky),
});
