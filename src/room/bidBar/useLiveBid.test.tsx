import { act, renderHook } from '@testing-library/react-native';
import type { Lot } from '@/api/auction';
import type { BidOutcome, Verdict } from '@/auction/bidRequests';
import { lotWith } from '@/auction/fixtures';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import * as errorReporting from '@/core/errors/errorReporting';
import { failure, success } from '@/core/result';
import { StringConstants } from '@/localisation/stringConstants';
import * as banners from '@/navigation/alertBanners/showAlertBanner';
import * as authService from '@/session/authService';
import { startNextSession } from '@/session/sessionCounter';
import { saleWith } from '../fixture';
import { useHold } from './useHold';
import { useLiveBid } from './useLiveBid';

jest.useFakeTimers();
const fetched = jest
  .spyOn(LiveAuctionStore, 'fetchAuction')
  .mockResolvedValue(success(saleWith({ lots: [lotWith()] })));
const reconnected = jest.spyOn(LiveAuctionStore, 'reconnect').mockReturnValue();
const reported = jest.spyOn(errorReporting, 'captureException').mockImplementation(() => {});
const asked = jest.spyOn(LiveAuctionStore, 'placeBid');

const judged = (result: Verdict, kind: 'taken' | 'notTaken' = 'taken'): BidOutcome => ({
  kind,
  result,
});
const refused = (message: string): BidOutcome => ({ kind: 'refused', error: new Error(message) });

const unanswered = (message = 'Network request failed'): BidOutcome => ({
  kind: 'unknown',
  error: new Error(message),
  sent: { lotId: 'lot', amount: 1100, sentAt: performance.now(), earlier: [] },
});

/** So long a drawing is on its way to the eye. */
const frames = 40;
/** A hold whose end isn't heard by then bids. */
const untilSent = 350;

let answer: (outcome: BidOutcome) => Promise<void>;

beforeEach(() => {
  asked.mockReset().mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = (outcome) => act(async () => resolve(outcome));
      }),
  );
  reported.mockClear();
  fetched.mockClear();
  reconnected.mockClear();
});

function room(facts: Partial<Lot> = {}, isRestricted = false) {
  const heard = { onRestricted: jest.fn(), onTaken: jest.fn(), onError: jest.fn() };
  const lot = (more: Partial<Lot> = {}) =>
    lotWith({ state: 'Opened', currentBid: 1000, ...facts, ...more });
  const { result, rerender } = renderHook(
    (shown: Lot) => {
      const bid = useLiveBid(saleWith(), shown, { isRestricted, ...heard });
      return { ...bid, ...useHold(bid) };
    },
    { initialProps: lot() },
  );
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
  return {
    ...heard,
    bid: result,
    show: (more: Partial<Lot>) => rerender(lot(more)),
    /** When a press or a release is heard, it may have waited for so long. */
    press: (age = 0) => {
      // What nobody has seen yet can't be pressed.
      if (age === 0) wait(frames);
      act(() => result.current.press(performance.now() - age));
    },
    release: (age = 0) => act(() => result.current.release(performance.now() - age)),
    wait,
  };
}

const amounts = () => asked.mock.calls.map(([, { amount }]) => amount);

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
  release();
  expect(amounts()).toEqual([1100]);
  expect(bid.current.phase).toBe('sent');
  press();
  wait(untilSent);
  expect(amounts()).toEqual([1100]);
});

it('takes the next press at once after one that was too short', () => {
  const { press, release, wait } = room();
  press();
  wait(100);
  release();
  press(1);
  wait(untilSent);
  expect(amounts()).toEqual([1100]);
});

it('bids the amount that was in sight when the finger went down', () => {
  const { bid, show, press, wait } = room();
  press();
  wait(100);
  show({ currentBid: 1500 });
  expect(bid.current.amount).toBe(1100);
  wait(250);
  expect(amounts()).toEqual([1100]);
});

// The new price was drawn half a second ago.
it.each([
  ['before the change', 510, [1100]],
  ['once the new amount could be seen', 400, [1600]],
])('heard late, a press %s bids what was in sight when it was made', (_, age, sent) => {
  const { show, press, release, wait } = room();
  wait(500);
  show({ currentBid: 1500 });
  wait(500);
  press(age);
  release();
  expect(amounts()).toEqual(sent);
});

it('counts a hold by when it was made, not by when it is heard', () => {
  const { bid, press, release, wait } = room();
  wait(2000);
  press(1000);
  release(900);
  wait(2000);
  expect(amounts()).toEqual([]);
  press(1000);
  release(600);
  expect(amounts()).toEqual([1100]);
  expect(bid.current.phase).toBe('sent');
});

describe('frame by frame', () => {
  let frame: jest.SpiedFunction<typeof requestAnimationFrame>;
  beforeEach(() => void (frame = jest.spyOn(globalThis, 'requestAnimationFrame')));
  const after = (time: number) => (draw: FrameRequestCallback) => Number(setTimeout(draw, time, 0));
  afterEach(() => frame.mockRestore());

  it.each([
    ['where nothing is busy', 16, 325, 30],
    ['where frames are late', 500, 700, 600],
  ])('awaits the end of a short touch, which is heard late: %s', (_, first, heard, age) => {
    const { press, release, wait } = room();
    frame.mockImplementation(after(16)).mockImplementationOnce(after(first));
    press();
    wait(heard);
    release(age);
    wait(2000);
    expect(amounts()).toEqual([]);
  });

  it('bids all the same, if frames are always late', () => {
    const { press, wait } = room();
    frame.mockImplementation(after(60));
    press();
    wait(700);
    expect(amounts()).toEqual([1100]);
  });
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
    wait(untilSent);
    known.mockRestore();
    expect(asked).not.toHaveBeenCalled();
    expect(bid.current.phase).toBe('idle');
  },
);

