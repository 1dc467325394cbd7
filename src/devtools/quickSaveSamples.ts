import type { FeedActivity } from '@/api/aggregatedFeed';
import { houseNow } from '@/core/houseTime';

type Topic = { id: string; name: string };

type Facts = {
  department: Topic;
  auction: {
    id: string;
    title: string;
    type: 'Live' | 'Timed';
    place: { name: string; timezone: string };
    /** Hours until the room opens, or until the first lot closes. */
    startsIn: number;
  };
  lot: { id: string; title: string; creator: Topic };
  retailItem: { id: string; title: string; slug: string; department: Topic; creator: Topic };
};

const inHours = (hours: number) => new Date(houseNow() + hours * 3_600_000).toISOString();

/** As the feed would tell of them. */
function samplesOf({ department, auction, lot, retailItem }: Facts): FeedActivity[] {
  const { id: auctionId, title, type, place } = auction;
  const originFeed = `department:${department.id}`;
  const auctionType = type.toUpperCase();
  const [acceptsBids, start] = [inHours(-96), inHours(auction.startsIn)];
  return [
    {
      __typename: 'FeedLotActivity',
      activityId: `sample ${lot.id}`,
      lotId: lot.id,
      originFeed,
      title: lot.title,
      type: 'lot',
      auctionType,
      lot: { auction: { auctionId } },
      department,
      creators: [lot.creator],
    },
    {
      __typename: 'FeedAuctionActivity',
      activityId: `sample ${auctionId}`,
      auctionId,
      originFeed,
      title,
      type: 'auction',
      status: 'OPENED',
      auctionType,
      auction: {
        __typename: 'AuctionCard',
        id: auctionId,
        auctionId,
        title,
        type,
        state: 'Opened',
        locationV2: { ...place, displayLocation: place },
        dates:
          type === 'Live'
            ? { __typename: 'LiveAuctionDates', id: auctionId, acceptsBids, goesLive: start }
            : { __typename: 'TimedAuctionDates', id: auctionId, acceptsBids, startsToClose: start },
      },
      departments: [department],
    },
    {
      __typename: 'FeedRetailActivity',
      activityId: `sample ${retailItem.id}`,
      retailId: retailItem.id,
      originFeed: `department:${retailItem.department.id}`,
      title: retailItem.title,
      type: 'retail',
      slug: retailItem.slug,
      department: retailItem.department,
      creators: [retailItem.creator],
    },
  ];
}

/** Things that the house has: a lot, a sale and an item of the shop for each environment. */
export const QuickSaveSamples = {
  stg: samplesOf({
    department: { id: 'jewellery', name: 'Jewellery' },
    auction: {
      id: 'g10403',
      title: 'Magnificent Jewels',
      type: 'Live',
      place: { name: 'Geneva', timezone: 'Europe/Zurich' },
      startsIn: 26,
    },
    lot: {
      id: 'g10403-4',
      title: 'An aquamarine and gold cluster ring',
      creator: { id: '1042', name: 'Tessaire & Fils' },
    },
    retailItem: {
      id: '0b6f2f1a-5c0d-4e57-9d0b-7a3f1c9e2d10',
      title: 'Meridian Chronograph, Ref. 2210',
      slug: 'meridian-chronograph-ref-2210',
      department: { id: 'watches', name: 'Watches' },
      creator: { id: '1045', name: 'Orvane' },
    },
  }),
  prod: samplesOf({
    department: { id: '20th-century-design', name: '20th Century Design' },
    auction: {
      id: 'm10416',
      title: 'Everything Without Reserve',
      type: 'Timed',
      place: { name: 'Milan', timezone: 'Europe/Rome' },
      startsIn: 72,
    },
    lot: {
      id: 'm10416-3',
      title: 'A brass and leather floor lamp',
      creator: { id: '1034', name: 'Giulia Ferraboschi' },
    },
    retailItem: {
      id: '1c7a3f2b-6d1e-4f68-8e1c-8b4a2d0f3e21',
      title: 'Threshold (Green)',
      slug: 'threshold-green',
      department: { id: 'contemporary-art', name: 'Contemporary Art' },
      creator: { id: '1019', name: 'Noor Al-Safiyari' },
    },
  }),
};
