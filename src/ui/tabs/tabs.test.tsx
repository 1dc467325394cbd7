import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { Animated } from 'react-native';
import { Text } from 'react-native';
import { useHeaderTranslateY } from './CollapsingScreenHeader';
import { getImageWidth, getTabWidth } from './measures';
import { TabScreenHeader } from './TabScreenHeader';
import { TabScreenLayout } from './TabScreenLayout';
import { useTabAnimation } from './useTabAnimation';

const routes = ['Objects', 'Auctions', 'Following'].map((title) => ({
  key: title,
  title,
  translatebleTitle: () => (title === 'Auctions' ? 'Ventes' : ''),
}));

const valueOf = (node: unknown) => (node as { __getValue: () => number }).__getValue();

/** Scrolls as a list would, reading after every step as a drawn view does. */
const scroll = (value: Animated.Value, offsets: number[], node: unknown) => {
  for (const offset of offsets) {
    act(() => value.setValue(offset));
    valueOf(node);
  }
  return valueOf(node);
};

test('a header follows the list both ways, within its own range', () => {
  const { result } = renderHook(() => useTabAnimation());
  const { scrollAnim, translateY, textOpacity } = result.current;
  expect(scroll(scrollAnim, [40, 30], translateY)).toBe(-30);
  expect(valueOf(textOpacity)).toBeCloseTo(0.21, 2);
  expect(scroll(scrollAnim, [500], translateY)).toBe(-76);
  expect(scroll(scrollAnim, [490], translateY)).toBe(-66);
});

test('a header over a list that starts above zero is fully shown at first', () => {
  const { result } = renderHook(() => {
    const { scrollAnim } = useTabAnimation();
    return { scrollAnim, translateY: useHeaderTranslateY(scrollAnim) };
  });
  const { scrollAnim, translateY } = result.current;
  expect(valueOf(translateY)).toBe(0);
  expect(scroll(scrollAnim, [-80, -50], translateY)).toBe(-30);
  expect(scroll(scrollAnim, [200], translateY)).toBe(-80);
});

test('only the chosen tab is built, and "Edit" belongs to the third one of a signed-in client', () => {
  const choose = jest.fn();
  const edit = jest.fn();
  render(
    <>
      <TabScreenLayout routes={routes} tabIndex={1} setTabIndex={choose}>
        {routes.map(({ key }) => (
          <Text key={key}>{`content of ${key}`}</Text>
        ))}
      </TabScreenLayout>
      <TabScreenHeader
        routes={routes}
        screenIndex={2}
        setScreenIndex={choose}
        onRightButtonPress={edit}
        authState="unauthenticated"
      />
    </>,
  );
  expect(screen.getAllByText(/content of/)).toHaveLength(1);
  expect(screen.getByText('content of Auctions')).toBeTruthy();
  expect(screen.getByRole('button', { selected: true })).toHaveTextContent('Ventes');
  fireEvent.press(screen.getByText('Following'));
  expect(choose).toHaveBeenCalledWith(2);
  expect(screen.queryByText('Edit')).toBeNull();
});

test('widths of tabs and of images in a grid', () => {
  expect(getTabWidth(375)).toBeCloseTo(114.33, 2);
  expect(getImageWidth(375)).toBe(163.5);
});
