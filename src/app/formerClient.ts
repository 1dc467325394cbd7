import { boomerangScreenSeenKey, lobbyScreenSeen, onboardingScreenSeen } from '@/core/storageKeys';
import { withTimeLimit } from '@/core/timeLimit';
import { getItem } from '@/platform/keyValueStore';
import { forgetRefreshToken } from '@/session/refreshTokenStore';

/** Nobody signs in before they have seen one of them. */
const firstScreens = [lobbyScreenSeen, onboardingScreenSeen, boomerangScreenSeenKey];

/**
 * iPhones keep the login when the app is deleted, and it would sign in whoever installs the app again.
 * What can't be read in time says nothing about that.
 */
export async function forgetFormerClient(): Promise<void> {
  try {
    const seen = await withTimeLimit(3000, () => Promise.all(firstScreens.map(getItem)));
    if (seen.every((mark) => mark === null)) await forgetRefreshToken();
  } catch {
    // The app always starts.
  }
}
