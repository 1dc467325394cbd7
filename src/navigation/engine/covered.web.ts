import type { ViewStyle } from 'react-native';

/**
 * The library takes a screen out of the page unless what covers it is see-through, and its lists would
 * come back empty or at their top. So all count as see-through, and what is covered is merely unseen.
 */
export const keepCovered = { presentation: 'transparentModal' } as const;
export const coveredStyle = { visibility: 'hidden' } as ViewStyle;
