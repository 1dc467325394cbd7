import type { Auction, Lot } from '@/api/auction';
import type { ClosingPremiums, TimedAuctionEvent } from '@/api/timedEvents';
import { houseNow } from '@/core/houseTime';
import { maybeHighBidToLeader } from './bidding';
import { createBidLog, mutateStoreAuctionLot, recordUserBid } from './lotChanges';

/** The winning bid is what remains of the final price without its premiums. */
export const winnerAsLeader = (isWinner: boolean, premiums?: ClosingPremiums) =>
  maybeHighBidToLeader(
    isWinner
      ? (premiums?.finalPrice ?? 0) -
          (premiums?.currentBuyersPremium ?? 0) -
          (premiums?.currentOverheadPremium ?? 0)
      : undefined,
  );

export const finalPriceOnly = (premiums?: ClosingPremiums): Lot['premiums'] => ({
  __typename: 'Premiums',
  finalPrice: premiums?.finalPrice,
});

/** The user's equal bid was passed by, or the user's own proxy has bid. */
export const isYoursInvolved = (reactiveBidAhead: string | undefined): boolean =>
  reactiveBidAhead === 'ReactiveBidAheadOfYou' || reactiveBidAhead === 'YourReactiveBidAheadOfLast';

const fiveMinutes = 300_000;

/** Within the last five minutes the sale closes with the lot that was extended last. */
const closeAfterExtension = (close: string | undefined, newClosingTime: string) =>
  close === undefined || Math.abs(Date.parse(close) - houseNow()) < fiveMinutes
    ? newClosingTime
    : close;

/**
 * What an event of a timed sale makes of the auction. Where the event alone doesn't tell, the
 * auction must be fetched again.
 */
export function handleTimedSubscriptionEvent(
  auction: Auction,
  event: TimedAuctionEvent,
): Auction | 'refetch' {
  const changeLot = (lotId: string, change: (lot: Lot) => Partial<Lot>) =>
    mutateStoreAuctionLot(auction, lotId, change);
  const latestBid = (lotId: string, amount = 0, bidDate = '') =>
    createBidLog(auction, lotId, amount, bidDate);

  switch (event.__typename) {
    case 'BidOnLotEvent': {
      const { lotId, highBid, timePlaced, myBid } = event;
      const changed = changeLot(lotId, (lot) => ({
        effectOnUser: event.effectOnUser,
        ...(highBid !== undefined && {
          myLatestBid: timePlaced ? latestBid(lotId, highBid, timePlaced) : undefined,
        }),
        bidPlaced: myBid || lot.bidPlaced,
        reserveMet: event.reserveMet,
        numberOfBids: event.numberOfBids,
        leader: maybeHighBidToLeader(highBid),
        currentBid: event.currentBid,
      }));
      return myBid ? recordUserBid(changed, lotId) : changed;
    }
    case 'ReactiveBidEvent': {
      const { lotId, currentBid, reactiveBidAhead } = event;
      return changeLot(lotId, (lot) => ({
        effectOnUser: event.effectOnUser,
        ...(isYoursInvolved(reactiveBidAhead) && { myLatestBid: latestBid(lotId, currentBid) }),
        bidPlaced: event.myBid || lot.bidPlaced,
        reserveMet: event.reserveMet,
        numberOfBids: event.numberOfBids,
        // After a bid of the consignor this event alone tells that the user leads again.
        leader: lot.leader ?? maybeHighBidToLeader(event.highBid),
        currentBid,
      }));
    }
    case 'ConsignorBidEvent': {
      const { lotId, currentBid, bidAhead } = event;
      const isSilent = bidAhead === undefined || bidAhead === 'ConsignorBidAheadOfLast';
      const isAheadOfYou = bidAhead === 'ConsignorBidAheadOfYou';
      return changeLot(lotId, () => ({
        effectOnUser: event.effectOnUser,
        ...(!isSilent && { myLatestBid: isAheadOfYou ? latestBid(lotId, currentBid) : undefined }),
        numberOfBids: event.numberOfBids,
        leader: undefined,
        currentBid,
      }));
    }
    case 'AdjustCurrentBidEvent':
      return changeLot(event.lotId, () => ({
        effectOnUser: event.effectOnUser,
        leader: maybeHighBidToLeader(event.leader?.highBid),
        numberOfBids: event.numberOfBids,
        currentBid: event.currentBid,
      }));
    case 'CurrentBidLoweredEvent':
      return changeLot(event.lotId, () => ({ currentBid: event.newCurrentBid }));
    case 'ReserveUpdatedEvent':
      return changeLot(event.lotId, () => ({ reserveMet: event.reserveMet }));
    case 'ClosedLotEvent': {
      const { premiums, isWinner } = event;
      return changeLot(event.lotId, (lot) => ({
        sold: lot.reserveMet,
        state: 'Closed',
        leader: winnerAsLeader(isWinner, premiums),
        ...(premiums && { premiums: finalPriceOnly(premiums) }),
      }));
    }
    case 'LotExtendedEvent': {
      const { lotId, newClosingTime } = event;
      const changed = changeLot(lotId, () => ({ state: 'Extended', closingTime: newClosingTime }));
      const close = closeAfterExtension(auction.auctionDates.close, newClosingTime);
      return { ...changed, auctionDates: { ...auction.auctionDates, close } };
    }
    case 'LotReopenedEvent':
      return changeLot(event.lotId, () => ({
        state: 'Published',
        closingTime: event.newClosingTime,
      }));
    case 'AuctionExtendedEvent': {
      // Thousands of lots are changed in one go.
      const times = new Map(event.lotClosingTimes.map((lot) => [lot.lotId, lot.newClosingTime]));
      return {
        ...auction,
        lots: auction.lots.map((lot) => {
          const closingTime = times.get(lot.lotId);
          return closingTime ? { ...lot, state: 'Published', closingTime } : lot;
        }),
        state: 'Opened',
        auctionDates: {
          ...auction.auctionDates,
          end: event.newAuctionClosingTime,
          close: event.auctionCloseDate,
        },
      };
    }
    case 'AuctionStateChangeEvent':
    case 'CancelUserBidsForLotEventV2':
    case 'LotWithdrawnStateChangedEvent':
      return 'refetch';
    case 'UnspecifiedFragment':
      return auction;
  }
}
