import { enumeration } from '@/core/enumeration';

import {
  boolean,
  fragment,
  from,
  list,
  object,
  open,
  optional,
  query,
  text,
  union,
  type DataOf,
} from './codec';

const media = fragment('Media', 'Media', {
  externalId: text,
  images: list(
    object({
      title: optional(text),
      renditions: list(
        object({
          url: text,
          imageSize: open(
            enumeration('ExtraSmall', 'Small', 'Medium', 'Large', 'ExtraLarge', 'Original'),
          ),
        }),
      ),
    }),
  ),
});
export type Media = DataOf<typeof media>;

/** The images of one lot, each in several sizes. */
export const LotImageQuery = query(
  'LotImageQuery',
  { auctionId: 'String!', lotId: 'String!' },
  {
    lot: from(
      'lot(auctionId: $auctionId, lotId: $lotId)',
      object({ lotId: text, media: from('mediaV2', optional(media)) }),
    ),
  },
);

/** Whether the user has saved an auction; asked of the client API. */
export const AuctionQueryV2 = query(
  'AuctionQueryV2',
  { auctionId: 'String!' },
  {
    auction: from(
      'auction(id: $auctionId)',
      optional(object({ id: text, isSaved: optional(boolean) })),
    ),
  },
);

/** Whether the user has saved a lot; asked of the client API. */
export const LotQueryV2 = query(
  'LotQueryV2',
  { lotId: 'String!' },
  {
    lotV2: from(
      'lotV2(lotId: $lotId)',
      optional(union({ LotV2: { id: text, isSaved: optional(boolean) } })),
    ),
  },
);
