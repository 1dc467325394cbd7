/*
 * Builds the two halves of a watch strap, above and below the case, as metal links or stitched
 * leather. Both kinds follow an arc that bends back from the case; side mirrors it in y and leaves
 * the depth alike.
 */
import type { Brief } from '../exhibits';
import { metals, stuff, type Material } from '../studio/materials';
import { block, tube } from '../studio/shapes';
import { placed, surface, type Thing } from '../studio/surfaces';
import type { Point } from '../studio/vectors';

/** What holds a watch on its wrist: a bracelet of its own metal, or sewn leather. */
export function strap(brief: Brief, metal: Material): Thing {
  const { random } = brief;
  // Compares the object itself, so a copy of the steel material would not count as steel. Other
  // metals still get links one time in five.
  if (metal === metals.steel || random.chance(0.2)) {
    // Links, each in three parts, that bend away behind the wrist.
    return [-1, 1].flatMap((side) =>
      Array.from({ length: 8 }, (_, index) => {
        const bow = index * 0.13;
        // The angle bow is in radians and -57 turns it into degrees, so each link lies along the
        // arc; the last, at 0.91, leans about 52.
        const at = {
          y: side * (0.46 + Math.sin(bow) * 0.56),
          z: -0.02 - (1 - Math.cos(bow)) * 0.54,
          lean: side * bow * -57,
        };
        const wide = 0.47 - index * 0.01;
        return [-0.345, 0, 0.345]
          .flatMap((x, part) =>
            placed(block(part === 1 ? wide * 0.36 : wide * 0.3, 0.078, 0.05, metal, 0.014), {
              x: x * wide,
              y: -0.039,
            }),
          )
          .flatMap((piece) => placed([piece], at));
      }).flat(),
    );
  }
  const leather = stuff(random.pick(['#4a2c1a', '#1d1a1a', '#7a4a28', '#23304a', '#5b2a26']), {
    gloss: 0.42,
    mirror: 0.05,
  });
  const thread = stuff('#cdbb9a');
  return [-1, 1].flatMap((side) => {
    const way = (v: number, z: number, x: number): Point => {
      const bow = v * 1.25;
      return [x, side * (0.4 + Math.sin(bow) * 0.5), -0.03 - (1 - Math.cos(bow)) * 0.5 + z];
    };
    const wide = (v: number) => 0.235 - v * 0.035;
    const seam = [-1, 1].flatMap((edge) =>
      Array.from({ length: 16 }, (_, index) => {
        // Stitches start 1/17 apart and are 0.032 long, which leaves gaps of about 0.027.
        const v = (index + 0.7) / 17;
        const x = edge * wide(v) * 0.84;
        return tube([way(v, 0.031, x), way(v + 0.032, 0.031, x)], 0.004, thread, {
          sides: 4,
          steps: 1,
        });
      }).flat(),
    );
    return [
      surface(14, 16, leather, (u, v) => {
        // Mirroring y would turn the lower half's surface inside out; running x the other way
        // there keeps its face forward.
        const x = (u * 2 - 1) * side;
        return way(v, 0.03 * (1 - Math.abs(x) ** 8), x * wide(v));
      }),
      ...seam,
    ];
  });
}
