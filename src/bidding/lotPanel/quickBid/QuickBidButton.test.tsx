/*
 * Plays raw touches on the quick bid button and checks what reaches the slide. Before each test
 * finger 0 takes hold at 40, so a test starts in the middle of a touch. The three mocks of the
 * slide are shared and record the calls.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { QuickBidButton } from './QuickBidButton';
import type { useSlide } from './useSlide';

const slide = { take: jest.fn(), moveTo: jest.fn(), letGo: jest.fn() };
/** Fingers as phones tell of them, each by its number and place. */
const tell = (part: string, identifier: number, pageX: number, others: number[] = []) =>
  fireEvent(screen.getByTestId('quick-bid'), part, {
    nativeEvent: {
      identifier,
      pageX,
      changedTouches: [{ identifier, pageX }],
      touches: [identifier, ...others].map((finger) => ({ identifier: finger })),
    },
  });

jest.useFakeTimers();
beforeEach(() => {
  jest.clearAllMocks();
  // Object.assign writes into the shared slide itself, so the component calls the very mocks that
  // the tests look at.
  const unused = { x: { get: () => 0 }, amount: 500, isSliding: false } as never;
  const props = Object.assign(slide, unused) as unknown as ReturnType<typeof useSlide>;
  render(<QuickBidButton slide={props} currency="USD" width={300} />);
  act(() => jest.advanceTimersByTime(100));
  tell('responderGrant', 0, 40);
});

it('follows the finger that has taken hold', () => {
  expect(slide.take).toHaveBeenCalledWith(500, 40);
  // Finger 1 doesn't hold the button, so its 280 is missing from the moves below. The release of
  // finger 0 moves once more, to 210, before it lets go.
  tell('responderMove', 1, 280);
  tell('responderMove', 0, 200);
  tell('responderRelease', 0, 210);
  expect(slide.moveTo.mock.calls).toEqual([[200], [210]]);
  expect(slide.letGo.mock.calls).toEqual([[false]]);
});

it('breaks off when another finger is lifted, which ends the touch on phones', () => {
  tell('responderRelease', 1, 280);
  expect(slide.moveTo).not.toHaveBeenCalled();
  // True means broken off: such a slide places no bid.
  expect(slide.letGo.mock.calls).toEqual([[true]]);
});

it.each([
  ['ios', [[500, 60]]],
  ['android', []],
] as const)(
  'lets a second finger take hold where the system tells its place: %s',
  (system, taken) => {
    const played = jest.replaceProperty(Platform, 'OS', system);
    // Forgets the hold of finger 0, so that just the second one is counted.
    slide.take.mockClear();
    tell('responderRelease', 1, 280);
    tell('responderGrant', 1, 60, [0]);
    expect(slide.take.mock.calls).toEqual(taken);
    played.restore();
  },
);
