import { Platform } from 'react-native';

/** For a scrolling area without anything to press: in a browser the keyboard can scroll it, too. */
export const scrolledByKey = Platform.OS === 'web' ? ({ tabIndex: 0 } as const) : {};
