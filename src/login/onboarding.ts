import type { LoginScreenSource } from '@/analytics/enums';
import { rememberSeen, wasSeen } from '@/core/seenScreens';
import { onboardingScreenSeen } from '@/core/storageKeys';
import { isRegistered } from '@/navigation/engine/registry';
import { navigateToOnboarding } from '@/navigation/layouts';
import { loginScreenArgs } from './loginScreenArgs';

export const hasSeenOnboarding = (): Promise<boolean> => wasSeen(onboardingScreenSeen);

/** Shows a client around, once. Without such a screen the app's first page opens. */
export function startOnboarding(source: LoginScreenSource): void {
  if (isRegistered('OnboardingScreen')) rememberSeen(onboardingScreenSeen);
  void navigateToOnboarding(loginScreenArgs(source));
}
