import { StringConstants } from '@/localisation/stringConstants';
import * as AppNavigation from '@/navigation/commands';
import { showAlert } from '@/platform/alert';

/** Offers a visitor who wants to bid to sign in; `nextStep` runs once they may bid. */
export function askToLogIn(nextStep: () => void): void {
  const logIn = (signup: boolean) => () =>
    void AppNavigation.navigateToModal('Login', {
      completeRegistration: true,
      origin: 'place-bid',
      nextStep,
      signup,
    });
  showAlert(StringConstants.pleaseLogIn(), StringConstants.participationMessageLoggedOut(), [
    { text: StringConstants.logIn(), onPress: logIn(false) },
    { text: StringConstants.signUp(), onPress: logIn(true) },
    { text: StringConstants.notNow(), style: 'cancel' },
  ]);
}
