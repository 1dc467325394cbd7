import type { FeedActivityGroup } from '@/api/aggregatedFeed';
import type { RecommendationKind } from '@/following/Recommendations';
import { feedRows } from './feedRows';

const group = (id: number, lots: number): FeedActivityGroup => ({
  id: String(id),
  activityCount: lots,
  activities: Array.from({ length: lots }, (_, lot) => ({
    __typename: 'FeedLotActivity',
    activityId: `${id}-${lot}`,
    lotId: `${id}-${lot}`,
  })),
});

/** Posts by their places in the feed, proposals by their kinds. */
const order = (groups: FeedActivityGroup[], snippets: RecommendationKind[]) =>
  feedRows(groups, snippets).flatMap<number | RecommendationKind>((row) =>
    row.kind === 'head' ? [row.post.index] : row.kind === 'snippet' ? [row.of] : [],
  );
const posts = (count: number) => Array.from({ length: count }, (_, id) => group(id, 1));

it.each<[number, RecommendationKind[], (number | RecommendationKind)[]]>([
  [0, ['creator', 'department'], ['creator', 'department']],
  [3, ['creator', 'department'], [0, 1, 2, 'creator', 'department']],
  [7, ['department'], [0, 1, 2, 3, 4, 'department', 5, 6]],
  [12, ['creator', 'department'], [0, 1, 2, 3, 4, 'creator', 5, 6, 7, 8, 9, 'department', 10, 11]],
])('places proposals among %i posts', (count, snippets, expected) => {
  expect(order(posts(count), snippets)).toEqual(expected);
});

it('draws nothing for a group without activities, which keeps its place in the feed', () => {
  expect(order([group(0, 1), group(1, 0), group(2, 3)], [])).toEqual([0, 2]);
  const pairs = feedRows([group(0, 3)], []).flatMap((row) =>
    row.kind === 'items' ? [row.items.map(({ activityId }) => activityId)] : [],
  );
  expect(pairs).toEqual([['0-0', '0-1'], ['0-2']]);
});
