/*
 * Tests the live bid button for its three kinds of input: fingers, told by the gesture handler;
 * presses that carry no touch; and the actions of a screen reader. The bid is made of three mocks,
 * and the results are read as the calls to them. Timers are faked, because the button takes an
 * amount from a finger only after some frames, and because the pause between presses counts.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, DeviceEventEmitter } from 'react-native';
import { State } from 'react-native-gesture-handler';
import { getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { PressGuard } from '@/platform/PressGuard';
import { surfaceChanged } from '@/platform/secondPress';
import { AuctionRoomPlaceBidButton } from './AuctionRoomPlaceBidButton';
import type { LiveBid } from './useLiveBid';

const announced = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockReturnValue();
const bid = { take: jest.fn(), confirm: jest.fn(), letGo: jest.fn() };

jest.useFakeTimers();
beforeEach(() => jest.clearAllMocks());

/**
 * These keep no value, as no test here looks at the animation.
 */
const motion = { fill: { set() {}, get: () => 0 }, label: { set() {}, get: () => 0 } } as never;

/**
 * An amount is on offer only in the phase 'idle'. The same three mocks go into every render, so
 * the counts run on through a rerender.
 */
const button = (
  amount: number,
  phase: LiveBid['phase'] = 'idle',
  bidCapReached = false,
  cover?: string,
) => (
  <AuctionRoomPlaceBidButton
    bid={{ amount, phase, onOffer: phase === 'idle' ? amount : undefined, ...bid }}
    motion={motion}
    offer={`Place bid for ${amount}`}
    cover={cover}
    isAbsenteeBid={false}
    bidCapReached={bidCapReached}
  />
);

/**
 * Carries touches, which sets a finger's press apart from one with an empty native event.
 */
const touch = { nativeEvent: { changedTouches: [{ identifier: 0 }], touches: [], identifier: 0 } };

/** What a phone's screen reader offers to do with the button. */
const actions = () => screen.getByRole('button').props.accessibilityActions as { name: string }[];
/**
 * Sends the action by its name, which lets a test choose one that is no longer offered.
 */
const choose = (actionName: string) =>
  fireEvent(screen.getByRole('button'), 'accessibilityAction', { nativeEvent: { actionName } });

/**
 * At 16 ms a frame the third is over after 48 ms, so 100 ms are enough.
 */
const untilSeen = () => act(() => jest.advanceTimersByTime(100));

/**
 * Counts take, confirm and letGo in this order: [2, 1, 2] means two amounts taken, one of them
 * confirmed, and both let go.
 */
const calls = () => Object.values(bid).map(({ mock }) => mock.calls.length);

/** In the order of LongPressGestureHandler.kt and RNLongPressHandler.m. */
function hold(...states: number[]) {
  const { handlerTag } = getByGestureTestId('live-bid');
  // Each event needs the state before it, so the reduce passes it on: BEGAN and FAILED become
  // UNDETERMINED to BEGAN, then BEGAN to FAILED.
  [State.UNDETERMINED, ...states].reduce((oldState, state) => {
    const change = { handlerTag, oldState, state, numberOfPointers: 1 };
    DeviceEventEmitter.emit('onGestureHandlerStateChange', change);
    return state;
  });
  // Runs what the events have put off to a timer of zero before the calls are counted.
  act(() => jest.advanceTimersByTime(0));
  return calls();
}

it('leaves the fingers on a phone to the system, which tells a hold from a tap', () => {
  render(button(1000));
  untilSeen();
  // A tap ends in FAILED: the amount is taken and let go, but not confirmed.
  expect(hold(State.BEGAN, State.FAILED)).toEqual([1, 0, 1]);
  expect(bid.take).toHaveBeenCalledWith(1000);
  // As the time is up, the system takes the touch from the button, which hears that it is let go.
  for (const part of ['pressIn', 'pressOut']) fireEvent(screen.getByRole('button'), part, touch);
  // The hold adds one to each count, while pressIn and pressOut before it have added nothing.
  expect(hold(State.BEGAN, State.ACTIVE, State.END)).toEqual([2, 1, 2]);
  // With the bid cap reached a finger takes nothing, so the count stays at 2.
  screen.rerender(button(1000, 'idle', true));
  untilSeen();
  hold(State.BEGAN, State.FAILED);
  expect(bid.take).toHaveBeenCalledTimes(2);
});

