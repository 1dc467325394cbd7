import { TimedAuctionSubscription, type TimedAuctionEvent } from '@/api/timedEvents';
import { requireLot } from './lotChanges';
import type { SaleKind, SaleServices, SaleState } from './sale';
import { saleServices } from './saleServices';
import { createSaleStore } from './saleStore';
import { handleTimedSubscriptionEvent } from './timedEventEffects';

/** The timed sales that screens are showing, kept current from their sale rooms. */

export type TimedAuctionStoreState = SaleState;

const timedSales: SaleKind<
  TimedAuctionStoreState,
  { auction: { auctionId: string; fragment: TimedAuctionEvent } }
> = {
  type: 'Timed',
  initialState: { subscriptionConnected: false, hasSubscriptionError: false },
  subscription: TimedAuctionSubscription,
  effectOf: (state, { auction: { fragment } }) => {
    const auction = handleTimedSubscriptionEvent(state.auction, fragment);
    return auction === 'refetch' ? { state, refetch: true } : { state: { ...state, auction } };
  },
  patience: 1,
  restsInBackground: false,
  isKept: false,
};

export function createTimedAuctionStore(services: SaleServices) {
  const store = createSaleStore(timedSales, services);
  const { saleOf } = store;

  function setLotId(lotId: string | undefined, auctionId?: string): void {
    const { getState, update } = saleOf(auctionId).store;
    update({ ...getState(), lotId });
  }

  return {
    ...store,
    setLotId,
    updateLotIdIfFoundInAuction(lotId: string, auctionId?: string): void {
      requireLot(store.getAuction(auctionId), lotId);
      setLotId(lotId, auctionId);
    },
  };
}

export const {
  register,
  unregister,
  fetchAuction,
  setLotId,
  updateLotIdIfFoundInAuction,
  enrollInAuction,
  placeBid,
  getState,
  getAuction,
  useSale,
  useIsCaughtUp,
  useOpenSale,
} = createTimedAuctionStore(saleServices);
