import { AuctionState, AuctionType } from '@/core/vocabulary/apiEnums';
import { envelope, from, list, object, open, optional, query, text, union } from './codec';

const date = optional(text);
const place = { name: optional(text), timezone: optional(text) };

/** What any list of the client API tells of a sale. */
export const saleFields = {
  auctionId: text,
  title: optional(text),
  type: open(AuctionType),
  state: open(AuctionState),
  locationV2: optional(envelope({ ...place, displayLocation: optional(envelope(place)) })),
  dates: optional(
    union({
      TimedAuctionDates: { id: text, acceptsBids: date, startsToClose: date, closed: date },
      LiveAuctionDates: { id: text, acceptsBids: date, goesLive: date, closed: date },
    }),
  ),
};

/** A sale as the cards of home and of the collections show it; asked of the client API. */
export const auctionCard = object({ id: text, ...saleFields });

/** The next sales of the house; asked of the client API. */
export const GET_UPCOMING_AUCTIONS = query(
  'GetUpcomingAuctions',
  { take: 'Int' },
  { upcomingAuctions: from('upcomingAuctions(take: $take)', list(auctionCard)) },
);

/** The next sales with something of what the client follows; asked of the client API. */
export const GET_UPCOMING_FOLLOWED_AUCTIONS = query(
  'getUpcomingFollowedAuctions',
  { take: 'Int!' },
  {
    me: envelope({
      upcomingFollowedAuctions: from('upcomingFollowedAuctions(take: $take)', list(auctionCard)),
    }),
  },
);
