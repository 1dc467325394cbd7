import { rect, repeat } from '../svg';
import { dabs, house, poplar, ridge, sky, tree, veil, water, type Canvas } from './nature';

type View = (canvas: Canvas) => string;

/** Sky, far hills, the subject, and the weather over it. */
const under =
  (level: number, subject: (canvas: Canvas, horizon: number, sun: number) => string): View =>
  (canvas) => {
    const horizon = canvas.height * (level + canvas.random.next() * 0.08);
    const { x, drawing } = sky(canvas, horizon);
    const [far, middle] = canvas.mood.land;
    return (
      drawing +
      ridge(canvas, horizon - 3, 5, far) +
      ridge(canvas, horizon + 2, 3, middle) +
      subject(canvas, horizon, x) +
      veil(canvas, horizon)
    );
  };

const meadow = (canvas: Canvas, top: number) => {
  const { width, height, mood } = canvas;
  const [, middle, near] = mood.land;
  return (
    ridge(canvas, top, 2, middle) +
    ridge(canvas, (top + height) / 2, 4, near) +
    dabs(
      canvas,
      90,
      [0, top + 3, width, height],
      [...mood.leaves, middle, near, mood.snow ? '#ffffff' : mood.light],
      [3, 0.9],
    )
  );
};

export const landscapes: Record<string, View> = {
  orchard: under(0.4, (canvas, horizon) => {
    const { width, height, mood, random } = canvas;
    const fruit = mood.snow || mood.isDark ? [] : ['#c4472f', '#d98a3a'];
    return (
      meadow(canvas, horizon + 5) +
      repeat(3, (row) =>
        repeat(4, (column) => {
          const size = 13 + row * 10;
          const x = width * ((column + 0.5) / 4) + (row % 2 ? 9 : -7) + random.between(-3, 3);
          const foot = horizon + 11 + (height - horizon) * 0.27 * row;
          return (
            tree(canvas, x, foot, size) +
            (fruit.length
              ? dabs(
                  canvas,
                  5,
                  [x - size * 0.4, foot - size * 1.1, x + size * 0.4, foot - size * 0.55],
                  fruit,
                  [0.8, 0.8],
                )
              : '')
          );
        }),
      )
    );
  }),
  quarry: under(0.42, (canvas, horizon) => {
    const { width, height, mood } = canvas;
    const [x, end] = [width * 0.6, horizon + 3];
    return (
      `<path d="M0 ${horizon - 12}L${width * 0.2} ${horizon - 22}L${width * 0.32} ${horizon - 14}L${width * 0.36} ${horizon + 8}H0z" fill="${mood.wall}"/><path d="M${width * 0.2} ${horizon - 22}L${width * 0.32} ${horizon - 14}L${width * 0.36} ${horizon + 8}L${width * 0.24} ${horizon + 6}z" fill="${mood.dark}" opacity="0.45"/>` +
      meadow(canvas, horizon + 5) +
      `<path d="M${x - 1} ${end}C${x + 12} ${horizon + 14} ${x - 22} ${horizon + 22} ${width * 0.3} ${height + 2}H${width * 0.72}C${x + 4} ${horizon + 26} ${x + 24} ${horizon + 14} ${x + 2} ${end}z" fill="${mood.snow ? '#d6dadc' : mood.light}"/>` +
      dabs(
        canvas,
        20,
        [width * 0.36, height * 0.72, width * 0.62, height],
        [mood.wall, mood.land[2]],
        [5, 0.7],
      ) +
      repeat(5, (index) =>
        poplar(canvas, width * 0.68 + index * 8, horizon + 8 + index * 4, 18 + index * 7),
      )
    );
  }),
  river: under(0.38, (canvas, horizon, sun) => {
    const { width, height, mood } = canvas;
    const bend = `M${width * 0.55} ${horizon + 4}C${width * 1.05} ${horizon + 10} ${width * 0.9} ${horizon + 18} ${width * 0.5} ${horizon + 22}S${width * 0.05} ${height * 0.8} ${width * 0.1} ${height + 2}H${width * 0.86}C${width * 0.7} ${height * 0.82} ${width * 1.15} ${horizon + 26} ${width * 1.1} ${horizon + 10}S${width * 0.7} ${horizon + 3} ${width * 0.55} ${horizon + 4}z`;
    return (
      meadow(canvas, horizon + 3) +
      `<clipPath id="river"><path d="${bend}"/></clipPath><path d="${bend}" fill="${mood.water[0]}"/><g clip-path="url(#river)">${water(canvas, [0, horizon + 3, width, height], sun)}</g>` +
      repeat(4, (index) =>
        poplar(canvas, width * 0.12 + index * 9, horizon + 10 + index, 24 + index * 3),
      ) +
      tree(canvas, width * 0.9, horizon + 10, 18) +
      dabs(canvas, 24, [0, height * 0.82, width * 0.16, height], mood.leaves, [1, 5])
    );
  }),
  birches: under(0.46, (canvas, horizon) => {
    const { width, height, mood, random } = canvas;
    const trunk = (index: number) => {
      const part = (index * 0.37 + 0.13) % 1;
      const near = 0.35 + 0.65 * ((index * 0.61) % 1);
      const x = part * width;
      const foot = horizon + 8 + (height - horizon - 10) * near;
      const thick = 1.2 + near * 2.6;
      const lean = (random.next() - 0.5) * 7;
      const bark = repeat(9, () => {
        const y = random.next() * foot;
        return rect(
          x + lean * (1 - y / foot) - thick * 0.5,
          y,
          thick * (0.4 + random.next() * 0.4),
          0.9,
          mood.dark,
        );
      });
      return `<path d="M${x + lean} -2L${x} ${foot}" stroke="${mood.isDark ? '#8c9cb4' : '#f3efe4'}" stroke-width="${thick}"/><path d="M${x + lean + thick * 0.32} -2L${x + thick * 0.32} ${foot}" stroke="${mood.dark}" stroke-width="${thick * 0.3}" opacity="0.5"/>${bark}`;
    };
    return (
      dabs(
        canvas,
        40,
        [0, horizon - 10, width, horizon + 4],
        [mood.dark, mood.leaves[0]!, mood.land[0]],
        [5, 6],
      ) +
      meadow(canvas, horizon + 5) +
      repeat(11, trunk) +
      dabs(
        canvas,
        90,
        [0, 0, width, horizon * 0.75],
        mood.snow ? mood.leaves : [...mood.leaves, '#d9b04a'],
        [2.4, 1.6],
      )
    );
  }),
  terrace: under(0.4, (canvas, horizon, sun) => {
    const { width, height, mood } = canvas;
    const rail = height * 0.66;
    return (
      rect(0, horizon, width, height, mood.water[0]) +
      water(canvas, [0, horizon, width, rail], sun) +
      ridge(canvas, rail + 8, 0.5, mood.snow ? '#f1f2f1' : mood.wall) +
      dabs(canvas, 30, [0, rail + 10, width, height], [mood.wall, mood.light, mood.roof], [6, 1]) +
      repeat(
        12,
        (index) =>
          `<path d="M${(index + 0.5) * (width / 12)} ${rail + 9}c-3 -5 -1 -6 0 -10c1 4 3 5 0 10z" fill="${mood.light}" stroke="${mood.dark}" stroke-width="0.5"/>`,
      ) +
      rect(0, rail - 3.4, width, 3, mood.light) +
      rect(0, rail + 8, width, 2, mood.dark, 'opacity="0.35"') +
      tree(canvas, width * 0.12, rail + 12, 44) +
      rect(width * 0.78, rail + 6, 10, 10, mood.roof) +
      dabs(
        canvas,
        34,
        [width * 0.74, rail - 9, width * 0.94, rail + 7],
        [...mood.leaves, '#c94f5a', '#e9a0a4'],
        [2, 1.6],
      )
    );
  }),
  rooftops: under(0.34, (canvas, horizon) => {
    const { width, height, mood, random } = canvas;
    return (
      rect(0, horizon + 4, width, height, mood.land[2]) +
      `<path d="M${width * 0.62} ${horizon + 14}v-26l4 -12 4 12v26z" fill="${mood.wall}"/><path d="M${width * 0.61} ${horizon - 11}l5 -15 5 15z" fill="${mood.roof}"/>` +
      repeat(
        4,
        (row) =>
          repeat(5, (column) =>
            house(
              canvas,
              (column - 0.3 + (row % 2) * 0.5) * (width / 4.2) + random.between(-4, 4),
              horizon + 14 + row * ((height - horizon) / 3.4),
              10 + row * 5,
            ),
          ) +
          dabs(
            canvas,
            12,
            [
              0,
              horizon + 14 + row * ((height - horizon) / 3.4),
              width,
              horizon + 19 + row * ((height - horizon) / 3.4),
            ],
            mood.leaves,
            [4, 2],
          ),
      )
    );
  }),
};
