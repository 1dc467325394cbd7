import type { LoginScreenSource } from '@/analytics/enums';

/** What the login screen is opened with; arguments that are not listed are left unread. */
export type LoginArguments = {
  source?: LoginScreenSource;
  /** Runs after the login, or, with `completeRegistration`, once the client may bid. */
  nextStep?: () => void;
  /** Shows the page for new clients. */
  signup?: boolean;
  /** The client wants to bid: who may not yet is led on to the registration. */
  completeRegistration?: boolean;
  /** Runs whenever the screen closes itself. */
  modalClosed?: () => void;
  origin?: string;
  testID?: string;
  showVerifyAccount?: boolean;
  isLoggingInFromPlaceBid?: boolean;
  isUserLoggedIn?: boolean;
};

export const loginScreenArgs = (
  source: LoginScreenSource,
  nextStep?: () => void,
  signup?: boolean,
): LoginArguments => ({ source, nextStep, signup });

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    Login: LoginArguments;
  }
}
