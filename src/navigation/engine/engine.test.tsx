import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';
import { addBackLayer, goBack } from '@/platform/backChain';
import { AppText } from '@/ui/AppText';
import * as AppNavigation from '../commands';
import { navigateToHome } from '../layouts';
import { useAppeared } from '../screenLifecycle';
import { useScrollReference } from '../scrollReference';
import { visibleId } from './routes';
import { drawnState } from './engine';
import { Navigator } from './Navigator';
import { registerComponent } from './registry';

const told: string[] = [];

const plain = (name: string) =>
  function Plain({ from }: { from?: string }) {
    return <AppText>{`${name} ${useAppeared() ? 'in view' : 'covered'} ${from ?? ''}`}</AppText>;
  };

for (const name of ['HomeScreen', 'FavoritesScreen', 'FeedScreen', 'InternationalShippingModal'])
  registerComponent(name, plain(name));

const front = () => visibleId(drawnState.get()) ?? '';
const pressBack = () => act(async () => void goBack());
const shown = () => screen.queryAllByText(/in view/).map((text) => text.props.children);

it('carries out commands by name and id, in order, and tells of it', async () => {
  AppNavigation.registerComponentDidAppearListener((id) => told.push(`+${id}`));
  AppNavigation.registerModalDismissedListener((id) => told.push(`closed ${id}`));

  // Given before there is anything to act on.
  void AppNavigation.navigateToScreen('FeedScreen', undefined, { from: 'an early link' });
  render(<Navigator />);
  await act(() => navigateToHome());
  expect(shown()).toEqual(['FeedScreen in view an early link']);

  const feed = front();
  const open = () =>
    AppNavigation.navigateToModal('InternationalShippingModal', { from: 'the feed' });
  // The second tap comes while the modal is still on its way.
  await act(() => Promise.all([open(), open()]));
  const modal = front();
  await act(async () => AppNavigation.updateProps(feed, { from: 'under a modal' }));
  expect(shown()).toEqual(['InternationalShippingModal in view the feed']);

  const closeSheet = jest.fn(() => removeSheet());
  let removeSheet: () => void;
  await act(async () => {
    removeSheet = addBackLayer(closeSheet);
  });
  await pressBack();
  expect(closeSheet).toHaveBeenCalledTimes(1);
  expect(front()).toBe(modal);

  told.length = 0;
  await pressBack();
  expect(told).toEqual([`+${feed}`, `closed ${modal}`]);
  expect(shown()).toEqual(['FeedScreen in view under a modal']);

  await act(() => AppNavigation.pop(feed));
  await act(() => AppNavigation.navigateToScreen('FeedScreen', feed));
  expect(shown()).toEqual(['HomeScreen in view ']);
});

it('scrolls a tab to its top when it is pressed again', async () => {
  const scrollTo = jest.fn();
  registerComponent('HomeScreen', function Scrolling({ componentId }) {
    useImperativeHandle(useScrollReference(componentId), () => ({ scrollTo }) as never);
    return null;
  });
  render(<Navigator />);
  await act(() => navigateToHome());
  fireEvent.press(screen.getByTestId('tab-3'));
  expect(scrollTo).not.toHaveBeenCalled();
  fireEvent.press(screen.getByTestId('tab-0'));
  fireEvent.press(screen.getByTestId('tab-0'));
  expect(scrollTo).toHaveBeenCalledTimes(1);
});

it('reports a screen that does not exist, and stays where it is', async () => {
  const before = drawnState.get();
  await AppNavigation.navigateToModal('Benefits');
  expect(drawnState.get()).toBe(before);
});
