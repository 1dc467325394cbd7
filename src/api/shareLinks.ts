import { from, object, query, text } from './codec';

/** Where the house's site shows an auction. */
export const AuctionShareLink = query(
  'AuctionShareLink',
  { auctionId: 'String!' },
  { auction: from('auction(auctionId: $auctionId)', object({ url: text })) },
);

/** Where the house's site shows a lot. */
export const LotShareLink = query(
  'LotShareLink',
  { lotId: 'String!' },
  { lot: from('lot(lotId: $lotId)', object({ url: text })) },
);