it('takes no amount from a finger before its third frame, when the screen shows it', () => {
  const frames = jest
    .spyOn(globalThis, 'requestAnimationFrame')
    .mockImplementation((draw) => Number(setTimeout(draw, 16)));
  // The first amount has long been seen when 1100 replaces it, which shows that the frames are
  // counted anew for each amount.
  render(button(1000));
  untilSeen();
  screen.rerender(button(1100));
  // The times add up to 1, 41 and 51 ms after the change. With frames at 16, 32 and 48 ms, only
  // the last try comes after the third.
  for (const [time, taken] of [
    [1, []],
    [40, []],
    [10, [[1100]]],
  ] as const) {
    act(() => jest.advanceTimersByTime(time));
    hold(State.BEGAN, State.FAILED);
    expect(bid.take.mock.calls).toEqual(taken);
  }
  frames.mockRestore();
});

it('bids nothing for the second press of a hasty hand, which the system tells of all the same', () => {
  render(<PressGuard>{button(1000)}</PressGuard>);
  untilSeen();
  // Right after the surface has changed a press counts as hasty. The guard sees it in the capture
  // event at the root, and the hold is then not confirmed: [1, 0, 1]. A second later the same hold
  // is.
  surfaceChanged();
  fireEvent(screen.root, 'startShouldSetResponderCapture', touch);
  expect(hold(State.BEGAN, State.ACTIVE, State.END)).toEqual([1, 0, 1]);
  act(() => jest.advanceTimersByTime(1000));
  fireEvent(screen.root, 'startShouldSetResponderCapture', touch);
  expect(hold(State.BEGAN, State.ACTIVE, State.END)).toEqual([2, 1, 2]);
});

/** Of ViewGroupClickEvent.kt and RCTViewComponentView.mm. */
it.each(['press', 'accessibilityTap'])(
  'reads the offer out for a press without a touch, and takes it at the second: %s',
  (event) => {
    render(button(1000));
    const pressOnce = () => {
      act(() => jest.advanceTimersByTime(1000));
      fireEvent(screen.getByRole('button'), event, { nativeEvent: {} });
    };
    pressOnce();
    expect(announced).toHaveBeenCalledWith('Place bid for 1000. Press again to confirm.');
    // A new amount starts the two presses over, so the next one is again a first press and takes
    // nothing.
    screen.rerender(button(1100));
    pressOnce();
    expect(bid.take).not.toHaveBeenCalled();
    // A press with a touch neither bids here nor uses up the first press, so the one after it
    // takes 1100.
    fireEvent.press(screen.getByRole('button'), touch);
    pressOnce();
    expect(bid.take.mock.calls).toEqual([[1100]]);
    fireEvent.press(screen.getByRole('button'), touch);
    expect(bid.take).toHaveBeenCalledTimes(1);
  },
);

it('lets a screen reader bid the amount that it has read out, and no other', () => {
  render(button(1000));
  // Keeps the action that belongs to 1000. Chosen after the change to 1100, it bids nothing and
  // has the new offer read out.
  const [first] = actions();
  screen.rerender(button(1100));
  choose(first!.name);
  expect(bid.take).not.toHaveBeenCalled();
  expect(announced).toHaveBeenCalledWith('Place bid for 1100');
  choose(actions()[0]!.name);
  expect(bid.take.mock.calls).toEqual([[1100]]);
  // One action goes all the way: it takes, confirms and lets go.
  expect(calls()).toEqual([1, 1, 1]);
  for (const closed of [button(1100, 'withYou'), button(1100, 'idle', true)]) {
    screen.rerender(closed);
    expect(actions()).toEqual([]);
  }
});

it('offers nothing beneath a cover, says what that says, and lets a hold go on that has begun', () => {
  render(button(1000));
  untilSeen();
  hold(State.BEGAN);
  // The cover comes while the finger is down; the hold still ends in a confirmed bid.
  screen.rerender(button(1000, 'held', false, 'Connecting'));
  expect(hold(State.ACTIVE, State.END)).toEqual([1, 1, 1]);

  screen.rerender(button(1000, 'idle', false, 'Connecting'));
  untilSeen();
  hold(State.BEGAN, State.FAILED);
  // Without a cover the second press would take the amount. Beneath one, both only read out its
  // words, and take stays at the one call from before.
  for (let press = 0; press < 2; press += 1) {
    act(() => jest.advanceTimersByTime(1000));
    fireEvent(screen.getByRole('button', { name: 'Connecting' }), 'accessibilityTap');
  }
  expect(actions()).toEqual([]);
  expect(bid.take).toHaveBeenCalledTimes(1);
  expect(announced.mock.calls).toEqual([['Connecting'], ['Connecting']]);
});
