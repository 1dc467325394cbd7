/** The steps that lead to a field of an answer. */
export type Path = readonly (string | number)[];

type Json = Record<string | number, unknown>;

const anywhere: Path = [];

function holeAt(answer: unknown, path: Path): Path | undefined {
  let value = answer;
  for (const [length, step] of path.entries()) {
    if (value === null || value === undefined) return path.slice(0, length);
    // Fields that are empty can be left out, but not the answer's own, nor the entry of a list.
    const canBeLeftOut = length > 0 && !Array.isArray(value);
    value = (value as Json)[step];
    if (value === undefined && !canBeLeftOut) return anywhere;
  }
  // An error beside a value takes nothing away.
  return value === null || value === undefined || path.length === 0 ? path : undefined;
}

const pathOf = (error: unknown): Path => {
  const path = (error as { path?: unknown } | null)?.path;
  return Array.isArray(path) ? path : anywhere;
};

/**
 * What the house could not tell: the first null on the way to each error of an answer. An error without a
 * path, or with one that leads nowhere, gives the empty path: any null may be its.
 */
export function findHoles(answer: unknown, errors: readonly unknown[]): Path[] {
  const holes = errors
    .map((error) => holeAt(answer, pathOf(error)))
    .filter((hole) => hole !== undefined);
  return [...new Map(holes.map((hole) => [hole.join('.'), hole])).values()];
}
