import { isPast } from '../saleRooms/programme';
import type { Store } from '../store/store';
import type { Auction } from '../store/types';
import { pictureFile } from './album';
import { pictureOf } from './pictures';
import { extentOf } from './service';

const startOf = ({ dates }: Auction) => dates.liveBidding ?? dates.end;

/** Draws the calendar's covers in its order, while a visitor still looks at the intro. */
export function drawFirstPictures(store: Store) {
  const coming = [...store.auctions.values()]
    .filter((auction) => !isPast(auction))
    .sort((one, other) => startOf(one) - startOf(other));
  for (const { id } of coming) {
    const cover = pictureOf(store, 'auction', id, 'featured')!;
    void pictureFile({ ...cover, ...extentOf(cover.asset, 'medium') }).catch(() => undefined);
  }
}
