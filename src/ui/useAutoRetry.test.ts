import { act, renderHook } from '@testing-library/react-native';
import * as appState from '@/platform/appState';
import { useAutoRetry } from './useAutoRetry';

let state: appState.AppStateText = 'active';
const listeners = new Set<(state: appState.AppStateText) => void>();

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(appState, 'getAppState').mockImplementation(() => state);
  jest.spyOn(appState, 'onAppStateChange').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
});
afterEach(() => jest.useRealTimers());

const turn = (next: appState.AppStateText) =>
  act(() => {
    state = next;
    listeners.forEach((hear) => hear(next));
  });
/** By the second, so that what follows from a try is drawn before the next one. */
const wait = (seconds: number) => {
  for (let left = seconds; left > 0; left -= 1) act(() => jest.advanceTimersByTime(1000));
};

/** Something that fails whenever it is asked for, as long as it does. */
function open() {
  const ask = jest.fn();
  const { rerender } = renderHook<void, object | undefined>(
    (failure) => useAutoRetry(failure, ask),
    { initialProps: {} },
  );
  const fail = () => rerender({});
  const asked = () => ask.mock.calls.length;
  return { ask, asked, fail, succeed: () => rerender(undefined) };
}

test('pauses grow after some failures, and nothing is asked for that is there', () => {
  const { ask, asked, fail, succeed } = open();
  ask.mockImplementation(fail);
  wait(60);
  expect(asked()).toBe(6);
  wait(120);
  expect(asked()).toBe(10);
  succeed();
  wait(60);
  expect(asked()).toBe(10);
});

test('who looks at another app meanwhile has it tried on their return, and further on', () => {
  const { asked, fail } = open();
  turn('background');
  wait(60);
  expect(asked()).toBe(0);
  turn('active');
  wait(1);
  expect(asked()).toBe(1);
  fail();
  wait(10);
  expect(asked()).toBe(2);
});
