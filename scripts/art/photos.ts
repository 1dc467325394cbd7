import sharp from 'sharp';
import { drawPicture } from '../../house/media/draw';
import { dusk } from '../../house/media/studio/dusk';
import { photograph } from '../../house/media/studio/photograph';
import { cardGrounds } from './cards';
import { rooms, type Room } from './rooms';

/** Takes a room, with its corners in the dusk. */
async function taken(room: Promise<Room>, [width, height]: readonly [number, number]) {
  const { thing, ground, camera, shade } = await room;
  const [columns, rows] = [width * 1.5, height * 1.5];
  const pixels = photograph(thing, ground, camera, columns, rows);
  const photo = sharp(pixels, { raw: { width: columns, height: rows, channels: 3 } });
  return (await dusk(photo.resize(width, height), [width, height], shade)).png().toBuffer();
}

/** Works of every kind with a white line between them: place, breadth and height of each. */
const tiles = [
  ['seascape-sails-dusk-mosaic', 0, 0, 290, 380],
  ['vase-blue-and-white-bottle-mosaic', 305, 0, 290, 230],
  ['abstract-chord-no-4-mosaic', 610, 0, 290, 380],
  ['ring-sapphire-cluster-mosaic', 305, 245, 290, 290],
  ['chair-lounge-brass-and-leather-mosaic', 0, 395, 290, 290],
  ['portrait-cloak-mosaic', 610, 395, 290, 380],
  ['landscape-orchard-morning-mosaic', 0, 700, 290, 200],
  ['watch-orvane-chronograph-mosaic', 305, 550, 290, 350],
  ['teapot-chinoiserie-mosaic', 610, 790, 290, 110],
] as const;

const shown = (id: string, width: number, height: number) =>
  drawPicture({ asset: 'lot', id, width, height });

async function mosaic() {
  const scale = 1.5;
  const pictures = tiles.map(async ([id, left, top, width, height]) => ({
    input: await shown(id, Math.round(width * scale), Math.round(height * scale)),
    left: Math.round(left * scale),
    top: Math.round(top * scale),
  }));
  const size = 900 * scale;
  return sharp({ create: { width: size, height: size, channels: 3, background: '#ffffff' } })
    .composite(await Promise.all(pictures))
    .png()
    .toBuffer();
}

const upright = [1000, 1600] as const;
const wide = [1600, 1000] as const;

/** The app's larger pictures by file name, each at one density, since they fill whatever they get. */
export const photos = {
  boomerang_1: () => taken(rooms.treasures(false), upright),
  boomerang_2: () => taken(rooms.salon(false), upright),
  boomerang_3: () => taken(rooms.enfilade(false), upright),
  lobby: () => taken(rooms.lobby(false), upright),
  boomerang_1_wide: () => taken(rooms.treasures(true), wide),
  boomerang_2_wide: () => taken(rooms.salon(true), wide),
  boomerang_3_wide: () => taken(rooms.enfilade(true), wide),
  lobby_wide: () => taken(rooms.lobby(true), wide),
  mosaic,
  ...cardGrounds,
  'improveRecommendations/Image-1': () => shown('abstract-open-field-red-collage', 450, 600),
  'improveRecommendations/Image-2': () => shown('vase-celadon-baluster-collage', 450, 600),
  'improveRecommendations/Image-3': () => shown('landscape-river-dusk-collage', 450, 600),
};

const eased = (from: number, to: number, moment: number) => {
  const part = Math.min(1, Math.max(0, (moment - from) / (to - from)));
  return part * part * (3 - 2 * part);
};

/** A telephone hangs a picture over a sofa, as single frames of 480 by 600. */
export async function film(): Promise<Buffer[]> {
  const [bare, full] = await Promise.all(
    [false, true].map(async (hasPicture) => {
      const photo = await taken(rooms.livingRoom(hasPicture), [480, 600]);
      return `data:image/png;base64,${photo.toString('base64')}`;
    }),
  );
  const frames = Array.from({ length: 24 }, (_, index) => {
    const moment = index / 23;
    const lift = 150 * (1 - eased(0, 0.25, moment)) + 150 * eased(0.85, 1, moment);
    const drawing =
      `<image href="${bare}" width="320" height="400"/><image href="${full}" width="320" height="400" opacity="${eased(0.25, 0.5, moment)}"/>` +
      `<g transform="translate(0 ${lift})"><rect x="72" y="26" width="176" height="340" rx="22" fill="none" stroke="#1F2A38" stroke-width="9"/><path d="M140 350h40" stroke="#1F2A38" stroke-width="4" stroke-linecap="round"/>` +
      `<path d="M88 78V60h18M232 78V60h-18M88 206v18h18M232 206v18h-18" fill="none" stroke="#FFFFFF" stroke-width="3" opacity="${1 - eased(0.55, 0.7, moment)}"/></g>`;
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="600" viewBox="0 0 320 400">${drawing}</svg>`;
    return sharp(Buffer.from(svg), { unlimited: true }).flatten().png().toBuffer();
  });
  return Promise.all(frames);
}
