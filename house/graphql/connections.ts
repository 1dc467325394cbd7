/** A row of a paged list. Rows go by falling rank; of equal ranks the lesser id comes first. */
export type Row<Node> = { rank: number; id: string; node: Node };

const cursorOf = ({ rank, id }: Row<unknown>) => `${rank}:${id}`;

/** Whether a row follows a cursor: the row that it was made from may be gone by now. */
function follows({ rank, id }: Row<unknown>, cursor: string): boolean {
  const [cursorRank = '', ...rest] = cursor.split(':');
  const distance = Number(cursorRank) - rank;
  return distance > 0 || (distance === 0 && id > rest.join(':'));
}

/** One page of a list; an empty cursor or none means the first. */
export function pageOf<Node>(rows: Row<Node>[], take: number, after?: string | null) {
  const sorted = [...rows].sort(
    (one, other) => other.rank - one.rank || (one.id < other.id ? -1 : 1),
  );
  const rest = after ? sorted.filter((row) => follows(row, after)) : sorted;
  const page = rest.slice(0, Math.max(0, take));
  return {
    pageInfo: {
      startCursor: page[0] && cursorOf(page[0]),
      endCursor: page.length ? cursorOf(page.at(-1)!) : undefined,
      hasNextPage: rest.length > page.length,
      hasPreviousPage: rest.length < sorted.length,
    },
    edges: page.map((row) => ({ cursor: cursorOf(row), node: row.node })),
  };
}
