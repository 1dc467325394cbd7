import { success } from '@/core/result';
import { readSavedAuctions } from './readSaved';
import { readToLastUpcoming, shouldFilterAuction } from './useRegisteredAndSavedAuctions';

jest.mock('./readSaved', () => ({ readSavedAuctions: jest.fn() }));

const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();

it.each([
  ['Closed', hoursAgo(47.9), false],
  ['Closed', hoursAgo(48.1), true],
  ['Closed', undefined, false],
  ['Closed', 'some day', false],
  ['Closing', hoursAgo(99), false],
])('a sale in state %s that closed at %s is left out: %s', (state, closed, expected) =>
  expect(shouldFilterAuction({ state, dates: { closed } })).toBe(expected),
);

it('finds the sales to come behind those that are over, and asks no further', async () => {
  const pages = [['Closed', 'Closed'], ['Closed', 'Opened'], ['Closed']];
  jest.mocked(readSavedAuctions).mockImplementation((_, cursor = '0') => {
    const items = pages[Number(cursor)]!.map((state) => ({ state }) as never);
    return Promise.resolve(
      success({ items, next: String(Number(cursor) + 1), facts: { upcoming: 1 } }),
    );
  });
  expect(await readToLastUpcoming()).toMatchObject({ value: { items: { length: 4 } } });
});
