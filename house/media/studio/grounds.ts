import type { Material } from './materials';
import { surface, type Thing } from './surfaces';

/** Finer in the middle, where shadows fall. */
const spread = (part: number, reach: number) => {
  const side = part * 2 - 1;
  return reach * (0.18 * side + 0.82 * side ** 5);
};

/** A sheet of paper that runs over a table and up the wall without a corner. */
export function sweep(material: Material, size = 1): Thing {
  const bend = 1.6;
  return [
    surface(56, 72, material, (u, v) => {
      // From the front edge to the bend, around it, and up.
      const way = spread(v, 7) + 1.2;
      const x = spread(u, 9);
      if (way < 2.2) return [x * size, 0, -way * size];
      const angle = Math.min((way - 2.2) / bend, Math.PI / 2);
      const rest = Math.max(0, way - 2.2 - (bend * Math.PI) / 2);
      return [
        x * size,
        (bend * (1 - Math.cos(angle)) + rest) * size,
        -(2.2 + bend * Math.sin(angle)) * size,
      ];
    }),
  ];
}

/** An upright wall behind what hangs, or a table top for what lies and is seen from above. */
export const wall = (material: Material, size = 1): Thing => [
  surface(64, 64, material, (u, v) => [spread(u, 6) * size, spread(v, 6) * size, 0]),
];
