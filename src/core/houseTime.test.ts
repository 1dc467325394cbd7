import { act, renderHook } from '@testing-library/react-native';
import { aheadOfDevice, houseNow, learnHouseTime } from './houseTime';
import { useClock } from './useClock';

const second = 1000;
const minute = 60_000;
const hour = 60 * minute;
const start = Date.parse('2026-05-01T12:00:00Z');

const httpDate = (time: number) => new Date(time).toUTCString();

beforeEach(() => {
  jest.useFakeTimers({ now: start });
  aheadOfDevice.set(0);
});
afterEach(() => jest.useRealTimers());

it.each([
  ['an hour ahead', httpDate(start + hour), 0, hour],
  ['an hour behind, half a second ago', httpDate(start - hour), second, -hour + second / 2],
  ['nearly the same time', httpDate(start + 30 * second), 0, 0],
  ['no time', null, 0, 0],
  ['no date', 'soon', 0, 0],
  ['its time before the device has rested', httpDate(start - hour), hour, 0],
  ['its time while the device’s clock was set back', httpDate(start + hour), -hour, 0],
])('a house that tells %s', (_, written, way, ahead) => {
  learnHouseTime(written, start - way);
  expect(houseNow() - start).toBe(ahead);
});

it('clocks show the house’s time at once, and the device’s own as soon as that is set right', () => {
  const { result } = renderHook(() => useClock(minute));
  act(() => learnHouseTime(httpDate(start + hour), start));
  expect(result.current).toBe(start + hour);
  // Countdowns don't jump with every answer.
  learnHouseTime(httpDate(start + hour + 20 * second), start);
  expect(houseNow()).toBe(start + hour);

  jest.setSystemTime(start + hour);
  act(() => learnHouseTime(httpDate(start + hour - second), start + hour));
  expect([houseNow(), result.current]).toEqual([start + hour, start + hour]);

  // Pages that ask the house for nothing notice it themselves.
  act(() => learnHouseTime(httpDate(start), start + hour));
  jest.setSystemTime(start);
  act(() => jest.advanceTimersByTime(minute));
  expect([houseNow(), result.current]).toEqual([start + minute, start + minute]);
});
