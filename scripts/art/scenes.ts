import { drawings } from '../../src/ui/drawings';
import { canvas, hung, studio, vessel } from './paintings';
import { ink, stroked } from './svg';
import type { Art } from './svg';

const scene = (width: number, height: number, body: string): Art => ({
  width,
  height,
  body: `<defs>${studio}</defs>${body}`,
});

const gradient = (
  id: string,
  stops: [number, string, number?][],
  direction = 'x1="0" y1="0" x2="0" y2="1"',
) =>
  `<linearGradient id="${id}" ${direction}>${stops.map(([offset, color, opacity = 1]) => `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`).join('')}</linearGradient>`;

const glow = (id: string, x: number, y: number, radius: number, color: string, opacity: number) =>
  `<radialGradient id="${id}" cx="${x}" cy="${y}" r="${radius}"><stop offset="0" stop-color="${color}" stop-opacity="${opacity}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>`;

const whole = (fill: string) => `<rect width="100%" height="100%" fill="${fill}"/>`;

/** Floorboards that run towards the wall, with its light lying on them. */
const floor = (width: number, top: number, height: number, near: string, far: string) => {
  const boards = Array.from({ length: 25 }, (_, index) => {
    const place = index / 24 - 0.5;
    return `<path d="M${width / 2 + place * width * 1.2} ${top}L${width / 2 + place * width * 3.2} ${height}" stroke="#000000" stroke-opacity="0.22" stroke-width="2"/>`;
  }).join('');
  return `<defs>${gradient('boards', [
    [0, far],
    [1, near],
  ])}</defs><rect y="${top}" width="${width}" height="${height - top}" fill="url(#boards)"/>${boards}<rect y="${top - 16}" width="${width}" height="16" fill="${near}"/>`;
};

/** A quiet room in the evening, one picture under its own light. */
const lobby = () =>
  scene(
    1000,
    1600,
    `<defs>${gradient('wall', [
      [0, '#0E1B24'],
      [0.6, '#1E3440'],
      [1, '#16262F'],
    ])}${glow('lamp', 0.5, 0.36, 0.55, '#F6D9A0', 0.5)}${glow('pool', 0.5, 0.1, 0.6, '#F6D9A0', 0.4)}</defs>` +
      whole('url(#wall)') +
      whole('url(#lamp)') +
      floor(1000, 1180, 1600, '#1B120C', '#6A4A31') +
      `<svg y="1180" width="1000" height="420"><rect width="100%" height="100%" fill="url(#pool)"/></svg>` +
      hung('sea', 220, 350, 560, 430, 3) +
      `<path d="M440 262h120" stroke="#C9A45C" stroke-width="9" stroke-linecap="round"/><path d="M500 262v-26" stroke="#8A6A30" stroke-width="5"/>` +
      `<ellipse cx="500" cy="1408" rx="330" ry="26" fill="#000000" opacity="0.6" filter="url(#shade)"/><rect x="210" y="1290" width="580" height="46" rx="8" fill="#7A3A22"/><rect x="210" y="1290" width="580" height="14" rx="7" fill="#A5593A"/><path d="M250 1336l-10 72M750 1336l10 72" stroke="#2A1A10" stroke-width="12"/>`,
  );

/** A painting and a fine vessel by daylight. */
const treasures = () =>
  scene(
    1000,
    1600,
    `<defs>${gradient('wall', [
      [0, '#7D8F8C'],
      [0.7, '#A9B5AC'],
      [1, '#8C9A93'],
    ])}${glow('lamp', 0.35, 0.25, 0.75, '#FFF6DF', 0.75)}${gradient(
      'plinth',
      [
        [0, '#FFFFFF'],
        [0.35, '#F3F0E8'],
        [1, '#B9B4A6'],
      ],
      'x1="0" x2="1"',
    )}</defs>` +
      whole('url(#wall)') +
      whole('url(#lamp)') +
      floor(1000, 1240, 1600, '#3B2B1F', '#A68663') +
      hung('composition', 185, 250, 390, 520, 12, 'oak') +
      `<ellipse cx="700" cy="1412" rx="190" ry="26" fill="#000000" opacity="0.5" filter="url(#shade)"/><rect x="575" y="960" width="250" height="450" fill="url(#plinth)"/><path d="M575 960l24-18h202l24 18z" fill="#FFFFFF"/>` +
      vessel('vase', 590, 954, 220, '#2F5E7A') +
      `<path d="M620 800c50 16 110 16 160 0M614 822c54 16 118 16 172 0" stroke="#F3E7C4" stroke-width="5" fill="none" opacity="0.8"/>`,
  );

