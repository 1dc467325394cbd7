import { told, type Brief } from '../exhibits';
import { rect, repeat } from '../svg';

/** Greys for the hour and the weather: sky above and below, ground, shadows, lights. */
type Light = {
  sky: readonly [string, string];
  ground: string;
  dark: string;
  bright: string;
  veil?: number;
  falls?: 'snow' | 'rain';
  isNight?: true;
};

const lights: Record<string, Light> = {
  dusk: { sky: ['#3f3f40', '#b9b8b4'], ground: '#3a3a3a', dark: '#111112', bright: '#e9e7e0' },
  snow: {
    sky: ['#a3a4a5', '#c9c9c8'],
    ground: '#e6e6e4',
    dark: '#2a2a2b',
    bright: '#fbfbf9',
    falls: 'snow',
  },
  rain: {
    sky: ['#77797a', '#b3b4b3'],
    ground: '#6b6c6d',
    dark: '#1d1d1f',
    bright: '#f3f2ee',
    falls: 'rain',
  },
  storm: { sky: ['#2c2d2f', '#8f908f'], ground: '#4a4a4a', dark: '#131314', bright: '#dcdbd6' },
  morning: { sky: ['#b5b5b2', '#efeee8'], ground: '#a9a8a3', dark: '#2c2c2c', bright: '#ffffff' },
  night: {
    sky: ['#0c0c0d', '#242426'],
    ground: '#1c1c1d',
    dark: '#060607',
    bright: '#fffbee',
    isNight: true,
  },
  fog: {
    sky: ['#b9b9b7', '#cdcdca'],
    ground: '#aeaeab',
    dark: '#4c4c4c',
    bright: '#ebebe8',
    veil: 0.55,
  },
};

/** Somebody in a long coat, on the way. */
const person = (x: number, y: number, size: number, color: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})" fill="${color}"><ellipse cy="-16" rx="1.5" ry="1.9"/><path d="M-0.7 -14.4H0.7V-13H-0.7z"/><path d="M-2.3 -12.6C-1 -13.6 1 -13.6 2.3 -12.6L3 -6.4L2 -6.6L2.7 -3H-2.5L-2 -6.6L-3 -6.4z"/><path d="M-1.8 -3.2H-0.2L-0.9 0.2H-2.4zM0.4 -3.2H2L1.9 0H0.5z"/></g>`;
const shadowOf = (x: number, y: number, size: number) =>
  `<path d="M${x} ${y}l${size * 13} ${size * 5}" stroke="#000" stroke-width="${size * 3}" opacity="0.35"/>`;

const lampLight = (x: number, y: number, size: number, { bright }: Light) =>
  `<circle cx="${x}" cy="${y}" r="${size * 5}" fill="${bright}" opacity="0.1"/><circle cx="${x}" cy="${y}" r="${size * 2.6}" fill="${bright}" opacity="0.22"/><circle cx="${x}" cy="${y}" r="${size}" fill="${bright}"/>`;

