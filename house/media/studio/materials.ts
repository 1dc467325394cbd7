import { light, type Rgb } from './color';

/** Colours in rows from the top left, three bytes each, as a screen shows them. */
export type Texture = {
  width: number;
  height: number;
  data: Uint8Array | Uint8ClampedArray;
  /** Begins anew where it ends, like wallpaper. */
  tiles?: true;
};

export type Material = {
  color: Rgb;
  /** 0 is matt like felt, 1 reflects like a mirror. */
  gloss: number;
  /** How much is reflected when seen straight on; metals reflect all of it, in their own colour. */
  mirror: number;
  metal: boolean;
  /** Shines by itself, like a lampshade. */
  glow: number;
  texture?: Texture;
};

export const stuff = (color: string, rest: Partial<Material> = {}): Material => ({
  color: light(color),
  gloss: 0.1,
  mirror: 0.04,
  metal: false,
  glow: 0,
  ...rest,
});
export const glazed = (color: string, gloss = 0.95) => stuff(color, { gloss, mirror: 0.06 });
export const metal = (color: string, gloss = 0.85) => stuff(color, { gloss, metal: true });

export const metals = {
  gold: metal('#f0c468'),
  pinkGold: metal('#edb592'),
  silver: metal('#f1efea'),
  steel: metal('#d5d8da'),
  brass: metal('#d9b566', 0.7),
  bronze: metal('#8a6238', 0.55),
  iron: metal('#4b4a4a', 0.5),
};
