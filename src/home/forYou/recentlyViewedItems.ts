import { useEffect, useState } from 'react';
import { GetRecentlyViewedDocument, type ViewedNode } from '@/api/recentlyViewed';
import { ASSET_TYPE, getImageUrl, IMAGE_SIZE, IMAGE_TYPE } from '@/core/imageUrls';
import { WithdrawnState, type SaveableTypes } from '@/core/vocabulary/apiEnums';
import { loadRecentlyViewedIds } from '@/lots/recentlyViewed';
import { useOnResume } from '@/navigation/useVisit';
import { signedOut } from '@/session/events';
import { clientApiContext, runOperation, useOperation } from '@/session/graphqlClient';
import { sessionGuard } from '@/session/sessionCounter';
import { failureOf } from '@/session/useFailure';
import { useRefresh } from '@/ui/pageRefresh';
import { range } from '@/utils';

/** Something that was looked at on this device, and can still be shown. */
export type RecentlyViewedItem = {
  kind: SaveableTypes;
  itemId: string;
  title: string;
  /** The sale itself, or that of the lot. */
  auctionId?: string;
  auctionType?: string;
  slug?: string;
  image?: string;
  alternativeImage?: string;
};

const { FEATURED, PRIMARY } = IMAGE_TYPE;

export function toRecentlyViewedItem(node: ViewedNode): RecentlyViewedItem | undefined {
  switch (node?.__typename) {
    case 'AuctionCard': {
      const { auctionId, title = '', type: auctionType } = node;
      if (!auctionType) return undefined;
      const picture = (type: typeof FEATURED | typeof PRIMARY) =>
        getImageUrl(ASSET_TYPE.AUCTION, auctionId, IMAGE_SIZE.LARGE, type);
      const images = { image: picture(FEATURED), alternativeImage: picture(PRIMARY) };
      return { kind: 'Auction', itemId: auctionId, title, auctionId, auctionType, ...images };
    }
    case 'LotCard': {
      const { lotId, title = '', auction, isHidden, withdrawnState } = node;
      const isWithdrawn = withdrawnState?.state === WithdrawnState.Withdrawn;
      if (!auction?.auctionType || isHidden || isWithdrawn) return undefined;
      const image = getImageUrl(ASSET_TYPE.LOT, lotId, IMAGE_SIZE.LARGE, PRIMARY);
      return { kind: 'Lot', itemId: lotId, title, ...auction, image };
    }
    case 'RetailItem': {
      const { retailItemId: itemId, title = '', slug, isAvailable, media } = node;
      const image = media?.images[0]?.renditions[0]?.url;
      return isAvailable && image ? { kind: 'RetailItem', itemId, title, slug, image } : undefined;
    }
    default:
      return undefined;
  }
}

const places = range(10);

/** Some may be gone: the others are shown all the same. */
const options = { context: clientApiContext, errorPolicy: 'all' } as const;

const prepareQueryVars = (ids: string[]) =>
  Object.fromEntries(places.map((place) => [`id${place + 1}`, ids[place] ?? '']));

/** The items that were looked at last, the latest first, as of the start or the latest refresh. */
export function useRecentlyViewed() {
  const [ids, setIds] = useState<string[]>();
  useEffect(() => {
    const read = () => void loadRecentlyViewedIds().then(setIds);
    read();
    // Those of a client are forgotten with them.
    return signedOut.subscribe(read);
  }, []);
  const answer = useOperation(GetRecentlyViewedDocument, prepareQueryVars(ids ?? []), {
    ...options,
    skip: !ids?.length,
    autoRetry: true,
  });
  useRefresh(async () => {
    const sameSession = sessionGuard();
    const latest = await loadRecentlyViewedIds();
    // The row changes once the new items are there; without an answer it stays as it is.
    if (latest.length > 0) {
      const news = await runOperation(GetRecentlyViewedDocument, prepareQueryVars(latest), {
        ...options,
        fetchPolicy: 'network-only',
      });
      if (!news.ok) return false;
    }
    if (sameSession()) setIds(latest);
    return true;
  }, failureOf(answer));
  useOnResume(() => {
    if (answer.state === 'failed') void answer.reload();
  });
  const isNothing = ids?.length === 0;
  const nodes = answer.state === 'ready' && !isNothing ? answer.data : {};
  return {
    loading: !isNothing && answer.state === 'loading',
    items: places.flatMap((place) => toRecentlyViewedItem(nodes[`i${place + 1}`]) ?? []),
  };
}
