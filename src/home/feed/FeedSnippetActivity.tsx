import { StyleSheet } from 'react-native';
import type { FeedActivity, FeedAuctionActivity } from '@/api/aggregatedFeed';
import {
  attachLocationToString,
  getAuctionDateString,
  isAuctionLiveNow,
} from '@/catalogue/auctionCards/auctionDates';
import { AuctionLabel } from '@/catalogue/auctionCards/AuctionLabel';
import { IMAGE_SIZE, IMAGE_TYPE } from '@/core/imageUrls';
import { StringConstants } from '@/localisation/stringConstants';
import { PictureCard } from '../PictureCard';
import { auctionOf, itemOf } from './activities';
import { openActivity } from './openActivity';

/** Something new, as a card of the row on For You. */
export function FeedSnippetActivity({ item }: { item: FeedActivity }) {
  if (item.__typename === 'FeedAuctionActivity') return <AuctionCardSmall item={item} />;
  const { image, creators } = itemOf(item);
  return (
    <PictureCard
      testID="FeedSnippetItem"
      image={image}
      title={creators}
      subtitle={item.title}
      onPress={() => openActivity(item, 'snippet')}
    />
  );
}

function AuctionCardSmall({ item }: { item: FeedAuctionActivity }) {
  const { state, type, date, place, startsToClose, image } = auctionOf(item);
  const timing = isAuctionLiveNow(state, type)
    ? StringConstants.auctionStatuStringLiveAuctionHappeningNow()
    : getAuctionDateString(date);
  return (
    <PictureCard
      testID="AuctionCardSmall"
      image={image(IMAGE_TYPE.FEATURED, IMAGE_SIZE.MEDIUM)}
      alternativeImage={image(IMAGE_TYPE.PRIMARY, IMAGE_SIZE.MEDIUM)}
      title={item.title}
      subtitle={date && place?.name ? attachLocationToString(timing, place.name) : undefined}
      onPress={() => openActivity(item, 'snippet')}
    >
      {state && type ? (
        <AuctionLabel
          auctionState={state}
          auctionType={type}
          startsToClose={startsToClose}
          style={styles.label}
        />
      ) : null}
    </PictureCard>
  );
}

const styles = StyleSheet.create({ label: { position: 'absolute', top: 15, left: 12 } });
