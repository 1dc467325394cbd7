import { createRandom, type Random } from '../../seed/random';
import { told, type Brief, type Exhibit } from '../exhibits';
import { facing, standing, type Camera } from '../studio/camera';
import { sweep } from '../studio/grounds';
import { stuff, type Texture } from '../studio/materials';
import { photograph } from '../studio/photograph';
import { tube } from '../studio/shapes';
import { boundsOf, placed, type Thing } from '../studio/surfaces';
import { printed } from '../studio/textures';
import type { Point } from '../studio/vectors';
import { framing, hung, sidesOf, type mouldings } from '../things/frames';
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
  /** Where to look closely; the signature's corner otherwise. */
  focus?: readonly [number, number];
  /** The tone that time has laid over it. */
  varnish?: string;
};

const paintings =
  ({ motif, ratios, hand, frames, focus, varnish = '#ffffff' }: Genre) =>
  async (brief: Brief): Promise<Exhibit> => {
    const { random, pixels } = brief;
    const free = ratios[0] + random.next() * (ratios[1] - ratios[0]);
    const ratio = Math.min(ratios[1], Math.max(ratios[0], brief.ratio ?? free));
    const [width, height] = sidesOf(ratio);
    const breadth = pixels * width;
    const exact = hand.freedom < 0.2 ? 0.75 : 0.5;
    const sketch = await motif(
      brief,
      ratio,
      Math.round(Math.min(900 * exact, 50 + breadth * exact)),
    );
    // Its own chance: how many strokes there are follows from the size.
    const strokes = createRandom(brief.title);
    const texture = painted(sketch, Math.min(1500, breadth * 0.9), strokes, hand);
    const picture = stuff(varnish, { gloss: 0.12, texture, glow: 0.1 });
    const framed = await hung(picture, ratio, framing(random, frames));
    return {
      thing: focus ? framed : [...framed, ...signature(ratio, strokes)],
      focus,
      place: 'hanging',
      // Of a tall picture the upper part: there are the faces.
      detail: [Math.min(width, height), Math.max(0, height - width) / 3],
      stand: { above: 0, fill: 0.8 },
    };
  };

/** A name in thin paint, in the lower corner on the right. */
function signature(ratio: number, random: Random): Thing {
  const [width, height] = sidesOf(ratio);
  const [x, y] = [width / 2 - 0.17, -height / 2 + 0.04];
  const line = Array.from({ length: 15 }, (_, index): Point => {
    const up = index % 2 ? 0.006 + random.next() * (index < 3 ? 0.024 : 0.01) : 0;
    return [x + index * 0.0092, y + up + index * 0.0005, 0.047];
  });
  const paint = stuff(random.pick(['#3a2014', '#8c2a1c', '#e9dcc0']));
  return tube(line, 0.0017, paint, { sides: 5, steps: 3 });
}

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

/** What old masters set up before them, in the light of one window and before a dark wall. */
function posed(thing: Thing, wall: Thing, camera: Camera, pixels: number, ratio: number): Texture {
  const height = Math.round(pixels * ratio);
  const data = photograph(thing, wall, camera, pixels, height, [1.25, 0.4]);
  return { width: pixels, height, data };
}

const dark = ['#3a3026', '#2f332c', '#40332a', '#33302f', '#2a2c28'];
const pale = ['#8fa3a4', '#b3a792', '#8795a6', '#a3a88f'];
const wallOf = ({ random, title }: Brief) =>
  sweep(stuff(random.pick(title.includes('specialist') ? pale : dark)));

export const stillLife = paintings({
  motif: async (brief, ratio, pixels) => {
    const thing = stillLifeOf(brief);
    const { size } = boundsOf(thing);
    // What is low and wide may run out of the picture at its sides.
    const fill = size[0] * ratio > size[1] * 1.3 ? 1.14 : 0.84;
    const camera = facing(thing, ratio, { above: 4 + 14 * ratio, fill });
    const wall = placed(wallOf(brief), { y: -0.3 });
    return posed([...thing, ...ledge()], wall, camera, pixels, ratio);
  },
  ratios: [0.7, 0.95],
  focus: [0.55, 0.42],
  hand: { brush: 0.028, freedom: 0.1, relief: 0.4 },
  varnish: '#fff3dc',
  frames: ['dutch', 'baroque', 'gilded'],
});

export const portrait = paintings({
  motif: async (brief, ratio, pixels) => {
    const wall = placed(wallOf(brief), { y: -1.6, z: 0.8 });
    const camera = standing([0, -0.14, 0], 0.48, { above: 2 });
    return posed(await sitter(brief), wall, camera, pixels, ratio);
  },
  ratios: [1.12, 1.34],
  focus: [0.5, 0.62],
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
