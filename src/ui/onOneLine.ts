import { Platform } from 'react-native';

/** Keeps a heading on one line: phones draw it smaller where it is too long, browsers can't. */
export const onOneLine =
  Platform.OS === 'web' ? undefined : { numberOfLines: 1, adjustsFontSizeToFit: true };
