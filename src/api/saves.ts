import {
  boolean,
  envelope,
  from,
  object,
  optional,
  query,
  text,
  union,
  type Operation,
  type UnspecifiedFragment,
} from './codec';

/** Whether the client has saved an item; the queries of all kinds of items give the same record. */
type Savable = { item?: { isSaved?: boolean } | UnspecifiedFragment };
/** Each takes the item's id by the name that it knows. */
export type SavableQuery = Operation<{ id: string; lotId: string }, Savable>;

const saved = { isSaved: optional(boolean) };

export const SavableAuctionQuery: SavableQuery = query(
  'SavableAuction',
  { id: 'String!' },
  { item: from('auction(id: $id)', optional(envelope(saved)), 'auction') },
);

export const SavableLotQuery: SavableQuery = query(
  'SavableLot',
  { lotId: 'String!' },
  { item: from('lotV2(lotId: $lotId)', optional(union({ LotV2: saved })), 'lotV2') },
);

export const SavableRetailItemQuery: SavableQuery = query(
  'SavableRetailItem',
  { id: 'String!' },
  { item: from('retailItem(id: $id)', optional(envelope(saved)), 'retailItem') },
);

/** Whether the client has saved an auction; asked of the client API. */
export const AuctionQueryV2 = query(
  'AuctionQueryV2',
  { auctionId: 'String!' },
  {
    auction: from('auction(id: $auctionId)', optional(object({ id: text, ...saved }))),
  },
);

/** Whether the client has saved a lot; asked of the client API. */
export const LotQueryV2 = query(
  'LotQueryV2',
  { lotId: 'String!' },
  {
    lotV2: from('lotV2(lotId: $lotId)', optional(union({ LotV2: { id: text, ...saved } }))),
  },
);