it('shows the bid as the user’s only when the room has told it', async () => {
  const { bid, show, press, release, wait } = room();
  press();
  wait(untilSent);
  release();
  await answer(judged('BidWithYou'));
  expect(bid.current).toMatchObject({ phase: 'sent', amount: 1100 });
  show({ ...yours, currentBid: 1100 });
  expect(bid.current).toMatchObject({ phase: 'withYou', amount: 1100 });
  show({ currentBid: 1200 });
  expect(bid.current).toMatchObject({ phase: 'idle', amount: 1300 });
});

it.each(['BidWithYou', 'BidBelowCurrentBid'] as const)(
  'asks the house when the room keeps silent about the price after %s',
  async (result) => {
    const { bid, press, wait } = room();
    press();
    wait(untilSent);
    await answer(judged(result));
    expect(fetched).not.toHaveBeenCalled();
    await act(async () => jest.advanceTimersByTime(2000));
    expect(fetched).toHaveBeenCalledTimes(1);
    expect(reconnected).toHaveBeenCalledTimes(1);
    expect(bid.current.phase).toBe('idle');
  },
);

it('is free again when a whole hold and what came of it are drawn at once', () => {
  const { bid, show, press, wait } = room();
  wait(frames);
  act(() => {
    bid.current.press(performance.now());
    jest.advanceTimersByTime(untilSent);
    show({ ...yours, currentBid: 1100 });
  });
  expect(bid.current.phase).toBe('withYou');
  show({ currentBid: 1200 });
  press();
  wait(untilSent);
  expect(amounts()).toEqual([1100, 1300]);
});

it('is free again when the user was outbid before the answer came', async () => {
  const { bid, show, press, wait } = room();
  press();
  wait(untilSent);
  show({ currentBid: 1200 });
  await answer(judged('BidWithYou'));
  expect(bid.current).toMatchObject({ phase: 'idle', amount: 1300 });
});

it.each([
  [judged('BidAgainstYou'), undefined],
  [judged('BidBelowHighBid'), undefined],
  [judged('BidBelowCurrentBid', 'notTaken'), 'justMissed'],
  [judged('BidOffIncrement', 'notTaken'), 'notProcessed'],
  [refused('GraphQL error: Bid does not match bid ask'), 'justMissed'],
  [refused('GraphQL error: User is not allowed to online bid in auction a'), 'notAllowed'],
  [refused('GraphQL error: BidOnLot in state ClosedState'), 'notProcessed'],
  [refused('GraphQL error: Lot 3 must be in opened state'), 'notProcessed'],
  [refused('GraphQL error: Lot 3 is withdrawn'), 'notProcessed'],
  [unanswered('GraphQL error: Out of order'), 'notProcessed', true],
])('tells what came of a bid: %j', async (outcome, error, isReported = false) => {
  const { bid, show, press, wait, onTaken, onError } = room();
  press();
  wait(untilSent);
  show({ currentBid: 1100 });
  await answer(outcome);
  expect(onError.mock.calls).toEqual(error ? [[error]] : []);
  expect(onTaken.mock.calls).toEqual(error ? [] : [[1100]]);
  expect(bid.current.phase).toBe('idle');
  expect(reported).toHaveBeenCalledTimes(isReported ? 1 : 0);
});

it('calls no bid failed that the house holds, though answers are lost for some time', async () => {
  const { bid, press, wait, onTaken, onError } = room();
  const lost = failure(new Error());
  fetched
    .mockResolvedValueOnce(lost)
    .mockResolvedValueOnce(lost)
    .mockResolvedValueOnce(success(saleWith({ lots: [lotWith(yours)] })));
  press();
  wait(untilSent);
  await answer(unanswered());
  expect(bid.current.phase).toBe('sent');
  await act(async () => jest.advanceTimersByTimeAsync(9000));
  expect(bid.current.phase).toBe('idle');
  expect(onError).not.toHaveBeenCalled();
  expect(onTaken).toHaveBeenCalled();
  expect(reported).not.toHaveBeenCalled();
});

it('sends nothing for a user whose registration waits, and is free again', () => {
  const { bid, press, release, wait, onRestricted } = room({}, true);
  for (const count of [1, 2]) {
    press();
    wait(untilSent);
    release();
    expect(onRestricted).toHaveBeenCalledTimes(count);
    expect(bid.current.phase).toBe('idle');
  }
  expect(asked).not.toHaveBeenCalled();
});

it('whose session has ended by the time of the answer is asked to sign in, and told nothing else', async () => {
  const said = jest.spyOn(banners, 'showAlertBanner').mockReturnValue();
  jest.spyOn(authService, 'isLoggedIn').mockReturnValue(false);
  const { press, wait, onTaken, onError } = room();
  press();
  wait(untilSent);
  startNextSession();
  await answer(judged('BidWithYou'));
  expect(said.mock.calls).toEqual([
    [StringConstants.participationMessageLoggedOut(), expect.anything()],
  ]);
  expect([onTaken, onError].flatMap(({ mock }) => mock.calls)).toEqual([]);
});
