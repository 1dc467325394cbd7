import { makers } from '../seed/makers';
import { slugify } from '../addresses';
import type { Random } from '../seed/random';
import type { Stand } from './studio/camera';
import type { Thing } from './studio/surfaces';

/** What is known of a lot before it is made. */
export type Brief = {
  random: Random;
  /** The lot's title in small letters, with "-" between the words. */
  title: string;
  /** Height for a breadth of 1, where the lot has measures. */
  ratio?: number;
  /** Pixels that the whole picture is wide, for textures as fine as can be seen. */
  pixels: number;
};

/** What stands before the camera. */
export type Exhibit = {
  thing: Thing;
  /** Where it is shown: standing on a table, lying on it, or hanging on a wall. */
  place: 'standing' | 'lying' | 'hanging';
  stand?: Stand;
  /** The best square of what hangs, without its frame: its side, and how high its middle is. */
  detail?: readonly [number, number];
  /** What one would look at closely: parts of its breadth, height and depth from its lowest corner. */
  focus?: readonly [number, number, number?];
  /** Its greater measure in metres, for rooms; what isn't furniture stands on some there. */
  metres?: number;
  isFurniture?: boolean;
};

export type Maker = (brief: Brief) => Exhibit | Promise<Exhibit>;

/** The entry that the title names, or any. */
export function told<Value>({ title, random }: Brief, table: Record<string, Value>): Value {
  const key = Object.keys(table).find((words) => title.includes(words));
  return table[key ?? random.pick(Object.keys(table))]!;
}

const makerNames = Object.values(makers)
  .flat()
  .map((name) => [slugify(name), name] as const);

/** The maker whose name stands in the title. */
export const makerOf = ({ title }: Brief) => makerNames.find(([slug]) => title.includes(slug))?.[1];
