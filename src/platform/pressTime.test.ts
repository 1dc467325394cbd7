import { pressTime } from './pressTime';

const now = jest.spyOn(performance, 'now');

test.each([
  ['a touch on a phone', { timestamp: 4000 }, 4000],
  ['an event of a browser', { timeStamp: 4000 }, 4000],
  ['a press without a touch', {}, 5000],
  ['an event whose clock has slept', { timeStamp: -60_000 }, 5000],
])('the time of %s', (_, nativeEvent, time) => {
  now.mockReturnValue(5000);
  expect(pressTime({ nativeEvent })).toBe(time);
});
