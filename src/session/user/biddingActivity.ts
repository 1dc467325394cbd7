// No screen uses this. How the client stands on a lot is told by `auction/ownBids.ts`.

import type { BidLog } from '@/api/auction';
import { LatestUserBiddingActivityQuery, type UserBiddingActivityInput } from '@/api/bidOperations';
import { success, type Result } from '@/core/result';
import { runOperation } from '../graphqlClient';

/** The client's bids as the house has recorded them. */
export async function fetchLatestUserBiddingActivity(
  userKey: UserBiddingActivityInput,
): Promise<Result<BidLog[]>> {
  const options = { fetchPolicy: 'network-only' } as const;
  const result = await runOperation(LatestUserBiddingActivityQuery, { userKey }, options);
  return result.ok ? success(result.value.latestUserBiddingActivity.bidLogs) : result;
}
