import { Alert, Share } from 'react-native';
import { showAlert } from './alert';
import { isHasty, isSecondPress, surfaceChanged, surfaceStayed, wasUnseen } from './secondPress';
import { shareLink } from './share';

jest.useFakeTimers();
const wait = (time: number) => void jest.advanceTimersByTime(time);
beforeEach(() => wait(10_000));

const tap = (x = 200, by = 'finger', time = performance.now()) =>
  isSecondPress({ by, x, y: 700, time });

test.each<[isSecond: boolean, what: string, between: () => void, next: () => boolean]>([
  [true, 'a double tap', () => wait(200), () => tap(210)],
  [true, 'a tap just as the page comes at last', () => (wait(3000), surfaceChanged()), tap],
  [
    true,
    'a tap that was made before the page was drawn',
    () => wait(3000),
    () => tap(100, 'finger', performance.now() - 3000),
  ],
  [false, 'a later tap', () => wait(500), tap],
  [false, 'a tap elsewhere', () => wait(200), () => tap(100)],
  [false, 'another key', () => wait(200), () => tap(200, 'Enter')],
  [
    false,
    'a key that was pressed long ago, too',
    () => (tap(0, 'Enter'), wait(3000), surfaceChanged()),
    () => tap(0, 'Enter'),
  ],
  [false, 'a quick tap on what has stayed', () => (wait(200), surfaceStayed()), tap],
])('taken for a second press of what has opened: %s for %s', (isSecond, _, between, next) => {
  tap();
  surfaceChanged();
  between();
  expect(next()).toBe(isSecond);
});

test('a tap that has begun before another one opens a page does not act on it', async () => {
  const time = performance.now();
  expect(wasUnseen(time)).toBe(false);
  let arrive = () => {};
  surfaceChanged(new Promise<void>((resolve) => (arrive = resolve)));
  wait(3000);
  expect(wasUnseen(performance.now())).toBe(true);
  arrive();
  await jest.advanceTimersByTimeAsync(100);
  expect([wasUnseen(time), wasUnseen(performance.now())]).toEqual([true, false]);
});

test('every tap of an impatient row is ignored, and quick taps count again where nothing changes', () => {
  tap();
  surfaceChanged();
  const row = [1, 2, 3, 4].map(() => (wait(300), tap()));
  expect(row).toEqual([true, true, true, true]);
  wait(500);
  expect([tap(), tap(), tap()]).toEqual([false, false, false]);
});

test('a double tap shares once', () => {
  jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.sharedAction });
  tap();
  void shareLink({ url: 'https://quorlen.example' });
  wait(200);
  expect(tap()).toBe(true);
});

test.each<[isTaken: boolean, what: string, pauses: number[]]>([
  [false, 'the last of a run that wanders', [250, 250, 250]],
  [true, 'one after a rest', [250, 250, 400]],
  [true, 'the last of a run that has begun there', [400, 250, 250]],
])('what costs money takes a press, %s: %s', (isTaken, _, pauses) => {
  tap(0);
  surfaceChanged();
  const presses = pauses.map((pause, nr) => {
    wait(pause);
    expect(tap(100 * (nr + 1))).toBe(false);
    return { nativeEvent: { timeStamp: performance.now() } };
  });
  // On a busy device they act only once the next has begun.
  wait(1000);
  tap();
  expect(isHasty(presses.at(-1)!)).toBe(!isTaken);
});

test('what costs money takes the press of a screen reader, which nobody has heard begin', () => {
  tap();
  surfaceChanged();
  wait(1000);
  expect(isHasty({ nativeEvent: {} })).toBe(false);
});

test('an alert that is answered before it could be read asks again', () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const onPress = jest.fn();
  const answer = () => alert.mock.lastCall![2]![0]!.onPress!();
  showAlert('Delete?', undefined, [{ text: 'Yes', onPress }, { text: 'No' }]);
  wait(200);
  answer();
  expect(onPress).not.toHaveBeenCalled();
  expect(alert).toHaveBeenCalledTimes(2);
  wait(800);
  answer();
  expect(onPress).toHaveBeenCalledTimes(1);
});
