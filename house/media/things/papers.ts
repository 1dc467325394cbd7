import type { Brief, Exhibit } from '../exhibits';
import { herbal, hours } from '../paintings/manuscripts';
import { chart, city } from '../paintings/maps';
import { told } from '../exhibits';
import { stuff } from '../studio/materials';
import { surface } from '../studio/surfaces';
import { printed } from '../studio/textures';
import { sidesOf } from './frames';

type Sheet = {
  /** Draws in a box 100 wide and as high as told. */
  subjects: Record<string, (brief: Brief, height: number) => string>;
  ratios: readonly [number, number];
  /** How far its corners have lifted with age. */
  curl: number;
};

/** A sheet that lies on the table, unframed. */
const lying =
  ({ subjects, ratios: [least, most], curl }: Sheet) =>
  async (brief: Brief): Promise<Exhibit> => {
    const ratio = Math.min(most, Math.max(least, brief.ratio ?? (least + most) / 2));
    const drawing = told(brief, subjects)(brief, 100 * ratio);
    const [width, height] = sidesOf(ratio);
    const texture = await printed(
      drawing,
      [100, 100 * ratio],
      Math.min(2000, brief.pixels * width * 1.3),
    );
    const [a, b] = [brief.random.next() * 6, brief.random.next() * 6];
    return {
      thing: [
        surface(24, 24, stuff('#ffffff', { texture }), (u, v) => {
          const [x, y] = [u - 0.5, v - 0.5];
          const lift =
            curl *
            (16 * x * x * y * y * 1.6 + 0.16 * (1 + Math.sin(x * 5 + a) * Math.cos(y * 6 + b)));
          return [x * width, y * height, 0.006 + lift];
        }),
      ],
      place: 'lying',
      stand: { above: 0, fill: 0.84 },
    };
  };

export const map = lying({ subjects: { chart, plan: city }, ratios: [0.66, 0.9], curl: 0.03 });
export const manuscript = lying({ subjects: { hours, herbal }, ratios: [1.25, 1.55], curl: 0.05 });
