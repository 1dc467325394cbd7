import * as Linking from 'expo-linking';
import { Platform } from 'react-native';
import { canOpenAddress } from './links';

jest.mock('expo-linking', () => ({ canOpenURL: jest.fn() }));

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
