import type { Material } from './materials';
import type { Surface, Thing } from './surfaces';

/** All surfaces of a picture in one net: what the light falls on. */
export type Scene = {
  /** Three corners for each triangle. */
  triangles: Uint32Array;
  /** Fewer and larger triangles of what throws shadows. */
  casters: Uint32Array;
  /** The material of each triangle. */
  materials: Material[];
  /** Places, three numbers a corner. */
  points: Float32Array;
  /** Normals and places on the texture: one list for each direction. */
  normals: [Float32Array, Float32Array, Float32Array];
  at: [Float32Array, Float32Array];
  /** The nets that only receive shadows, with the number of their first corner. */
  ground: { first: number; columns: number; rows: number }[];
};

const nearlySame = (points: Float32Array, a: number, b: number) =>
  Math.abs(points[a]! - points[b]!) +
    Math.abs(points[a + 1]! - points[b + 1]!) +
    Math.abs(points[a + 2]! - points[b + 2]!) <
  1e-5;

/** Writes each point's normal from the places of its neighbours. */
function bend(
  { columns, rows, points, apart }: Surface,
  [nx, ny, nz]: Scene['normals'],
  start: number,
) {
  const wide = columns + 1;
  const middle = wide * (rows >> 1);
  const closed = columns > 2 && nearlySame(points, middle * 3, (middle + columns) * 3);
  for (let row = 0; row <= rows; row++) {
    const before = apart ? row - (row % 2) : Math.max(0, row - 1);
    const after = apart ? before + 1 : Math.min(rows, row + 1);
    for (let column = 0; column <= columns; column++) {
      const left = column ? column - 1 : closed ? columns - 1 : 0;
      const right = column < columns ? column + 1 : closed ? 1 : columns;
      // Where a row shrinks to a point, its neighbour tells the way around.
      let beside = row;
      if (nearlySame(points, (row * wide + left) * 3, (row * wide + right) * 3))
        beside = row === before ? after : before;
      const [a, b] = [(beside * wide + left) * 3, (beside * wide + right) * 3];
      const [c, d] = [(before * wide + column) * 3, (after * wide + column) * 3];
      const ux = points[b]! - points[a]!;
      const uy = points[b + 1]! - points[a + 1]!;
      const uz = points[b + 2]! - points[a + 2]!;
      const vx = points[d]! - points[c]!;
      const vy = points[d + 1]! - points[c + 1]!;
      const vz = points[d + 2]! - points[c + 2]!;
      const x = uy * vz - uz * vy;
      const y = uz * vx - ux * vz;
      const z = ux * vy - uy * vx;
      const length = Math.sqrt(x * x + y * y + z * z) || 1;
      const index = start + row * wide + column;
      nx[index] = x / length;
      ny[index] = y / length;
      nz[index] = z / length;
    }
  }
}

/** Every how many points are enough for a shadow. */
const stride = (count: number) => (count >= 12 && count % 2 === 0 ? 2 : 1);

/** Writes two triangles for each mesh of a net, or for each few; tells where the next may follow. */
function weave(
  { columns, rows, apart }: Surface,
  start: number,
  corners: Uint32Array,
  next: number,
  [across, down]: readonly [number, number],
) {
  const wide = columns + 1;
  for (let row = 0; row < rows; row += apart ? 2 : down)
    for (let column = 0; column < columns; column += across) {
      const index = start + row * wide + column;
      const above = index + down * wide;
      corners[next++] = index;
      corners[next++] = index + across;
      corners[next++] = above;
      corners[next++] = index + across;
      corners[next++] = above + across;
      corners[next++] = above;
    }
  return next;
}

/** The ground receives shadows and throws none. */
export function join(thing: Thing, ground: Thing): Scene {
  const parts = [...thing, ...ground];
  let [corners, quads] = [0, 0];
  for (const { columns, rows, apart } of parts) {
    corners += (columns + 1) * (rows + 1);
    quads += apart ? (rows + 1) / 2 : columns * rows;
  }
  const points = new Float32Array(corners * 3);
  const numbers = () => new Float32Array(corners);
  const normals: Scene['normals'] = [numbers(), numbers(), numbers()];
  const at: Scene['at'] = [numbers(), numbers()];
  const triangles = new Uint32Array(quads * 6);
  const casters = new Uint32Array(quads * 6);
  const materials: Material[] = [];
  const receiving: Scene['ground'] = [];
  let [corner, fine, coarse] = [0, 0, 0];
  parts.forEach((part, place) => {
    points.set(part.points, corner * 3);
    for (let index = 0; index < part.at.length; index += 2) {
      at[0][corner + index / 2] = part.at[index]!;
      at[1][corner + index / 2] = part.at[index + 1]!;
    }
    bend(part, normals, corner);
    fine = weave(part, corner, triangles, fine, [1, 1]);
    if (place < thing.length) {
      const steps = [stride(part.columns), part.apart ? 1 : stride(part.rows)] as const;
      coarse = weave(part, corner, casters, coarse, steps);
    } else receiving.push({ first: corner, columns: part.columns, rows: part.rows });
    while (materials.length < fine / 3) materials.push(part.material);
    corner += (part.columns + 1) * (part.rows + 1);
  });
  const thrown = casters.subarray(0, coarse);
  return { triangles, casters: thrown, materials, points, normals, at, ground: receiving };
}
