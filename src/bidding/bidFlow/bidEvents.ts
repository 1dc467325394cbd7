import { bidMethod, messageType, type BidMethod } from '@/analytics/labels';
import * as Events from '@/analytics/screenAnalytics';
import type { Auction, Lot } from '@/api/auction';

/** What the way to a bid tells analytics. */

/** A lot, with its sale as the screen knows them. */
export type SaleLot = { auction: Auction; lot: Lot };

const facts = ({ auction, lot }: SaleLot, bidAmount: number) => ({
  ...Events.eventFactsOf(auction, lot),
  bidAmount,
  currency: auction.currency ?? '',
});

export const trackContinued = (saleLot: SaleLot, bidAmount: number): void =>
  Events.continueToConfirmBidButtonJs({
    ...facts(saleLot, bidAmount),
    auctionRestriction: saleLot.auction.auctionRestriction !== undefined,
    restrictedDate: undefined,
    enrollmentStatus: saleLot.auction.enrollmentStatus,
  });

export const trackConfirmed = (saleLot: SaleLot, bidAmount: number): void =>
  Events.placeMaximumBidButton(facts(saleLot, bidAmount));

/** The client is told that the house has still to approve them. */
export function trackPending(
  { auction, lot }: SaleLot,
  intendedBidAmount: number,
  /** For a sale without absentee bids. */
  otherMethod: BidMethod = bidMethod.AdvanceBid,
): void {
  Events.registrationPendingMessageViewed({
    sapAuctionSaleNumber: auction.sapAuctionSaleNumber,
    lotNr: lot.lotNr,
    messageType: messageType.ActionNeededToBid,
    bidMethod: auction.absenteeBiddingEnabled ? bidMethod.AbsenteeBid : otherMethod,
    intendedBidAmount,
    intendedBidCurrency: auction.currency,
  });
}
