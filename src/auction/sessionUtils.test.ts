/*
 * Checks the wording of session titles and lot ranges, and that a lot counts as live only through
 * the session its id points to.
 */
import { getLotRangeString, getSessionTitle, isLotInLiveSession } from './sessionUtils';

const range = (fromLotNr: number, toLotNr: number) =>
  ({ __typename: 'LotsInSession', sessionId: 0, fromLotNr, toLotNr }) as const;

test('sessions are named by their title or number, and by their lots', () => {
  expect(getSessionTitle({ id: 2 })).toBe('Session 3');
  expect(getSessionTitle({ id: 2, sessionTitle: 'Evening' })).toBe('Evening');
  expect(getLotRangeString(range(12, 12))).toBe('Lot 12');
  expect(getLotRangeString(range(1, 40))).toBe('Lots 1 - 40');
  expect(getLotRangeString({ __typename: 'NoLotsInSession', sessionId: 0 })).toBeUndefined();
});

test('a lot without a session is in no live one', () => {
  const auction = { sessions: [{ id: 0, state: 'Open' as const }] };
  // Id 0 is falsy, so this fails if the lookup tests the id for truth instead of for undefined.
  expect(isLotInLiveSession(auction, { sessionId: 0 })).toBe(true);
  expect(isLotInLiveSession(auction, {})).toBe(false);
});
