export const isReduceMotionEnabled = async (): Promise<boolean> =>
  window.matchMedia('(prefers-reduced-motion: reduce)').matches;

// Browsers tell no page who reads it aloud, nor of the settings that only iOS has.
const never = async (): Promise<boolean> => false;
export const isScreenReaderEnabled = never;
export const isReduceTransparencyEnabled = never;
export const isInvertColorsEnabled = never;
export const isGrayscaleEnabled = never;
export const isBoldTextEnabled = never;

export const getFontScale = async (): Promise<number> =>
  parseFloat(getComputedStyle(document.documentElement).fontSize) / 16;

/** Browsers read out by themselves what has the role of an alert. */
export const announce = (): void => {};
