import { useEffect, useState } from 'react';
import { AccessibilityInfo, PixelRatio } from 'react-native';
import { spoken } from './spokenAmounts';

export const isReduceMotionEnabled = (): Promise<boolean> =>
  AccessibilityInfo.isReduceMotionEnabled();
export const isScreenReaderEnabled = (): Promise<boolean> =>
  AccessibilityInfo.isScreenReaderEnabled();

export function useScreenReader(): boolean {
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    isScreenReaderEnabled().then(setOn, () => undefined);
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', setOn);
    return () => subscription.remove();
  }, []);
  return isOn;
}

/** Reads out at once what is urgent: nothing that merely appears is read by itself. */
export const announce = (text: string): void =>
  AccessibilityInfo.announceForAccessibility(spoken(text));
/**
 * Reads out what nobody may miss. On iPhones a page that changes or a button that takes the focus cuts
 * all else off; this can't even be cut off by the client.
 */
export const announceUrgent = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(spoken(text), { priority: 'high' });
/** Reads out what can wait until the screen reader has finished. */
export const announcePolite = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(spoken(text), { queue: true });
export const getFontScale = async (): Promise<number> => PixelRatio.getFontScale();

// Only iOS knows these four.
export const isReduceTransparencyEnabled = (): Promise<boolean> =>
  AccessibilityInfo.isReduceTransparencyEnabled();
export const isInvertColorsEnabled = (): Promise<boolean> =>
  AccessibilityInfo.isInvertColorsEnabled();
export const isGrayscaleEnabled = (): Promise<boolean> => AccessibilityInfo.isGrayscaleEnabled();
export const isBoldTextEnabled = (): Promise<boolean> => AccessibilityInfo.isBoldTextEnabled();
