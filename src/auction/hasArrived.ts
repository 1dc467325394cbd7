import type { Auction } from '@/api/auction';
import type { Result } from '@/core/result';
import { shortLimit, withTimeLimit } from '@/core/timeLimit';
import { onResume } from '@/core/onResume';
import { getLot, holdsBid } from './bidding';
import type { SentBid } from './bidRequests';
import type { SaleState } from './sale';
import { retryUntilDone } from './retryUntilDone';

/** An order that has waited so long for its answer gets one more look at the sale. */
export const shortLook = 3000;

type AskedSale = {
  getState: () => Pick<SaleState, 'auction' | 'lacks'>;
  fetchAuction: () => Promise<Result<Auction>>;
};

/**
 * Looks up in the sale what has become of an order to which no answer came, as far as that can be
 * learnt while its maker waits: until then it hasn't failed, unless the sale says so.
 */
export async function lookUpOrder<Fact>(
  { getState, fetchAuction }: AskedSale,
  sentAt: number,
  find: (auction: Auction) => Fact | undefined,
): Promise<Fact | undefined> {
  let answer: Auction | undefined;
  const findNow = () => {
    // The store knows more than an answer: events may have come since that was written.
    const auction = getState().auction ?? answer;
    return auction && find(auction);
  };
  const stops: (() => void)[] = [];
  const look = () =>
    new Promise<void>((resolve) => {
      const asking = retryUntilDone(async () => {
        const result = findNow() === undefined ? await fetchAuction() : undefined;
        if (result && (!result.ok || getState().lacks === 'orders')) return false;
        answer = result?.value;
        resolve();
        return true;
      });
      stops.push(onResume(asking.start), asking.stop);
      asking.start();
    });
  const waited = performance.now() - sentAt;
  await withTimeLimit(Math.max(shortLook, shortLimit - waited), look).catch(() => {});
  stops.forEach((stop) => stop());
  return findNow();
}

type SaleStore = {
  getState: (auctionId: string) => ReturnType<AskedSale['getState']>;
  fetchAuction: (auctionId: string) => ReturnType<AskedSale['fetchAuction']>;
};

/** Whether the house has a bid to which no answer came. */
export const hasArrived = async (
  { getState, fetchAuction }: SaleStore,
  auctionId: string,
  sent: SentBid,
): Promise<boolean> =>
  (await lookUpOrder(
    { getState: () => getState(auctionId), fetchAuction: () => fetchAuction(auctionId) },
    sent.sentAt,
    (auction) => holdsBid(getLot(auction, sent.lotId), sent) || undefined,
  )) ?? false;
