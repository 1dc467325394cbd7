import type { Operation } from '@/api/codec';
import {
  UserAuctionInterestDataQuery,
  UserDetailQuery,
  UserProfileQuery,
  UserStatusQuery,
} from '@/api/user';
import { captureException, codeLocation } from '@/core/errors/errorReporting';
import { success, type Result } from '@/core/result';
import { clientApiContext, runOperation, type OperationContext } from '../graphqlClient';
import { sessionGuard } from '../sessionCounter';

const statusMessage = 'Error when trying to fetch User Status';

/**
 * The four questions about the signed-in client. A failure is reported under the asker's name; they are
 * asked again and again during an outage, of which one report is enough.
 */
export function createUserQueries(file: string) {
  function ask<Data, Part>(
    method: string,
    operation: Operation<Record<string, never>, Data>,
    part: (data: Data) => Part,
    message: string,
    context?: OperationContext,
  ) {
    let isReported = false;
    return async (): Promise<Result<Part>> => {
      const sameSession = sessionGuard();
      const result = await runOperation(operation, {}, { context, fetchPolicy: 'network-only' });
      if (result.ok) {
        isReported = false;
        return success(part(result.value));
      }
      // Nobody misses what a client has asked who has left.
      if (!isReported && sameSession()) {
        captureException(result.error, message, 'error', undefined, codeLocation(file, method));
        isReported = true;
      }
      return result;
    };
  }

  return {
    updateUserDetails: ask(
      'updateUserDetails',
      UserDetailQuery,
      ({ me }) => me,
      statusMessage,
      clientApiContext,
    ),
    updateUserStatus: ask(
      'updateUserStatus',
      UserStatusQuery,
      ({ me }) => me.userStatus.status,
      statusMessage,
      clientApiContext,
    ),
    getUserAuctionInterestData: ask(
      'getUserAuctionInterestData',
      UserAuctionInterestDataQuery,
      ({ user }) => user.userAuctionInterest,
      'Get User Auction Interest Data - Error when trying to fetch User Interest Data',
    ),
    fetchUserProfileInfo: ask(
      'fetchUserProfileInfo',
      UserProfileQuery,
      ({ me }) => me.userProfile,
      'Get User Profile Information - Error when trying to fetch User Profile Info',
      clientApiContext,
    ),
  };
}
