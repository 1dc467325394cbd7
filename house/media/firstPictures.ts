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
  const auctions = [...store.auctions.values()].sort((a, b) => startOf(a) - startOf(b));
  const coming = auctions.filter((auction) => !isPast(auction));
  const draw = ({ id }: Auction, kind: 'featured' | 'primary', size: 'medium' | 'large') => {
    const { asset, id: picture } = pictureOf(store, 'auction', id, kind)!;
    return pictureFile({ asset, id: picture, ...extentOf(asset, size) });
  };
  const inOrder = [...coming, ...auctions.filter(isPast).reverse()];
  await Promise.all(inOrder.map((auction) => draw(auction, 'featured', 'medium')));
  for (const auction of coming) await draw(auction, 'primary', 'large');
}
