import { AccessibilityInfo, PixelRatio } from 'react-native';

export const isReduceMotionEnabled = (): Promise<boolean> =>
  AccessibilityInfo.isReduceMotionEnabled();
export const isScreenReaderEnabled = (): Promise<boolean> =>
  AccessibilityInfo.isScreenReaderEnabled();
/** For what is gone before anybody finds it: phones don't read out by themselves what appears. */
export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
export const getFontScale = async (): Promise<number> => PixelRatio.getFontScale();

// Only iOS knows these four.
export const isReduceTransparencyEnabled = (): Promise<boolean> =>
  AccessibilityInfo.isReduceTransparencyEnabled();
export const isInvertColorsEnabled = (): Promise<boolean> =>
  AccessibilityInfo.isInvertColorsEnabled();
export const isGrayscaleEnabled = (): Promise<boolean> => AccessibilityInfo.isGrayscaleEnabled();
export const isBoldTextEnabled = (): Promise<boolean> => AccessibilityInfo.isBoldTextEnabled();
