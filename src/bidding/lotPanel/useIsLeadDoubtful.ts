import type { Auction } from '@/api/auction';
import { useObservable } from '@/core/stores/observable';
import { saleStores } from '../bidFlow/saleStores';
import { isPollMute } from './bidPolls';

/**
 * Neither the sale's room nor the poll can tell whether the client still leads: rivals may have bid
 * since, and nobody shall go on reading that the bid is theirs.
 */
export function useIsLeadDoubtful({
  auctionId,
  auctionType,
}: Pick<Auction, 'auctionId' | 'auctionType'>): boolean {
  const isConnected = saleStores[auctionType].useSale(
    auctionId,
    ({ subscriptionConnected }) => subscriptionConnected,
  );
  return useObservable(isPollMute) && !isConnected;
}
