/*
 * Drives useSlide as the button does, on a way of 200, with a bid that stays unanswered until the
 * test says so. Amounts offered during a slide or a bid must wait until it is over.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useSlide } from './useSlide';

jest.useFakeTimers();

function slideOf(first: number) {
  let settle = () => {};
  // Each bid replaces settle, so answer() settles the latest one.
  const place = jest.fn((_: number) => new Promise<void>((resolve) => (settle = resolve)));
  const { result, rerender } = renderHook((amount: number) => useSlide(amount, 200, place), {
    initialProps: first,
  });
  return {
    place,
    now: result,
    offer: rerender,
    pull: (distance: number) => {
      act(() => result.current.take(result.current.amount));
      act(() => result.current.moveTo(distance));
    },
    // The bid isn't waited for, as it would hang until answer() is called.
    letGo: (isBrokenOff?: boolean) => act(async () => void result.current.letGo(isBrokenOff)),
    answer: () => act(async () => settle()),
    wait: () => act(async () => jest.advanceTimersByTime(1000)),
  };
}

test('let go short of the end, or broken off, a slide bids nothing and takes up the new amount', async () => {
  const { place, now, offer, pull, letGo, wait } = slideOf(500);
  // 190 of 200 falls short of the end.
  pull(190);
  offer(600);
  expect(now.current.amount).toBe(500);
  await letGo();
  await wait();
  expect(now.current).toMatchObject({ amount: 600, isSliding: false });
  pull(300);
  await letGo(true);
  await wait();
  // The hold is over already, so letting go again bids nothing, though the pull had reached the
  // end.
  await letGo();
  expect(place).not.toHaveBeenCalled();
});

test('a whole slide bids once, and the amount that was shown when it began', async () => {
  const { place, now, offer, pull, letGo, answer, wait } = slideOf(500);
  pull(300);
  offer(600);
  await letGo();
  // A second pull while the first bid is unanswered must not place another.
  pull(300);
  await letGo();
  expect(place.mock.calls).toEqual([[500]]);
  expect(now.current).toMatchObject({ amount: 500, isPlacing: true });
  await answer();
  await wait();
  await wait();
  expect(now.current).toMatchObject({ amount: 600, isSliding: false });
});

test('ten steps of an arrow key are a whole slide', async () => {
  const { place, now, letGo } = slideOf(500);
  for (let step = 0; step < 9; step += 1) act(() => now.current.step(1, 500));
  // Nine steps don't reach the end; the tenth does.
  expect(now.current.isAtEnd).toBe(false);
  act(() => now.current.step(1, 500));
  await letGo();
  expect(place).toHaveBeenCalledWith(500);
});
