import { AccessibilityInfo, PixelRatio } from 'react-native';

export const isReduceMotionEnabled = (): Promise<boolean> =>
  AccessibilityInfo.isReduceMotionEnabled();
export const isScreenReaderEnabled = (): Promise<boolean> =>
  AccessibilityInfo.isScreenReaderEnabled();
export const getFontScale = async (): Promise<number> => PixelRatio.getFontScale();

// Only iOS knows these four.
export const isReduceTransparencyEnabled = (): Promise<boolean> =>
  AccessibilityInfo.isReduceTransparencyEnabled();
export const isInvertColorsEnabled = (): Promise<boolean> =>
  AccessibilityInfo.isInvertColorsEnabled();
export const isGrayscaleEnabled = (): Promise<boolean> => AccessibilityInfo.isGrayscaleEnabled();
export const isBoldTextEnabled = (): Promise<boolean> => AccessibilityInfo.isBoldTextEnabled();
