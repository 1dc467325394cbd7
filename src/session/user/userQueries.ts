import type { Operation } from '@/api/codec';
import {
  UserAuctionInterestDataQuery,
  UserDetailQuery,
  UserProfileQuery,
  UserStatusQuery,
  type UserProfile,
} from '@/api/user';
import { captureException, codeLocation } from '@/core/errors/errorReporting';
import { success, type Result } from '@/core/result';
import { clientApiContext, runOperation, type OperationContext } from '../graphqlClient';
import { reportOnce } from '../reportOnce';

const statusMessage = 'Error when trying to fetch User Status';

/**
 * Who has no contact record has no document in it, either. One that the house couldn't look up just
 * now is left out: then what was known of it stays.
 */
const withContact = <Profile extends UserProfile>(profile: Profile, hasGap: boolean): Profile => ({
  ...profile,
  contact: hasGap
    ? undefined
    : {
        __typename: 'Contact',
        hasIdentificationV2: profile.contact?.hasIdentificationV2 ?? false,
      },
});

/**
 * The four questions about the signed-in client. A failure is reported under the asker's name.
 */
export function createUserQueries(file: string) {
  function ask<Data, Part>(
    method: string,
    operation: Operation<Record<string, never>, Data>,
    part: (data: Data, hasContactGap: boolean) => Part,
    message: string,
    context?: OperationContext,
  ) {
    const asked = reportOnce((error) =>
      captureException(error, message, 'error', undefined, codeLocation(file, method)),
    );
    return async (): Promise<Result<Part>> => {
      let hasContactGap = false;
      const result = await asked(
        runOperation(
          operation,
          {},
          {
            context,
            fetchPolicy: 'network-only',
            fillGaps(data, gaps) {
              hasContactGap = gaps.some((path) => path.includes('contact'));
              return data;
            },
          },
        ),
      );
      return result.ok ? success(part(result.value, hasContactGap)) : result;
    };
  }

  return {
    updateUserDetails: ask(
      'updateUserDetails',
      UserDetailQuery,
      ({ me }, hasContactGap) => ({
        ...me,
        userProfile: withContact(me.userProfile, hasContactGap),
      }),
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
      ({ me }, hasContactGap) => withContact(me.userProfile, hasContactGap),
      'Get User Profile Information - Error when trying to fetch User Profile Info',
      clientApiContext,
    ),
  };
}
