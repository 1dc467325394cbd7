import { readPictureId, type Motif } from './motifs';

export type Picture = {
  /** "lot", "auction", "item", "department", "creator", "itemtype" or "hero". */
  asset: string;
  /** Tells the motif: see motifs.ts. */
  id: string;
  width: number;
  height: number;
};

/** Draws a picture as SVG text; the same picture always looks the same. */
export function drawPicture({ id, width, height }: Picture): string {
  const { motif, seed, view } = readPictureId(id);
  const random = numbers(seed);
  const hue = Math.floor(random() * 360);
  const shape = (shapes[motif] ?? canvas)(random, hue);
  const zoom = view === 1 ? 1 : 1.2 + view * 0.25;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 100 100" preserveAspectRatio="xMidYMid slice">
<defs><radialGradient id="g" cx="0.5" cy="0.42" r="0.8"><stop offset="0" stop-color="#f6f4f0"/><stop offset="1" stop-color="#d3cec6"/></radialGradient>
<linearGradient id="s"><stop offset="0" stop-color="#000" stop-opacity="0.45"/><stop offset="0.35" stop-color="#fff" stop-opacity="0.4"/><stop offset="1" stop-color="#000" stop-opacity="0.5"/></linearGradient></defs>
<rect x="-50" y="-50" width="200" height="200" fill="url(#g)"/>
<g transform="translate(50 50) scale(${zoom}) translate(-50 -50)">${shape}</g></svg>`;
}

type Shape = (random: () => number, hue: number) => string;

/** Layers of ground under a sky, in a frame. */
const canvas: Shape = (random, hue) => {
  const layers = Array.from({ length: 5 }, (_, index) => {
    const y = 38 + index * 10 + random() * 6;
    const bend = 8 * (random() - 0.5);
    const tone = `hsl(${(hue + index * 14) % 360} ${28 + random() * 25}% ${68 - index * 11}%)`;
    return `<path d="M16 ${y}C35 ${y - bend} 60 ${y + bend} 84 ${y - bend}V84H16Z" fill="${tone}"/>`;
  });
  return `<rect x="13" y="13" width="74" height="74" fill="#8a6f45"/><clipPath id="c"><rect x="16" y="16" width="68" height="68"/></clipPath><g clip-path="url(#c)"><rect x="16" y="16" width="68" height="68" fill="hsl(${hue} 35% 82%)"/>${layers.join('')}</g>`;
};

/** A turned body: foot, belly, neck and lip. */
const vessel: Shape = (random, hue) => {
  const belly = 14 + random() * 10;
  const neck = 4 + random() * 6;
  const path = `M${50 - neck} 22C${50 - neck} 38 ${50 - belly} 40 ${50 - belly} 56S${50 - 8} 74 ${50 - 8} 80H58C58 74 ${50 + belly} 72 ${50 + belly} 56S${50 + neck} 38 ${50 + neck} 22Z`;
  return `<ellipse cx="50" cy="81" rx="20" ry="3" fill="#000" opacity="0.18"/><path d="${path}" fill="hsl(${hue} 35% 55%)"/><path d="${path}" fill="url(#s)"/>`;
};

/** Stones on a ring of metal. */
const jewel: Shape = (random, hue) => {
  const count = 10 + Math.floor(random() * 10);
  const stones = Array.from({ length: count }, (_, index) => {
    const angle = (index / count) * 2 * Math.PI;
    const [x, y] = [50 + 24 * Math.cos(angle), 50 + 24 * Math.sin(angle)];
    return `<circle cx="${x}" cy="${y}" r="${index % 2 ? 2.4 : 3.6}" fill="hsl(${hue} 60% ${55 + (index % 3) * 12}%)" stroke="#fff" stroke-width="0.5"/>`;
  });
  return `<circle cx="50" cy="50" r="24" fill="none" stroke="#b8944c" stroke-width="2"/>${stones.join('')}`;
};

const shapes: Partial<Record<Motif, Shape>> = {
  vase: vessel,
  bowl: vessel,
  teapot: vessel,
  wine: vessel,
  lamp: vessel,
  candlesticks: vessel,
  ring: jewel,
  necklace: jewel,
  earrings: jewel,
  brooch: jewel,
  bracelet: jewel,
  watch: jewel,
  pocket_watch: jewel,
};

/** Numbers from 0 to 1 that follow from a text. */
function numbers(seed: string): () => number {
  let state = 2166136261;
  for (const char of seed) state = Math.imul(state ^ char.charCodeAt(0), 16777619);
  return () => {
    state = Math.imul(state ^ (state >>> 15), 0x2c1b3c6d) + 0x9e3779b9;
    return ((state ^ (state >>> 13)) >>> 0) / 2 ** 32;
  };
}
