/**
 * What pictures show. A picture's id begins with its motif, as in "vase-n10417-12"; the rest only
 * makes it different from others of its kind. "~2" at the end asks for a second view.
 */
export const motifs = [
  'landscape',
  'seascape',
  'still_life',
  'portrait',
  'abstract',
  'print',
  'photograph',
  'ink_painting',
  'manuscript',
  'book',
  'map',
  'vase',
  'bowl',
  'teapot',
  'plate',
  'sculpture',
  'ring',
  'necklace',
  'earrings',
  'brooch',
  'bracelet',
  'watch',
  'pocket_watch',
  'clock',
  'chair',
  'table',
  'cabinet',
  'lamp',
  'mirror',
  'candlesticks',
  'rug',
  'violin',
  'wine',
  'jersey',
  'basketball',
  'sneakers',
  'handbag',
] as const;

export type Motif = (typeof motifs)[number];

/** The motif of a picture's id, its seed and which view of the object is asked for. */
export function readPictureId(id: string): { motif: Motif; seed: string; view: number } {
  const [seed = id, view = '1'] = id.split('~');
  const motif = motifs.find((name) => seed.startsWith(`${name}-`)) ?? 'abstract';
  return { motif, seed, view: Number(view) || 1 };
}
