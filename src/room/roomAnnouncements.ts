import { useEffect, useEffectEvent, useRef } from 'react';
import type { Lot } from '@/api/auction';
import { isActiveLot } from '@/auction/bidding';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { isUnknown } from '@/auction/unknown';
import { AuctionRoomStrings, StringConstants } from '@/localisation/stringConstants';
import { getLotCreators, getTitleLines } from '@/lots/lotCreators';
import { useIsInFlow } from '@/navigation/screenLifecycle';
import { announce, announceUrgent, announcePolite } from '@/platform/accessibility';
import { announceLatest } from '@/platform/announceLatest';
import { useAnnounceChanges } from '@/platform/useAnnounceChanges';
import { ImageTable } from '@/ui/images';
import { capitalizeFirstLetter, isSameRecord } from '@/utils';
import { amountText } from './bidBar/BidOffer';
import { calculateBidAmount, getButtonSideMessageAndAmount } from './bidBar/liveBid';
import { feedKeyExtractor, getFeedItem, isTold } from './feed/feedItem';
import { isWithClient } from './roomFacts';
import { findSaleLot, getSaleLot, type SaleLot } from './saleLot';

/**
 * What the room reads out to those who don't see it. Once a link or a notification covers it, it is
 * silent, and tells what is new when the client is back.
 */

/** Reads out a text that has come, or has taken the place of another. */
export function useAnnounceInRoom(text: string, announceBy = announce, isShown = true): void {
  const isHeard = useIsInFlow() && isShown;
  const announced = useRef('');
  const read = useEffectEvent(() => {
    if (!isHeard || text === announced.current) return;
    announced.current = text;
    if (text) announceBy(text);
  });
  useEffect(() => read(), [isHeard, text]);
}

type Offer = {
  message: string;
  /** The message with its amount. */
  label: string;
  isWithYou: boolean;
  /** Before, nobody knows whether the offer still stands. */
  isCaughtUp: boolean;
};

/**
 * Reads out who has the bid whenever that changes: the bar's words come too late for who looks for them.
 * Who comes to the bar, or gets it back once the line stands again, hears what it offers.
 */
export function useAnnounceStanding(
  lot: Lot,
  { message, label, isWithYou, isCaughtUp }: Offer,
): void {
  const isKnown = !isUnknown(lot, 'leader', 'currentBid');
  const isHeard = useIsInFlow() && isKnown && isCaughtUp;
  const isLeading = isWithYou || lot.leader !== undefined;
  const before = useRef<{ isLeading: boolean; message: string; price: number }>(undefined);
  useAnnounceChanges(`${isLeading} ${message}`, isHeard, () => {
    const price = lot.currentBid ?? 0;
    const last = before.current;
    before.current = { isLeading, message, price };
    if (!last || (last.isLeading === isLeading && last.message === message))
      return announcePolite(label);
    // A bid that was withdrawn is nobody else's.
    const isOutbid = last.isLeading && !isLeading && price >= last.price;
    announceUrgent(isOutbid ? `${StringConstants.bidStatuStringOutBid()}. ${label}` : label);
  });
}

const announceLot = (text: string) => announceLatest('lot', text);

function nameOf(auctionId: string, lotId: string): string {
  const { auction, lot } = getSaleLot(auctionId, lotId) ?? {};
  if (!lot) return '';
  const number = `${capitalizeFirstLetter(StringConstants.lot())} ${lot.lotNr ?? ''}`;
  const titles = getTitleLines(lot, getLotCreators(lot, auction?.useCreatorSplit));
  return [number, ...titles].filter(Boolean).join(', ');
}

/** Reads out which lot is under the hammer while the client is at another, unless the room follows it. */
export function useAnnounceCurrentLot(auctionId: string, lotId: string | undefined): void {
  const name = nameOf(auctionId, lotId ?? '');
  useAnnounceInRoom(name && `${AuctionRoomStrings.live()}: ${name}`, announceLot);
}

/** What the live bar offers after others have bid a price; empty when that is nothing any more. */
function offerAfter(price: number | undefined, { auction, lot }: SaleLot): string {
  // When a lost line is back, the feed can be ahead of the lot.
  const isLatest = price !== undefined && price === lot.currentBid;
  const isOpen = isActiveLot(auction, lot.lotId) && !isWithClient({ auction, lot });
  const amount = isLatest && isOpen ? calculateBidAmount(auction, lot) : undefined;
  if (amount === undefined) return '';
  const [message] = getButtonSideMessageAndAmount(lot, amount, false);
  return `${message} ${amountText(amount, auction.currency ?? '')}`;
}

/**
 * Reads out the latest of the feed, and the lot when the room goes on to another. With the price of who
 * bids against others comes the next amount, where the client may bid it.
 */
export function useAnnounceFeed(auctionId: string, canBid: boolean): void {
  const { lotId, eventKey, isClosed, isLeading } = LiveAuctionStore.useSale(
    auctionId,
    (state) => {
      const event = state.feed.find(isTold);
      const shown = findSaleLot(state);
      return {
        lotId: state.lotId,
        eventKey: event && feedKeyExtractor(event),
        isClosed: shown?.lot.state === 'Closed',
        isLeading: shown !== undefined && isWithClient(shown),
      };
    },
    isSameRecord,
  );

  const announceEvent = useEffectEvent((wasLeading: boolean) => {
    const event = LiveAuctionStore.getState(auctionId).feed.find(isTold);
    const shown = () => getSaleLot(auctionId, lotId ?? '');
    const { auction, lot } = shown() ?? {};
    if (!event || !auction) return;
    const previous =
      'seqNr' in event
        ? LiveAuctionStore.getPreviousFeedItemBySeqNr(event.seqNr, auctionId)
        : undefined;
    const { currency = '', paddleId } = auction;
    const row = getFeedItem(event, previous, lot?.lotNr, paddleId, currency);
    // The bar tells of the client's own bids.
    if (!row?.message || row.image === ImageTable.iconUser) return;
    if (event.__typename === 'FairWarningLot') return announce(row.message);
    const amount = row.amount === undefined ? '' : ` ${amountText(row.amount, currency)}`;
    announceLatest(row.image ? 'bid' : event.__typename, () => {
      const saleLot = shown();
      // Who was outbid just now hears the next amount with that.
      const offer = saleLot && canBid && !wasLeading ? offerAfter(row.amount, saleLot) : '';
      return [row.message + amount, offer].filter(Boolean).join('. ');
    });
  });
  const announceShownLot = useEffectEvent(() => {
    const name = nameOf(auctionId, lotId ?? '');
    if (name) announceLot(name);
  });

  // What the room shows when it opens is read with its page.
  const last = useRef({ lotId, eventKey, isOver: isClosed, isLeading });
  const isHeard = useIsInFlow();
  useEffect(() => {
    if (!isHeard) return;
    const before = last.current;
    const isSameLot = before.lotId === lotId;
    // What has happened to a lot that was closed before the room turned to it is no news.
    const isOver = isClosed && (before.isOver || !isSameLot);
    last.current = { lotId, eventKey, isOver, isLeading };
    if (!isSameLot) announceShownLot();
    if (before.eventKey !== eventKey && !isOver) announceEvent(before.isLeading);
  }, [isHeard, lotId, eventKey, isClosed, isLeading]);
}
