import { useState, type SetStateAction } from 'react';
import type { TopicType } from '@/core/vocabulary/topicTypes';
import type { SearchState } from '@/search/searchState';
import { useSearch, type Search } from '@/search/useSearch';
import { DefaultHitsPerPage, DefaultRefinement, VirtualSearch } from '@/search/widgets';
import type { FollowableTopic } from './topicRecords';

export type TopicSearch = {
  /** The test environment for developers has none. */
  indexName: string | undefined;
  /** Topics of other types are left out; without any, all are found. */
  topicTypes?: readonly TopicType[];
  text?: string;
  hitsPerPage?: number;
};

/** A list of topics that can be followed, page by page; it begins anew with every change of the text. */
export function useTopicSearch({
  indexName = '',
  topicTypes = [],
  text = '',
  hitsPerPage = 50,
}: TopicSearch): Search<FollowableTopic> {
  const [latest, setLatest] = useState<SearchState>({ query: text });
  const searchState = latest.query === text ? latest : { query: text };
  return useSearch<FollowableTopic>({
    indexName,
    widgets: [
      VirtualSearch(),
      DefaultHitsPerPage(hitsPerPage),
      ...topicTypes.map((type) => DefaultRefinement('topicType', type)),
    ],
    searchState,
    setSearchState: (next: SetStateAction<SearchState>) =>
      setLatest(typeof next === 'function' ? next(searchState) : next),
  });
}
