import type { FeedActivity, FeedActivityGroup } from '@/api/aggregatedFeed';
import {
  auctionOf,
  extractActivities,
  extractPublisherDataFromActivity,
  itemOf,
} from './activities';

const topic = (id: string, name?: string) => ({ id, name });
const auction = (rest = {}) => ({
  __typename: 'FeedAuctionActivity' as const,
  activityId: 'sale',
  auctionId: 'n1',
  ...rest,
});
const lot = (rest = {}) => ({
  __typename: 'FeedLotActivity' as const,
  activityId: 'lot',
  lotId: 'n1-1',
  ...rest,
});
const item = (rest = {}) => ({
  __typename: 'FeedRetailActivity' as const,
  activityId: 'item',
  retailId: 'r1',
  ...rest,
});

it('shows a sale once, and of other groups everything', () => {
  const group = (activity: FeedActivity, count: number): FeedActivityGroup => ({
    id: activity.activityId,
    activityCount: count,
    activities: Array.from({ length: count }, () => activity),
  });
  const groups = [group(auction(), 3), group(lot(), 0), group(lot(), 4)];
  expect(extractActivities(groups, 10).map(({ activityId }) => activityId)).toEqual([
    'sale',
    ...Array<string>(4).fill('lot'),
  ]);
  expect(extractActivities(groups, 3)).toHaveLength(3);
});

it.each<[FeedActivity, object | undefined]>([
  [
    auction({ originFeed: 'department:watches', departments: [topic('art'), topic('watches')] }),
    { name: '', id: 'watches', type: 'department' },
  ],
  // Sales have departments only.
  [auction({ originFeed: 'creator:7', departments: [topic('7', 'Watches')] }), undefined],
  [
    lot({ originFeed: 'creator:7', creators: [topic('6', 'Ann'), topic('7', 'Bea')] }),
    { name: 'Bea', id: '7', type: 'creator' },
  ],
  [lot({ originFeed: 'creator:7' }), undefined],
  [
    item({ originFeed: 'object_type:ring', objectTypes: [topic('ring', 'Rings')] }),
    { name: 'Rings', id: 'ring', type: 'object_type' },
  ],
  // Whatever the id: such a thing has one department.
  [
    item({ originFeed: 'department:other', department: topic('art', 'Art') }),
    { name: 'Art', id: 'art', type: 'department' },
  ],
  [item(), undefined],
])('finds the topic that brings an activity: %j', (activity, publisher) => {
  expect(extractPublisherDataFromActivity(activity)).toEqual(publisher);
});

it('reads states and types in any letter case, and bears what is missing', () => {
  const dates = {
    __typename: 'LiveAuctionDates' as const,
    id: 'd',
    goesLive: 'live',
    closed: 'end',
  };
  const record = {
    __typename: 'AuctionCard',
    id: '1',
    auctionId: 'n1',
    type: 'Live',
    state: 'Live',
  } as const;
  const sale = { auctionType: 'LIVE', auction: { ...record, dates } };
  expect(auctionOf(auction({ ...sale, status: 'CLOSED' }))).toMatchObject({
    state: 'Closed',
    type: 'Live',
    date: 'end',
  });
  expect(auctionOf(auction({ ...sale, status: 'PAUSED' })).date).toBe('live');
  expect(auctionOf(auction(sale))).toMatchObject({ state: '', date: '' });
  expect(itemOf(lot({ creators: [topic('1', 'Ann'), topic('2', 'Bea')] })).creators).toBe(
    'Ann, Bea',
  );
  expect(itemOf(lot()).creators).toBe('');
});
