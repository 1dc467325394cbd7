import { GetMyBidsWithAuctionDocument, type MyBidsAuctionGroup } from '@/api/myBids';
import { learnOwnBids, ownBidOf, type ToldBid } from '@/auction/ownBids';
import { endOfPage } from '@/core/pagedList';
import { success } from '@/core/result';
import type { BidStateType } from '@/core/vocabulary/apiEnums';
import { usePersonalPages, type PersonalPages } from '@/session/personalPages';
import { askForBids } from './askForBids';

const pageSize = 5;

/** How many bids the client has of each kind, as the house was asked at a time. */
export type UserNumberOfBids = {
  askedAt: number;
  numberOfActiveBids?: number;
  numberOfBidsWon?: number;
  numberOfLostBids?: number;
};

export type MyBidsPaging = PersonalPages<MyBidsAuctionGroup, UserNumberOfBids>;

const toldBids = ({ bids }: MyBidsAuctionGroup): ToldBid[] =>
  bids.flatMap((bid) => {
    const { lotId, bidState, withdrawnState } = bid.lotCard ?? {};
    return lotId === undefined ? [] : [[lotId, { ...ownBidOf(bid, bidState), withdrawnState }]];
  });

/** The sales in which the client has bids of one kind, and how many of each kind they have. */
export const useMyBidsWithAuction = (bidStateType: BidStateType, isChosen: boolean): MyBidsPaging =>
  usePersonalPages(
    async ({ cursor: after = '', atLeast = 0, ...request }) => {
      const askedAt = performance.now();
      const answer = await askForBids(
        GetMyBidsWithAuctionDocument,
        { take: Math.max(pageSize, atLeast), bidStateType, after },
        request,
      );
      if (!answer.ok) return answer;
      const { analytic, bidsWithAuction } = answer.value.me;
      const { edges, pageInfo } = bidsWithAuction;
      const items = edges.map(({ node }) => node);
      learnOwnBids(items.flatMap(toldBids), askedAt);
      return success({
        items,
        ...endOfPage(pageInfo.hasNextPage, pageInfo.endCursor),
        facts: { ...analytic, askedAt },
      });
    },
    ({ auction }) => auction.auctionId,
    isChosen,
  );

/** Each list brings the counts of all kinds: those asked for last hold for all. */
export const newestCounts = (lists: MyBidsPaging[]): UserNumberOfBids | undefined =>
  lists
    .flatMap(({ facts }) => facts ?? [])
    .reduce<UserNumberOfBids | undefined>(
      (newest, counts) => (newest && newest.askedAt >= counts.askedAt ? newest : counts),
      undefined,
    );
