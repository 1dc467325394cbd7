/*
 * Checks how `objectRows` splits five lots into rows of two, once under titles for upcoming lots
 * and once as a plain grid.
 */
import type { SavedObject } from '@/api/savedObjects';
import { objectRows } from './objectRows';

const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

const lot = (lotId: string, type: 'Live' | 'Timed', state: 'Live' | 'Opened', hours = 0) =>
  ({
    __typename: 'LotCard',
    lotId,
    objects: [],
    auction: {
      auctionId: '1',
      type,
      state,
      dates:
        type === 'Live'
          ? { __typename: 'LiveAuctionDates', id: '1' }
          : { __typename: 'TimedAuctionDates', id: '1', startsToClose: inHours(hours) },
    },
  }) satisfies SavedObject;

it('puts upcoming lots under what their sales do, and all others side by side', () => {
  const lots = [
    lot('a', 'Live', 'Opened'),
    lot('b', 'Timed', 'Opened', 5),
    lot('c', 'Timed', 'Opened', 30),
    lot('d', 'Live', 'Live'),
    lot('e', 'Timed', 'Opened', 40),
  ];
  // Flattens rows to short strings: a title gives its state, a row of objects its joined ids, a
  // divider nothing.
  const shown = (areUpcoming: boolean) =>
    objectRows(lots, 2, areUpcoming).flatMap((row) => {
      if (row.kind === 'divider') return [];
      return row.kind === 'title'
        ? row.state
        : row.objects.map((each) => 'lotId' in each && each.lotId).join('');
    });
  // Lot a opens AcceptingBids, which c and e join with 30 and 40 hours left; b, with 5 hours, is
  // ClosingSoon. Titles keep the order a, b, d.
  expect(shown(true)).toEqual(['AcceptingBids', 'ac', 'e', 'ClosingSoon', 'b', 'Live', 'd']);
  expect(shown(false)).toEqual(['ab', 'cd', 'e']);
});
