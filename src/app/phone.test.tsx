import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { dismissOverlay, showOverlay } from '@/navigation/commands';
import { App } from './App';
// Compiled before the test begins: that takes longer than a client would wait for the first screen.
import './screenRegistry';
import { startApp } from './startUp';

jest.mock('expo-audio', () => ({}));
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

jest.mock('@/platform/secureStore', () => ({ readCredentials: async () => undefined }));

const tap = async (text: string) => {
  const target = await screen.findByText(text);
  await act(async () => void fireEvent.press(target));
};

it('starts on a phone: splash, first look around, lobby, home, and home again when it is drawn anew', async () => {
  render(<App />);
  void startApp();
  await tap('Skip');
  await tap('Start Browsing');
  expect(await screen.findByText('For You')).toBeTruthy();

  // Over every screen, without their surroundings.
  act(() => showOverlay({ component: { name: 'Currency', id: 'over all' } }));
  expect(screen.getAllByTestId('main-view-id').length).toBeGreaterThan(1);
  act(() => dismissOverlay('over all'));

  // As Android does when its text size or language is changed.
  screen.unmount();
  render(<App />);
  expect(await screen.findByText('For You')).toBeTruthy();
});
