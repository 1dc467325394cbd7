import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Auction } from '@/api/auction';
import type { Result } from '@/core/result';
import { saveAuctionView } from '@/lots/recentlyViewed';

type SaleStore = {
  fetchAuction: (auctionId: string) => Promise<Result<Auction>>;
  register: (auctionId: string, lotId: string | undefined, listenerId: string) => void;
  unregister: (listenerId: string) => void;
};

/**
 * Keeps a sale open and current while its page is shown. Whoever asks for a refresh while one is
 * under way gets that one.
 */
export function useOpenSale(
  { fetchAuction, register, unregister }: SaleStore,
  auctionId: string,
  componentId: string,
  onFailed?: (error: Error) => void,
) {
  const [isRefreshing, setRefreshing] = useState(false);
  const [error, setError] = useState<Error>();
  const underWay = useRef<Promise<void>>(undefined);

  const fetchNow = async () => {
    setRefreshing(true);
    const answer = await fetchAuction(auctionId);
    if (!answer.ok) onFailed?.(answer.error);
    setError(answer.ok ? undefined : answer.error);
    setRefreshing(false);
    underWay.current = undefined;
  };
  const refresh = (): Promise<void> => (underWay.current ??= fetchNow());

  const open = useEffectEvent(() => {
    saveAuctionView(auctionId);
    void refresh();
    register(auctionId, undefined, componentId);
    return () => unregister(componentId);
  });
  useEffect(() => open(), [auctionId, componentId]);

  return { refresh, isRefreshing, error };
}
