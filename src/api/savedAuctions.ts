import { EnrollmentState, SavedItemsFilter } from '@/core/vocabulary/apiEnums';
import { auctionCard } from './auctionCards';
import {
  boolean,
  closed,
  envelope,
  from,
  integer,
  list,
  open,
  optional,
  query,
  text,
  variable,
  type DataOf,
  type FutureAddedValue,
} from './codec';

/** A sale with how far the client's registration for it has come. */
export type SavedAuction = DataOf<typeof auctionCard> & {
  enrollmentStatus?: EnrollmentState | FutureAddedValue;
};

/** The sales that the client saved or registered for, page by page; asked of the client API. */
export const GET_REGISTERED_AND_SAVED_AUCTIONS = query(
  'GetRegisteredAndSavedAuctions',
  {
    take: 'Int!',
    filter: variable('SavedItemsFilter!', closed(SavedItemsFilter)),
    after: variable('Cursor', text),
  },
  {
    me: envelope({
      analytic: optional(
        envelope({
          numberOfSavedAndRegisteredPastAuctions: optional(integer),
          numberOfSavedAndRegisteredUpcomingAuctions: optional(integer),
        }),
      ),
      auctions: from(
        'registeredAndSavedAuctionsV3(take: $take, filter: $filter, after: $after)',
        envelope({
          pageInfo: envelope({ endCursor: optional(text), hasNextPage: boolean }),
          edges: list(
            envelope({
              node: envelope({
                auction: auctionCard,
                enrollmentStatus: optional(open(EnrollmentState)),
              }),
            }),
          ),
        }),
      ),
    }),
  },
);
