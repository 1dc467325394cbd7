import * as Linking from 'expo-linking';
import { Platform } from 'react-native';
import { canOpenAddress, findInitialUrl, onLink } from './links';

let mockKept: string | null = null;
jest.mock('expo-linking', () => ({
  canOpenURL: jest.fn(),
  addEventListener: jest.fn(),
  getLinkingURL: () => mockKept,
  clearInitialURL: () => {
    mockKept = null;
  },
}));

it('knows whether mail and calls can be opened, which neither phone tells in so many words', async () => {
  jest.mocked(Linking.canOpenURL).mockRejectedValueOnce(new Error('Add tel to the schemes'));
  expect(await canOpenAddress('tel:+44 20 1')).toBe(false);
  expect(Linking.canOpenURL).toHaveBeenCalledWith('tel:+44201');
  jest.mocked(Linking.canOpenURL).mockResolvedValue(false);
  jest.replaceProperty(Platform, 'OS', 'android');
  expect(await canOpenAddress('tel:1')).toBe(true);
  expect(await canOpenAddress('mailto:a@a.example')).toBe(true);
  expect(await canOpenAddress('unknown:1')).toBe(false);
  expect(Linking.canOpenURL).toHaveBeenCalledTimes(2);
});

// LinkingReactActivityLifecycleListener.kt and LinkingAppDelegateSubscriber.swift keep every link,
// whether the script runs or not, and only `clearInitialURL` makes them forget it.
it('follows each link once, however often the script starts anew', async () => {
  mockKept = 'quorlens://preferred-card';
  expect(await findInitialUrl()).toBe('quorlens://preferred-card');
  expect(await findInitialUrl()).toBeUndefined();

  const heard = jest.fn();
  onLink(heard);
  const tell = jest.mocked(Linking.addEventListener).mock.lastCall![1];
  const link = { url: 'quorlens://upload-id', nativeEvent: {} as never };
  // Android keeps it first, as iPhones do with the app's own scheme; of pages they tell first.
  mockKept = link.url;
  tell(link);
  await new Promise((resolve) => setTimeout(resolve, 0));
  expect(await findInitialUrl()).toBeUndefined();
  tell(link);
  mockKept = link.url;
  await new Promise((resolve) => setTimeout(resolve, 0));
  expect(await findInitialUrl()).toBeUndefined();
  expect(heard.mock.calls).toEqual([[link.url], [link.url]]);
});
