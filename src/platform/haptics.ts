import * as Haptics from 'expo-haptics';

const impacts = {
  light: Haptics.ImpactFeedbackStyle.Light,
  medium: Haptics.ImpactFeedbackStyle.Medium,
  heavy: Haptics.ImpactFeedbackStyle.Heavy,
};
const notices = {
  success: Haptics.NotificationFeedbackType.Success,
  warning: Haptics.NotificationFeedbackType.Warning,
  error: Haptics.NotificationFeedbackType.Error,
};

// A device that cannot be felt is no failure.
const ignore = () => undefined;

export const impact = (strength: keyof typeof impacts): void =>
  void Haptics.impactAsync(impacts[strength]).catch(ignore);

export const notify = (kind: keyof typeof notices): void =>
  void Haptics.notificationAsync(notices[kind]).catch(ignore);

export const selection = (): void => void Haptics.selectionAsync().catch(ignore);
