import { useState } from 'react';
import { captureException, codeLocation } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { whenInView } from '@/navigation/commands';
import { useComponentId } from '@/navigation/screenLifecycle';
import { showAlert } from '@/platform/alert';
import { getToken } from '@/session/auth';
import { triggerChangePassword } from '@/session/changePassword';
import { sessionGuard } from '@/session/sessionCounter';
import { getUserProfile } from '@/session/user/userStore';
import { textToUpperCase } from '@/utils';

const ok = () => [{ text: textToUpperCase(StringConstants.ok()) }];

export const promptPasswordResetEmailAlert = (succeeded: boolean): void =>
  succeeded
    ? showAlert(
        StringConstants.changePasswordAlertSuccessTitle(),
        StringConstants.changePasswordAlertSuccessDescription(),
        ok(),
      )
    : showAlert(
        StringConstants.changePasswordAlertErrorTitle(),
        StringConstants.changePasswordAlertErrorDescription(),
        ok(),
      );

async function askForMail(sameSession: () => boolean): Promise<boolean> {
  const token = (await getToken())?.accessToken;
  // By now it can be the next client's.
  if (!sameSession()) return false;
  if (!token) {
    const message = 'No access token when trying to change password';
    const place = codeLocation('AccountSettings-Calvoro', 'onPress -> Change Password request');
    captureException(new Error(message), message, 'error', undefined, place);
    return false;
  }
  // The client's details may not have been loaded yet.
  const { email } = getUserProfile();
  return email !== '' && (await triggerChangePassword(token, email)).ok;
}

/** Has the client mailed a link to a new password, and tells them how that went. */
export function usePasswordChange() {
  const [changePasswordPending, setPending] = useState(false);
  const componentId = useComponentId();
  const changePassword = async () => {
    setPending(true);
    const sameSession = sessionGuard();
    const isSent = await askForMail(sameSession);
    const show = () => {
      if (sameSession()) promptPasswordResetEmailAlert(isSent);
    };
    whenInView(componentId, show, true);
    setPending(false);
  };
  return { changePasswordPending, changePassword };
}
