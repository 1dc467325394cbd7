import type {
  FeedActivityGroup,
  FeedAuctionActivity,
  FeedItemActivity,
} from '@/api/aggregatedFeed';
import type { RecommendationKind } from '@/following/Recommendations';

/** A post and its place in the feed. */
export type Post = { group: FeedActivityGroup; index: number };

/** A row of the feed. Posts are taken apart, so that even a long one is drawn a little at a time. */
export type FeedRow =
  | { key: string; kind: 'head'; post: Post }
  | { key: string; kind: 'auction'; post: Post; item: FeedAuctionActivity }
  | { key: string; kind: 'items'; post: Post; items: FeedItemActivity[] }
  | { key: string; kind: 'end' }
  | { key: string; kind: 'snippet'; of: RecommendationKind };

/** Proposals what to follow stand behind so many posts, and behind as many again. */
const postsBefore = 5;

const inPairs = <Item>(items: readonly Item[]): Item[][] =>
  items.flatMap((_, at) => (at % 2 ? [] : [items.slice(at, at + 2)]));

function postRows(group: FeedActivityGroup, index: number): FeedRow[] {
  const { id, activities } = group;
  const [first] = activities;
  if (!first) return [];
  const post = { group, index };
  const items = activities.filter((activity) => activity.__typename !== 'FeedAuctionActivity');
  const body: FeedRow[] =
    first.__typename === 'FeedAuctionActivity'
      ? [{ kind: 'auction', post, item: first, key: `${id} sale` }]
      : inPairs(items).map((pair) => ({
          kind: 'items',
          post,
          items: pair,
          key: `${id} ${pair[0]!.activityId}`,
        }));
  return [{ kind: 'head', post, key: id }, ...body, { kind: 'end', key: `${id} end` }];
}

export function feedRows(
  groups: readonly FeedActivityGroup[],
  snippets: readonly RecommendationKind[],
): FeedRow[] {
  const posts = groups.map(postRows);
  const snippet = (of: RecommendationKind | undefined): FeedRow[] =>
    of
      ? [
          { kind: 'snippet', of, key: of },
          { kind: 'end', key: `${of} end` },
        ]
      : [];
  return [
    ...posts.slice(0, postsBefore).flat(),
    ...snippet(snippets[0]),
    ...posts.slice(postsBefore, 2 * postsBefore).flat(),
    ...snippet(snippets[1]),
    ...posts.slice(2 * postsBefore).flat(),
  ];
}
