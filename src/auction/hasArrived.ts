import type { Auction } from '@/api/auction';
import type { Result } from '@/core/result';
import { withTimeLimit } from '@/core/timeLimit';
import { whenBack } from '@/core/whenBack';
import { getLot, holdsBid } from './bidding';
import type { Bid } from './bidRequests';
import type { SaleState } from './sale';
import { untilDone } from './untilDone';

/** Until then a bid without an answer hasn't failed, unless the sale says so. */
const patience = 10_000;

/** An order that has waited so long for its answer gets one more look at the sale. */
export const shortLook = 3000;

type SaleStore = {
  getState: (auctionId: string) => Pick<SaleState, 'auction' | 'lacks'>;
  fetchAuction: (auctionId: string) => Promise<Result<Auction>>;
};

/**
 * Whether the house has a bid to which no answer came, as far as that can be learnt while its maker
 * waits. `sentAt` is told by `performance.now`, which no change of the clock moves.
 */
export async function hasArrived(
  { getState, fetchAuction }: SaleStore,
  auctionId: string,
  { lotId, amount }: Bid,
  sentAt: number,
): Promise<boolean> {
  let answer: Auction | undefined;
  const isHeld = () => {
    // The store knows more than an answer: events may have come since that was written.
    const auction = getState(auctionId).auction ?? answer;
    return holdsBid(auction && getLot(auction, lotId), amount);
  };
  const stops: (() => void)[] = [];
  const look = () =>
    new Promise<void>((resolve) => {
      const asking = untilDone(async () => {
        const result = isHeld() ? undefined : await fetchAuction(auctionId);
        if (result && (!result.ok || getState(auctionId).lacks === 'bidding')) return false;
        answer = result?.value;
        resolve();
        return true;
      });
      stops.push(whenBack(asking.start), asking.stop);
      asking.start();
    });
  const waited = performance.now() - sentAt;
  await withTimeLimit(Math.max(shortLook, patience - waited), look).catch(() => {});
  stops.forEach((stop) => stop());
  return isHeld();
}
