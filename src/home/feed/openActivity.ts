import {
  AuctionScreenSource,
  ProductViewedSource,
  type FeedInteractionItemType,
} from '@/analytics/enums';
import type { FeedActivity } from '@/api/aggregatedFeed';
import { navigateToLot, navigateToRetail } from '@/lots/lotNavigation';
import { navigateToAuction } from '@/navigation/auctionNavigation';
import { capitalizeOnlyFirstLetter } from '@/utils';
import { incrementEngagementViews } from '../reviewConditions';

/** What pages tell of the way on which they were opened. */
const sources = {
  snippet: {
    ofAuction: AuctionScreenSource.FEED_SNIPPET,
    ofItem: ProductViewedSource.FEED_SNIPPET,
  },
  feed: { ofAuction: AuctionScreenSource.FEED, ofItem: ProductViewedSource.FEED },
};

type Opened = { type: FeedInteractionItemType; id: string; title: string };

/** Opens what an activity is about. One that lacks what its page needs stays where it is. */
export function openActivity(
  activity: FeedActivity,
  place: keyof typeof sources,
  onOpen?: (opened: Opened) => void,
): void {
  incrementEngagementViews();
  const { title } = activity;
  if (!title) return;
  const { ofAuction, ofItem } = sources[place];
  switch (activity.__typename) {
    case 'FeedAuctionActivity': {
      const { auctionId, auctionType } = activity;
      if (!auctionType) return;
      onOpen?.({ type: 'auction', id: auctionId, title });
      const auction = { auctionId, auctionType: capitalizeOnlyFirstLetter(auctionType) };
      return void navigateToAuction({ auction, source: ofAuction });
    }
    case 'FeedLotActivity': {
      const { lotId, auctionType, lot } = activity;
      if (!auctionType || !lot) return;
      onOpen?.({ type: 'lot', id: lotId, title });
      const { auctionId } = lot.auction;
      const type = capitalizeOnlyFirstLetter(auctionType);
      return void navigateToLot({ lotId, auctionId, auctionType: type, source: ofItem });
    }
    case 'FeedRetailActivity': {
      const { retailId, slug } = activity;
      if (!slug) return;
      onOpen?.({ type: 'retail item', id: retailId, title });
      return navigateToRetail({ retailId, slug, title, source: ofItem });
    }
  }
}
