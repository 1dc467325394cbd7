import { LoginScreenSource } from '@/analytics/enums';
import { navToOnboarding } from '@/core/sharedFlags';
import { navigateToModal, navigateToScreen } from '@/navigation/commands';
import { isRegistered } from '@/navigation/engine/registry';
import { hasSeenOnboarding, logInToOnboarding } from './onboarding';

jest.mock('@/navigation/commands');
jest.mock('@/navigation/engine/registry');

/** Signs a visitor in, and tells where that led. */
async function logIn(signup = false): Promise<string[]> {
  const steps: string[] = [];
  jest.mocked(navigateToScreen).mockImplementation(async (name) => void steps.push(name));
  jest.mocked(navigateToModal).mockImplementation(async (_, ...[args]) => {
    (args as { nextStep: () => void }).nextStep();
  });
  const goOn = () => void steps.push('goes on');
  logInToOnboarding({ source: LoginScreenSource.FOLLOW, componentId: 'Home', signup, goOn });
  await new Promise((resolve) => setTimeout(resolve));
  return steps;
}

test('a visitor who signs in is shown around once; that counts once there is such a screen', async () => {
  jest.mocked(isRegistered).mockReturnValue(false);
  expect(await logIn()).toEqual(['goes on']);
  expect(await hasSeenOnboarding()).toBe(false);
  jest.mocked(isRegistered).mockReturnValue(true);
  expect(await logIn()).toEqual(['OnboardingScreen']);
  expect(navToOnboarding.get()).toBe(true);
  expect(await logIn()).toEqual(['goes on']);
  // Whoever has just joined is new, whoever used the device before.
  expect(await logIn(true)).toEqual(['OnboardingScreen']);
});
