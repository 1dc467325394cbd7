import { act, renderHook } from '@testing-library/react-native';
import * as appState from '@/platform/appState';
import { planSearch } from './searchRequests';
import { renewComparedTime, useComparedTime } from './timeframe';
import { VirtualTimeframe } from './widgets';

test('upcoming means after the latest choice or return to the app, and stays so meanwhile', () => {
  let tellState: (state: appState.AppStateText) => void;
  jest.spyOn(appState, 'onAppStateChange').mockImplementation((listener) => {
    tellState = listener;
    return () => undefined;
  });
  const clock = jest.spyOn(Date, 'now').mockReturnValue(100);
  const { result, rerender } = renderHook(() => {
    const widgets = [VirtualTimeframe(useComparedTime())];
    return planSearch('content', widgets, { timeframe: 'future' }).hits.filters;
  });
  act(() => renewComparedTime());
  expect(result.current).toBe('endDate >= 100');
  clock.mockReturnValue(200);
  act(() => tellState('background'));
  rerender({});
  expect(result.current).toBe('endDate >= 100');
  act(() => tellState('active'));
  expect(result.current).toBe('endDate >= 200');
});
