import { useEffect, useState } from 'react';
import * as AppEnvironment from '@/core/settings/environment';
import { refreshFollows, useFollows } from '@/following/follows';
import type { FollowableTopic } from '@/following/topicRecords';
import { singleObjectSearch } from '@/search/algolia';

type Found = { question: string; topics: (FollowableTopic | null)[]; error?: unknown };

/**
 * The topics that the client followed when the house was last asked: one whose button was pressed
 * since keeps its place.
 */
export function useFollowingCollection() {
  const follows = useFollows();
  const ids = follows.topics.filter(follows.wasFollowing).map(({ id }) => id);
  const [attempt, setAttempt] = useState(1);
  const [found, setFound] = useState<Found>();
  const question = follows.isKnown ? JSON.stringify([attempt, ...ids]) : undefined;

  useEffect(() => {
    if (question === undefined) return undefined;
    let isAwaited = true;
    const [, ...wanted] = JSON.parse(question) as [number, ...string[]];
    const indexName = AppEnvironment.getAlgoliaFollowableTopicsTitleAscNewApp() ?? '';
    singleObjectSearch<FollowableTopic>(indexName, wanted)
      .then(
        (topics) => ({ question, topics }),
        (error: unknown) => ({ question, topics: [], error }),
      )
      .then((answer) => {
        if (isAwaited) setFound(answer);
      });
    return () => {
      isAwaited = false;
    };
  }, [question]);

  const isFollowed = (topic: FollowableTopic | null): topic is FollowableTopic =>
    topic !== null && follows.wasFollowing({ type: topic.topicType, id: topic.objectID });
  const error = follows.isKnown ? found?.error : follows.error;
  return {
    /** Those that the search doesn't know are left out. */
    topics: found?.topics.filter(isFollowed) ?? [],
    isFollowing: follows.isFollowing,
    error,
    isLoading: !error && (!follows.isKnown || !found),
    tryAgain: () => {
      if (follows.isKnown) setAttempt(attempt + 1);
      else void refreshFollows();
    },
  };
}
