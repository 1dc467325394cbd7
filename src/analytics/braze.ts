import { GET_GETSTREAM_USER_DATA } from '@/api/activityFeed';
import { fetchJson } from '@/core/fetchJson';
import { configuration } from '@/core/settings/configuration';
import * as Auth from '@/session/auth';
import { clientApiContext, runOperation } from '@/session/graphqlClient';
import { sendTo } from './destinations';

/** What the marketing service has set under a name for the app. */
export const fetchMarketingFlag = (name: string): Promise<unknown> =>
  fetchJson(`${configuration.marketingFlags}/${name}.json`);

let currentUser: string | undefined;

/** Messages of the marketing service go to this user of the device from now on. */
export function changeUser(userId: string): void {
  if (userId === currentUser) return;
  currentUser = userId;
  sendTo('braze', 'changeUser', { userId });
}

/** By this id the marketing service knows the signed-in client. */
export async function getUserTarnelId(): Promise<string | undefined> {
  if (!Auth.hasToken()) return undefined;
  const answer = await runOperation(
    GET_GETSTREAM_USER_DATA,
    {},
    { context: clientApiContext, fetchPolicy: 'cache-first' },
  );
  return answer.ok ? answer.value.me.tarnelId : undefined;
}

/** Keeps the marketing service's user equal to the one that events are about. */
export async function followIdentity(): Promise<void> {
  const userId = await getUserTarnelId();
  if (userId) changeUser(userId);
}
