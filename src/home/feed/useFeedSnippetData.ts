import { useEffect, useEffectEvent, useState } from 'react';
import { HasFeedType } from '@/analytics/enums';
import type { FeedActivity } from '@/api/aggregatedFeed';
import { refreshFollows, useFollowedTopics } from '@/following/follows';
import { useOnResume } from '@/navigation/useVisit';
import { useRefresh } from '@/ui/pageRefresh';
import { useHomeFact } from '../homeEvent';
import { extractActivities } from './activities';
import { useAggregatedFeeds } from './useAggregatedFeeds';

/** How much of the feed is shown on For You. */
const shownActivities = 10;

type FeedPreview =
  /** Without a word: of the topics that the client follows, none has news. */
  | { state: 'visitor' | 'loading' | 'noFollows' | 'noNews' }
  | { state: 'failed'; error: Error; retry: () => void }
  | { state: 'ready'; activities: FeedActivity[] };

const facts = {
  visitor: HasFeedType.NOT_ONBOARDED,
  noFollows: HasFeedType.NOT_ONBOARDED,
  failed: HasFeedType.NOT_ONBOARDED,
  noNews: HasFeedType.NO_UPDATES,
  ready: HasFeedType.YES,
  loading: undefined,
};

/** The newest of what the client follows, read again with the page and at every return to home. */
export function useFeedSnippetData(): FeedPreview {
  const feed = useAggregatedFeeds();
  const follows = useFollowedTopics();
  const refresh = async () => {
    const [isNew] = await Promise.all([feed.refresh(), refreshFollows()]);
    return isNew;
  };
  useRefresh(refresh);
  useOnResume(() => void refresh());
  // New clients come here from choosing what to follow: what was read before that is out of date.
  const catchUp = useEffectEvent(() => void (follows.isKnown && refresh()));
  useEffect(() => catchUp(), []);

  const isSettled = !follows.isReading && feed.asking !== 'first';
  const isKnown = feed.isKnown && follows.isKnown;
  // Follows and feed belong together: while either is read again, both stay as they were.
  const latest = isKnown ? { groups: feed.items, hasFollows: follows.hadFollows } : undefined;
  const [kept, keep] = useState(latest);
  const shown = isSettled || !isKnown ? latest : kept;
  if (shown?.groups !== kept?.groups || shown?.hasFollows !== kept?.hasFollows) keep(shown);

  const preview = (): FeedPreview => {
    if (feed.isVisitor) return { state: 'visitor' };
    const error = (!feed.isKnown && feed.failed?.error) || (!follows.isKnown && follows.error);
    if (error && isSettled) return { state: 'failed', error, retry: () => void refresh() };
    if (!shown) return { state: 'loading' };
    if (!shown.hasFollows) return { state: 'noFollows' };
    const activities = extractActivities(shown.groups, shownActivities);
    return activities.length > 0 ? { state: 'ready', activities } : { state: 'noNews' };
  };
  const shownPreview = preview();
  useHomeFact('feed', isSettled ? facts[shownPreview.state] : undefined);
  return shownPreview;
}
