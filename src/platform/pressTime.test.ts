import { pressTime } from './pressTime';

test.each([
  ['a touch of a phone', { timestamp: 4000 }, 4000],
  ['an event of a browser', { timeStamp: 4000 }, 4000],
  ['a press without a touch', {}, 5000],
  ['an event whose clock has slept', { timeStamp: -60_000 }, 5000],
])('the time of %s', (_, nativeEvent, time) => {
  jest.spyOn(performance, 'now').mockReturnValue(5000);
  expect(pressTime({ nativeEvent })).toBe(time);
});
