import { useEffect, useEffectEvent } from 'react';
import { usePolledBid } from '@/bidding/lotPanel/usePolledBid';
import { aheadOfDevice } from '@/core/houseTime';
import { useObservable } from '@/core/stores/observable';
import { getClosingTimeDuration, isAcceptingBids } from '@/utils';
import { LotCell, type LotCellProps } from './LotCell';

type TimedAuctionLotProps = Omit<LotCellProps, 'lotV2LatestBid' | 'lotV2BidState'> & {
  /** Asks for the sale anew. */
  refetch: () => unknown;
};

/** A lot in the list of a timed sale, which follows the bidding by itself. */
export function TimedAuctionLot({ refetch, ...cell }: TimedAuctionLotProps) {
  const { sale, lot } = cell;
  useMissedClosing(isAcceptingBids(sale.state, lot.state) ? lot.closingTime : undefined, refetch);
  return <LotCell {...cell} {...usePolledBid(lot)} />;
}

const pause = 4000;
const longestWait = 24 * 3_600_000;

/** A lot that should have closed and hasn't: the news may have been missed. Asks three times. */
function useMissedClosing(closingTime: string | undefined, refetch: () => unknown): void {
  const ask = useEffectEvent(refetch);
  const ahead = useObservable(aheadOfDevice);
  useEffect(() => {
    const wait = getClosingTimeDuration(closingTime);
    if (!closingTime || wait > longestWait) return;
    const timers = [1, 2, 3].map((attempt) => setTimeout(() => ask(), wait + attempt * pause));
    return () => timers.forEach(clearTimeout);
  }, [closingTime, ahead]);
}
