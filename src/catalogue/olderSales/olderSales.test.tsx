import { act, render, renderHook, screen } from '@testing-library/react-native';
import { api } from '@/session/globalStore/webServices';
import { ExhibitionTimes } from './ExhibitionTimes';
import { RegisterPanelPure } from './RegisterPanel';
import { useOlderLot } from './useOlderLot';

it.each([
  [29, {}, 'WATCH'],
  [31, {}, 'CALL TO REGISTER'],
  [29, { hdStreamId: undefined }, 'CALL TO REGISTER'],
  [-60, { past: true }, 'CALL TO REGISTER'],
  [-60, { eventStatusPath: 'CLS' }, 'REGISTRATION CLOSED'],
])('offers, %i minutes before the start of a sale with %j: %s', (minutes, sale, title) => {
  const startDate = Date.now() + minutes * 60_000;
  render(<RegisterPanelPure auction={{ hdStreamId: 'S1', startDate, ...sale }} eventName="lot" />);
  expect(screen.getByText(title)).toBeTruthy();
});

it('puts exhibition times under their places, as the clocks there show them', () => {
  const on = (location: string, day: number) => ({
    location,
    startDateDisplay: `2014-05-1${day}T10:00:00`,
    endDateDisplay: `2014-05-1${day}T17:00:00`,
  });
  render(<ExhibitionTimes exhibitions={[on('London', 1), on('Paris', 2), on('London', 3)]} />);
  const texts = screen.getAllByText(/^(London|Paris|\w{3}, .*|\| .*)$/);
  expect(texts.map(({ props }) => props.children)).toEqual([
    'London',
    ...['SUN, 11 MAY 14', '|  10:00 AM - 05:00 PM', 'TUE, 13 MAY 14', '|  10:00 AM - 05:00 PM'],
    'Paris',
    ...['MON, 12 MAY 14', '|  10:00 AM - 05:00 PM'],
  ]);
});

it('keeps each lot that is opened by its address on its own page, and can ask for one again', async () => {
  const fetchLot = jest
    .spyOn(api, 'fetchLot')
    .mockImplementation(async (title) => ({ lots: [{ title }] }));
  const open = (reference: string) => renderHook(() => useOlderLot({ reference, index: 0 })).result;
  const below = open('/lot.1.html');
  await act(async () => {});
  fetchLot.mockResolvedValueOnce(undefined);
  const above = open('/lot.2.html');
  await act(async () => {});
  expect(above.current).toMatchObject({ lot: undefined, isLoading: false });
  await act(async () => above.current.retry());
  expect([below, above].map(({ current }) => current.lot?.title)).toEqual([
    '/lot.1.html',
    '/lot.2.html',
  ]);
});
