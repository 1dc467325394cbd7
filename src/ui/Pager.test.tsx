import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Dimensions, ScrollView, Text } from 'react-native';
import { Pager } from './Pager';

const { width } = Dimensions.get('window');
const pages = ['a', 'b', 'c'].map((name) => <Text key={name}>{name}</Text>);

const moveTo = (page: number) =>
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {
    nativeEvent: { contentOffset: { x: page * width } },
  });
const rest = () => act(() => jest.advanceTimersByTime(300));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('tells of swipes, not of pages that pass by as it turns by itself', () => {
  const onSwipe = jest.fn();
  const pager = (page: number) => (
    <Pager page={page} onSwipe={onSwipe}>
      {pages}
    </Pager>
  );
  const { rerender } = render(pager(0));
  rest();
  [0.3, 0.6, 1].forEach(moveTo);
  expect(onSwipe).toHaveBeenLastCalledWith(1);
  rerender(pager(1));
  onSwipe.mockClear();

  rerender(pager(0));
  rerender(pager(2));
  moveTo(1);
  // A busy device holds it up, before it leaves and on its way.
  rest();
  [1.2, 1.4].forEach(moveTo);
  rest();
  moveTo(2);
  rest();
  expect(onSwipe).not.toHaveBeenCalled();

  // A finger can stop it on its way.
  rerender(pager(0));
  [1.6, 1.3, 1].forEach(moveTo);
  expect(onSwipe).not.toHaveBeenCalled();
  rest();
  expect(onSwipe).toHaveBeenCalledWith(1);
});

it('reads out what the client has turned to, but neither the page on which it opens nor one that is left', () => {
  const said = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const pager = (page: number) => (
    <Pager page={page} onSwipe={() => undefined} words={`Page ${page}`}>
      {pages}
    </Pager>
  );
  const { rerender, unmount } = render(pager(0));
  const rest = () => act(() => jest.advanceTimersByTime(2000));
  rest();
  for (const page of [1, 2]) rerender(pager(page));
  rest();
  rerender(pager(1));
  unmount();
  rest();
  expect(said.mock.calls.map(([words]) => words)).toEqual(['Page 2']);
});
