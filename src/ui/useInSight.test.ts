import { act, renderHook } from '@testing-library/react-native';
import { useInSight } from './useInSight';

jest.useFakeTimers();

it('tells what was in sight at a moment, and nothing while one value gave way to the next', () => {
  jest
    .spyOn(globalThis, 'requestAnimationFrame')
    .mockImplementation((draw) => Number(setTimeout(draw, 16)));
  const { result, rerender } = renderHook((value: string) => useInSight(value), {
    initialProps: 'old',
  });
  const wait = () => act(() => jest.advanceTimersByTime(100));
  wait();
  const drawnAt = performance.now();
  rerender('new');
  wait();
  expect([-101, -90, -1, 1, 30, 40].map((time) => result.current(drawnAt + time))).toEqual([
    undefined,
    undefined,
    'old',
    undefined,
    undefined,
    'new',
  ]);
});
