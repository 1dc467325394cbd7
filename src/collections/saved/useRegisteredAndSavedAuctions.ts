import { useState } from 'react';
import {
  GET_REGISTERED_AND_SAVED_AUCTIONS,
  type SavedAuction,
  type SavedItemsFilter,
} from '@/api/savedAuctions';
import type { DatedAuction } from '@/catalogue/auctionCards/auctionDates';
import { getDifferenceInHours, now } from '@/core/dates';
import { success } from '@/core/result';
import { AuctionState } from '@/core/vocabulary/apiEnums';
import { clientApiContext, runOperation } from '@/session/graphqlClient';
import { usePersonalPages } from '@/session/personalPages';

const pageSize = 20;
const nothingCounted = { past: 0, upcoming: 0 };

/**
 * The sales that the client saved or registered for, page by page, with the number of all that are
 * over and of all that aren't. A component that lets the client choose the filter takes it as its key.
 */
export function useRegisteredAndSavedAuctions(filter: SavedItemsFilter = 'All') {
  const [counts, setCounts] = useState(nothingCounted);
  const pages = usePersonalPages<SavedAuction>(
    async (after) => {
      const answer = await runOperation(
        GET_REGISTERED_AND_SAVED_AUCTIONS,
        { take: pageSize, filter, after },
        { context: clientApiContext, fetchPolicy: 'no-cache' },
      );
      if (!answer.ok) return answer;
      const { analytic, auctions } = answer.value.me;
      setCounts({
        past: analytic?.numberOfSavedAndRegisteredPastAuctions ?? 0,
        upcoming: analytic?.numberOfSavedAndRegisteredUpcomingAuctions ?? 0,
      });
      return success({
        items: auctions.edges.map(({ node }) => ({
          ...node.auction,
          enrollmentStatus: node.enrollmentStatus,
        })),
        next: auctions.pageInfo.hasNextPage ? auctions.pageInfo.endCursor : undefined,
      });
    },
    ({ auctionId }) => auctionId,
  );
  return { ...pages, counts: pages.isKnown ? counts : nothingCounted };
}

/** Closed for two days or more: it no longer matters to the client at a glance. */
export const shouldFilterAuction = ({ state, dates }: DatedAuction): boolean =>
  state === AuctionState.Closed &&
  Boolean(dates?.closed) &&
  Math.abs(getDifferenceInHours(dates?.closed, now())) >= 48;
