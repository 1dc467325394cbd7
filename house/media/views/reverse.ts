import type { Brief } from '../exhibits';
import { stuff } from '../studio/materials';
import { block, tube } from '../studio/shapes';
import { boundsOf, placed, surface, type Thing } from '../studio/surfaces';
import { wood } from '../studio/woods';

/** The back of a framed picture: raw frame, canvas on its stretcher, wire and old labels. */
export function reverse(front: Thing, { random }: Brief): Thing {
  const { size, middle } = boundsOf(front);
  const [width, height] = size;
  const [raw, pine] = [wood('oak', 0.1), wood('limewood', 0.1)];
  const bar = 0.07;
  const side = (long: number, thick: number, deep: number, material = raw) =>
    block(thick, long, deep, material, 0.004);
  const inner = { width: width - bar * 2, height: height - bar * 2 };
  const rails = (
    w: number,
    h: number,
    thick: number,
    deep: number,
    material: typeof raw,
    z: number,
  ): Thing => [
    ...[-1, 1].flatMap((way) =>
      placed(side(h, thick, deep, material), { x: way * (w / 2 - thick / 2), y: -h / 2, z }),
    ),
    ...[-1, 1].flatMap((way) =>
      placed(side(w - thick * 2, thick, deep, material), {
        roll: 90,
        x: w / 2 - thick,
        y: way * (h / 2 - thick / 2),
        z,
      }),
    ),
  ];
  const label = (x: number, y: number, wide: number, color: string): Thing =>
    placed(block(wide, wide * 0.62, 0.002, stuff(color), 0.001), {
      x,
      y,
      z: 0.036,
      roll: random.between(-3, 3),
    });
  return placed(
    [
      ...rails(width, height, bar, 0.04, raw, 0.03),
      surface(10, 10, stuff('#b9a582'), (u, v) => [
        (u - 0.5) * inner.width,
        (v - 0.5) * inner.height,
        0.018,
      ]),
      ...rails(inner.width, inner.height, 0.055, 0.018, pine, 0.028),
      ...placed(side(inner.height - 0.11, 0.045, 0.014, pine), {
        y: -inner.height / 2 + 0.055,
        z: 0.026,
      }),
      ...tube(
        [
          [-width / 2 + 0.03, height * 0.2, 0.056],
          [0, height * 0.24, 0.06],
          [width / 2 - 0.03, height * 0.2, 0.056],
        ],
        0.003,
        stuff('#8d8f90', { metal: true, gloss: 0.6 }),
        { sides: 5 },
      ),
      ...label(-inner.width * 0.24, -inner.height * 0.42, 0.16, '#efe6cf'),
      ...label(inner.width * 0.22, inner.height * 0.3, 0.12, '#e3c9a0'),
    ],
    { x: middle[0], y: middle[1] },
  );
}
