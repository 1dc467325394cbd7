import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { useFetched } from './useFetched';

test('a try that fails only after the next one has succeeded takes nothing away', async () => {
  jest.useFakeTimers();
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const tries: { resolve: (items: string[]) => void; reject: (reason: Error) => void }[] = [];
  const fetchItems = () =>
    new Promise<string[]>((resolve, reject) => tries.push({ resolve, reject }));
  const { result } = renderHook(() => useFetched(fetchItems));
  const fail = (place: number) => act(async () => tries[place]!.reject(new Error('offline')));
  await fail(0);
  await wait(12_000);
  for (const [, hear] of jest.mocked(AppState.addEventListener).mock.calls) hear('active');
  await wait(1000);
  await act(async () => tries[2]!.resolve(['a']));
  await fail(1);
  expect(result.current).toEqual({ items: ['a'], loading: false });
  jest.useRealTimers();
});
