import { failure, success, type Result } from '@/core/result';
import { showFailure } from '@/navigation/alertBanners/showFailure';
import { createMarks, markOf, marksTaken } from './marks';

jest.mock('@/navigation/alertBanners/showFailure');

test('answers that come in the wrong order undo no press', async () => {
  const marks = createMarks();
  const takeOlder = marks.startReading();
  await marks.press('ring', true, '', async () => success(undefined));
  const takeNewer = marks.startReading();
  takeNewer(new Map([['ring', true]]));
  takeOlder(new Map([['ring', false]]));
  expect(markOf(marks.store.getState(), 'ring')).toBe(true);
});

test('a failure is told on the screen of the latest press', async () => {
  const marks = createMarks();
  const answers: ((answer: Result<unknown>) => void)[] = [];
  const send = () => new Promise<Result<unknown>>((resolve) => answers.push(resolve));
  const first = marks.press('ring', true, 'sale', send);
  for (const wanted of [false, true]) void marks.press('ring', wanted, 'lot', send);
  const refused = failure(new Error('No'));
  answers[0]!(refused);
  await Promise.resolve();
  answers[1]!(refused);
  await first;
  expect(jest.mocked(showFailure).mock.calls).toEqual([['lot']]);
});

test('lists wait until the house has taken all that was marked, but not for ever', async () => {
  jest.useFakeTimers();
  const marks = createMarks();
  const answers: ((answer: Result<unknown>) => void)[] = [];
  const send = () => new Promise<Result<unknown>>((resolve) => answers.push(resolve));
  const ask = jest.fn();
  const wait = (time: number) => jest.advanceTimersByTimeAsync(time);
  for (const wanted of [true, false]) void marks.press('ring', wanted, '', send);
  void marksTaken().then(ask);
  answers[0]!(success(undefined));
  await wait(1000);
  expect(ask).not.toHaveBeenCalled();
  answers[1]!(success(undefined));
  await wait(0);
  expect(ask).toHaveBeenCalledTimes(1);

  void marks.press('ring', true, '', send);
  void marksTaken().then(ask);
  await wait(10_000);
  expect(ask).toHaveBeenCalledTimes(2);
  // Nor does the next list begin to wait for it.
  void marksTaken().then(ask);
  await wait(0);
  expect(ask).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});
