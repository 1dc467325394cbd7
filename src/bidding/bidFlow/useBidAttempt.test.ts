/*
 * Runs the hook behind the confirmation of a bid, from the press through registration to what the
 * client sees. The setup before each test is the smooth path: the page is in front, the client
 * isn't registered yet, the house approves them and takes the bid. A test changes one of these
 * answers, renders with open, presses, and then looks at the stage, the banners, the navigation
 * and the callbacks. Placing a bid is replaced as a whole, so its feedback can be given directly.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { Auction } from '@/api/auction';
import type { Registration } from '@/auction/enrolment';
import { auctionWith, lotWith } from '@/auction/fixtures';
import * as errorReporting from '@/core/errors/errorReporting';
import { failure, success, type Result } from '@/core/result';
import { StringConstants } from '@/localisation/stringConstants';
import * as banners from '@/navigation/alertBanners/showAlertBanner';
import * as AppNavigation from '@/navigation/commands';
import * as engine from '@/navigation/engine/engine';
import * as lifecycle from '@/navigation/screenLifecycle';
import * as authService from '@/session/authService';
import { clientLeft } from '@/session/events';
import { startNextSession } from '@/session/sessionCounter';
import * as registeredOrder from '../enrolment/registeredOrder';
import type { BidAttempt } from './bidAttempt';
import { emitBidAnswered } from './bidAnswered';
import * as placing from './placeLotBid';
import type { BidFeedback } from './placeLotBid';
import { saleStores } from './saleStores';
import { useBidAttempt } from './useBidAttempt';
import * as gates from './validateUser';

// The step from "done" to "covered" hangs on a timer, which the tests move on by hand.
jest.useFakeTimers();
jest.mock('@/navigation/commands');
jest.mock('@/analytics/screenAnalytics');
jest.spyOn(errorReporting, 'captureExceptionWithErrorMessage').mockReturnValue();
const shown = jest.spyOn(banners, 'showAlertBanner').mockReturnValue();
/** The page of the bid, outside any other. */
const page = '';
/**
 * The page in front tells whether the client still looks at the bid; any value other than that of
 * the page stands for having gone on.
 */
const front = jest.spyOn(engine, 'getFrontId');
const placed = jest.spyOn(placing, 'placeLotBid');
const asDeclared = jest.spyOn(registeredOrder, 'isAsDeclared');
const described = jest.spyOn(registeredOrder, 'describeRegistration');
// The order passes through unchanged, so no test has to provide account details.
jest.spyOn(registeredOrder, 'withAccount').mockImplementation((order) => order);
/**
 * The answer true means that the client has been told the reason already; false leaves the telling
 * to the hook.
 */
const explained = jest.spyOn(gates, 'explainRefusal');
const store = saleStores.Timed;
const known = jest.spyOn(store, 'getAuction');
const fetched = jest.spyOn(store, 'fetchAuction');
const enrolled = jest.spyOn(store, 'enrollInAuction');

/**
 * Without a paddle a press has to register the client before it bids. The currency shows up in the
 * messages about a placed bid.
 */
const sale = auctionWith({ paddleId: undefined, currency: 'EUR' });
const approved = success<Registration>({ status: 'Approved', reviewReason: 'Unknown' });
const bidder = { accountId: '4001', isAgentBidder: false };

beforeEach(() => {
  // This forgets the calls but keeps the mocked answers, which is why the usual ones are set again
  // below; otherwise a test would inherit those of the one before.
  jest.clearAllMocks();
  front.mockReturnValue(page);
  known.mockReturnValue(sale);
  fetched.mockResolvedValue(success(sale));
  enrolled.mockResolvedValue(approved);
  placed.mockResolvedValue({ kind: 'placed' });
  explained.mockResolvedValue(false);
  asDeclared.mockReturnValue(true);
});

