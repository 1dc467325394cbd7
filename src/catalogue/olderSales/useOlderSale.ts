import { useEffect, useEffectEvent } from 'react';
import { useStore } from '@/core/stores/useStore';
import { store } from '@/session/globalStore/globalStore';
import { fetchAuction } from '@/session/globalStore/thunks';

/** Links write sale numbers in small letters, pushes in capitals. */
export const useKnownSale = (saleNumber = '') =>
  useStore(store, (state) => state.auctionDetailsPayload.auctions[saleNumber.toUpperCase()]);

/** A sale by its number, with the lots that have come so far. The first of them are asked for at once. */
export function useOlderSale(anyCase: string) {
  const saleNumber = anyCase.toUpperCase();
  const sale = useKnownSale(saleNumber);
  const isFetching = useStore(store, ({ auctionDetailsPayload }) =>
    auctionDetailsPayload.fetching.includes(saleNumber),
  );
  const isLoaded = sale !== undefined && sale.page > 0;
  const fetchMore = () => void store.dispatch(fetchAuction(saleNumber));
  const open = useEffectEvent(() => {
    if (!isLoaded) fetchMore();
  });
  useEffect(() => open(), [saleNumber]);
  return { saleNumber, sale, isLoaded, isFetching, fetchMore };
}
