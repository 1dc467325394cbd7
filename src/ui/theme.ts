/** The theme in one place: `import * as Theme from '@/ui/theme'`, then `Theme.color.navy100`. */
export {
  color,
  colorFromText,
  colorToText,
  highlightedColor,
  highlightedColorFromText,
  highlightedColorToText,
} from '@/core/colors';
export type { ColorName, HighlightedColorName } from '@/core/colors';
export { face, fontFamily, fontFamilyFromText, fontFamilyToText } from './fonts';
export type { FontName } from './fonts';
