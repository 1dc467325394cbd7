/*
 * Drives the announcer as a hook, with speech mocked, to see which standings are spoken.
 */
import { renderHook } from '@testing-library/react-native';
import { announceUrgent } from '@/platform/accessibility';
import { LotAnnouncer } from './LotAnnouncer';

jest.mock('@/platform/accessibility');

it('reads out a lead once, however often the line breaks, and its end', () => {
  jest.useFakeTimers();
  const { rerender } = renderHook(
    (standing: string) => LotAnnouncer({ standing, price: 500, currency: 'USD' }),
    { initialProps: '' },
  );
  jest.runAllTimers();
  // The empty strings are gaps. The price stays at 500, so only standings can be spoken; the last
  // lead counts as new because "Outbid" came between.
  for (const standing of ['Yours', '', 'Yours', '', 'Outbid', 'Yours']) rerender(standing);
  const said = jest.mocked(announceUrgent).mock.calls.map(([words]) => words);
  expect(said).toEqual(['Yours', 'Outbid', 'Yours']);
  jest.useRealTimers();
});
