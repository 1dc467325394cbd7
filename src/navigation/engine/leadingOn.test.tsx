import { act, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { AppText } from '@/ui/AppText';
import * as AppNavigation from '../commands';
import { navigateToHome } from '../layouts';
import { getComponent } from './components';
import { Navigator } from './Navigator';
import { registerComponent } from './registry';

// As in browsers, which first take a picture of the page that is to go.
jest.mock('./movement', () => ({
  moveTo: (_from: unknown, _to: unknown, change: () => void) => void setTimeout(change),
}));

it('says that a screen is there once it is drawn, also where another one leads on to it', async () => {
  const seen = jest.fn();
  const lookFor = () => seen(screen.queryByText('Favorites') !== null);
  registerComponent('HomeScreen', () => null);
  registerComponent('FavoritesScreen', () => <AppText>Favorites</AppText>);
  registerComponent('FeedScreen', function LeadsOn() {
    useEffect(() => void AppNavigation.navigateToModal('FavoritesScreen').then(lookFor), []);
    return null;
  });
  render(<Navigator />);
  await act(() => navigateToHome());
  AppNavigation.registerComponentDidAppearListener(
    (id) => getComponent(id)?.name === 'FavoritesScreen' && lookFor(),
  );
  await act(() => AppNavigation.navigateToModal('FeedScreen', { source: 'PUSH_NOTIFICATION' }));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(seen.mock.calls).toEqual([[true], [true]]);
});
