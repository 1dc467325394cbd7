import {
  AuctionState,
  AuctionType,
  BidStateType,
  UserBidState,
  WithdrawnState,
} from '@/core/vocabulary/apiEnums';
import { saleFields } from './auctionCards';
import {
  boolean,
  closed,
  envelope,
  from,
  integer,
  list,
  number,
  object,
  open,
  optional,
  query,
  text,
  union,
  variable,
  type DataOf,
} from './codec';

const lotFields = {
  lotId: text,
  title: optional(text),
  subtitle: optional(text),
  isHidden: optional(boolean),
  withdrawnState: optional(envelope({ state: open(WithdrawnState) })),
  creators: list(envelope({ displayName: text })),
};

const activeBid = envelope({
  bidState: open(UserBidState),
  auction: optional(
    envelope({
      auctionId: text,
      type: optional(open(AuctionType)),
      state: optional(open(AuctionState)),
      useCreatorSplit: optional(boolean),
    }),
  ),
  lotCard: envelope(lotFields),
});
/** The client's standing on a lot of a sale that isn't over. */
export type ActiveBid = DataOf<typeof activeBid>;

/** Asked of the client API. */
export const GetMyBidsDocument = query(
  'GetMyBids',
  {},
  { me: envelope({ activeBids: list(activeBid) }) },
);

/** Amounts travel as decimal text. */
const money = optional(envelope({ amount: optional(text), currency: optional(text) }));
export type Money = DataOf<typeof money>;

const bidOnLot = envelope({
  lotId: optional(text),
  bidState: open(UserBidState),
  /** The client's own bid. */
  amountV2: money,
  lotCard: optional(
    envelope({
      ...lotFields,
      premiumLotState: optional(envelope({ isPremium: boolean })),
      estimate: optional(
        union({
          LowHighEstimate: { lowEstimate: optional(number), highEstimate: optional(number) },
          EstimateUponRequest: { estimateUponRequest: optional(boolean) },
        }),
      ),
      bidState: optional(
        envelope({
          currentBidV2: money,
          reserveMet: optional(boolean),
          numberOfBids: optional(integer),
          sold: optional(
            union({
              ResultVisible: {
                isSold: optional(boolean),
                premiums: optional(envelope({ finalPriceV2: money })),
              },
              ResultHidden: { lotId: text },
            }),
          ),
        }),
      ),
    }),
  ),
});
export type MyBidsLotBid = DataOf<typeof bidOnLot>;
export type MyBidsLot = NonNullable<MyBidsLotBid['lotCard']>;

const saleWithBids = envelope({
  auction: object({ ...saleFields, useCreatorSplit: optional(boolean) }),
  bids: list(bidOnLot),
});
/** A sale with the client's bids on its lots. */
export type MyBidsAuctionGroup = DataOf<typeof saleWithBids>;

/** The client's bids of one kind, sale by sale and page by page; asked of the client API. */
export const GetMyBidsWithAuctionDocument = query(
  'GetMyBidsWithAuction',
  {
    take: 'Int!',
    bidStateType: variable('BidStateType', closed(BidStateType)),
    after: variable('Cursor', text),
  },
  {
    me: envelope({
      analytic: optional(
        envelope({
          numberOfActiveBids: optional(integer),
          numberOfBidsWon: optional(integer),
          numberOfLostBids: optional(integer),
        }),
      ),
      bidsWithAuction: from(
        'bidsWithAuction(take: $take, bidStateType: $bidStateType, after: $after)',
        envelope({
          pageInfo: envelope({ endCursor: optional(text), hasNextPage: boolean }),
          edges: list(envelope({ node: saleWithBids })),
        }),
      ),
    }),
  },
);