/** A wall hung from floor to ceiling. */
const salon = () =>
  scene(
    1000,
    1600,
    `<defs>${gradient('wall', [
      [0, '#5A1E1E'],
      [1, '#3A1113'],
    ])}${glow('lamp', 0.5, 0.35, 0.7, '#F2B98A', 0.4)}</defs>` +
      whole('url(#wall)') +
      Array.from(
        { length: 26 },
        (_, index) =>
          `<path d="M${index * 40} 0v1600" stroke="#000000" stroke-opacity="0.1" stroke-width="14"/>`,
      ).join('') +
      whole('url(#lamp)') +
      hung('hills', 70, 90, 390, 290, 5) +
      hung('fields', 560, 70, 350, 440, 3, 'oak') +
      hung('stillLife', 90, 480, 330, 400, 8) +
      hung('sea', 510, 620, 420, 290, 21) +
      hung('composition', 110, 990, 300, 370, 31, 'oak') +
      hung('fields', 510, 1020, 180, 240, 4) +
      hung('hills', 760, 1020, 170, 240, 44) +
      hung('stillLife', 520, 1370, 400, 300, 9),
  );

/** Room behind room, and a bright picture at the end of them. */
const enfilade = () => {
  const doorway = 'M215 1330V620a285 285 0 0 1 570 0v710z';
  const walls = ['#31505C', '#C9BFA9', '#7C3B2E', '#E9E3D3'];
  const room = (depth: number): string => {
    const wall = walls[depth];
    if (!wall) return hung('sea', 300, 640, 400, 330, 3);
    return (
      `<path d="M-600 -900h2200v2300H-600z" fill="${wall}"/><path d="M-600 1330h2200v900H-600z" fill="#8A6A4B"/>` +
      `<path d="M-600 1330h2200v22H-600z" fill="#000000" opacity="0.3"/>` +
      `<g clip-path="url(#doorway)"><g transform="translate(190 330) scale(0.62)">${room(depth + 1)}</g>${whole('url(#depth)')}</g>` +
      `<path d="M785 1330V620a285 285 0 0 0-570 0v710" fill="none" stroke="#F4EBD6" stroke-opacity="0.55" stroke-width="16"/>` +
      `<path d="M215 1330l-160 270h890l-160-270z" fill="#FFF3D2" opacity="0.16"/>`
    );
  };
  return scene(
    1000,
    1600,
    `<defs><clipPath id="doorway"><path d="${doorway}"/><path d="M215 1328h570v300H215z"/></clipPath>${glow('end', 0.5, 0.55, 0.35, '#FFF3D2', 0.55)}${glow('depth', 0.5, 0.5, 0.6, '#FFF3D2', 0.16)}${gradient(
      'dusk',
      [
        [0, '#000000', 0.35],
        [0.4, '#000000', 0],
        [1, '#000000', 0.45],
      ],
    )}</defs>${room(0)}` +
      hung('hills', 40, 640, 120, 160, 12) +
      hung('stillLife', 842, 640, 120, 160, 17) +
      whole('url(#end)') +
      whole('url(#dusk)'),
  );
};

/** Works of every kind, edge to edge. */
const mosaic = () => {
  const ground = (
    x: number,
    y: number,
    width: number,
    height: number,
    fill: string,
    inside: string,
  ) =>
    `<svg x="${x}" y="${y}" width="${width}" height="${height}"><rect width="100%" height="100%" fill="${fill}"/>${inside}</svg>`;
  return scene(
    900,
    900,
    whole(ink.white) +
      canvas('sea', 0, 0, 290, 380, 3) +
      ground(305, 0, 290, 230, '#E4DDCF', vessel('vase', 85, 205, 120, '#2F5E7A')) +
      canvas('composition', 610, 0, 290, 380, 12) +
      canvas('hills', 305, 245, 290, 290, 5) +
      ground(
        0,
        395,
        290,
        290,
        '#BFC9C6',
        vessel('bottle', 15, 250, 130, '#8C3B2A') + vessel('bowl', 130, 250, 140, '#D9B65A'),
      ) +
      canvas('fields', 610, 395, 290, 380, 3) +
      canvas('stillLife', 0, 700, 290, 240, 8) +
      ground(305, 550, 290, 390, '#23304A', watch(145, 195, 92)) +
      ground(610, 790, 290, 150, '#D8C3B4', vessel('bowl', 80, 94, 130, '#3E6B5C')),
  );
};

