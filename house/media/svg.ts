/** Draws something so many times, each by its number. */
export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  rest = '',
) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${rest}/>`;
