import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { FeedScreenSource } from '@/analytics/enums';
import { TAB_NAME } from '@/core/vocabulary/constants';
import { addBackLayer, goBack } from '@/platform/backChain';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import * as AppNavigation from '../commands';
import { navigateToHome } from '../layouts';
import { useAppeared } from '../screenLifecycle';
import { useScrollReference } from '../scrollReference';
import { visibleId } from './routes';
import { container, drawnState } from './engine';
import { Navigator } from './Navigator';
import { registerComponent } from './registry';

const told: string[] = [];

const plain = (name: string) =>
  function Plain({ source }: { source?: string }) {
    return <AppText>{`${name} ${useAppeared() ? 'in view' : 'covered'} ${source ?? ''}`}</AppText>;
  };

for (const name of ['HomeScreen', 'FavoritesScreen', 'FeedScreen', 'TransactionalRegistration'])
  registerComponent(name, plain(name));

const front = () => visibleId(drawnState.get()) ?? '';
const pressBack = () => act(async () => void goBack());
const shown = () => screen.queryAllByText(/in view/).map((text) => text.props.children);

it('carries out commands by name and id, in order, and tells of it', async () => {
  AppNavigation.registerComponentDidAppearListener((id) => told.push(`+${id}`));
  AppNavigation.registerModalDismissedListener((id) => told.push(`closed ${id}`));

  // Given before there is anything to act on.
  void AppNavigation.navigateToScreen('FeedScreen', undefined, { source: 'PUSH_NOTIFICATION' });
  render(<Navigator />);
  await act(() => navigateToHome());
  expect(shown()).toEqual(['FeedScreen in view PUSH_NOTIFICATION']);

  const feed = front();
  const open = () =>
    AppNavigation.navigateToModal('TransactionalRegistration', { source: 'the feed' });
  // The second tap comes while the modal is still on its way.
  await act(() => Promise.all([open(), open()]));
  const modal = front();
  await act(async () => AppNavigation.updateProps(feed, { source: 'under a modal' }));
  expect(shown()).toEqual(['TransactionalRegistration in view the feed']);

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

  // Who asks for a tab doesn't want what they have left open there.
  await act(() => AppNavigation.navigateToScreen('FeedScreen', undefined));
  for (const tab of [TAB_NAME.FAVORITES, TAB_NAME.HOME]) {
    await act(() => AppNavigation.navigateToTab(tab));
  }
  expect(shown()).toEqual(['HomeScreen in view ']);
});

it('says what a covered page has to say once the client is back there, if it still is open', async () => {
  render(<Navigator />);
  await act(() => navigateToHome());
  const open = async (source: FeedScreenSource) => {
    await act(() =>
      AppNavigation.startFlow(() =>
        AppNavigation.navigateToScreen('FeedScreen', undefined, { source }),
      ),
    );
    return front();
  };
  const said: string[] = [];
  const say = (id: string, text: string) =>
    AppNavigation.whenInView(id, () => void said.push(text));

  const covered = await open(FeedScreenSource.FOR_YOU_PAGE);
  say(covered, 'at once');
  await act(() => AppNavigation.navigateToScreen('FavoritesScreen', covered));
  say(covered, 'back from a step');
  expect(said).toEqual(['at once']);
  await pressBack();
  expect(said.splice(0)).toEqual(['at once', 'back from a step']);

  const closed = await open(FeedScreenSource.PUSH_NOTIFICATION);
  await open(FeedScreenSource.FOR_YOU_PAGE);
  say(covered, 'later');
  say(covered, 'no longer true')();
  say(closed, 'never');
  AppNavigation.whenInView(closed, () => void said.push('also to who has closed it'), true);
  expect(said).toEqual([]);
  await act(() => AppNavigation.leave(closed));
  expect(said.splice(0)).toEqual(['also to who has closed it']);
  const drawn = screen.getAllByText(/FeedScreen/, { includeHiddenElements: true });
  expect(drawn).toHaveLength(2);
  // As a swipe does, of which the app only hears afterwards.
  await act(async () => container.goBack());
  expect([said, front()]).toEqual([['later'], covered]);
});

it('closes the sheets of other pages as one opens from outside, however late it comes', async () => {
  render(<Navigator />);
  await act(() => navigateToHome());
  const closeSheet = jest.fn();
  const removeSheet = addBackLayer(closeSheet);
  const open = () => AppNavigation.navigateToScreen('FeedScreen', undefined);
  await act(open);
  expect(closeSheet).not.toHaveBeenCalled();
  await act(() => AppNavigation.pop(front()));
  await act(() => AppNavigation.startFlow(open));
  expect(closeSheet).toHaveBeenCalledTimes(1);
  removeSheet();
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

it('colours the system bar over a screen as the screen asks', async () => {
  registerComponent('Currency', () => null);
  const initialMetrics = {
    frame: { x: 0, y: 0, width: 390, height: 844 },
    insets: { top: 47, bottom: 34, left: 0, right: 0 },
  };
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <Navigator />
    </SafeAreaProvider>,
  );
  await act(() => navigateToHome());
  const isColoured = () => JSON.stringify(screen.toJSON()).includes(color.navyBlueStatusBar);
  expect(isColoured()).toBe(false);
  await act(() => AppNavigation.navigateToScreen('Currency', undefined));
  expect(isColoured()).toBe(true);
});

it('reports a screen that does not exist, and stays where it is', async () => {
  const before = drawnState.get();
  await AppNavigation.navigateToModal('Benefits');
  expect(drawnState.get()).toBe(before);
});