const scenes: Record<string, (light: Light, height: number, brief: Brief) => string> = {
  platform: (light, height) => {
    const [x, y] = [62, height * 0.42];
    return (
      `<path d="M0 ${height}L${x} ${y}L100 ${height * 0.7}V${height}z" fill="${light.ground}"/>` +
      [0, 1, 2, 3]
        .map(
          (rail) =>
            `<path d="M${x} ${y}L${72 + rail * 13} ${height}" stroke="${light.bright}" stroke-width="0.8" opacity="0.7"/>`,
        )
        .join('') +
      `<path d="M0 0H100L${x + 2} ${y - 4}L0 ${height * 0.2}z" fill="${light.dark}"/><path d="M8 0L${x} ${y - 4}M40 0L${x} ${y - 4}M74 0L${x + 1} ${y - 4}" stroke="${light.bright}" stroke-width="0.5" opacity="0.5"/>` +
      repeat(6, (index) => {
        const part = 0.8 ** index;
        const px = x - (x - 10) * part;
        return `<path d="M${px} ${y + (height * 0.94 - y) * part}V${y - (y - height * 0.04) * part}" stroke="${light.dark}" stroke-width="${3.4 * part}"/>${lampLight(px + 7 * part, y - (y - height * 0.2) * part, 1.9 * part, light)}`;
      }) +
      `<circle cx="38" cy="${height * 0.3}" r="5.4" fill="${light.bright}" stroke="${light.dark}" stroke-width="1"/><path d="M38 ${height * 0.3}v-3.6M38 ${height * 0.3}l2.6 1.4" stroke="${light.dark}" stroke-width="0.8"/>` +
      person(30, height * 0.86, 1.7, light.dark) +
      person(47, height * 0.66, 0.85, light.dark) +
      person(51, height * 0.62, 0.7, light.dark)
    );
  },
  ferry: (light, height) =>
    rect(0, height * 0.5, 100, height * 0.5, light.ground) +
    repeat(
      26,
      (index) =>
        `<path d="M${(index * 37) % 100} ${height * (0.52 + ((index * 17) % 45) / 100)}h${6 + (index % 5) * 3}" stroke="${index % 3 ? light.dark : light.bright}" stroke-width="0.6" opacity="0.5"/>`,
    ) +
    `<path d="M52 ${height * 0.5}L56 ${height * 0.56}H90L96 ${height * 0.5}z" fill="${light.dark}"/><path d="M60 ${height * 0.5}V${height * 0.42}H88V${height * 0.5}zM66 ${height * 0.42}V${height * 0.36}H80V${height * 0.42}z" fill="${light.bright}" opacity="0.85"/><path d="M72 ${height * 0.36}V${height * 0.26}h5V${height * 0.36}z" fill="${light.dark}"/><path d="M75 ${height * 0.25}q6 -7 14 -5 -5 5 -14 6z" fill="${light.sky[1]}"/>` +
    `<path d="M0 ${height * 0.72}L46 ${height * 0.6}L54 ${height * 0.62}L30 ${height}H0z" fill="${light.dark}" opacity="0.86"/>` +
    repeat(
      5,
      (index) =>
        `<path d="M${6 + index * 10} ${height * (0.82 - index * 0.035)}v${-height * (0.16 - index * 0.02)}" stroke="${light.dark}" stroke-width="${2.6 - index * 0.35}"/>`,
    ) +
    person(24, height * 0.76, 1.35, '#000') +
    person(29, height * 0.75, 1.25, '#000') +
    lampLight(46, height * 0.4, 1.5, light) +
    `<path d="M46 ${height * 0.4}V${height * 0.62}" stroke="${light.dark}" stroke-width="0.9"/>`,
  market: (light, height, { random }) => {
    const [x, y] = [50, height * 0.54];
    const row = (side: number) =>
      repeat(5, (index) => {
        const [near, far] = [0.72 ** index, 0.72 ** (index + 1)];
        const edge = (part: number) => x + side * 54 * part;
        const roof = 0.92 + random.next() * 0.34;
        const windows = repeat(6, (pane) => {
          const part = far + (near - far) * (0.25 + (pane % 2) * 0.45);
          const level = y - y * part * (0.24 + Math.floor(pane / 2) * 0.22) * roof;
          return rect(
            edge(part) - 1.2 * part,
            level,
            2.6 * part,
            6 * part,
            light.isNight && pane % 3 ? light.bright : light.dark,
            'opacity="0.75"',
          );
        });
        const tone = [light.dark, light.ground, light.sky[0]][index % 3]!;
        return `<path d="M${edge(near)} ${y + (height - y) * near}V${y - y * near * roof}L${edge(far)} ${y - y * far * roof}V${y + (height - y) * far}z" fill="${tone}"/><path d="M${edge(near)} ${y - 3 * near}L${edge(far)} ${y - 3 * far}L${edge(far) - side * 9 * far} ${y + 1 * far}L${edge(near) - side * 9 * near} ${y + 1 * near}z" fill="${index % 2 ? light.bright : light.ground}" opacity="0.8"/>${windows}`;
      });
    return (
      `<path d="M0 ${height}L${x} ${y}L100 ${height}z" fill="${light.ground}"/>${row(-1)}${row(1)}` +
      repeat(9, (index) => {
        const part = 0.16 + ((index * 29) % 50) / 70;
        const px = x + (((index * 41) % 60) - 30) * part;
        const py = y + (height * 0.98 - y) * part;
        return shadowOf(px, py, part * 1.5) + person(px, py, part * 1.75, light.dark);
      }) +
      lampLight(33, height * 0.34, 1.4, light) +
      lampLight(64, height * 0.4, 0.9, light)
    );
  },
  diving: (light, height) =>
    `<path d="M0 ${height * 0.84}H100V${height}H0z" fill="${light.ground}"/>${repeat(12, (index) => `<path d="M${index * 9 - 4} ${height * (0.87 + (index % 3) * 0.04)}h11" stroke="${light.bright}" stroke-width="0.7" opacity="0.6"/>`)}` +
    `<path d="M62 ${height * 0.86}L66 ${height * 0.16}H72L78 ${height * 0.86}z" fill="none" stroke="${light.dark}" stroke-width="2.4"/>` +
    repeat(
      9,
      (index) =>
        `<path d="M${65.6 - index * 0.4} ${height * (0.24 + index * 0.07)}H${72.5 + index * 0.6}L${64.6 - index * 0.4} ${height * (0.31 + index * 0.07)}" stroke="${light.dark}" stroke-width="0.8" fill="none"/>`,
    ) +
    [0.16, 0.38, 0.6]
      .map((level, index) => rect(38 + index * 4, height * level, 34 - index * 2, 2.4, light.dark))
      .join('') +
    `<g transform="translate(26 ${height * 0.42}) rotate(38)" fill="${light.dark}"><circle cy="-9" r="2.2"/><path d="M-2.4 -6.6H2.4L1.6 4L0.9 15H-0.9L-1.6 4z"/><path d="M-2 -6L-14 -9M2 -6L14 -9" stroke="${light.dark}" stroke-width="1.7"/></g>` +
    person(44, height * 0.158, 0.7, light.dark),
};

/** A scene in greys, 100 wide, with the weather in front of it. */
export function photographed(brief: Brief, height: number): string {
  const { random } = brief;
  const light = told(brief, lights);
  const weather =
    light.falls === 'snow'
      ? repeat(
          130,
          () =>
            `<circle cx="${random.next() * 100}" cy="${random.next() * height}" r="${0.25 + random.next() * 0.6}" fill="#fff" opacity="0.85"/>`,
        )
      : light.falls === 'rain'
        ? repeat(
            70,
            () =>
              `<path d="M${random.next() * 104} ${random.next() * height}l-1.2 ${3 + random.next() * 4}" stroke="#fff" stroke-width="0.22" opacity="0.5"/>`,
          )
        : '';
  return (
    `<linearGradient id="s" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${light.sky[0]}"/><stop offset="0.65" stop-color="${light.sky[1]}"/></linearGradient><radialGradient id="v" r="0.75"><stop offset="0.55" stop-color="#000" stop-opacity="0"/><stop offset="1" stop-color="#000" stop-opacity="0.38"/></radialGradient>` +
    rect(0, 0, 100, height, 'url(#s)') +
    told(brief, scenes)(light, height, brief) +
    (light.veil ? rect(0, 0, 100, height, light.sky[1], `opacity="${light.veil}"`) : '') +
    weather +
    rect(0, 0, 100, height, 'url(#v)')
  );
}
