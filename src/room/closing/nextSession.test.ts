import { moment } from '@/core/moment';
import { nextSessionString } from './nextSession';

it('tells when the next session begins', () => {
  const now = Date.parse('2026-03-05T09:00:00Z');
  jest.spyOn(moment.tz, 'guess').mockReturnValue('Asia/Singapore');
  const say = (sessionDate?: string) =>
    nextSessionString(
      {
        id: 1,
        sessionDate,
        lotNrRange: { __typename: 'LotsInSession', sessionId: 1, fromLotNr: 43, toLotNr: 90 },
      },
      now,
    );
  expect(say('2026-03-05T08:59:00Z')).toBe('Session 2 will begin shortly with lot 43.');
  expect(say()).toBe('Session 2 will begin shortly with lot 43.');
  expect(say('2026-03-05T10:30:00Z')).toBe('Session 2 will begin at 6:30 PM SGT with lot 43.');
  expect(say('2026-03-07T10:30:00Z')).toMatch(/ at MARCH 7, 6:30 PM SGT with /);
});
