import type { Operation } from '@/api/codec';
import {
  UserAuctionInterestDataQuery,
  UserDetailQuery,
  UserProfileQuery,
  UserStatusQuery,
} from '@/api/user';
import { captureException, codeLocation } from '@/core/errors/errorReporting';
import { success, type Result } from '@/core/result';
import { renewOwedToken } from '../authService';
import { clientApiContext, runOperation, type OperationContext } from '../graphqlClient';

const statusMessage = 'Error when trying to fetch User Status';

/** The four questions about the signed-in client. A failure is reported under the asker's name. */
export function createUserQueries(file: string) {
  const ask =
    <Data, Part>(
      method: string,
      operation: Operation<Record<string, never>, Data>,
      part: (data: Data) => Part,
      message: string,
      context?: OperationContext,
    ) =>
    async (): Promise<Result<Part>> => {
      await renewOwedToken();
      const result = await runOperation(operation, {}, { context, fetchPolicy: 'network-only' });
      if (result.ok) return success(part(result.value));
      const contexts = codeLocation(file, method);
      captureException(result.error, message, 'error', undefined, contexts);
      return result;
    };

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
