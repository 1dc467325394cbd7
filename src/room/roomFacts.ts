import type { Auction, LiveStream, Lot } from '@/api/auction';
import { getActiveLiveLot, isCurrentBidWithYou } from '@/auction/bidding';
import type { LiveAuctionStoreState } from '@/auction/liveAuctionStore';
import {
  getSessionTitleFromId,
  hasMultipleSessions,
  isLotInLiveSession,
  isLotInUpcomingSession,
} from '@/auction/sessionUtils';
import { isUnknown } from '@/auction/unknown';
import { StringConstants } from '@/localisation/stringConstants';
import { checkIfAbsenteeBid, isBidCapReached } from './bidBar/liveBid';
import { findSaleLot, type SaleLot } from './saleLot';

/** What the room makes of the sale for the lot that it is on. */

/** Between sessions a sale takes no online bids, which says nothing about lots of other sessions. */
export function isLiveOnlineBiddingAvailable(auction: Auction, lot: Lot): boolean {
  const { isAvailable } = auction.bidTypeAvailability.online;
  return (
    isAvailable || (hasMultipleSessions(auction.sessions) && !isLotInLiveSession(auction, lot))
  );
}

const getLiveStream = ({ currentSession, liveStream }: Auction): LiveStream | undefined =>
  currentSession?.sessionLiveStream ?? liveStream;

/** "Lot", with its number where that is known. */
export const lotWithNumber = (lot: Pick<Lot, 'lotNr' | 'unknown'>): string =>
  isUnknown(lot, 'lotNr') ? StringConstants.lot() : `${StringConstants.lot()} ${lot.lotNr ?? 0}`;

/** The lot's number, after its session in a sale of several. */
function createSubtitle(lot: Lot, sessions: Auction['sessions']) {
  const lotLine = lotWithNumber(lot);
  const session = hasMultipleSessions(sessions) && getSessionTitleFromId(sessions, lot.sessionId);
  return session ? `${session} - ${lotLine}` : lotLine;
}

export type RoomBar =
  | 'WonThisLotLabel'
  | 'LostThisLotLabel'
  | 'ConfirmingResultsLabel'
  | 'PremiumLotLabel'
  /** Leads to a login, or to the account to bid with. */
  | 'accountButton'
  /** The house couldn't tell how the user stands. */
  | 'loading'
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
    if (lot.sold && isUnknown(lot, 'leader')) return 'loading';
    if (lot.leader && lot.sold) return 'WonThisLotLabel';
    return lot.bidPlaced ? 'LostThisLotLabel' : undefined;
  }
  if (state === 'ConfirmSaleResult') return 'ConfirmingResultsLabel';
  if (auction.enrollmentStatus === undefined) {
    return isUserLoggedIn && isUnknown(auction, 'enrollmentStatus') ? 'loading' : 'accountButton';
  }
  if (!isUserLoggedIn) return undefined;
  if (!withdrawn && isLotInUpcomingSession(auction, lot)) return 'advanceBid';
  const liveLot = getActiveLiveLot(auction);
  if (!liveLot || !isLiveOnlineBiddingAvailable(auction, lot)) return undefined;
  if (liveLot.premium && !liveLot.userIsPremiumLotWhitelisted) return 'PremiumLotLabel';
  return liveLot.lotId === lot.lotId && !withdrawn ? 'liveBid' : undefined;
}

/** Whether the lot, or its price, is the client's as far as is known: others could take it from them. */
export const isWithClient = ({ auction, lot }: SaleLot): boolean =>
  lot.leader !== undefined ||
  checkIfAbsenteeBid(lot) ||
  isCurrentBidWithYou(lot.effectOnUser, auction.bidAcceptanceConfig, false);

/**
 * Whether the bar is covered: the room hears nothing from the sale, or has yet to learn whether what was
 * the client's still is. All others may bid as soon as the line is up, since the house takes no bid that
 * is too low.
 */
export function isBarCovered(state: LiveAuctionStoreState): boolean {
  if (!state.subscriptionConnected) return true;
  const shown = state.isCaughtUp ? undefined : findSaleLot(state);
  return shown !== undefined && isWithClient(shown);
}

/**
 * What the room's frame is drawn from. Bids alone change nothing of it, so that only the amounts,
 * the feed and the bar are drawn anew with each of them.
 */
export function getRoomView({ auction, lot }: SaleLot, isUserLoggedIn: boolean) {
  const { sessions, enrollmentStatus, location = '', sapAuctionSaleNumber = '' } = auction;
  const bar = chooseBar(auction, lot, isUserLoggedIn);
  return {
    title: isUnknown(auction, 'name')
      ? StringConstants.loading()
      : auction.name || StringConstants.untitled(),
    subtitle: createSubtitle(lot, sessions),
    saleName: auction.name ?? '',
    saleNumber: sapAuctionSaleNumber,
    location,
    enrollmentStatus,
    liveStream: getLiveStream(auction),
    lotId: lot.lotId,
    lotNr: lot.lotNr,
    lotState: lot.state,
    sold: lot.sold,
    withdrawn: lot.withdrawn,
    bar,
    bidCapReached: bar === 'liveBid' && isBidCapReached(auction, lot),
    isOnlineBiddingAvailable: isLiveOnlineBiddingAvailable(auction, lot),
    /** Another lot is being sold, to which a card leads. */
    hasCard: lot.state !== 'Opened' && getActiveLiveLot(auction) !== undefined,
  };
}

export type RoomView = ReturnType<typeof getRoomView>;