/** A wrist watch seen from the front. */
function watch(x: number, y: number, radius: number) {
  const marks = Array.from({ length: 12 }, (_, index) => {
    const angle = (index * Math.PI) / 6;
    const at = (part: number) =>
      `${x + radius * part * Math.sin(angle)} ${y - radius * part * Math.cos(angle)}`;
    return `M${at(0.7)}L${at(0.82)}`;
  }).join('');
  return (
    `<rect x="${x - radius * 0.48}" y="${y - radius * 3}" width="${radius * 0.96}" height="${radius * 6}" fill="#6B4226"/><rect x="${x - radius * 0.48}" y="${y - radius * 3}" width="${radius * 0.96}" height="${radius * 6}" fill="url(#glaze)"/>` +
    `<circle cx="${x}" cy="${y}" r="${radius}" fill="url(#gilt)"/><circle cx="${x}" cy="${y}" r="${radius * 0.88}" fill="#F8F4EA"/>` +
    `<path d="${marks}" stroke="#B58A3C" stroke-width="${radius * 0.05}"/><path d="M${x} ${y}l${radius * -0.36} ${radius * -0.24}M${x} ${y}l${radius * 0.42} ${radius * -0.46}" stroke="#1F2A38" stroke-width="${radius * 0.06}" stroke-linecap="round"/><circle cx="${x}" cy="${y}" r="${radius * 0.06}" fill="#1F2A38"/>`
  );
}

/** The bar that marks a sale as a test. */
const testGradient = (): Art => ({
  width: 375,
  height: 40,
  body: `<defs>${gradient(
    'bar',
    [
      [0, ink.navy],
      [0.55, ink.blue],
      [1, '#317AAD'],
    ],
    'x1="0" x2="1"',
  )}</defs><rect width="375" height="40" fill="url(#bar)"/>`,
});

/** The ways to bid, as a quiet pattern behind the door of the sale room. */
const waysToBid = (): Art => {
  const names = ['gavel', 'paddle', 'laptop', 'handset', 'sound'] as const;
  const body = Array.from({ length: 28 }, (_, index) => {
    const [column, row] = [index % 7, Math.floor(index / 7)];
    const name = names[(column + row * 2) % names.length] ?? 'gavel';
    return `<g transform="translate(${column * 56 + (row % 2) * 28 - 14} ${row * 46 + 10})" opacity="0.3">${stroked(drawings[name], ink.white, 1.25)}</g>`;
  }).join('');
  return { width: 375, height: 190, body: whole(ink.navy) + body };
};

/** One moment of a picture that a telephone hangs over a sofa; `moment` runs from 0 to 1. */
const viewInRoom = (moment: number): Art => {
  const eased = (from: number, to: number) => {
    const part = Math.min(1, Math.max(0, (moment - from) / (to - from)));
    return part * part * (3 - 2 * part);
  };
  const lift = 150 * (1 - eased(0, 0.25)) + 150 * eased(0.85, 1);
  const size = 0.5 + 0.5 * eased(0.3, 0.55);
  return scene(
    320,
    400,
    whole('#DCD6C8') +
      `<rect y="318" width="320" height="82" fill="#A68663"/><rect y="312" width="320" height="7" fill="#F3F0E8"/>` +
      `<rect x="52" y="244" width="216" height="62" rx="16" fill="#2F4B45"/><rect x="38" y="266" width="36" height="58" rx="12" fill="#3B5D55"/><rect x="246" y="266" width="36" height="58" rx="12" fill="#3B5D55"/><rect x="70" y="284" width="180" height="38" rx="8" fill="#456B62"/><path d="M56 324v14M264 324v14" stroke="#20150E" stroke-width="6"/>` +
      (moment < 0.25
        ? ''
        : `<g transform="translate(160 140) scale(${size}) translate(-160 -140)" opacity="${eased(0.25, 0.45)}">${hung('sea', 100, 92, 120, 96, 3)}</g>`) +
      `<g transform="translate(0 ${lift})"><rect x="72" y="36" width="176" height="330" rx="22" fill="none" stroke="#1F2A38" stroke-width="9"/><path d="M140 350h40" stroke="#1F2A38" stroke-width="4" stroke-linecap="round"/>` +
      `<path d="M92 78V60h18M228 78V60h-18M92 206v18h18M228 206v18h-18" fill="none" stroke="#FFFFFF" stroke-width="3" opacity="${1 - eased(0.55, 0.7)}"/></g>`,
  );
};

/** The packaged pictures by file name, each at one density, since they fill whatever they get. */
export const photos = {
  boomerang_1: treasures,
  boomerang_2: salon,
  boomerang_3: enfilade,
  lobby,
};

export const pictures = {
  mosaic,
  'improveRecommendations/Image-1': () => scene(300, 400, canvas('fields', 0, 0, 300, 400, 3)),
  'improveRecommendations/Image-2': () =>
    scene(300, 400, whole('#D9D3C4') + vessel('vase', 70, 330, 160, '#2F5E7A')),
  'improveRecommendations/Image-3': () => scene(300, 400, canvas('hills', 0, 0, 300, 400, 5)),
};

export const grounds = { 'test-gradient': testGradient, 'auction-room-login-icons': waysToBid };

export const film = Array.from({ length: 24 }, (_, index) => viewInRoom(index / 23));
