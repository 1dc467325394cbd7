import { renderHook } from '@testing-library/react-native';
import { Animated } from 'react-native';
import * as accelerometer from '@/platform/accelerometer';
import { tilt, useTilt } from './tilt';

const stop = jest.fn();
const sensor = jest.spyOn(accelerometer, 'onAcceleration').mockReturnValue(stop);

/** The card's angles about the horizontal and the vertical axis, as an iPhone leans it. */
const angles = () =>
  tilt.slice(1).map((step) => {
    const [turn] = Object.values(step) as unknown as [Animated.Value & { __getValue(): string }];
    return parseFloat(turn.__getValue());
  });

test('a card leans only sideways, from how it was held first, and follows a hand slowly', () => {
  const { rerender, unmount } = renderHook(useTilt, { initialProps: true });
  expect(sensor).not.toHaveBeenCalled();

  rerender(false);
  const read = sensor.mock.lastCall![1];
  read({ x: 0.9, y: 0.5 });
  expect(angles()).toEqual([0, 12.5]);
  read({ x: 1.9, y: 0.5 });
  expect(angles()[0]).toBeCloseTo(2.5);
  read({ x: 1.9, y: 0.5 });
  expect(angles()[0]).toBeCloseTo(4.75);
  for (let count = 0; count < 200; count += 1) read({ x: 2.4, y: 0.5 });
  expect(angles()[0]).toBeCloseTo(37.5);

  rerender(true);
  expect(stop).toHaveBeenCalledTimes(1);
  rerender(false);
  sensor.mock.lastCall![1]({ x: -0.7, y: 0 });
  expect(angles()).toEqual([0, 0]);
  unmount();
  expect(stop).toHaveBeenCalledTimes(2);
});
