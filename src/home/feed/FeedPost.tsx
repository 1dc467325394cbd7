import { StyleSheet, View } from 'react-native';
import { feedInteractionEvent } from '@/analytics/eventBuilders/home';
import { followOrigin } from '@/analytics/labels';
import { trackEvent } from '@/analytics/tracker';
import type {
  FeedActivity,
  FeedActivityGroup,
  FeedAuctionActivity,
  FeedItemActivity,
} from '@/api/aggregatedFeed';
import { getAuctionStatusLine } from '@/catalogue/auctionCards/auctionDates';
import { AuctionsCard } from '@/catalogue/auctionCards/AuctionsCard';
import { ColorPalette } from '@/core/colors';
import { getTimeAgoString } from '@/core/dates';
import { getFeedPublisherImage, IMAGE_SIZE, IMAGE_TYPE } from '@/core/imageUrls';
import { useClock } from '@/core/useClock';
import { QuickSaveContainer } from '@/following/QuickSaveButton';
import { StringConstants } from '@/localisation/stringConstants';
import { refreshButtonRoom } from '@/platform/RefreshControl';
import { GridCard } from '@/ui/pictures/GridCard';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { face, fontFamily } from '@/ui/theme';
import { BodyRegular14, HeadlineMedium16 } from '@/ui/typography';
import { useIsWide } from '@/ui/useSideSpacing';
import {
  auctionOf,
  extractPublisherDataFromActivity,
  getFeedActivityAuctionTagline,
  itemOf,
  savableOf,
} from './activities';
import type { Post } from './feedRows';
import { openActivity } from './openActivity';

/** The parts of a post: the list draws them one by one. */

const publisherOf = ({ activities }: FeedActivityGroup) =>
  activities[0] && extractPublisherDataFromActivity(activities[0]);

function taglineOf({ activities, activityCount }: FeedActivityGroup): string {
  const [first] = activities;
  if (first?.__typename === 'FeedAuctionActivity') {
    const { state } = auctionOf(first);
    return state && getFeedActivityAuctionTagline(state);
  }
  const quantity = String(activityCount);
  return activityCount === 1
    ? StringConstants.myFeedPostTaglineOneItem({ quantity })
    : StringConstants.myFeedPostTagline({ quantity });
}

/** Which topic brings the post, what has happened, and when. */
export function FeedPostHeader({ group }: { group: FeedActivityGroup }) {
  const publisher = publisherOf(group);
  const parts = [taglineOf(group), getTimeAgoString(group.updatedAt, useClock(60_000))];
  return (
    <View testID="FeedPostHeader" style={styles.header}>
      <ImageWithPlaceholder
        testID="FeedPostHeader_Image"
        imageURI={publisher && getFeedPublisherImage(publisher.type, publisher.id)}
        style={styles.publisher}
      />
      <View style={styles.headerTexts}>
        <HeadlineMedium16 numberOfLines={1} style={styles.name}>
          {publisher?.name}
        </HeadlineMedium16>
        <BodyRegular14 style={styles.grey}>{parts.filter(Boolean).join(' • ')}</BodyRegular14>
      </View>
    </View>
  );
}

const open = (activity: FeedActivity, { group, index }: Post) =>
  openActivity(activity, 'feed', ({ type, id, title }) =>
    trackEvent(feedInteractionEvent(type, id, title, publisherOf(group)?.name ?? '', index)),
  );

type OfPost<Activity> = { post: Post; item: Activity };

export function AuctionPost({ item, post }: OfPost<FeedAuctionActivity>) {
  const { state, type, date, place, startsToClose, image } = auctionOf(item);
  return (
    <QuickSaveContainer
      {...savableOf(item)}
      origin={followOrigin.MyFeed}
      variant="LARGE"
      style={styles.auction}
    >
      <AuctionsCard
        columns={useIsWide() ? 2 : 1}
        image={image(IMAGE_TYPE.FEATURED, IMAGE_SIZE.EXTRA_LARGE)}
        alternativeImage={image(IMAGE_TYPE.PRIMARY, IMAGE_SIZE.EXTRA_LARGE)}
        auctionState={state}
        auctionType={type}
        name={item.title}
        statusLine={state && type && getAuctionStatusLine(type, state)}
        date={date}
        startsToClose={startsToClose}
        location={place?.name}
        timezone={place?.timezone}
        onPress={() => open(item, post)}
      />
    </QuickSaveContainer>
  );
}

/** A lot or an item of the shop, one of two side by side. */
export function AggregatedFeedPostItem({ item, post }: OfPost<FeedItemActivity>) {
  const { image, creators } = itemOf(item);
  return (
    <QuickSaveContainer
      {...savableOf(item)}
      origin={followOrigin.MyFeed}
      variant="DEFAULT_FEED"
      style={styles.item}
    >
      <GridCard
        testID="AggregatedFeedPostItem"
        image={image}
        title={creators}
        subtitle={item.title}
        onPress={() => open(item, post)}
      />
    </QuickSaveContainer>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, paddingVertical: 24 },
  publisher: {
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: ColorPalette.grey20,
  },
  headerTexts: { flex: 1, gap: 4, marginRight: refreshButtonRoom },
  name: face(fontFamily.bentonSansBold),
  grey: { color: ColorPalette.grey80 },
  // The hearts count from the outer edge of the space around a card.
  auction: { alignSelf: 'flex-start', paddingHorizontal: 16, paddingBottom: 32 },
  item: { paddingHorizontal: 8, paddingBottom: 18 },
});
