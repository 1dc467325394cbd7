import { act, renderHook } from '@testing-library/react-native';
import type { Auction } from '@/api/auction';
import type { Registration } from '@/auction/enrolment';
import { auctionWith, lotWith } from '@/auction/fixtures';
import * as errorReporting from '@/core/errors/errorReporting';
import { failure, success, type Result } from '@/core/result';
import { StringConstants } from '@/localisation/stringConstants';
import * as banners from '@/navigation/alertBanners/showAlertBanner';
import * as AppNavigation from '@/navigation/commands';
import type { BidAttempt } from './bidAttempt';
import * as placing from './placeLotBid';
import type { BidNotice } from './placeLotBid';
import { saleStores } from './saleStores';
import { useBidAttempt } from './useBidAttempt';
import * as gates from './validateUser';

jest.useFakeTimers();
jest.mock('@/navigation/commands');
jest.mock('@/analytics/screenAnalytics');
jest.spyOn(errorReporting, 'captureExceptionWithErrorMessage').mockReturnValue();
const shown = jest.spyOn(banners, 'showAlertBanner').mockReturnValue();
const placed = jest.spyOn(placing, 'placeLotBid');
const explained = jest.spyOn(gates, 'explainRefusal');
const store = saleStores.Timed;
const known = jest.spyOn(store, 'getAuction');
const fetched = jest.spyOn(store, 'fetchAuction');
const enrolled = jest.spyOn(store, 'enrollInAuction');

const sale = auctionWith({ paddleId: undefined });
const approved = success<Registration>({ status: 'Approved', reviewReason: 'Unknown' });
const bidder = { accountId: '4001', isAgentBidder: false };

beforeEach(() => {
  jest.clearAllMocks();
  known.mockReturnValue(sale);
  fetched.mockResolvedValue(success(sale));
  enrolled.mockResolvedValue(approved);
  placed.mockResolvedValue({ kind: 'placed' });
  explained.mockResolvedValue(false);
});

function open() {
  const heard = {
    onRefused: jest.fn(),
    onFinished: jest.fn(),
    onLotWithdrawnCTAPressed: jest.fn(),
  };
  const { result, unmount } = renderHook(() =>
    useBidAttempt({
      componentId: 'Component1',
      componentName: 'ConfirmBid',
      auction: sale,
      lot: lotWith(),
      maxBid: 700,
      nextBid: 500,
      ...heard,
    }),
  );
  return {
    ...heard,
    result,
    unmount,
    press: (who = bidder) => act(() => result.current.confirm(who)),
    stage: () => result.current.attempt.stage,
  };
}

test('two fast presses register once and bid once; the button is free again after the success screen', async () => {
  const { result, stage } = open();
  await act(async () => {
    void result.current.confirm(bidder);
    await result.current.confirm(bidder);
  });
  expect(enrolled).toHaveBeenCalledTimes(1);
  expect(placed).toHaveBeenCalledTimes(1);
  expect(placed.mock.calls[0]?.[1]).toMatchObject({ lotId: 'lot', amount: 700 });
  expect(AppNavigation.navigateToModal).toHaveBeenCalledTimes(1);
  expect(stage()).toBe('done');
  act(() => jest.advanceTimersByTime(2000));
  expect(stage()).toBe('idle');
});

test.each<[registration: Result<Registration, string>, stage: string, bids: number]>([
  [success({ status: 'Approved', reviewReason: 'Unknown' }), 'done', 1],
  [success({ status: 'InReview', reviewReason: 'Unknown' }), 'refused', 0],
  [success({ status: 'Pending', reviewReason: 'IdAgentException' }), 'refused', 0],
  [success({ status: 'None', reviewReason: 'Unknown' }), 'failed', 0],
  [failure('Enroll query failed'), 'failed', 0],
])('a registration answered with %j ends as "%s"', async (registration, stage, bids) => {
  enrolled.mockResolvedValue(registration);
  const attempt = open();
  await attempt.press();
  expect(attempt.stage()).toBe(stage);
  expect(placed).toHaveBeenCalledTimes(bids);
  const wentOn = jest.mocked(AppNavigation.navigateToScreen).mock.calls.map(([name]) => name);
  expect(wentOn).toEqual(stage === 'refused' ? ['RestrictedAuctionNotApprovedModal'] : []);
  expect(shown).toHaveBeenCalledTimes(stage === 'failed' ? 1 : 0);
  if (stage === 'done') return;
  // Every end leaves the client another try.
  enrolled.mockResolvedValue(approved);
  await attempt.press();
  expect(placed).toHaveBeenCalledTimes(1);
});

test('who may no longer register reads why, and nothing else', async () => {
  enrolled.mockResolvedValue(failure('Enroll query failed'));
  explained.mockImplementation(async ({ openDialog }) => {
    openDialog('notAllowed');
    return true;
  });
  const { press, result } = open();
  await press();
  expect(result.current.attempt).toEqual({ stage: 'failed', dialog: 'notAllowed' });
  expect(shown).not.toHaveBeenCalled();
});

test.each<[notice: BidNotice, end: BidAttempt]>([
  [{ kind: 'requested' }, { stage: 'done' }],
  [{ kind: 'wrongAmount', message: 'Too low' }, { stage: 'refused' }],
  [{ kind: 'closed', message: 'Closed' }, { stage: 'refused' }],
  [{ kind: 'notAllowed' }, { stage: 'failed', dialog: 'notAllowed' }],
  [
    { kind: 'withdrawn', message: 'Withdrawn' },
    { stage: 'failed', dialog: 'withdrawn' },
  ],
  [{ kind: 'failed', message: 'Unknown' }, { stage: 'failed' }],
])('a bid answered with %j ends as %j', async (notice, end) => {
  placed.mockResolvedValue(notice);
  const { press, result, onRefused, onFinished } = open();
  await press();
  expect(result.current.attempt).toEqual(end);
  expect(shown.mock.calls.map(([message]) => message)).toEqual(
    'message' in notice ? [notice.message] : [],
  );
  expect(onRefused).toHaveBeenCalledTimes(notice.kind === 'wrongAmount' ? 1 : 0);
  expect(onFinished).toHaveBeenCalledTimes(notice.kind === 'closed' ? 1 : 0);
});

test('a sale that the store has forgotten is fetched first, and nobody registers without an account', async () => {
  let held: Auction | undefined;
  known.mockImplementation(() => held);
  fetched.mockImplementation(async () => success((held = sale)));
  const { press } = open();
  await press({ ...bidder, accountId: '' });
  expect(shown).toHaveBeenCalledWith(StringConstants.noAccountSelected(), expect.anything());
  expect(enrolled).not.toHaveBeenCalled();
  held = undefined;
  await press();
  expect(fetched).toHaveBeenCalledTimes(2);
  expect(enrolled).toHaveBeenCalledWith('sale', '4001', false);
});

test('whoever leaves while they are being registered bids nothing', async () => {
  const { result, unmount } = open();
  const attempt = result.current.confirm(bidder);
  unmount();
  await attempt;
  expect(enrolled).toHaveBeenCalled();
  expect(placed).not.toHaveBeenCalled();
});
