import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import type { Lot } from '@/api/auction';
import { lotWith } from '@/auction/fixtures';
import { useOwnBid } from '@/auction/ownBids';
import { gapBegan } from '@/auction/sale';
import { connectionLost } from '@/core/connectionLost';
import * as errorReporting from '@/core/errors/errorReporting';
import { failure, success } from '@/core/result';
import { isSame } from '@/core/stores/isSame';
import * as graphqlClient from '@/session/graphqlClient';
import { usePolledBid } from './usePolledBid';

let mockIsInView = true;
jest.mock('@/ui/layers/pageInView', () => ({ useIsInView: () => mockIsInView }));

jest.useFakeTimers();
const reported = jest.spyOn(errorReporting, 'logException').mockImplementation(() => {});
const asked = jest.spyOn(graphqlClient, 'runOperation');

const answer = (numberOfBids: number, bidState = 'Outbid') =>
  success({
    lotV2: {
      __typename: 'LotV2',
      id: 'lot',
      latestBid: { bid: { bidState } },
      bidState: { numberOfBids },
    },
  }) as never;

const follow = (lot: Lot) => renderHook((shown: Lot) => usePolledBid(shown), { initialProps: lot });
const wait = (time: number) => act(async () => jest.advanceTimersByTimeAsync(time));

beforeEach(() => {
  asked.mockReset().mockResolvedValue(answer(1));
  reported.mockClear();
});

test('a lot is asked about once, however many components show it', async () => {
  const pages = [follow(lotWith()), follow(lotWith())];
  await wait(200);
  expect(asked).toHaveBeenCalledTimes(1);
  pages.push(follow(lotWith()));
  for (const { result } of pages) expect(result.current.lotV2BidState?.numberOfBids).toBe(1);
  await wait(3000);
  expect(asked).toHaveBeenCalledTimes(2);
  pages.forEach(({ unmount }) => unmount());
  await wait(9000);
  expect(asked).toHaveBeenCalledTimes(2);
});

test('a screen that another covers asks for nothing until it is back', async () => {
  const { rerender, unmount } = follow(lotWith());
  await wait(200);
  mockIsInView = false;
  rerender(lotWith());
  await wait(9000);
  expect(asked).toHaveBeenCalledTimes(1);
  mockIsInView = true;
  rerender(lotWith());
  await wait(200);
  expect(asked).toHaveBeenCalledTimes(2);
  unmount();
});

test('an answer counts until the sale tells something newer of the bidding', async () => {
  const { result, rerender, unmount } = follow(lotWith());
  await wait(200);
  rerender(lotWith({ title: 'Another title' }));
  expect(result.current.lotV2BidState).toBeDefined();
  rerender(lotWith({ currentBid: 900 }));
  expect(result.current).toEqual({});
  await wait(3000);
  expect(result.current.lotV2BidState).toBeDefined();
  unmount();
});

test('later answers tell all pages how the client stands, also when the clock was set back', async () => {
  const { unmount } = follow(lotWith({ lotId: 'clock' }));
  await wait(200);
  jest.setSystemTime(Date.now() - 3_600_000);
  asked.mockResolvedValue(answer(2));
  await wait(3000);
  const { result } = renderHook(() => useOwnBid('clock'));
  expect(result.current?.numberOfBids).toBe(2);
  unmount();
});

test('through an outage one lot asks for all, ever more rarely, and reports it once', async () => {
  asked.mockResolvedValue(failure(connectionLost()));
  const rows = ['one', 'two', 'three'].map((lotId) => follow(lotWith({ lotId })));
  await wait(60_000);
  expect(asked.mock.calls.length).toBeLessThan(3 + 7);
  expect(reported).toHaveBeenCalledTimes(1);
  // Another takes over from a lot that went out of sight, and all go on once there is an answer.
  rows.shift()?.unmount();
  await wait(60_000);
  asked.mockResolvedValue(answer(1));
  await wait(33_000);
  for (const { result } of rows) expect(result.current.lotV2BidState?.numberOfBids).toBe(1);
  rows.forEach(({ unmount }) => unmount());
});

const comeBack = () =>
  jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listener]) => listener('active'));

test.each([
  ['the client was away', comeBack],
  ['a sale’s room was cut off', () => gapBegan.emit()],
])('once %s each lot waits for its own next answer before it claims a lead', async (_, cutOff) => {
  const answers: (() => void)[] = [];
  const askSlowly = () =>
    asked.mockImplementation(
      () => new Promise((resolve) => answers.push(() => resolve(answer(1, 'CurrentBid')))),
    );
  asked.mockResolvedValue(answer(1, 'CurrentBid'));
  const rows = ['one', 'two', 'three'].map((lotId) => follow(lotWith({ lotId })));
  const leads = () => rows.map(({ result }) => result.current.isLeadTold);
  await wait(200);
  expect(leads()).toEqual([true, true, true]);
  askSlowly();
  await wait(3000);
  act(() => void cutOff());
  expect(leads()).toEqual([false, false, false]);
  // These were asked for before.
  answers.splice(0).forEach((tell) => tell());
  await wait(3000);
  expect(leads()).toEqual([false, false, false]);
  answers[0]!();
  await wait(0);
  expect(leads()).toEqual([true, false, false]);
  rows.forEach(({ unmount }) => unmount());
});

test('a lot that the house can’t look up keeps no other from asking', async () => {
  asked.mockImplementation(async (_, variables) =>
    isSame(variables, { lotId: 'one' })
      ? failure(new Error('GraphQL error: Out of order'))
      : answer(1),
  );
  const rows = ['one', 'two'].map((lotId) => follow(lotWith({ lotId })));
  await wait(9000);
  expect(rows[1]?.result.current.lotV2BidState?.numberOfBids).toBe(1);
  rows.forEach(({ unmount }) => unmount());
});
