import { GET_ACCOUNTS, GET_GETSTREAM_USER_DATA } from '@/api/activityFeed';
import { observable } from '@/core/stores/observable';
import { reactiveTokenInfo } from './authService';
import { signedOut } from './events';
import { clientApiContext, runOperation } from './graphqlClient';
import { sessionGuard } from './sessionCounter';
import * as userInfo from './user/userInfo';
import { parseIntOrDefault } from './user/userInfo';

/** With this the activity feed's service knows the client; the feed's own code follows it. */
export const getStreamStore = observable<{ id: string; token: string } | undefined>(undefined);

const options = { context: clientApiContext };

/** Opens the client's activity feed and learns what the client has done so far. Never fails. */
export async function initGetStream(): Promise<void> {
  const sameSession = sessionGuard();
  const feed = await runOperation(GET_GETSTREAM_USER_DATA, {}, options);
  const accounts = feed.ok && (await runOperation(GET_ACCOUNTS, {}, options));
  if (!feed.ok || !sameSession()) return;
  const { me, feedToken } = feed.value;
  const count = (name: keyof NonNullable<typeof me.analytic>) =>
    parseIntOrDefault(me.analytic?.[name], 0);
  userInfo.saveAccountsTypes(
    (accounts && accounts.ok && accounts.value.me.accounts?.map(({ type = '' }) => type)) || [],
  );
  userInfo.savePurchasesCount(count('purchaseCount'));
  userInfo.savePurchasesRevenue(count('purchaseRevenue'));
  userInfo.saveSavesCount(
    count('savedAuctionCount') + count('savedLotCount') + count('savedRetailItemCount'),
  );
  userInfo.saveSavesNumberOfBids(count('numberOfBids'));
  userInfo.saveSavesNumberOfBidsWon(count('numberOfBidsWon'));
  userInfo.saveSavesFollowsCount(count('followsCount'));
  getStreamStore.set({ id: me.tarnelId, token: feedToken });
}

export function releaseGetStream(): void {
  userInfo.saveAccountsTypes([]);
  userInfo.savePurchasesCount(0);
  userInfo.savePurchasesRevenue(0);
  userInfo.saveSavesCount(0);
  userInfo.saveSavesNumberOfBids(0);
  userInfo.saveSavesNumberOfBidsWon(0);
  userInfo.saveSavesFollowsCount(0);
  getStreamStore.set(undefined);
}

signedOut.subscribe(releaseGetStream);

/** Whoever signs in or comes back has a feed; one that could not be opened is tried with each new token. */
export function keepFeedOpen(): void {
  reactiveTokenInfo.subscribe((tokens) => {
    if (tokens && !getStreamStore.get()) void initGetStream();
  });
}
