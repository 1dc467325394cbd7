/** The theme in one place: `import * as Theme from '@/ui/theme'`, then `Theme.color.navy100`. */
export {
  color,
  colorFromText,
  colorToText,
  highlightedColor,
  highlightedColorFromText,
  highlightedColorToText,
} from '@/core/colors';
export type { ColorName } from '@/core/colors';
export { face, fontFamily, fontFamilyFromText, fontFamilyToText } from './fonts';
export type { FontName } from './fonts';

/** How much larger than drawn the system's text size makes a text: small phones hold no more. */
export const largestScale = 1.5;

/** Shows only where the system sets the colours and leaves a button no ground of its own. */
export const forcedEdge = { borderWidth: 1, borderColor: 'transparent' } as const;
