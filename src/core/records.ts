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
