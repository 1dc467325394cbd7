import { useEffect, useEffectEvent, useState } from 'react';
import * as AppEnvironment from '@/core/settings/environment';
import { refreshFollows, useFollowedTopics } from '@/following/follows';
import type { FollowableTopic } from '@/following/topicRecords';
import { singleObjectSearch } from '@/search/algolia';
import { useAutoRetry } from '@/ui/useAutoRetry';

type Found = { ids: string; topics: (FollowableTopic | null)[]; error?: unknown };

/**
 * The topics that the client followed when the house was last asked: one whose button was pressed
 * since keeps its place.
 */
export function useFollowingCollection() {
  const follows = useFollowedTopics();
  const ids = follows.topics.filter(follows.wasFollowing).map(({ id }) => id);
  const [attempt, setAttempt] = useState(1);
  const [found, setFound] = useState<Found>();
  const wanted = ids.join();

  const search = useEffectEvent(() =>
    singleObjectSearch<FollowableTopic>(
      AppEnvironment.getAlgoliaFollowableTopicsTitleAscNewApp() ?? '',
      ids,
    ),
  );
  useEffect(() => {
    if (!follows.isKnown) return undefined;
    let isAwaited = true;
    const keep = (next: (old?: Found) => Found) => {
      if (isAwaited) setFound(next);
    };
    search().then(
      (topics) => keep(() => ({ ids: wanted, topics })),
      // Those found before stay.
      (error: unknown) => keep((old) => ({ ids: wanted, topics: old?.topics ?? [], error })),
    );
    return () => {
      isAwaited = false;
    };
  }, [follows.isKnown, wanted, attempt]);

  const retry = () => setAttempt(attempt + 1);
  useAutoRetry(found?.error ? found : undefined, retry);

  const isFollowed = (topic: FollowableTopic | null): topic is FollowableTopic =>
    topic !== null && follows.wasFollowing({ type: topic.topicType, id: topic.objectID });
  const error = follows.error ?? found?.error;
  return {
    /** Those that the search doesn't know are left out. */
    topics: found?.topics.filter(isFollowed) ?? [],
    isFollowing: follows.isFollowing,
    error,
    isLoading: !error && (!follows.isKnown || found?.ids !== wanted),
    retry: () => {
      if (follows.error) void refreshFollows();
      else retry();
    },
  };
}

export type FollowingCollection = ReturnType<typeof useFollowingCollection>;
