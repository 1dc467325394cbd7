import { useEffect, useState } from 'react';
import { useStore } from '@/core/stores/useStore';
import { store } from '@/session/globalStore/globalStore';
import type { LegacyLot } from '@/session/globalStore/legacyContent';
import type { RootState } from '@/session/globalStore/reducers/rootReducer';
import { api } from '@/session/globalStore/webServices';

/** Where a lot is found: by its address, or by its place in a list that is known already. */
export type OlderLotPlace = {
  reference?: string;
  saleNumber?: string;
  /** The path of a department whose lots are known. */
  lotCategoryPath?: string;
  lotPayload?: LegacyLot;
  index: number;
};

function knownLot(state: RootState, place: OlderLotPlace): LegacyLot | undefined {
  const { saleNumber = '', lotCategoryPath = '', lotPayload, index } = place;
  const { auctions } = state.auctionDetailsPayload;
  const { lotsPayloads } = state.lotsByCategoryPayload;
  const lots = lotPayload
    ? [lotPayload]
    : (auctions[saleNumber.toUpperCase()] ?? lotsPayloads[lotCategoryPath])?.lots;
  return lots?.[index];
}

/** The lot of a page. One that is asked for by its address belongs to that page alone. */
export function useOlderLot(place: OlderLotPlace) {
  const { reference } = place;
  const known = useStore(store, (state) => (reference ? undefined : knownLot(state, place)));
  const [answer, setAnswer] = useState<{ lot?: LegacyLot }>();
  const [attempt, setAttempt] = useState(1);
  useEffect(() => {
    if (!reference) return;
    let isWanted = true;
    void api.fetchLot(reference).then((page) => isWanted && setAnswer({ lot: page?.lots?.[0] }));
    return () => void (isWanted = false);
  }, [reference, attempt]);
  return {
    lot: known ?? answer?.lot,
    isLoading: Boolean(reference) && !answer,
    retry: () => {
      setAnswer(undefined);
      setAttempt(attempt + 1);
    },
  };
}
