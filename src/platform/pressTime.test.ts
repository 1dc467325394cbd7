import { AppState, Platform } from 'react-native';
import { pressTime } from './pressTime';

const now = jest.spyOn(performance, 'now');

test.each([
  ['a touch of Android', { timestamp: 4000 }, 4000],
  ['an event of a browser', { timeStamp: 4000 }, 4000],
  ['a press without a touch', {}, 5000],
  ['an event whose clock has slept', { timeStamp: -60_000 }, 5000],
])('the time of %s', (_, nativeEvent, time) => {
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  now.mockReturnValue(5000);
  expect(pressTime({ nativeEvent })).toBe(time);
  system.restore();
});

// RCTSurfaceTouchHandler.mm takes `UITouch.timestamp`, which leaves out what the phone has slept;
// `steady_clock`, by which `performance.now` goes (primitives.h), counts it on iPhones.
it('knows how long a touch has waited on an iPhone that has slept', () => {
  let slept = 3_600_000;
  const touch = (madeAt: number, heardAt: number) => {
    now.mockReturnValue(heardAt);
    return pressTime({ nativeEvent: { timestamp: madeAt - slept } });
  };
  expect(touch(1000, 1010)).toBe(1010);
  expect(touch(2000, 2910)).toBe(2010);
  slept += 3000;
  jest.mocked(AppState.addEventListener).mock.calls.forEach(([, tell]) => tell('active'));
  expect(touch(9000, 9010)).toBe(9010);
  expect(touch(9500, 9910)).toBe(9510);
});
