import { act, renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { useSideSpacing } from './useSideSpacing';

jest.mock('@/core/devices', () => ({ isTablet: true, horizontalMarginSize: 110 }));

it('leaves texts their room when a tablet makes its window narrow, and back', () => {
  const resize = (width: number) => {
    const size = { width, height: 1180, scale: 2, fontScale: 1 };
    Dimensions.set({ window: size, screen: size });
  };
  resize(820);
  const { result } = renderHook(() => useSideSpacing());
  const sizes = [820, 375, 639].map((width) => {
    act(() => resize(width));
    return result.current.size;
  });
  expect(sizes).toEqual([110, 16, 110]);
});
