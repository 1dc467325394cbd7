import { departmentNamesToCategory, getParticipantType } from '@/analytics/analyticsStore';
import { biddingInteractionType, bidMethod, messageType } from '@/analytics/labels';
import type { BidResult, ParticipantType } from '@/analytics/labels';
import * as Events from '@/analytics/screenAnalytics';
import type { Auction, Lot } from '@/api/auction';

/** What the room tells analytics, from the records that it holds. */

const namedLot = (auction: Auction, lot: Lot) => ({
  testRecord: auction.testRecord,
  sapAuctionSaleNumber: auction.sapAuctionSaleNumber,
  auctionId: auction.auctionId,
  auctionName: auction.name,
  lotId: lot.lotId,
  lotNr: lot.lotNr,
  lotTitle: lot.title,
});

export const tellEntered = (auction: Auction, participantType: ParticipantType): void =>
  Events.auctionRoomEntered({
    testRecord: auction.testRecord,
    auctionId: auction.auctionId,
    auctionName: auction.name,
    saleId: auction.sapAuctionSaleNumber,
    participantType,
  });

/** The client is told that the registration still waits; of a lot when that came of a bid on it. */
export const tellPending = ({ sapAuctionSaleNumber, currency }: Auction, lot?: Lot): void =>
  Events.registrationPendingMessageViewed({
    sapAuctionSaleNumber,
    lotNr: lot?.lotNr,
    messageType: messageType.ActionNeededToBid,
    bidMethod: bidMethod.LiveOnline,
    intendedBidAmount: lot?.currentBid,
    intendedBidCurrency: lot && currency,
  });

export const tellLotListOpened = (auction: Auction | undefined): void =>
  Events.auctionRoomInteraction({
    testRecord: auction?.testRecord,
    participantType: getParticipantType(auction?.paddleId),
    biddingInteractionType: biddingInteractionType.ExpandLotList,
  });

export const tellLoginToBid = (auction: Auction, lot: Lot): void =>
  Events.loginToBid({
    ...namedLot(auction, lot),
    departmentCategory: departmentNamesToCategory(auction.departmentNames),
  });

export const tellBidPlaced = (
  auction: Auction,
  lot: Lot,
  bidResult: BidResult,
  bidAmount: number,
): void =>
  Events.bidPlaced({
    ...namedLot(auction, lot),
    bidAmount,
    bidResult,
    bidType: 'live',
    currency: auction.currency ?? '',
  });
