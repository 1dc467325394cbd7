import type { Auction } from '@/api/auction';
import type { TopBarOptions } from '@/navigation/options';
import { navigationComponentName, TopBarTitle } from '@/navigation/topBar';
import { isAndroid } from '@/utils';

/** In a timed sale the bar goes on telling the time while a client bids. */
export function bidTopBar(
  title: string,
  { auctionId, auctionType }: Pick<Auction, 'auctionId' | 'auctionType'>,
  lotId: string,
): TopBarOptions {
  if (auctionType !== 'Timed') return {};
  const header = TopBarTitle.makeComponent(navigationComponentName.TimedNavigationHeader, 'fill', {
    title,
    auctionId,
    lotId,
    showActionButtons: false,
    isTimedAuction: true,
    useLightText: isAndroid,
  });
  return { title: TopBarTitle.make(title, undefined, header) };
}
