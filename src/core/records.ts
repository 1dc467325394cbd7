export type AnyRecord = Record<string, unknown>;

/** A record that is not a list. */
export const isObject = (value: unknown): value is AnyRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A copy of the first record with the second merged in, record by record; lists are replaced. */
export function mergeDeep<First extends object, Second extends object>(
  first: First,
  second: Second,
): First & Second {
  const merged = Object.entries(second).map(([key, value]) => {
    const known = (first as AnyRecord)[key];
    return [key, isObject(known) && isObject(value) ? mergeDeep(known, value) : value];
  });
  return { ...first, ...Object.fromEntries(merged) };
}

export const mergeObjectsDeepFromArray = (records: object[]): object =>
  records.reduce((merged, record) => mergeDeep(merged, record), {});

export const mergeArrays = <Item>(first: Item[], second?: Item[], replace = false): Item[] =>
  second ? (replace ? second : [...first, ...second]) : first;

export const range = (length: number): number[] => Array.from({ length }, (_, index) => index);

/** What comes again keeps its first place, as it was told last. */
export const onceEach = <Item>(items: readonly Item[], idOf: (item: Item) => string): Item[] => [
  ...new Map(items.map((item) => [idOf(item), item])).values(),
];

/** As many things side by side as there are columns. */
export const inRows = <Item>(items: readonly Item[], columns: number): Item[][] =>
  range(Math.ceil(items.length / columns)).map((row) =>
    items.slice(row * columns, (row + 1) * columns),
  );

export const getPropertyIfExists = (record: unknown, path: (string | number)[]): unknown =>
  path.reduce<unknown>(
    (value, key) =>
      typeof value === 'object' && value !== null
        ? (value as Record<string | number, unknown>)[key]
        : undefined,
    record,
  );

/** The value at a path such as "auction.lots.0.title". */
export const getValueOrUndefined = (record: unknown, path: string): unknown =>
  path ? getPropertyIfExists(record, path.split('.')) : undefined;

export const getValueOrDefault = <Value>(
  record: unknown,
  path: string,
  otherwise: Value,
): unknown => getValueOrUndefined(record, path) || otherwise;

/** Whether every key in turn leads, one level after another, to a value that counts as true. */
export const objHasKeys = (record: unknown, keys: string[]): boolean =>
  keys.every((_, index) => getPropertyIfExists(record, keys.slice(0, index + 1)));

/** Whether two records, or two absent ones, hold the same values under the same names. */
export function isSameRecord(one: object | undefined, other: object | undefined): boolean {
  if (!one || !other) return one === other;
  const values = Object.entries(one);
  return (
    values.length === Object.keys(other).length &&
    values.every(([name, value]) => Object.is(value, (other as AnyRecord)[name]))
  );
}