function open(isInFlow = true) {
  jest.spyOn(lifecycle, 'useIsInFlow').mockReturnValue(isInFlow);
  const heard = {
    onRefused: jest.fn(),
    onFinished: jest.fn(),
    onLotWithdrawnCTAPressed: jest.fn(),
  };
  // The two amounts differ so that a mix-up shows: the bid goes out with the maximum of 700, not
  // with the next step of 500.
  const { result, unmount } = renderHook(() =>
    useBidAttempt({
      componentId: 'Component1',
      componentName: 'ConfirmBid',
      auction: sale,
      lot: lotWith({ lotNr: 3, title: 'Vase' }),
      maxBid: 700,
      nextBid: 500,
      ...heard,
    }),
  );
  return {
    ...heard,
    result,
    unmount,
    // Waits for the whole attempt and its renders, so a test can check the end straight after it.
    press: (who = bidder) => act(() => result.current.confirm(who)),
    // Read through result.current on each call, since a render replaces that value.
    stage: () => result.current.attempt.stage,
  };
}

test('two fast presses register once and bid once; the button is free again after the success screen', async () => {
  const { result, stage } = open();
  // Both presses use the same rendered callback, before a disabled button could stop the second,
  // so the hook itself has to turn it away.
  await act(async () => {
    void result.current.confirm(bidder);
    await result.current.confirm(bidder);
  });
  expect(enrolled).toHaveBeenCalledTimes(1);
  expect(placed).toHaveBeenCalledTimes(1);
  expect(placed.mock.calls[0]?.[1]).toMatchObject({ lotId: 'lot', amount: 700 });
  expect(AppNavigation.navigateToModal).toHaveBeenCalledTimes(1);
  expect(stage()).toBe('done');
  // By now the success screen lies over the page, and the stage moves on without another press.
  act(() => jest.advanceTimersByTime(2000));
  expect(stage()).toBe('covered');
});

// An answer for another lot and a failed one for this lot change nothing; only a bid placed on the
// same lot closes the confirmation. Dismissing is mocked, so the hook stays mounted and can still
// be pressed. Once its own bid is placed, a further answer must not call onRefused again: the
// count stays at 1.
test('a confirmation gives way once another bid on its lot was answered, unless its own was placed', async () => {
  const { press, onRefused } = open();
  act(() => {
    emitBidAnswered('other lot', 700, { kind: 'placed' });
    emitBidAnswered('lot', 700, { kind: 'failed', message: 'Unknown' });
  });
  expect(onRefused).not.toHaveBeenCalled();
  act(() => emitBidAnswered('lot', 700, { kind: 'placed' }));
  expect(AppNavigation.dismissModal).toHaveBeenCalledWith('Component1');
  expect(onRefused).toHaveBeenCalledTimes(1);
  await press();
  act(() => jest.advanceTimersByTime(2000));
  act(() => emitBidAnswered('lot', 700, { kind: 'placed' }));
  expect(onRefused).toHaveBeenCalledTimes(1);
});

test('of several confirmations only the one that the client is about says that the session is over', () => {
  jest.spyOn(authService, 'isLoggedIn').mockReturnValue(false);
  open(false);
  act(() => void clientLeft.emit());
  expect(shown).not.toHaveBeenCalled();
  // The first confirmation is still mounted, so the second event reaches both, and the single
  // banner comes from the one in the flow.
  open();
  act(() => void clientLeft.emit());
  expect(shown).toHaveBeenCalledTimes(1);
});

// Only an approval leads on to the bid. A registration in review or pending opens a screen that
// explains it, while no status or a failed request ends with a banner.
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
  const opened = jest.mocked(AppNavigation.navigateToScreen).mock.calls.map(([name]) => name);
  expect(opened).toEqual(stage === 'refused' ? ['RestrictedAuctionNotApprovedModal'] : []);
  expect(shown).toHaveBeenCalledTimes(stage === 'failed' ? 1 : 0);
  // This row has placed its bid already, so there is nothing to try again.
  if (stage === 'done') return;
  // Every end leaves the client another try.
  enrolled.mockResolvedValue(approved);
  // The attempt must not stay locked after a refusal or failure: with an approval the next press
  // places the first and only bid.
  await attempt.press();
  expect(placed).toHaveBeenCalledTimes(1);
});

