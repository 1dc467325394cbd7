/** One line of `npm run bench`: a value set against something measured in the same run. */
export type Measurement = {
  name: string;
  value: number;
  unit: string;
  ratioTo: string;
  aim?: string;
};

export const median = (values: number[]): number =>
  [...values].sort((one, other) => one - other)[values.length >> 1] ?? NaN;
