import type { SaveableTypes } from '@/core/vocabulary/apiEnums';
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

const saved = { isSaved: optional(boolean) };

/** Asks after the item whose id stands in a variable. */
const savable = {
  Auction: (id: string) => from(`auction(id: $${id})`, optional(envelope(saved))),
  Lot: (id: string) => from(`lotV2(lotId: $${id})`, optional(union({ LotV2: saved }))),
  RetailItem: (id: string) => from(`retailItem(id: $${id})`, optional(envelope(saved))),
};

type Savable = { isSaved?: boolean } | UnspecifiedFragment | undefined;
type SavedItemsQuery = Operation<Record<string, string>, Record<string, Savable>>;

const known = new Map<string, SavedItemsQuery>();

/**
 * Whether the client has saved each of several items, given their types: "item0" is both the variable
 * for the first one's id and the name of its answer. Asked of the client API.
 */
export function savedItemsQuery(types: readonly SaveableTypes[]): SavedItemsQuery {
  const key = types.join();
  const names = types.map((_, index) => `item${index}`);
  const operation =
    known.get(key) ??
    query(
      'SavedItems',
      Object.fromEntries(names.map((name) => [name, 'String!' as const])),
      Object.fromEntries(names.map((name, index) => [name, savable[types[index]!](name)])),
    );
  known.set(key, operation);
  return operation;
}

/** Whether the client has saved a sale; asked of the client API. */
export const AuctionQueryV2 = query(
  'AuctionQueryV2',
  { auctionId: 'String!' },
  { auction: from('auction(id: $auctionId)', optional(object({ id: text, ...saved }))) },
);

/** Whether the client has saved a lot; asked of the client API. */
export const LotQueryV2 = query(
  'LotQueryV2',
  { lotId: 'String!' },
  { lotV2: from('lotV2(lotId: $lotId)', optional(union({ LotV2: { id: text, ...saved } }))) },
);
