/** One line of `npm run bench`: a value set against something measured in the same run. */
export type Measurement = {
  name: string;
  value: number;
  unit: string;
  ratioTo: string;
  aim?: string;
};
