import { act, render, renderHook } from '@testing-library/react-native';
import { MakeStore } from './makeStore';
import { useStore } from './useStore';

it('redraws once per frame, and only when the selection changed', () => {
  jest.useFakeTimers();
  const store = MakeStore({ initialState: { price: 100, bidders: 1 } });
  let drawings = 0;
  const { result, unmount } = renderHook(() => {
    drawings += 1;
    return useStore(
      store,
      (state) => [state.price],
      (a, b) => a[0] === b[0],
    );
  });
  const nextFrame = () => act(() => jest.advanceTimersByTime(20));

  act(() => {
    for (let price = 101; price <= 150; price += 1) store.update({ price, bidders: 2 });
  });
  expect(result.current).toEqual([100]);
  nextFrame();
  expect(result.current).toEqual([150]);
  expect(drawings).toBe(2);

  store.update({ price: 150, bidders: 3 });
  nextFrame();
  expect(drawings).toBe(2);

  store.update({ price: 151, bidders: 3 });
  unmount();
  nextFrame();
  expect(drawings).toBe(2);
});

it('spreads the redraws of a long list over a few frames and forgets none', () => {
  jest.useFakeTimers();
  const store = MakeStore({ initialState: { price: 100 } });
  const shown: number[] = [];
  function Row({ row }: { row: number }) {
    shown[row] = useStore(store, ({ price }) => price);
    return null;
  }
  const rows = Array.from({ length: 100 }, (_, row) => <Row key={row} row={row} />);
  render(<>{rows}</>);
  const rowsAt = (price: number) => shown.filter((each) => each === price).length;

  act(() => store.update({ price: 200 }));
  act(() => jest.runOnlyPendingTimers());
  expect(rowsAt(200)).toBe(20);
  act(() => jest.advanceTimersByTime(100));
  expect(rowsAt(200)).toBe(100);
});

it('goes on soon after a device that has slept during a redraw', () => {
  jest.useFakeTimers();
  const awake = performance.now.bind(performance);
  let slept = 0;
  jest.spyOn(performance, 'now').mockImplementation(() => awake() + slept);
  const store = MakeStore({ initialState: { price: 100 } });
  const { result } = renderHook(() => useStore(store, ({ price }) => price));
  for (const price of [200, 300]) {
    act(() => store.update({ price }));
    requestAnimationFrame(() => (slept = 60_000));
    act(() => jest.advanceTimersByTime(500));
    expect(result.current).toBe(price);
  }
});
