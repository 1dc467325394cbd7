import * as Haptics from 'expo-haptics';

const { ImpactFeedbackStyle, NotificationFeedbackType } = Haptics;

const hapticType = {
  selection: () => Haptics.selectionAsync(),
  impactLight: () => Haptics.impactAsync(ImpactFeedbackStyle.Light),
  impactMedium: () => Haptics.impactAsync(ImpactFeedbackStyle.Medium),
  impactHeavy: () => Haptics.impactAsync(ImpactFeedbackStyle.Heavy),
  notificationError: () => Haptics.notificationAsync(NotificationFeedbackType.Error),
  notificationWarning: () => Haptics.notificationAsync(NotificationFeedbackType.Warning),
  notificationSuccess: () => Haptics.notificationAsync(NotificationFeedbackType.Success),
};

/** Lets the device be felt, if it can: `import * as Haptics from '@/platform/haptics'`. */
export const trigger = (kind: keyof typeof hapticType): void =>
  void hapticType[kind]().catch(() => undefined);
