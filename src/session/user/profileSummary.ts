import { FetchUserProfile, type FetchedUser } from '@/api/profile';
import type { ProfileSummary } from '../globalStore/reducers/profile';
import { clientApiContext, runOperation } from '../graphqlClient';

export async function fetchUserProfileAuth0(): Promise<FetchedUser> {
  const result = await runOperation(FetchUserProfile, {}, { context: clientApiContext });
  if (!result.ok) throw result.error;
  return result.value.me;
}

/** The client's profile and status in one record. */
export function sanitizeProfile({
  userId,
  tarnelId,
  profile,
  status,
}: FetchedUser): ProfileSummary {
  const partyId = 'partyId' in status ? status.partyId : '';
  return {
    ...profile,
    ...status,
    sub: userId,
    tarnelId,
    customerData: { partyId, preferred: profile.preferred },
  };
}
