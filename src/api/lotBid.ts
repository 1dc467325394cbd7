import { UserBidState } from '@/core/vocabulary/apiEnums';
import {
  boolean,
  envelope,
  from,
  integer,
  object,
  open,
  optional,
  query,
  text,
  union,
  type DataOf,
} from './codec';

/** Amounts travel as decimal text. */
const amount = envelope({ amount: text });
const money = envelope({ amount: text, currency: text });

const latestBid = envelope({ bidState: open(UserBidState), amountV2: optional(amount) });
export type LotV2LatestBid = DataOf<typeof latestBid>;

const bidState = envelope({
  currentBidV2: optional(amount),
  reserveMet: boolean,
  startingBidV2: optional(money),
  numberOfBids: integer,
  sold: union({
    ResultVisible: {
      isSold: boolean,
      lotId: text,
      premiums: optional(object({ finalPriceV2: optional(money) })),
    },
  }),
  isClosed: boolean,
});
export type LotV2BidState = DataOf<typeof bidState>;

/** How the bidding on one lot stands, for the client who asks: short enough to be asked often. */
export const GetLotBidQuery = query(
  'getLotBid',
  { lotId: 'String!' },
  {
    lotV2: from(
      'lotV2(lotId: $lotId)',
      optional(
        union({
          LotV2: { id: text, latestBid: optional(envelope({ bid: latestBid })), bidState },
        }),
      ),
    ),
  },
);
