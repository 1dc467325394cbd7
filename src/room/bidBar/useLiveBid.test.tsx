import { act, renderHook } from '@testing-library/react-native';
import type { Lot } from '@/api/auction';
import { lotWith } from '@/auction/fixtures';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import * as errorReporting from '@/core/errors/errorReporting';
import { failure, success } from '@/core/result';
import * as graphqlClient from '@/session/graphqlClient';
import { saleWith } from '../fixture';
import { useLiveBid } from './useLiveBid';

jest.useFakeTimers();
const fetched = jest
  .spyOn(LiveAuctionStore, 'fetchAuction')
  .mockResolvedValue(failure(new Error()));
const reconnected = jest.spyOn(LiveAuctionStore, 'reconnect').mockReturnValue();
const reported = jest.spyOn(errorReporting, 'captureException').mockImplementation(() => {});
const asked = jest.spyOn(graphqlClient, 'runOperation');

type Answer = Awaited<ReturnType<typeof graphqlClient.runOperation>>;
const placed = (result: string) => success({ placeOnlineBid: result }) as Answer;
const refused = (message: string) => failure(new Error(message)) as Answer;

let answer: (answer: Answer) => Promise<void>;

beforeEach(() => {
  asked.mockReset().mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = (value) => act(async () => resolve(value as never));
      }),
  );
  reported.mockClear();
  fetched.mockClear();
});

function room(facts: Partial<Lot> = {}, isRestricted = false) {
  const heard = { onRestricted: jest.fn(), onError: jest.fn(), onBidPlaced: jest.fn() };
  const lot = (more: Partial<Lot> = {}) =>
    lotWith({ state: 'Opened', currentBid: 1000, ...facts, ...more });
  const { result, rerender } = renderHook(
    (shown: Lot) => useLiveBid(saleWith(), shown, { isRestricted, ...heard }),
    { initialProps: lot() },
  );
  return {
    ...heard,
    bid: result,
    show: (more: Partial<Lot>) => rerender(lot(more)),
    press: () => act(() => result.current.press()),
    release: () => act(() => result.current.release()),
    wait: (time: number) => act(() => jest.advanceTimersByTime(time)),
  };
}

const amounts = () =>
  asked.mock.calls.map(([, variables]) => (variables as { amount: number }).amount);

const yours = {
  leader: { __typename: 'LotLeader', highBid: 1100 },
  effectOnUser: 'HighBidWithYou',
} as const;

it('bids after a full hold, and nothing after a shorter one', () => {
  const { bid, press, release, wait } = room();
  press();
  wait(299);
  release();
  wait(1000);
  expect(bid.current.phase).toBe('idle');
  expect(asked).not.toHaveBeenCalled();
  press();
  wait(300);
  expect(amounts()).toEqual([1100]);
  expect(bid.current.phase).toBe('sent');
  press();
  wait(300);
  expect(amounts()).toEqual([1100]);
});

it('bids the amount that was shown when the finger went down', () => {
  const { bid, show, press, wait } = room();
  press();
  wait(100);
  show({ currentBid: 1500 });
  expect(bid.current.amount).toBe(1100);
  wait(200);
  expect(amounts()).toEqual([1100]);
});

it('drops a hold when the lead changes', () => {
  const { bid, show, press, wait } = room(yours, false);
  show({ leader: undefined, effectOnUser: 'NoEffect' });
  press();
  wait(100);
  show({ ...yours, currentBid: 1100 });
  wait(1000);
  expect(asked).not.toHaveBeenCalled();
  expect(bid.current.phase).toBe('withYou');
});

it.each([yours, { state: 'Closed' } as const])(
  'drops a hold when the sale has moved on but the room is still to be drawn: %j',
  (facts) => {
    const { bid, press, wait } = room();
    const lots = [lotWith({ state: 'Opened', ...facts })];
    const known = jest.spyOn(LiveAuctionStore, 'getAuction').mockReturnValue(saleWith({ lots }));
    press();
    wait(300);
    known.mockRestore();
    expect(asked).not.toHaveBeenCalled();
    expect(bid.current.phase).toBe('idle');
  },
);

it('shows the bid as the user’s only when the room has told it', async () => {
  const { bid, show, press, release, wait, onBidPlaced } = room();
  press();
  wait(300);
  release();
  await answer(placed('BidWithYou'));
  expect(onBidPlaced).toHaveBeenCalledWith('bid is with you', 1100);
  expect(bid.current).toMatchObject({ phase: 'sent', amount: 1100 });
  show({ ...yours, currentBid: 1100 });
  expect(bid.current).toMatchObject({ phase: 'withYou', amount: 1100 });
  show({ currentBid: 1200 });
  expect(bid.current).toMatchObject({ phase: 'idle', amount: 1300 });
});

it('asks the house when the room keeps silent about a bid that was taken', async () => {
  const { bid, press, wait } = room();
  press();
  wait(300);
  await answer(placed('BidWithYou'));
  expect(fetched).not.toHaveBeenCalled();
  await act(async () => jest.advanceTimersByTime(2000));
  expect(fetched).toHaveBeenCalledTimes(1);
  expect(reconnected).toHaveBeenCalledTimes(1);
  expect(bid.current.phase).toBe('idle');
});

it('is free again when the user was outbid before the answer came', async () => {
  const { bid, show, press, wait } = room();
  press();
  wait(300);
  show({ currentBid: 1200 });
  await answer(placed('BidWithYou'));
  expect(bid.current).toMatchObject({ phase: 'idle', amount: 1300 });
});

it.each([
  [placed('BidAgainstYou'), 'bid too low', undefined],
  [placed('BidBelowHighBid'), 'bid too low', undefined],
  [placed('SomethingNew'), 'bid too low', undefined],
  [placed('BidBelowCurrentBid'), 'bid too low', 'justMissed'],
  [placed('BidOffIncrement'), 'bid too low', 'notProcessed'],
  [refused('GraphQL error: Bid does not match bid ask'), 'connection error', 'justMissed'],
  [
    refused('GraphQL error: User is not allowed to online bid in auction a'),
    'connection error',
    'notAllowed',
  ],
  [refused('Network request failed'), 'connection error', 'notProcessed'],
])('tells what came of a bid: %j', async (result, outcome, error) => {
  const { bid, press, wait, onError, onBidPlaced } = room();
  press();
  wait(300);
  await answer(result);
  expect(onBidPlaced.mock.calls).toEqual([[outcome, 1100]]);
  expect(onError.mock.calls).toEqual(error ? [[error]] : []);
  expect(bid.current.phase).toBe('idle');
  expect(reported).toHaveBeenCalledTimes(result.ok || error !== 'notProcessed' ? 0 : 1);
});

it('sends nothing for a user whose registration waits', () => {
  const { press, wait, onRestricted } = room({}, true);
  press();
  wait(300);
  expect(onRestricted).toHaveBeenCalledTimes(1);
  expect(asked).not.toHaveBeenCalled();
});
