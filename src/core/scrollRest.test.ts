import { noteScroll, onceAtRest } from './scrollRest';

it('calls once a list has come to rest, even if the clock is set back meanwhile', () => {
  jest.useFakeTimers();
  const call = jest.fn();
  jest.advanceTimersByTime(1_000);
  noteScroll();
  onceAtRest(call);
  jest.setSystemTime(Date.now() - 3_600_000);
  jest.advanceTimersByTime(100);
  noteScroll();
  jest.advanceTimersByTime(100);
  expect(call).not.toHaveBeenCalled();
  jest.advanceTimersByTime(100);
  expect(call).toHaveBeenCalledTimes(1);
});
