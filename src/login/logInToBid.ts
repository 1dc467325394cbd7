import { navigateToModal } from '@/navigation/commands';

/** For visitors of a live sale. Who may not bid yet is led on to the registration. */
export const logInToBid = (): void =>
  void navigateToModal('Login', {
    showVerifyAccount: true,
    completeRegistration: true,
    isLoggingInFromPlaceBid: false,
    isUserLoggedIn: false,
  });
