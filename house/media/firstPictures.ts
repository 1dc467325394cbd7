import { isPast } from '../saleRooms/programme';
import type { Store } from '../store/store';
import type { Auction } from '../store/types';
import { pictureFile } from './album';
import { pictureOf } from './pictures';
import { extentOf } from './service';

const startOf = ({ dates }: Auction) => dates.liveBidding ?? dates.end;

/**
 * Draws what visitors see first while they still look at the intro: the calendar's covers in its
 * order, then the heads of the sales' pages, one by one, so that no visitor waits behind them.
 */
export async function drawFirstPictures(store: Store) {
  const coming = [...store.auctions.values()]
    .filter((auction) => !isPast(auction))
    .sort((one, other) => startOf(one) - startOf(other));
  const draw = ({ id }: Auction, kind: 'featured' | 'primary', size: 'medium' | 'large') => {
    const { asset, id: picture } = pictureOf(store, 'auction', id, kind)!;
    return pictureFile({ asset, id: picture, ...extentOf(asset, size) });
  };
  await Promise.all(coming.map((auction) => draw(auction, 'featured', 'medium')));
  for (const auction of coming) await draw(auction, 'primary', 'large');
}
