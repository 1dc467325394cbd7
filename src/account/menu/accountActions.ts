import { enquiriesEmail } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { openUrl } from '@/navigation/webPages';
import { showAlert } from '@/platform/alert';
import { sessionGuard } from '@/session/sessionCounter';
import { getUserProfile, logout } from '@/session/user/userStore';
import { capitalizeFirstLetter, textToUpperCase } from '@/utils';

/** A client's letter tells the house who they are. */
function enquirySubject(): string {
  const { title, fullName, email } = getUserProfile();
  return email ? `Enquiry | ${title} ${fullName} (${email})` : 'Enquiry';
}

export const sendEmailEnquiry = (): void =>
  void openUrl(`mailto:${enquiriesEmail}?subject=${encodeURIComponent(enquirySubject())}`);

export function promptLogout(): void {
  // By the time of the answer another client may have signed in.
  const sameSession = sessionGuard();
  showAlert(StringConstants.logoutAlertTitle(), StringConstants.logoutAlertDescription(), [
    { text: capitalizeFirstLetter(StringConstants.cancel()), style: 'cancel' },
    {
      text: textToUpperCase(StringConstants.ok()),
      onPress: () => void (sameSession() && logout()),
    },
  ]);
}
