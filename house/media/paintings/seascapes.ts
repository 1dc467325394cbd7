import { rect, repeat } from '../svg';
import { dabs, house, sky, veil, water, type Canvas } from './nature';

type View = (canvas: Canvas) => string;

/** A boat under sail with its shadow in the water; `size` is the height of the mast. */
function boat({ mood, random }: Canvas, x: number, y: number, size: number) {
  const sail = mood.isDark ? '#8d9cb8' : random.pick(['#f3e6cc', '#e9d6b4', '#c9703f', '#f7f1e2']);
  const way = random.chance(0.5) ? 1 : -1;
  return (
    `<g transform="translate(${x} ${y}) scale(${way} 1)"><path d="M${-size * 0.3} ${-size * 0.08}H${size * 0.36}L${size * 0.26} ${size * 0.05}H${-size * 0.22}z" fill="${mood.dark}"/>` +
    `<path d="M0 ${-size * 0.1}V${-size}" stroke="${mood.dark}" stroke-width="${size * 0.025}"/>` +
    `<path d="M${size * 0.03} ${-size * 0.97}C${size * 0.3} ${-size * 0.6} ${size * 0.36} ${-size * 0.3} ${size * 0.34} ${-size * 0.14}H${size * 0.03}z" fill="${sail}"/>` +
    `<path d="M${-size * 0.03} ${-size * 0.84}C${-size * 0.12} ${-size * 0.5} ${-size * 0.24} ${-size * 0.3} ${-size * 0.28} ${-size * 0.14}H${-size * 0.03}z" fill="${sail}" opacity="0.86"/>` +
    `<path d="M${-size * 0.2} ${size * 0.08}L${size * 0.24} ${size * 0.08}L${size * 0.12} ${size * 0.5}L${-size * 0.04} ${size * 0.4}z" fill="${sail}" opacity="0.35"/></g>`
  );
}

/** Waves that grow towards the viewer. */
const swell = (canvas: Canvas, horizon: number) => {
  const { width, height, mood, random } = canvas;
  const [deep, shine] = mood.water;
  return repeat(30, (index) => {
    const part = (index / 30) ** 1.4;
    const y = horizon + 3 + part * (height - horizon);
    const [x, wide] = [random.next() * width, 8 + part * 24];
    return `<path d="M${x - wide} ${y}Q${x - wide * 0.3} ${y - 1 - part * 4} ${x} ${y}T${x + wide} ${y}" stroke="${random.pick([mood.sky[0], deep, mood.dark, shine])}" stroke-width="${0.7 + part * 1.8}" fill="none" opacity="0.75"/>`;
  });
};

const overSea =
  (level: number, subject: (canvas: Canvas, horizon: number) => string): View =>
  (canvas) => {
    const { width, height, mood, random } = canvas;
    const horizon = height * (level + random.next() * 0.1);
    const { x, drawing } = sky(canvas, horizon);
    return (
      drawing +
      rect(0, horizon, width, height - horizon + 2, mood.water[0]) +
      water(canvas, [0, horizon, width, height], x) +
      swell(canvas, horizon) +
      subject(canvas, horizon) +
      veil(canvas, horizon)
    );
  };

export const seascapes: Record<string, View> = {
  harbour: overSea(0.44, (canvas, horizon) => {
    const { width, height, mood } = canvas;
    const quay = horizon + 6;
    return (
      repeat(6, (index) =>
        house(canvas, width * 0.42 + index * width * 0.105, quay - 1, 13 + ((index * 5) % 7)),
      ) +
      rect(width * 0.38, quay - 2, width, 5, mood.wall) +
      rect(width * 0.38, quay + 2, width, 4, mood.dark, 'opacity="0.5"') +
      boat(canvas, width * 0.2, horizon + 14, 30) +
      boat(canvas, width * 0.62, horizon + 18, 26) +
      boat(canvas, width * 0.84, height * 0.84, 40)
    );
  }),
  skerries: overSea(0.42, (canvas, horizon) => {
    const { width, height, mood } = canvas;
    const rock = (x: number, y: number, size: number) =>
      `<path d="M${x - size} ${y}L${x - size * 0.7} ${y - size * 0.34}L${x - size * 0.1} ${y - size * 0.52}L${x + size * 0.4} ${y - size * 0.3}L${x + size} ${y}z" fill="${mood.land[2]}"/><path d="M${x - size * 0.7} ${y - size * 0.34}L${x - size * 0.1} ${y - size * 0.52}L${x} ${y - size * 0.2}L${x - size * 0.8} ${y - size * 0.08}z" fill="${mood.snow ? '#ffffff' : mood.wall}"/>` +
      dabs(
        canvas,
        12,
        [x - size * 1.1, y - 1.4, x + size * 1.1, y + 1.6],
        ['#f6f6ee', mood.water[1]],
        [3, 0.9],
      );
    return (
      rock(width * 0.72, horizon + 4, 14) +
      rock(width * 0.26, horizon + 12, 22) +
      rock(width * 0.66, height * 0.84, 34) +
      rock(width * 0.1, height * 0.97, 30) +
      boat(canvas, width * 0.48, horizon + 6, 13)
    );
  }),
  sails: overSea(0.56, (canvas, horizon) => {
    const { width, random } = canvas;
    return (
      boat(canvas, width * (0.3 + random.next() * 0.1), horizon + 13, 46) +
      boat(canvas, width * (0.66 + random.next() * 0.14), horizon + 5, 27)
    );
  }),
  estuary: overSea(0.4, (canvas, horizon) => {
    const { width, height, mood } = canvas;
    const bank = (y: number, from: number, to: number, tint: string) =>
      `<path d="M${from} ${y}C${(from + to) / 2} ${y - 6} ${to - 10} ${y - 2} ${to} ${y + 1}C${to - 20} ${y + 5} ${(from + to) / 2} ${y + 4} ${from} ${y + 7}z" fill="${tint}"/>`;
    return (
      bank(horizon + 4, -5, width * 0.7, mood.land[1]) +
      bank(horizon + 13, width * 0.45, width + 30, mood.land[1]) +
      bank(height * 0.8, -10, width * 0.6, mood.land[2]) +
      dabs(canvas, 40, [0, height * 0.72, width * 0.42, height * 0.86], mood.leaves, [0.7, 5]) +
      boat(canvas, width * 0.74, horizon + 26, 22) +
      repeat(
        7,
        (index) =>
          `<path d="M${width * 0.3 + index * 5} ${horizon * 0.5 + (index % 3) * 4}q1.6 -2 3 0q1.6 -2 3 0" stroke="${mood.dark}" stroke-width="0.7" fill="none"/>`,
      )
    );
  }),
};
