import { act, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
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
  expect(screen.getByText(`screen: 0 above, ${below} below`)).toBeTruthy();
  expect(screen.getByText('layer: 30 above, 48 below')).toBeTruthy();
});