test('who is registered in another way than they have declared reads how, and bids with the next press', async () => {
  asDeclared.mockReturnValue(false);
  // The first description can't be had, so the client reads of a network error and nothing is
  // settled. The second one arrives: they read how they are registered and are asked to press
  // again. Neither press may bid, since the client hasn't agreed to that registration yet.
  described.mockResolvedValueOnce(undefined).mockResolvedValueOnce('With account 7.');
  const { press, result } = open();
  await press();
  expect(shown).toHaveBeenLastCalledWith(StringConstants.errorNetwork(), expect.anything());
  expect(result.current.isSettled).toBe(false);
  await press();
  expect(shown).toHaveBeenLastCalledWith(
    `With account 7.${StringConstants.pressAgainToBid()}`,
    expect.anything(),
  );
  expect(result.current.isSettled).toBe(true);
  expect(placed).not.toHaveBeenCalled();
  // From here the store knows a paddle, so the last press needs no bidder and goes straight to the
  // bid.
  known.mockReturnValue(auctionWith({ paddleId: 7 }));
  await act(() => result.current.confirm());
  expect(placed).toHaveBeenCalledTimes(1);
});

// Whether the registration or the bid is refused, the explanation opens its own dialog and answers
// true, so no banner may come on top and the dialog must stay "uploadId" rather than "notAllowed".
test.each([
  ['register', () => enrolled.mockResolvedValue(failure('Enroll query failed'))],
  ['bid', () => placed.mockResolvedValue({ kind: 'notAllowed' })],
])('who may no longer %s reads why, and nothing else', async (_, refuse) => {
  refuse();
  explained.mockImplementation(async ({ openDialog }) => {
    openDialog('uploadId');
    return true;
  });
  const { press, result } = open();
  await press();
  expect(result.current.attempt).toEqual({ stage: 'failed', dialog: 'uploadId' });
  expect(shown).not.toHaveBeenCalled();
});

// A wrong amount sends the client back to choose another, a closed lot ends the flow, and the
// other failures stay on the page, some with a dialog.
test.each<[feedback: BidFeedback, end: BidAttempt]>([
  [{ kind: 'requested' }, { stage: 'done' }],
  [{ kind: 'wrongAmount', message: 'Too low' }, { stage: 'refused' }],
  [{ kind: 'closed', message: 'Closed' }, { stage: 'refused' }],
  [{ kind: 'notAllowed' }, { stage: 'failed', dialog: 'notAllowed' }],
  [
    { kind: 'withdrawn', message: 'Withdrawn' },
    { stage: 'failed', dialog: 'withdrawn' },
  ],
  [{ kind: 'failed', message: 'Unknown' }, { stage: 'failed' }],
])('a bid answered with %j ends as %j', async (feedback, end) => {
  placed.mockResolvedValue(feedback);
  const { press, result, onRefused, onFinished } = open();
  await press();
  expect(result.current.attempt).toEqual(end);
  // The client still looks at the bid, so the message stands alone, without the name of the lot.
  expect(shown.mock.calls.map(([message]) => message)).toEqual(
    'message' in feedback ? [feedback.message] : [],
  );
  expect(onRefused).toHaveBeenCalledTimes(feedback.kind === 'wrongAmount' ? 1 : 0);
  expect(onFinished).toHaveBeenCalledTimes(feedback.kind === 'closed' ? 1 : 0);
});

