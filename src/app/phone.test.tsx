import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { hideAsync } from 'expo-splash-screen';
import { StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { lotWith } from '@/auction/fixtures';
import { isAndroid } from '@/core/devices';
import { dismissOverlay, navigateToModal, showOverlay } from '@/navigation/commands';
import { saleWith } from '@/room/fixture';
import { clientChoices } from '@/session/clientChoices';
import { marketingUserChanged } from '@/session/events';
import { App } from './App';
// Compiled before the test begins: that takes longer than a client would wait for the first screen.
import * as screens from './screenRegistry';
import { startApp } from './startUp';

jest.mock('expo-audio', () => ({}));
jest.mock('expo-splash-screen', () => ({
  preventAutoHideAsync: async () => true,
  hideAsync: jest.fn(async () => undefined),
}));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('@/platform/notifications', () => ({
  getNotificationPermission: async () => 'denied',
  requestNotificationPermission: async () => 'denied',
  onNotification: () => () => undefined,
  onNotificationPermissionChange: () => () => undefined,
  onPushToken: () => () => undefined,
  takeLaunchNotification: async () => undefined,
  getPushToken: async () => undefined,
  requestPushToken: async () => undefined,
}));

// They would leave after the test has ended.
jest.mock('@/navigation/alertBanners/showAlertBanner', () => ({ showAlertBanner: jest.fn() }));

jest.mock('@/platform/secureStore', () => ({ readCredentials: async () => undefined }));

const tap = async (text: string) => {
  const target = await screen.findByText(text);
  await act(async () => void fireEvent.press(target));
};

it('starts on a phone: splash, first look around, lobby, home, and home again when it is drawn anew', async () => {
  const marketed = jest.fn();
  marketingUserChanged.subscribe(({ tarnelId }) => marketed(tarnelId));
  render(<App />);
  void startApp();
  await tap('Skip');
  await tap('Start Browsing');
  expect(await screen.findByText('For You')).toBeTruthy();
  expect(hideAsync).toHaveBeenCalledTimes(1);
  // On Android the native side says so.
  expect(marketed.mock.calls).toEqual(isAndroid ? [] : [['loggedOutUser']]);

  // Over every screen, without their surroundings.
  act(() => showOverlay({ component: { name: 'Currency', id: 'over all' } }));
  expect(screen.getAllByTestId('main-view-id').length).toBeGreaterThan(1);
  act(() => dismissOverlay('over all'));

  // As Android does when its text size or language is changed.
  screen.unmount();
  render(<App />);
  expect(await screen.findByText('For You')).toBeTruthy();
});

it('works in the next window that iOS gives it, from under its launch screen', async () => {
  const first = render(<App />);
  await first.findByText('For You');
  jest.mocked(hideAsync).mockClear();
  const second = render(<App />);
  await waitFor(() => expect(hideAsync).toHaveBeenCalledTimes(1));
  // However late the screens of the old one leave.
  first.unmount();
  await act(() => navigateToModal('Language'));
  expect(await screen.findByText('Français')).toBeTruthy();
  // A pressed notification brings the next window, and asks the old one for its page.
  act(() => {
    void navigateToModal('Currency');
    second.unmount();
  });
  render(<App />);
  expect(await screen.findByText(/HKD/)).toBeTruthy();
});

const isNative = ({ type }: ReactTestInstance) => typeof type === 'string';
const isPercentage = (length: unknown) => String(length).endsWith('%');

/** Whether a view is given a height, by itself, by the view around it or by what stands in it. */
function hasHeight(view: ReactTestInstance): boolean {
  const { height, minHeight, aspectRatio, flex, position, top, bottom } =
    StyleSheet.flatten(view.props.style) ?? {};
  const isLaidOver = position === 'absolute';
  if ((isLaidOver && top !== undefined && bottom !== undefined) || isPercentage(height)) {
    let around = view.parent;
    while (around && !isNative(around)) around = around.parent;
    return !around || hasHeight(around);
  }
  if (height ?? minHeight ?? aspectRatio ?? (!isLaidOver && flex)) return true;
  return (
    view.findAll(
      (child) =>
        child !== view &&
        isNative(child) &&
        Number(StyleSheet.flatten(child.props.style)?.height) > 0,
    ).length > 0
  );
}

/** What would end the app on a phone, or never be seen. */
function faultsIn(view: ReactTestInstance): string[] {
  const { props } = view;
  const type = isNative(view) ? String(view.type) : 'Text';
  const faults = view.children.flatMap((child) => {
    if (typeof child !== 'string') return faultsIn(child);
    return type === 'Text' ? [] : [`text outside of a text: ${child}`];
  });
  // The app's own pictures bring their size along.
  const isFetched = type.includes('Image') && JSON.stringify(props.source ?? '').includes('http');
  if (isFetched && !hasHeight(view)) faults.push(`picture without a size: ${props.source[0]?.uri}`);
  return faults;
}

const lot = lotWith();
const auction = saleWith({ lots: [lot] });
/** Each screen takes its own arguments out of these. */
const passProps = {
  auction,
  lot,
  auctionId: auction.auctionId,
  lotId: lot.lotId,
  saleNumber: 'N1',
  bidIncrements: auction.biddingInfo!.bidTable.bidIncrements,
  maxBid: 1000,
  choices: clientChoices(),
  nextBid: 500,
  numberOfBids: 0,
  nextSession: {
    sessionDate: '2027-01-01T10:00:00Z',
    lotNrRange: { __typename: 'NoLotsInSession' },
  },
  saveableType: 'Lot',
  auctionLocation: 'London',
  images: ['http://house/picture'],
  imageIndex: 0,
  countries: ['France'],
  title: 'A bowl',
  onBack: () => undefined,
};

it('builds every screen', async () => {
  const complain = jest.spyOn(console, 'error').mockImplementation();
  render(<App />);
  const faults: Record<string, unknown> = {};
  for (const name of Object.keys(screens)) {
    await act(async () => showOverlay({ component: { name, id: 'screen', passProps } }));
    const thrown = complain.mock.calls.flat().filter((part) => part instanceof Error);
    const found = [...thrown, ...faultsIn(screen.UNSAFE_root)];
    if (found.length > 0) faults[name] = found;
    complain.mockClear();
    act(() => dismissOverlay('screen'));
  }
  expect(faults).toEqual({});
});
