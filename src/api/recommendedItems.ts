import { AuctionState, AuctionType, WithdrawnState } from '@/core/vocabulary/apiEnums';
import { boolean, envelope, list, open, optional, query, text, union, type DataOf } from './codec';

const recommendedItem = union({
  LotCard: {
    id: text,
    lotId: text,
    title: optional(text),
    auction: envelope({
      auctionId: text,
      type: optional(open(AuctionType)),
      state: optional(open(AuctionState)),
    }),
    isHidden: optional(boolean),
    withdrawnState: optional(envelope({ state: open(WithdrawnState) })),
    creators: optional(list(envelope({ displayName: text }))),
  },
});
export type RecommendedItem = DataOf<typeof recommendedItem>;

/** What the client may like, going by what they did before; asked of the client API. */
export const GetRecommendedItemsDocument = query(
  'GetRecommendedItems',
  {},
  { me: envelope({ recommendedItems: list(recommendedItem) }) },
);
