import type { Auction, Lot } from './store/types';

/** How things are written in addresses: "Café d’Orsay, 1902" becomes "cafe-dorsay-1902". */
export const slugify = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f’']/g, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

export const saleUrl = ({ slug }: Auction) => `/en/buy/auction/${slug.year}/${slug.name}`;
export const lotUrl = (auction: Auction, lot: Lot) => `${saleUrl(auction)}/${lot.slug}`;

/**
 * `origin` is where the caller reached the house: a phone can't load pictures from "localhost". A
 * browser there gets them by the machine's other name, so that they keep no bid waiting.
 */
export const pictureUrl = (origin: string, asset: string, id: string, size: string) =>
  `${origin.replace('//localhost', '//127.0.0.1')}/media/dam/image/${asset}/${id}/primary/${size}`;
