import * as Linking from 'expo-linking';
import { Platform } from 'react-native';
import { canOpenAddress } from './links';

jest.mock('expo-linking', () => ({ canOpenURL: jest.fn(async () => false) }));

it('tries mail and calls on Android, which tells nobody whether it can open them', async () => {
  expect(await canOpenAddress('tel:1')).toBe(false);
  jest.replaceProperty(Platform, 'OS', 'android');
  expect(await canOpenAddress('tel:1')).toBe(true);
  expect(await canOpenAddress('mailto:a@a.example')).toBe(true);
  expect(await canOpenAddress('unknown:1')).toBe(false);
  expect(Linking.canOpenURL).toHaveBeenCalledTimes(2);
});
