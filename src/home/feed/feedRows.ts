import type {
  FeedActivityGroup,
  FeedAuctionActivity,
  FeedItemActivity,
} from '@/api/aggregatedFeed';
import type { RecommendationKind } from '@/following/Recommendations';
import { inRows } from '@/utils';

/** A post and its place in the feed. */
export type Post = { group: FeedActivityGroup; index: number };

type Part =
  | { kind: 'head'; post: Post }
  | { kind: 'auction'; post: Post; item: FeedAuctionActivity }
  | { kind: 'items'; post: Post; items: FeedItemActivity[] }
  | { kind: 'snippet'; of: RecommendationKind };

/**
 * A row of the feed. Posts are taken apart, so that even a long one is drawn a little at a time; a
 * line below the last part ends them.
 */
export type FeedRow = Part & { key: string; isLast?: boolean };

/** Proposals what to follow stand behind so many posts, and behind as many again. */
const postsBefore = 5;

function postRows(group: FeedActivityGroup, index: number): FeedRow[] {
  const [first] = group.activities;
  if (!first) return [];
  const post = { group, index };
  const items = group.activities.filter((each) => each.__typename !== 'FeedAuctionActivity');
  const parts: Part[] =
    first.__typename === 'FeedAuctionActivity'
      ? [{ kind: 'auction', post, item: first }]
      : inRows(items, 2).map((pair) => ({ kind: 'items', post, items: pair }));
  return [{ kind: 'head' as const, post }, ...parts].map((part, place) => ({
    ...part,
    key: `${group.id} ${place}`,
    isLast: place === parts.length,
  }));
}

export function feedRows(
  groups: readonly FeedActivityGroup[],
  snippets: readonly RecommendationKind[],
): FeedRow[] {
  const posts = groups.map(postRows);
  const snippet = (of: RecommendationKind | undefined): FeedRow[] =>
    of ? [{ kind: 'snippet', of, key: of, isLast: true }] : [];
  return [
    ...posts.slice(0, postsBefore).flat(),
    ...snippet(snippets[0]),
    ...posts.slice(postsBefore, 2 * postsBefore).flat(),
    ...snippet(snippets[1]),
    ...posts.slice(2 * postsBefore).flat(),
  ];
}
