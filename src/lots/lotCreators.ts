import type { LotObject } from '@/api/auction';

type Creations = readonly Pick<LotObject, 'object'>[];

/** All creators of a lot's objects in one line, after the lot's own prefix. */
export function extractLotCreators(
  objects: Creations,
  prefix?: string,
  separator = ' | ',
): string | undefined {
  const creators = objects
    .flatMap(({ object }) => object.creators.map(({ creator }) => creator))
    .sort((one, other) => one.id - other.id);
  const names = [...new Set(creators.map(({ creator }) => creator.displayName))].join(separator);
  return names && (prefix ? `${prefix} ${names}` : names);
}

/** Nothing in sales that name the creators in their lots' titles. */
export const getLotCreators = (
  { objects, creatorPrefix }: { objects?: Creations; creatorPrefix?: string },
  useCreatorSplit: boolean | undefined,
): string | undefined =>
  (useCreatorSplit && extractLotCreators(objects ?? [], creatorPrefix)) || undefined;

/** What names a lot, in one line or two: its creators come before its title. */
export const getTitleLines = (
  { title = '', subtitle }: { title?: string; subtitle?: string },
  creators: string | undefined,
): [primary: string, secondary?: string] => (creators ? [creators, title] : [title, subtitle]);

export const getFirstObjectCreatorNames = (
  [first]: readonly { creators: readonly { displayName: string }[] }[],
  separator = ', ',
): string | null => first?.creators.map(({ displayName }) => displayName).join(separator) || null;
