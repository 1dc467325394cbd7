import type { AccessibilityActionEvent } from 'react-native';
import { announce } from './accessibility';

/**
 * Lets screen readers do in two steps what takes a hold or a pull of the hand: they read the offer,
 * then take it. Props for what is held or pulled; without `act` there is nothing to take.
 */
export const useAssistedPress = (offer: string, act?: () => void): object => ({
  accessibilityActions: act ? [{ name: offer, label: offer }] : [],
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => {
    // Another amount may be due than the one that was read out.
    if (nativeEvent.actionName === offer) act?.();
    else announce(offer);
  },
});
