import type { AccessibilityActionEvent, GestureResponderEvent } from 'react-native';
import { announce } from './accessibility';
import { spoken } from './spokenAmounts';
import { useTwoSteps } from './twoSteps';

/**
 * Lets screen readers and keys do in two steps what takes a hold or a pull of the hand: the first reads
 * the offer out, the next takes it. Props for what is held or pulled; without `act` there is nothing to take.
 */
export function useAssistedPress(offer: string, act?: () => void): object {
  const step = useTwoSteps(offer, act);
  /** Android's keys and its screen reader press without a touch. A finger's short tap must never count. */
  const press = ({ nativeEvent }: GestureResponderEvent) => {
    if (!nativeEvent.changedTouches) step();
  };
  return {
    accessibilityActions: act ? [{ name: offer, label: spoken(offer) }] : [],
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => {
      // Another amount may be due than the one that was read out.
      if (nativeEvent.actionName === offer) act?.();
      else announce(offer);
    },
    // The double tap of iPhones' screen reader.
    onAccessibilityTap: step,
    // The toolkit's buttons take the one, its plain views the other, once Android lets keys reach them.
    onPress: press,
    onClick: press,
    focusable: true,
  };
}
