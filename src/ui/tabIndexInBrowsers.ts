import { Platform } from 'react-native';

/** On Android, what the Tab key passes by can't be pressed by screen readers either. */
export const tabIndexInBrowsers = (index: 0 | -1 | undefined) =>
  Platform.OS === 'web' ? index : undefined;
