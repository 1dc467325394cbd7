import { GetMyBidsWithAuctionDocument, type MyBidsAuctionGroup } from '@/api/myBids';
import { success } from '@/core/result';
import type { BidStateType } from '@/core/vocabulary/apiEnums';
import { clientApiContext, runOperation } from '@/session/graphqlClient';
import { usePersonalPages, type PersonalPages } from '@/session/personalPages';

const pageSize = 5;

/** How many bids the client has of each kind. */
export type UserNumberOfBids = {
  numberOfActiveBids?: number;
  numberOfBidsWon?: number;
  numberOfLostBids?: number;
};

export type MyBidsPaging = PersonalPages<MyBidsAuctionGroup, UserNumberOfBids>;

/** The sales in which the client has bids of one kind, and how many of each kind they have. */
export const useMyBidsWithAuction = (bidStateType: BidStateType): MyBidsPaging =>
  usePersonalPages(
    async (after = '', atLeast = 0) => {
      const answer = await runOperation(
        GetMyBidsWithAuctionDocument,
        { take: Math.max(pageSize, atLeast), bidStateType, after },
        { context: clientApiContext, fetchPolicy: 'no-cache' },
      );
      if (!answer.ok) return answer;
      const { analytic, bidsWithAuction } = answer.value.me;
      const { edges, pageInfo } = bidsWithAuction;
      return success({
        items: edges.map(({ node }) => node),
        next: pageInfo.hasNextPage ? pageInfo.endCursor : undefined,
        facts: analytic,
      });
    },
    ({ auction }) => auction.auctionId,
  );
