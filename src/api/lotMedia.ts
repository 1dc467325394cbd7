import { enumeration } from '@/core/enumeration';
import { fragment, from, list, object, open, optional, query, text, type DataOf } from './codec';

export const media = fragment('Media', 'Media', {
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
