import type { FeedActivity, FeedActivityGroup } from '@/api/aggregatedFeed';
import {
  auctionOf,
  extractActivities,
  extractPublisherDataFromActivity,
  itemOf,
  savableOf,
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

const idOf = (activity: FeedActivity) => savableOf(activity).itemId;

it('shows each thing once, whichever topics bring it, and of a sale nothing else', () => {
  const group = (...activities: FeedActivity[]): FeedActivityGroup => ({
    id: 'g',
    activityCount: activities.length,
    activities,
  });
  const [first, second] = [lot({ lotId: 'n1-1' }), lot({ lotId: 'n1-2' })];
  const ofWatches = group(auction({ activityId: 'watches-n1' }), auction({ auctionId: 'n3' }));
  const groups = [
    group(auction()),
    ofWatches,
    group(),
    group(first, second),
    group(second, item()),
  ];
  const shown = (count: number) => extractActivities(groups, count).map(idOf);
  expect(shown(10)).toEqual(['n1', 'n1-1', 'n1-2', 'r1']);
  expect(shown(3)).toEqual(['n1', 'n1-1', 'n1-2']);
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
