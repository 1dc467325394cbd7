import type { Auction, LiveStream, Lot } from '@/api/auction';
import { getActiveLiveLot } from '@/auction/bidding';
import { hasMultipleSessions, isLotInLiveSession, isLotInUpcomingSession } from './sessionUtils';

/** What the room makes of the sale for the lot that it is on. */

/** Between sessions a sale takes no online bids, which says nothing about lots of other sessions. */
export function isLiveOnlineBiddingAvailable(auction: Auction, lot: Lot): boolean {
  const { isAvailable } = auction.bidTypeAvailability.online;
  return (
    isAvailable || (hasMultipleSessions(auction.sessions) && !isLotInLiveSession(auction, lot))
  );
}

export const getLiveStream = ({ currentSession, liveStream }: Auction): LiveStream | undefined =>
  currentSession?.sessionLiveStream ?? liveStream;

export type RoomBar =
  | 'won'
  | 'lost'
  | 'confirmingResults'
  | 'premiumLot'
  /** Leads to a login, or to the account to bid with. */
  | 'account'
  | 'advanceBid'
  | 'liveBid';

/** What stands at the foot of the room; often nothing. */
export function chooseBar(
  auction: Auction,
  lot: Lot,
  isUserLoggedIn: boolean,
): RoomBar | undefined {
  const { state, withdrawn } = lot;
  if (state === 'Closed') {
    if (withdrawn) return undefined;
    if (lot.leader && lot.sold) return 'won';
    return lot.bidPlaced ? 'lost' : undefined;
  }
  if (state === 'ConfirmSaleResult') return 'confirmingResults';
  if (auction.enrollmentStatus === undefined) return 'account';
  if (!isUserLoggedIn) return undefined;
  if (!withdrawn && isLotInUpcomingSession(auction, lot)) return 'advanceBid';
  const liveLot = getActiveLiveLot(auction);
  if (!liveLot || !isLiveOnlineBiddingAvailable(auction, lot)) return undefined;
  if (liveLot.premium && !liveLot.userIsPremiumLotWhitelisted) return 'premiumLot';
  return liveLot.lotId === lot.lotId && !withdrawn ? 'liveBid' : undefined;
}
