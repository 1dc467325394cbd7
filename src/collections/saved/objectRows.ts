import type { SavedObject } from '@/api/savedObjects';
import { getAuctionDisplayState } from '@/catalogue/auctionCards/auctionDates';
import { inRows } from '@/utils';

/** What the grid of saved objects draws one below the other. */
export type ObjectRow =
  | { kind: 'title'; key: string; state: string }
  | { kind: 'objects'; key: string; objects: SavedObject[] }
  | { kind: 'divider'; key: string };

const keyOf = (object: SavedObject) => ('lotId' in object ? object.lotId : object.retailItemId);

const rowsOf = (objects: readonly SavedObject[], columns: number): ObjectRow[] =>
  inRows(objects, columns).map((row) => ({ kind: 'objects', key: keyOf(row[0]!), objects: row }));

/** What a lot's sale counts as: lots of sales that are over never come here. */
function stateOf(object: SavedObject): string {
  if (!('auction' in object)) return '';
  const { state, type, dates } = object.auction;
  const end = dates && 'startsToClose' in dates ? dates.startsToClose : undefined;
  return getAuctionDisplayState(state, end, type);
}

/**
 * Rows of as many objects as there are columns. Upcoming lots stand under what their sales do at the
 * moment, in the order in which that first occurs.
 */
export function objectRows(
  objects: readonly SavedObject[],
  columns: number,
  areUpcoming: boolean,
): ObjectRow[] {
  if (!areUpcoming) return rowsOf(objects, columns);
  const sections = new Map<string, SavedObject[]>();
  for (const object of objects) {
    const state = stateOf(object);
    sections.set(state, [...(sections.get(state) ?? []), object]);
  }
  return [...sections].flatMap(([state, members]) => [
    { kind: 'title', key: `title ${state}`, state },
    ...rowsOf(members, columns),
    { kind: 'divider', key: `end ${state}` },
  ]);
}
