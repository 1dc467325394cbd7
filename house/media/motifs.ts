/**
 * What pictures show. A picture's id begins with its motif and goes on with the title and the
 * measures, as in "vase-a-celadon-glazed-bottle-vase-38x22-hk0407-12": the words decide what is
 * drawn as far as they say it, chance that follows from the whole decides the rest. "~2" at the end
 * asks for a second view. A sale shows several works, whose ids are joined by ".".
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

type Work = {
  motif: Motif;
  title: string;
  /** Height for a breadth of 1, where the lot has measures. */
  ratio?: number;
};

const readWork = (title: string): Work => {
  const [, height, width] = /-(\d+)x(\d+)-/.exec(title) ?? [];
  return {
    motif: motifs.find((name) => title.startsWith(`${name}-`)) ?? 'abstract',
    title,
    ratio: height && width ? Number(height) / Number(width) : undefined,
  };
};

/** What a picture's id tells. */
export function readPictureId(id: string): { works: Work[]; view: number } {
  const [works = id, view = '1'] = id.split('~');
  return { works: works.split('.').map(readWork), view: Number(view) || 1 };
}
