import {
  GetAggregatedFeedActivitiesDocument,
  type FeedActivity,
  type FeedActivityGroup,
} from '@/api/aggregatedFeed';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import type { Page } from '@/core/pagedList';
import { success, type Result } from '@/core/result';
import { marksTaken } from '@/following/marks';
import { clientApiContext, runOperation } from '@/session/graphqlClient';
import { usePersonalPages, type PageRequest } from '@/session/personalPages';
import { reportOnce } from '@/session/reportOnce';

const pageSize = 25;

const asked = reportOnce((error) =>
  logException({
    error,
    errorMessage: 'Failed to fetch aggregated activities',
    metadata: { level: Severity.Info, tags: { section: Section.Feeds } },
  }),
);

async function readPage({
  cursor = '',
  atLeast = 0,
}: PageRequest): Promise<Result<Page<FeedActivityGroup>>> {
  if (!cursor) await marksTaken();
  const answer = await asked(
    runOperation(
      GetAggregatedFeedActivitiesDocument,
      { take: Math.max(pageSize, atLeast), cursor },
      { context: clientApiContext, fetchPolicy: 'no-cache' },
    ),
  );
  if (!answer.ok) return answer;
  const items = answer.value.me.aggregatedFeedActivities.map((group) => ({
    ...group,
    activities: group.activities.filter(
      (activity): activity is FeedActivity => activity.__typename !== 'UnspecifiedFragment',
    ),
  }));
  // Only an empty page is the last one.
  return success({ items, next: items.at(-1)?.id });
}

const idOf = ({ id }: FeedActivityGroup) => id;

/** What is new of what the client follows, in groups, the latest first. */
export const useAggregatedFeeds = () => usePersonalPages(readPage, idOf);
