import type { Brief } from '../exhibits';
import { told } from '../exhibits';
import { rect, repeat } from '../svg';

type Palette = { ground: string; colors: readonly string[] };

const palettes: Record<string, Palette> = {
  '-red': { ground: '#7a1a18', colors: ['#c4301f', '#e0532f', '#4f1014', '#f0a07a', '#9c2320'] },
  'blue-black': {
    ground: '#111a2c',
    colors: ['#1f3f7a', '#2c5a9c', '#0a0f1a', '#8fb0c9', '#3a4a6b'],
  },
  ochre: { ground: '#c08a34', colors: ['#e0b04c', '#8c5a22', '#f0dca8', '#5b3a20', '#d0743a'] },
  green: { ground: '#24453a', colors: ['#3f7a5c', '#8fb07a', '#16302a', '#d9d6a8', '#5c8f86'] },
  'no-4': { ground: '#e9e2d2', colors: ['#1f2a38', '#c4432c', '#e2a832', '#3d6c8c', '#7b8f6a'] },
  'no-11': { ground: '#d9cfc0', colors: ['#e88f6a', '#2f5a6b', '#f3d9b8', '#8c3f4a', '#5f8f8a'] },
  'two-parts': {
    ground: '#efe9dc',
    colors: ['#23304a', '#d96a3a', '#8fa8a0', '#e8c27a', '#5b2a3a'],
  },
};

type Field = { width: number; height: number; palette: Palette; random: Brief['random'] };
type Composition = (field: Field) => string;

const compositions: Record<string, Composition> = {
  interval: ({ width, height, palette, random }) => {
    const bands: string[] = [];
    for (let x = width * 0.04; x < width * 0.96;) {
      const wide = random.pick([2, 3, 5, 9, 16, 24]);
      bands.push(
        rect(
          x,
          random.between(0, 5),
          Math.min(wide, width * 0.96 - x),
          height - random.between(2, 9),
          random.pick(palette.colors),
          `opacity="${0.8 + random.next() * 0.2}"`,
        ),
      );
      x += wide + random.pick([0.8, 2, 4]);
    }
    return bands.join('');
  },
  sediment: ({ width, height, palette, random }) => {
    const layers: string[] = [];
    for (let y = height * 0.1; y < height;) {
      const thick = 3 + random.next() * 17;
      const [a, b, c] = [random.between(-5, 5), random.between(-6, 6), random.between(-5, 5)];
      const color = random.pick(palette.colors);
      layers.push(
        `<path d="M-2 ${y + a}C${width * 0.3} ${y + b} ${width * 0.6} ${y - b} ${width + 2} ${y + c}V${height + 2}H-2z" fill="${color}"/>`,
      );
      if (random.chance(0.5)) {
        const x = random.next() * width;
        layers.push(
          `<path d="M${x} ${y + 2}v${thick + random.between(4, 22)}" stroke="${color}" stroke-width="${1 + random.next() * 1.6}" stroke-linecap="round"/>`,
        );
      }
      y += thick;
    }
    return layers.join('');
  },
  'open-field': ({ width, height, palette, random }) => {
    const count = random.between(2, 3);
    const share = (height * 0.9) / count;
    return (
      `<filter id="soft" x="-10%" y="-10%" width="120%" height="120%"><feGaussianBlur stdDeviation="2"/></filter><g filter="url(#soft)">` +
      repeat(count, (index) =>
        rect(
          width * 0.08,
          height * 0.05 + index * share + 2,
          width * 0.84,
          share - 4,
          palette.colors[(index + random.between(0, 1)) % palette.colors.length]!,
        ),
      ) +
      '</g>'
    );
  },
  chord: ({ width, height, palette, random }) => {
    const [a, b, c, d, e] = palette.colors as [string, string, string, string, string];
    const [x, y] = [width * (0.4 + random.next() * 0.2), height * (0.36 + random.next() * 0.12)];
    return (
      `<circle cx="${x + 8}" cy="${y}" r="29" fill="${b}"/><circle cx="${x - 12}" cy="${y + 15}" r="18" fill="${c}"/>` +
      `<path d="M${width * 0.14} ${height * 0.9}a${width * 0.34} ${width * 0.34} 0 0 1 ${width * 0.68} 0z" fill="${d}"/>` +
      `<path d="M${x - 30} ${y + 22}A44 44 0 0 1 ${x + 46} ${y - 20}" stroke="${a}" stroke-width="3.4" fill="none"/>` +
      `<g transform="rotate(${random.between(-38, -20)} ${x} ${y})">${rect(-20, y - 1.6, width + 40, 3, a)}${rect(10, y + 9, 62, 1.4, a)}</g><circle cx="${width * 0.8}" cy="${height * 0.16}" r="6" fill="${e}"/>`
    );
  },
  threshold: ({ width, height, palette, random }) =>
    repeat(5, (index) => {
      const inset = index * (width * 0.085 + random.next() * 2);
      return rect(
        inset + 4,
        inset * 1.15 + 5,
        width - inset * 2 - 8,
        height,
        palette.colors[index % palette.colors.length]!,
      );
    }) + rect(width * 0.47, height * 0.58, width * 0.06, height, '#f6ecd2'),
  'slow-signal': ({ width, height, palette, random }) => {
    const [columns, rows] = [9, Math.round((9 * height) / width)];
    const step = width / (columns + 1);
    return repeat(columns * rows, (index) => {
      const [x, y] = [
        ((index % columns) + 1) * step,
        (Math.floor(index / columns) + 0.9) * (height / (rows + 0.8)),
      ];
      const size = step * (0.2 + 0.22 * Math.abs(Math.sin(index * 0.37 + random.next() * 0.4)));
      const color = palette.colors[(index % columns) % 3 ? 0 : random.between(1, 4)]!;
      return random.chance(0.16)
        ? rect(x - size * 1.5, y - size * 0.4, size * 3, size * 0.8, color)
        : `<circle cx="${x}" cy="${y}" r="${size}" fill="${color}"/>`;
    });
  },
};

export function abstraction(brief: Brief, width: number, height: number): string {
  const palette = told(brief, palettes);
  return (
    rect(-2, -2, width + 4, height + 4, palette.ground) +
    told(brief, compositions)({ width, height, palette, random: brief.random })
  );
}
