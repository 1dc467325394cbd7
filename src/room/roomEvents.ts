import { departmentNamesToCategory, getParticipantType } from '@/analytics/analyticsStore';
import { biddingInteractionType, bidMethod, messageType } from '@/analytics/labels';
import type { ParticipantType } from '@/analytics/labels';
import * as Events from '@/analytics/screenAnalytics';
import type { Lot } from '@/api/auction';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import type { SaleLot } from './saleLot';

/** What the room tells analytics, from what the store holds at that moment. */

export function trackEntered(auctionId: string, participantType: ParticipantType): void {
  const auction = LiveAuctionStore.getAuction(auctionId);
  Events.auctionRoomEntered({
    testRecord: auction?.testRecord,
    auctionId,
    auctionName: auction?.name,
    saleId: auction?.sapAuctionSaleNumber,
    participantType,
  });
}

/** The client is told that the registration still waits; of a lot when that came of a bid on it. */
export function trackPending(auctionId: string, lot?: Lot): void {
  const auction = LiveAuctionStore.getAuction(auctionId);
  Events.registrationPendingMessageViewed({
    sapAuctionSaleNumber: auction?.sapAuctionSaleNumber,
    lotNr: lot?.lotNr,
    messageType: messageType.ActionNeededToBid,
    bidMethod: bidMethod.LiveOnline,
    intendedBidAmount: lot?.currentBid,
    intendedBidCurrency: lot && auction?.currency,
  });
}

export function trackLotListOpened(auctionId: string): void {
  const auction = LiveAuctionStore.getAuction(auctionId);
  Events.auctionRoomInteraction({
    testRecord: auction?.testRecord,
    participantType: getParticipantType(auction?.paddleId),
    biddingInteractionType: biddingInteractionType.ExpandLotList,
  });
}

export const trackLoginToBid = (saleLot: SaleLot): void =>
  Events.loginToBid({
    ...Events.eventFactsOf(saleLot.auction, saleLot.lot),
    departmentCategory: departmentNamesToCategory(saleLot.auction.departmentNames),
  });
