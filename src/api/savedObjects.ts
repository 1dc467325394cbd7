import { SavedItemsFilter } from '@/core/vocabulary/apiEnums';
import { saleFields } from './auctionCards';
import {
  boolean,
  closed,
  envelope,
  from,
  integer,
  list,
  optional,
  query,
  text,
  union,
  variable,
  type DataOf,
  type UnspecifiedFragment,
} from './codec';

const creators = list(envelope({ displayName: text }));
const title = optional(text);

const savedObject = union({
  LotCard: {
    lotId: text,
    title,
    subtitle: optional(text),
    auction: envelope({ ...saleFields, useCreatorSplit: optional(boolean) }),
    objects: list(envelope({ creators })),
  },
  RetailItem: { retailItemId: text, slug: text, title, creators },
});
/** A lot or an item of the shop. */
export type SavedObject = Exclude<DataOf<typeof savedObject>, UnspecifiedFragment>;

const savedObjects = (server: string) => ({
  me: envelope({
    analytic: optional(
      envelope({
        numberOfSavedPastLots: optional(integer),
        numberOfSavedRetailItems: optional(integer),
        numberOfSavedUpcomingLots: optional(integer),
      }),
    ),
    objects: from(
      server,
      envelope({
        pageInfo: envelope({
          endCursor: optional(text),
          startCursor: optional(text),
          hasNextPage: boolean,
          hasPreviousPage: boolean,
        }),
        edges: list(envelope({ node: savedObject })),
      }),
    ),
  }),
});

/** What the client saved, page by page, the latest first; all of these are asked of the client API. */
export const GET_SAVED_LOTS_AND_RETAIL_ITEMS = query(
  'GetSavedLotsAndRetailItems',
  { take: 'Int!', after: variable('Cursor', text) },
  savedObjects('savedLotsAndRetailItemsV2(take: $take, after: $after)'),
);

/** The lots alone, by when their sales close. */
export const GET_UPCOMING_OR_PAST_SAVED_LOTS_AND_RETAIL_ITEMS = query(
  'GetUpcomingOrPastLotsAndRetailItems',
  {
    take: 'Int!',
    after: variable('Cursor', text),
    filter: variable('SavedItemsFilter!', closed(SavedItemsFilter)),
  },
  savedObjects('savedLotsV2(take: $take, after: $after, filter: $filter)'),
);

/** The items of the shop alone. They are read backwards: `before` leads on to earlier ones. */
export const BUY_NOW_SAVED_LOTS_AND_RETAIL_ITEMS = query(
  'GetBuyNowSavedLotsAndRetailItems',
  { last: 'Int!', before: variable('Cursor', text) },
  savedObjects('savedRetailItems(last: $last, before: $before)'),
);
