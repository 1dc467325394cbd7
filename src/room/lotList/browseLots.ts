import { biddingInteractionType } from '@/analytics/labels';
import type { Auction, Lot, Session } from '@/api/auction';
import { hasMultipleSessions } from '@/auction/sessionUtils';

/** A withdrawn lot is nobody's business but theirs who have bid on it. */
const isListed = ({ withdrawn, bidPlaced }: Lot) => !withdrawn || bidPlaced;

export const maybeFilterWithdrawnLots = (lots: readonly Lot[]): Lot[] => lots.filter(isListed);

type BrowseLotsEntry =
  { key: string; session: Session; lot?: undefined } | { key: string; lot: Lot };

/** The list as it is drawn: the lots of a sale, under the names of its sessions if it has several. */
export function getEntries(
  { sessions }: Pick<Auction, 'sessions'>,
  collapsed: ReadonlySet<number>,
): BrowseLotsEntry[] {
  const entriesOf = ({ lots }: Session) =>
    maybeFilterWithdrawnLots(lots).map((lot) => ({ key: lot.lotId, lot }));
  if (!hasMultipleSessions(sessions)) return sessions.flatMap(entriesOf);
  return sessions.flatMap((session) => [
    { key: `Session ${session.id}`, session },
    ...(collapsed.has(session.id) ? [] : entriesOf(session)),
  ]);
}

/**
 * The entries that stay in sight however far the list is scrolled: the lot that is being sold, or else
 * what the list begins with; of several sessions, each its own name.
 */
export function getPinnedIndices(entries: readonly BrowseLotsEntry[]): number[] {
  const openLot = entries.findIndex(({ lot }) => lot?.state === 'Opened');
  if (openLot >= 0) return [openLot];
  const heads = entries.flatMap(({ lot }, index) => (lot ? [] : [index]));
  return heads.length > 0 ? heads : [0];
}

const { ClickClosedLot, ClickCurrentLot, ClickUpcomingLot } = biddingInteractionType;

/** What analytics call a tap on a lot. */
export const interactionOf: Partial<
  Record<Lot['state'], typeof ClickClosedLot | typeof ClickCurrentLot | typeof ClickUpcomingLot>
> = {
  Closed: ClickClosedLot,
  Opened: ClickCurrentLot,
  ReOpenable: ClickUpcomingLot,
  Published: ClickUpcomingLot,
};
