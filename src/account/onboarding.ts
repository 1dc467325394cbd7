import type { LoginScreenSource } from '@/analytics/enums';
import { onboardingScreenSeen } from '@/core/storageKeys';
import { isRegistered } from '@/navigation/engine/registry';
import { navigateToOnboarding } from '@/navigation/layouts';
import { getItem, setItem } from '@/platform/keyValueStore';
import { loginScreenArgs } from './loginScreenArgs';

export const hasSeenOnboarding = async (): Promise<boolean> =>
  (await getItem(onboardingScreenSeen).catch(() => null)) === 'true';

/** Shows a client around, once. Without such a screen the app's first page opens. */
export function startOnboarding(source: LoginScreenSource): void {
  // Not waited for: a failed write must not keep the client here.
  if (isRegistered('OnboardingScreen')) {
    setItem(onboardingScreenSeen, 'true').catch(() => undefined);
  }
  void navigateToOnboarding(loginScreenArgs(source));
}
