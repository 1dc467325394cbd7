import type { Auction, Lot } from '@/api/auction';
import { getLot } from '@/auction/bidding';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { isSameRecord } from '@/utils';

/** A lot, with its sale as it stands. */
export type SaleLot = { auction: Auction; lot: Lot };

type Held = { auction?: Auction; lotId?: string };

export function findSaleLot({ auction, lotId }: Held): SaleLot | undefined {
  const lot = auction && lotId !== undefined ? getLot(auction, lotId) : undefined;
  return auction && lot && { auction, lot };
}

export const getSaleLot = (auctionId: string, lotId: string): SaleLot | undefined =>
  findSaleLot({ auction: LiveAuctionStore.getAuction(auctionId), lotId });

/** For what changes with the bidding: who uses it is drawn again with every bid. */
export const useSaleLot = (auctionId: string, lotId: string): SaleLot | undefined =>
  LiveAuctionStore.useSale(
    auctionId,
    ({ auction }) => findSaleLot({ auction, lotId }),
    isSameRecord,
  );
