import { AuctionType } from '@/core/vocabulary/apiEnums';
import { AnyAuctionState } from './auction';
import { from, integer, object, open, optional, query, text } from './codec';

/** Whether a sale is under way. */
export const AuctionStateQuery = query(
  'AuctionStateQuery',
  { auctionId: 'String!' },
  {
    auction: from(
      'auction(auctionId: $auctionId)',
      object({
        auctionId: text,
        state: open(AnyAuctionState),
        auctionType: open(AuctionType),
        paddleId: optional(integer),
      }),
    ),
  },
);
