import { from, integer, list, number, object, optional, query, text } from './codec';

const count = optional(integer);

/** The client's key to the activity feed, and what the client has done so far (client API). */
export const GET_GETSTREAM_USER_DATA = query(
  'getStreamUserData',
  {},
  {
    me: object({
      tarnelId: text,
      analytic: optional(
        object({
          purchaseCount: count,
          purchaseRevenue: optional(number),
          savedAuctionCount: count,
          savedLotCount: count,
          savedRetailItemCount: count,
          numberOfBids: count,
          numberOfBidsWon: count,
          followsCount: count,
        }),
      ),
    }),
    feedToken: text,
  },
);

/** The kinds of the client's bidding accounts (client API). */
export const GET_ACCOUNTS = query(
  'getAccounts',
  {},
  {
    me: object({
      accounts: optional(list(object({ accountId: text, holderName: text, type: optional(text) }))),
    }),
  },
);

/** Whether a client, named by an older id, is a member of the house's client programme. */
export const GET_PREFERRED_USER = query(
  'GetPrefferedUser',
  { legacyId: 'Int!' },
  {
    partyByLegacyId: from(
      'partyByLegacyId(legacyId: $legacyId)',
      optional(
        object({
          preferred: optional(text),
          preferredTier: optional(text),
          name: optional(text),
          legacyId: optional(integer),
        }),
      ),
    ),
  },
);