// The last column holds the callbacks that still run although the client is elsewhere. Dialogs and
// the success screen are left out, as they would cover what the client does now; a banner naming
// the lot takes their place.
test.each<[feedback: BidFeedback, word: RegExp, closes: string[]]>([
  [{ kind: 'placed' }, /^Lot 3 \(Vase\): Bid placed \(700 EUR\)$/, ['onFinished']],
  [{ kind: 'wrongAmount', message: 'Too low' }, /^Lot 3 \(Vase\): Too low$/, ['onRefused']],
  [{ kind: 'closed', message: 'Closed' }, /^Lot 3 \(Vase\): Closed$/, ['onFinished']],
  [{ kind: 'notAllowed' }, /^Lot 3 \(Vase\): Unable to confirm bid/, []],
  [{ kind: 'withdrawn', message: 'Withdrawn' }, /^Lot 3 \(Vase\): Withdrawn$/, []],
])(
  'who has gone on reads what came of the bid, and of which: %j',
  async (feedback, word, closes) => {
    placed.mockResolvedValue(feedback);
    // Differs from the page of the bid, so the answer counts as out of view.
    front.mockReturnValue('Room');
    const { press, result, ...heard } = open();
    await press();
    expect(shown.mock.calls.map(([message]) => message)).toEqual([expect.stringMatching(word)]);
    expect(result.current.attempt.dialog).toBeUndefined();
    expect(AppNavigation.navigateToModal).not.toHaveBeenCalled();
    const called = (['onFinished', 'onRefused'] as const).filter(
      (name) => heard[name].mock.calls.length,
    );
    expect(called).toEqual(closes);
  },
);

test('who has stepped back from the bid keeps all that they have opened since', async () => {
  placed.mockResolvedValue({ kind: 'wrongAmount', message: 'Too low' });
  const { result, unmount, onFinished, onRefused } = open();
  let answer: (feedback: BidFeedback) => void = () => {};
  // Keeps the answer back until the test gives it, so that the client can leave in between.
  placed.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const attempt = result.current.confirm(bidder);
  // Lets the registration finish and the bid go out before the unmount. Without this the client
  // would leave while still being registered, and no bid would be sent at all.
  await act(async () => {});
  unmount();
  answer({ kind: 'wrongAmount', message: 'Too low' });
  await attempt;
  // The bid was under way, so its result is still told, but the callbacks and the modal belong to
  // a page that is gone.
  expect(shown).toHaveBeenCalledWith('Lot 3 (Vase): Too low', { isUrgent: true });
  expect(onFinished).not.toHaveBeenCalled();
  expect(onRefused).not.toHaveBeenCalled();
  expect(AppNavigation.dismissModal).not.toHaveBeenCalled();
});

test('a session that ends while the client is being registered gets a word', async () => {
  jest.spyOn(authService, 'isLoggedIn').mockReturnValue(false);
  // The session ends before the registration fails. The client reads only that they should log in,
  // not that registering failed, and no bid follows.
  enrolled.mockImplementation(async () => {
    startNextSession();
    return failure('Enroll query failed');
  });
  await open().press();
  expect(placed).not.toHaveBeenCalled();
  expect(shown.mock.calls).toEqual([[expect.stringContaining('please log in'), expect.anything()]]);
});

test('a sale that the store has forgotten is fetched first, and nobody registers without an account', async () => {
  // The store holds nothing until a fetch fills it, as after it has dropped the sale.
  let held: Auction | undefined;
  known.mockImplementation(() => held);
  fetched.mockImplementation(async () => success((held = sale)));
  const { press } = open();
  await press({ ...bidder, accountId: '' });
  expect(shown).toHaveBeenCalledWith(StringConstants.noAccountSelected(), expect.anything());
  expect(enrolled).not.toHaveBeenCalled();
  // Forgotten once more, so the second press has to fetch again, which makes two fetches in all.
  // Only this press has an account to register with.
  held = undefined;
  await press();
  expect(fetched).toHaveBeenCalledTimes(2);
  expect(enrolled).toHaveBeenCalledWith('sale', '4001', false);
});

test('whoever leaves while they are being registered bids nothing', async () => {
  const { result, unmount } = open();
  const attempt = result.current.confirm(bidder);
  // Comes before the registration is answered. That request is already out and can't be taken
  // back, but the bid that would follow is held back, and a banner naming the lot says so.
  unmount();
  await attempt;
  expect(enrolled).toHaveBeenCalled();
  expect(placed).not.toHaveBeenCalled();
  expect(shown.mock.calls).toEqual([['Lot 3 (Vase): Bid not placed', { isUrgent: true }]]);
});
