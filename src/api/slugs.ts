import { AuctionType } from '@/core/vocabulary/apiEnums';
import { AnyAuctionState } from './auction';
import {
  anything,
  closed,
  from,
  object,
  optional,
  query,
  text,
  variable,
  type Codec,
} from './codec';

const slug = variable('SlugInput', anything as Codec<{ year: string; name: string }>);

/** The sale behind an address of the house's site. */
export const AuctionSlugQuery = query(
  'AuctionSlugQuery',
  { slug },
  {
    auction: from(
      'auction(slug: $slug)',
      object({ auctionId: text, auctionType: closed(AuctionType) }),
    ),
  },
);

/** The lot behind an address of the house's site, and its sale. */
export const LotSlugQuery = query(
  'lot',
  { auctionSlug: slug, lotId: 'String!' },
  {
    lot: from(
      'lot(auctionSlug: $auctionSlug, lotId: $lotId)',
      object({ auctionId: text, lotId: text, title: optional(text) }),
    ),
    auction: from(
      'auction(slug: $auctionSlug)',
      object({ auctionId: text, state: closed(AnyAuctionState), auctionType: closed(AuctionType) }),
    ),
  },
);
