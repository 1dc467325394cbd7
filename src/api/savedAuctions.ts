import { enumeration } from '@/core/enumeration';
import { EnrollmentState } from '@/core/vocabulary/apiEnums';
import { auctionCard } from './auctionCards';
import {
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
} from './codec';

export const SavedItemsFilter = enumeration('All', 'Past', 'Upcoming');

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
          pageInfo: envelope({ endCursor: optional(text) }),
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
