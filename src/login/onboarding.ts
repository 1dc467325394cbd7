import type { LoginScreenSource } from '@/analytics/enums';
import { rememberSeen, wasSeen } from '@/core/seenScreens';
import { navToOnboarding } from '@/core/sharedFlags';
import { onboardingScreenSeen } from '@/core/storageKeys';
import { navigateToModal, navigateToScreen } from '@/navigation/commands';
import { isRegistered } from '@/navigation/engine/registry';
import { navigateToOnboarding } from '@/navigation/layouts';
import { loginScreenArgs } from './loginScreenArgs';

export const hasSeenOnboarding = (): Promise<boolean> => wasSeen(onboardingScreenSeen);

/** Shows a client around, once. Without such a screen the app's first page opens. */
export function startOnboarding(source: LoginScreenSource): void {
  if (isRegistered('OnboardingScreen')) rememberSeen(onboardingScreenSeen);
  void navigateToOnboarding({ source });
}

type WayIn = {
  source: LoginScreenSource;
  /** The screen over which the client is shown around. */
  componentId: string;
  /** Opens the page for new clients, who are always shown around. */
  signup?: boolean;
  /** What the visitor was after: it follows the login unless the client is shown around. */
  goOn?: () => void;
};

/** For visitors who want what only clients have: they sign in, and are shown around once. */
export function logInToOnboarding({ source, componentId, signup, goOn }: WayIn): void {
  const nextStep = async () => {
    const isNew = signup || !(await hasSeenOnboarding());
    if (!isNew || !isRegistered('OnboardingScreen')) return goOn?.();
    rememberSeen(onboardingScreenSeen);
    navToOnboarding.set(true);
    await navigateToScreen('OnboardingScreen', componentId);
  };
  void navigateToModal(
    'Login',
    loginScreenArgs(source, () => void nextStep(), signup),
  );
}
