import { Alert } from 'react-native';
import { arrivalTime } from './secondPress';

export type AlertButton = {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
};

export type AlertOptions = {
  /** Whether a press outside (Android) or the back step closes it without a choice. */
  cancelable?: boolean;
  onDismiss?: () => void;
};

/**
 * Asks or tells over everything else; without buttons there is one "OK". An answer that comes before
 * anybody could have read the question belongs to the tap that has led to it: the client is asked again.
 */
export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
): void {
  const shownAt = performance.now();
  const answers = buttons?.map((button) => ({
    ...button,
    onPress: () =>
      performance.now() - shownAt < arrivalTime
        ? showAlert(title, message, buttons, options)
        : button.onPress?.(),
  }));
  Alert.alert(title, message, answers, options);
}
