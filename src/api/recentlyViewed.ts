import { AuctionType, WithdrawnState } from '@/core/vocabulary/apiEnums';
import {
  boolean,
  envelope,
  from,
  list,
  open,
  optional,
  query,
  text,
  union,
  type DataOf,
  type Operation,
} from './codec';

const media = from(
  'media(imageSizes: Large)',
  optional(envelope({ images: list(envelope({ renditions: list(envelope({ url: text })) })) })),
);
const title = optional(text);

const viewedNode = optional(
  union({
    LotCard: {
      lotId: text,
      title,
      isHidden: optional(boolean),
      withdrawnState: optional(envelope({ state: open(WithdrawnState) })),
      auction: optional(
        envelope({ auctionId: text, auctionType: from('type', optional(open(AuctionType))) }),
      ),
    },
    AuctionCard: { auctionId: text, title, type: optional(open(AuctionType)) },
    RetailItem: {
      retailItemId: text,
      slug: optional(text),
      title,
      isAvailable: optional(boolean),
      media,
    },
  }),
);
export type ViewedNode = DataOf<typeof viewedNode>;

const places = Array.from({ length: 10 }, (_, index) => index + 1);

/**
 * The items with the ids `id1` to `id10`, as `i1` to `i10`; an empty id brings nothing. Asked of the
 * client API.
 */
export const GetRecentlyViewedDocument: Operation<
  Record<string, string>,
  Record<string, ViewedNode>
> = query(
  'GetRecentlyViewed',
  Object.fromEntries(places.map((place) => [`id${place}`, 'ID!' as const])),
  Object.fromEntries(
    places.map((place) => [`i${place}`, from(`node(id: $id${place})`, viewedNode)]),
  ),
);
