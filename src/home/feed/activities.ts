import type {
  FeedActivity,
  FeedActivityGroup,
  FeedAuctionActivity,
  FeedItemActivity,
} from '@/api/aggregatedFeed';
import type { DatedAuction } from '@/catalogue/auctionCards/auctionDates';
import { ASSET_TYPE, getImageUrl, IMAGE_SIZE, IMAGE_TYPE } from '@/core/imageUrls';
import { AuctionState, AuctionType, type SaveableTypes } from '@/core/vocabulary/apiEnums';
import { FEED_TYPE, type FeedType } from '@/core/vocabulary/topicTypes';
import { StringConstants } from '@/localisation/stringConstants';
import { capitalizeOnlyFirstLetter, onceEach } from '@/utils';

/** What the client's feed tells, made ready to be shown. */

/** One of a group of things that belong together is enough when they are the same sale. */
const shownOf = ({ activities }: FeedActivityGroup): FeedActivity[] =>
  activities[0]?.__typename === 'FeedAuctionActivity' ? activities.slice(0, 1) : activities;

/** Each followed topic that a sale or a lot belongs to brings it once more. */
export const extractActivities = (
  groups: readonly FeedActivityGroup[],
  count: number,
): FeedActivity[] => onceEach(groups.flatMap(shownOf), subjectOf).slice(0, count);

/** The followed topic that brings an activity. */
type Publisher = { name: string; id: string; type: FeedType };

type NamedTopic = { id: string; name?: string };

export function extractPublisherDataFromActivity(activity: FeedActivity): Publisher | undefined {
  const [feed = '', id] = activity.originFeed?.split(':') ?? [];
  const ofFeed = (type: FeedType, topics: readonly NamedTopic[] | undefined) => {
    const topic = topics?.find((one) => one.id === id);
    return topic && { name: topic.name ?? '', id: topic.id, type };
  };
  if (feed === FEED_TYPE.CREATOR) {
    return 'creators' in activity ? ofFeed(feed, activity.creators) : undefined;
  }
  if (feed === FEED_TYPE.OBJECT_TYPE) {
    return 'objectTypes' in activity ? ofFeed(feed, activity.objectTypes) : undefined;
  }
  if (activity.__typename === 'FeedAuctionActivity') {
    return ofFeed(FEED_TYPE.DEPARTMENT, activity.departments);
  }
  const { department } = activity;
  return department && { name: department.name ?? '', id: department.id, type: 'department' };
}

const { MEDIUM } = IMAGE_SIZE;

type Savable = { itemId: string; title: string | undefined; saveableType: SaveableTypes };

/** What the heart on an activity saves. */
export function savableOf(activity: FeedActivity): Savable {
  const { title } = activity;
  switch (activity.__typename) {
    case 'FeedAuctionActivity':
      return { title, itemId: activity.auctionId, saveableType: 'Auction' };
    case 'FeedLotActivity':
      return { title, itemId: activity.lotId, saveableType: 'Lot' };
    case 'FeedRetailActivity':
      return { title, itemId: activity.retailId, saveableType: 'RetailItem' };
  }
}

/** The feed tells a date in every state, also of a sale that is paused. */
function getAuctionDate(
  dates: DatedAuction['dates'],
  state: string,
  type: string,
): string | undefined {
  if (state === AuctionState.Closed) return dates?.closed;
  if (type === AuctionType.Live) return dates?.goesLive;
  return state === AuctionState.Published ? dates?.acceptsBids : dates?.startsToClose;
}

const subjectOf = (activity: FeedActivity): string => {
  const { saveableType, itemId } = savableOf(activity);
  return `${saveableType} ${itemId}`;
};

/** A sale as its cards show it. */
export function auctionOf({ auctionId, status, auctionType, auction }: FeedAuctionActivity) {
  const [state, type] = [capitalizeOnlyFirstLetter(status), capitalizeOnlyFirstLetter(auctionType)];
  const image = (
    kind: typeof IMAGE_TYPE.FEATURED | typeof IMAGE_TYPE.PRIMARY,
    size: typeof IMAGE_SIZE.MEDIUM | typeof IMAGE_SIZE.EXTRA_LARGE,
  ) => getImageUrl(ASSET_TYPE.AUCTION, auctionId, size, kind);
  const dates: DatedAuction['dates'] = auction?.dates;
  return {
    state,
    type,
    date: state && type && getAuctionDate(dates, state, type),
    startsToClose: dates?.startsToClose,
    place: auction?.locationV2?.displayLocation,
    image,
  };
}

const getCreatorsString = (creators: readonly NamedTopic[] = []): string =>
  creators.map(({ name }) => name ?? '').join(', ');

/** A lot or an item of the shop as its cards show it. */
export const itemOf = (activity: FeedItemActivity) => ({
  image:
    activity.__typename === 'FeedLotActivity'
      ? getImageUrl(ASSET_TYPE.LOT, activity.lotId, MEDIUM, IMAGE_TYPE.PRIMARY)
      : getImageUrl(ASSET_TYPE.RETAIL_ITEM, activity.retailId, MEDIUM, IMAGE_TYPE.PRIMARY),
  creators: getCreatorsString(activity.creators),
});

const taglines: Partial<Record<string, () => string>> = {
  [AuctionState.Published]: StringConstants.myFeedPostAuctionTaglinePublished,
  [AuctionState.Live]: StringConstants.myFeedPostAuctionTaglineLive,
  [AuctionState.Closing]: StringConstants.myFeedPostAuctionTaglineClosing,
  [AuctionState.Closed]: StringConstants.myFeedPostAuctionTaglineClosed,
};

export const getFeedActivityAuctionTagline = (state: string): string =>
  (taglines[state] ?? StringConstants.myFeedPostAuctionTagline)();
