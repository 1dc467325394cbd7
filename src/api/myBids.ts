import {
  AuctionState,
  AuctionType,
  UserBidState,
  WithdrawnState,
} from '@/core/vocabulary/apiEnums';
import { boolean, envelope, list, open, optional, query, text, type DataOf } from './codec';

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
  lotCard: envelope({
    lotId: text,
    title: optional(text),
    subtitle: optional(text),
    isHidden: optional(boolean),
    withdrawnState: optional(envelope({ state: open(WithdrawnState) })),
    creators: list(envelope({ displayName: text })),
  }),
});
/** The client's standing on a lot of a sale that isn't over. */
export type ActiveBid = DataOf<typeof activeBid>;

/** Asked of the client API. */
export const GetMyBidsDocument = query(
  'GetMyBids',
  {},
  { me: envelope({ activeBids: list(activeBid) }) },
);
