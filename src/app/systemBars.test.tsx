/*
 * Mounts the real navigator with small registered screens and checks what the system bars do to
 * them: the insets that a screen and a layer above it read, and the status bar's look as screens
 * come and go. Each test registers its screens first, renders, goes home and only then moves on.
 * The moves are wrapped in act, so that what follows reads the settled tree.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Platform, StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ReactTestInstance } from 'react-test-renderer';
import * as AppNavigation from '@/navigation/commands';
import { Navigator } from '@/navigation/engine/Navigator';
import { registerComponent } from '@/navigation/engine/registry';
import { navigateToHome } from '@/navigation/layouts';
import { AppText } from '@/ui/AppText';
import { Layer } from '@/ui/layers/Layer';

jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual<object>('react-native-safe-area-context'),
  initialWindowMetrics: {
    frame: { x: 0, y: 0, width: 390, height: 844 },
    insets: { top: 30, right: 0, bottom: 48, left: 0 },
  },
}));

// As in an app of its own.
jest.mock('expo', () => ({
  ...jest.requireActual<object>('expo'),
  isRunningInExpoGo: () => false,
}));

/**
 * Names its place in the text, as both readers are found in the same tree.
 */
const Insets = ({ of }: { of: string }) => {
  const { top, bottom } = useSafeAreaInsets();
  return <AppText>{`${of}: ${top} above, ${bottom} below`}</AppText>;
};

const WithLayer = () => (
  <>
    <Insets of="screen" />
    <Layer visible>
      <Insets of="layer" />
    </Layer>
  </>
);

it('keeps screens clear of Android’s buttons, and layers clear of all that the system lays over them', async () => {
  registerComponent('HomeScreen', () => null);
  registerComponent('LiveAuctionDetail', WithLayer);
  render(<Navigator />);
  await act(() => navigateToHome());
  await act(() =>
    AppNavigation.navigateToScreen('LiveAuctionDetail', undefined, { auctionId: '1' } as never),
  );
  // The app's bar stands above the screen. On iOS what stands at the foot makes room itself.
  const below = Platform.OS === 'android' ? 0 : 48;
  // The bar above has used up the 30, so the screen reads 0 there, while the layer still reads the
  // full 30 and 48 on both platforms.
  expect(screen.getByText(`screen: 0 above, ${below} below`)).toBeTruthy();
  expect(screen.getByText('layer: 30 above, 48 below')).toBeTruthy();
});

it('shows the status bar as the screen in front asks, whichever screen the system asks', async () => {
  for (const name of ['HomeScreen', 'Currency', 'ImageGalleryFullScreen'])
    registerComponent(name, () => null);
  render(<Navigator />);
  await act(() => navigateToHome());

  // Anchored, because a type can also be a function, whose whole source text String returns.
  const isScreen = ({ type }: ReactTestInstance) => /^RNS(Modal)?Screen$/.test(String(type));
  /** What iOS hears of the screens that fill the window, and Android of the one bar. */
  const told = () => {
    // Without deep, the search stops at an outer screen and leaves out those nested in it. Cutting
    // "-content" gives "dark-content" the same form as iOS's "dark".
    const bars =
      Platform.OS === 'ios'
        ? screen.UNSAFE_root.findAll(isScreen, { deep: false }).map(
            ({ props }) => `${props.statusBarStyle}, ${props.statusBarHidden}`,
          )
        : screen
            .UNSAFE_getAllByType(StatusBar)
            .map(({ props }) => `${props.barStyle.replace('-content', '')}, ${props.hidden}`);
    // Bars that agree become one entry. Should two screens differ, the text would read like
    // "light, false or dark, true" and fail the comparison.
    return [...new Set(bars)].join(' or ');
  };

  expect(told()).toBe('dark, false');
  await act(() => AppNavigation.navigateToScreen('Currency', undefined));
  expect(told()).toBe('light, false');
  const isSeeThrough = true;
  await act(() =>
    AppNavigation.navigateToModal('ImageGalleryFullScreen', {} as never, isSeeThrough),
  );
  expect(told()).toBe('dark, true');
  await act(() => AppNavigation.dismissAllModals());
  // Once the gallery is gone, the look of Currency beneath it has to come back.
  expect(told()).toBe('light, false');
  // There, the bar of the toolkit would only report errors.
  expect(screen.UNSAFE_queryAllByType(StatusBar)).toHaveLength(Platform.OS === 'ios' ? 0 : 1);
});
