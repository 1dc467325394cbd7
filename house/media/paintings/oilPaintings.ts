import { told, type Brief, type Exhibit } from '../exhibits';
import { facing, standing } from '../studio/camera';
import { sweep } from '../studio/grounds';
import { stuff, type Texture } from '../studio/materials';
import { photograph } from '../studio/photograph';
import { placed } from '../studio/surfaces';
import { printed } from '../studio/textures';
import { framing, hung, type mouldings } from '../things/frames';
import { abstraction } from './abstracts';
import { landscapes } from './landscapes';
import { moods } from './moods';
import { sheet, type Canvas } from './nature';
import { painted, type Hand } from './oil';
import { seascapes } from './seascapes';
import { sitter } from './sitters';
import { ledge, stillLifeOf } from './stillLifes';

type Genre = {
  /** What the painter sees: a picture of so many pixels in breadth. */
  motif: (brief: Brief, ratio: number, pixels: number) => Promise<Texture>;
  /** Heights for a breadth of 1 that suit it, from the flattest to the tallest. */
  ratios: readonly [number, number];
  hand: Hand;
  frames: readonly (keyof typeof mouldings)[];
  /** The tone that time has laid over it. */
  varnish?: string;
};

const paintings =
  ({ motif, ratios, hand, frames, varnish = '#ffffff' }: Genre) =>
  async (brief: Brief): Promise<Exhibit> => {
    const { random, pixels } = brief;
    const free = ratios[0] + random.next() * (ratios[1] - ratios[0]);
    const ratio = Math.min(ratios[1], Math.max(ratios[0], brief.ratio ?? free));
    const breadth = pixels * (ratio > 1 ? 1 / ratio : 1);
    const exact = hand.freedom < 0.2 ? 0.75 : 0.5;
    const sketch = await motif(
      brief,
      ratio,
      Math.round(Math.min(900 * exact, 50 + breadth * exact)),
    );
    const texture = painted(sketch, Math.min(1500, breadth * 0.9), random, hand);
    const picture = stuff(varnish, { gloss: 0.12, texture, glow: 0.1 });
    return {
      thing: await hung(picture, ratio, framing(random, frames)),
      place: 'hanging',
      stand: { above: 0, fill: 0.8 },
    };
  };

const outdoors =
  (subjects: Record<string, (canvas: Canvas) => string>): Genre['motif'] =>
  (brief, ratio, pixels) => {
    const subject = told(brief, subjects);
    const canvas: Canvas = { ...sheet(ratio), mood: told(brief, moods), random: brief.random };
    return printed(subject(canvas), [canvas.width, canvas.height], pixels);
  };

export const landscape = paintings({
  motif: outdoors(landscapes),
  ratios: [0.64, 1.2],
  hand: { brush: 0.06, freedom: 0.6, relief: 1 },
  frames: ['gilded', 'baroque', 'oak'],
});
export const seascape = paintings({
  motif: outdoors(seascapes),
  ratios: [0.6, 1],
  hand: { brush: 0.055, freedom: 0.45, relief: 0.8 },
  frames: ['gilded', 'baroque', 'dutch'],
});

/** One window, and dark corners. */
const candle: [number, number] = [1.25, 0.3];

/** Old masters set up what they paint, in the light of one window before a dark wall. */
export const stillLife = paintings({
  motif: async (brief, ratio, pixels) => {
    const thing = stillLifeOf(brief);
    const wall = stuff(brief.random.pick(['#3a3026', '#2f332c', '#40332a', '#33302f']));
    const height = Math.round(pixels * ratio);
    const camera = facing(thing, ratio, { above: 4 + 14 * ratio, fill: 0.86 });
    const data = photograph(
      [...thing, ...ledge()],
      placed(sweep(wall), { y: -0.3 }),
      camera,
      pixels,
      height,
    );
    return { width: pixels, height, data };
  },
  ratios: [0.7, 0.95],
  hand: { brush: 0.028, freedom: 0.1, relief: 0.4 },
  varnish: '#fff3dc',
  frames: ['dutch', 'baroque', 'gilded'],
});

export const portrait = paintings({
  motif: async (brief, ratio, pixels) => {
    const wall = stuff(brief.random.pick(['#33291f', '#2a2c28', '#3b2d26', '#2c2a2e']));
    const height = Math.round(pixels * ratio);
    const camera = standing([0, -0.14, 0], 0.48, { above: 2 });
    const ground = placed(sweep(wall), { y: -1.6, z: 0.8 });
    const data = photograph(await sitter(brief), ground, camera, pixels, height, candle);
    return { width: pixels, height, data };
  },
  ratios: [1.12, 1.34],
  hand: { brush: 0.026, freedom: 0.08, relief: 0.35 },
  varnish: '#fff3dc',
  frames: ['baroque', 'dutch', 'gilded'],
});

export const abstract = paintings({
  motif: (brief, ratio, pixels) => {
    const { width, height } = sheet(ratio);
    return printed(abstraction(brief, width, height), [width, height], pixels);
  },
  ratios: [0.7, 1.4],
  hand: { brush: 0.075, freedom: 0.35, relief: 1.1 },
  frames: ['floating', 'pale', 'oak'],
});
