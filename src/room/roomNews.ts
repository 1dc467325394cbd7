import { useEffect, useEffectEvent, useRef } from 'react';
import type { Lot } from '@/api/auction';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { AuctionRoomStrings, StringConstants } from '@/localisation/stringConstants';
import { getLotCreators, getTitleLines } from '@/lots/lotCreators';
import { announce } from '@/platform/accessibility';
import { mentionLatest } from '@/platform/latestNews';
import { ImageTable } from '@/ui/images';
import { capitalizeFirstLetter, isSameRecord } from '@/utils';
import { amountText } from './bidBar/BidOffer';
import { feedKeyExtractor, getFeedItem, isTold } from './feed/feedItem';
import { getSaleLot } from './saleLot';

/** What the room reads out to those who don't see it. */

/** Reads out who has the bid whenever that changes: the bar's words come too late for who looks for them. */
export function useStandingNews(lot: Lot, isWithYou: boolean, message: string, label: string) {
  const isLeading = isWithYou || lot.leader !== undefined;
  const before = useRef<{ isLeading: boolean; price: number }>(undefined);
  const tell = useEffectEvent(() => {
    const price = lot.currentBid ?? 0;
    const last = before.current;
    before.current = { isLeading, price };
    // It comes with its lot, of which there is more to say.
    if (!last) return mentionLatest('offer', label);
    // A bid that was withdrawn is nobody else's.
    const isOutbid = last.isLeading && !isLeading && price >= last.price;
    announce(isOutbid ? `${StringConstants.bidStatuStringOutBid()}. ${label}` : label);
  });
  useEffect(() => tell(), [isLeading, message]);
}

function nameOf(auctionId: string, lotId: string): string {
  const { auction, lot } = getSaleLot(auctionId, lotId) ?? {};
  if (!lot) return '';
  const number = `${capitalizeFirstLetter(StringConstants.lot())} ${lot.lotNr ?? ''}`;
  const titles = getTitleLines(lot, getLotCreators(lot, auction?.useCreatorSplit));
  return [number, ...titles].filter(Boolean).join(', ');
}

/** Reads out which lot is under the hammer while the client is at another, unless the room follows it. */
export function useCurrentLotNews(auctionId: string, lotId: string | undefined): void {
  useEffect(() => {
    const name = nameOf(auctionId, lotId ?? '');
    if (name) mentionLatest('lot', `${AuctionRoomStrings.live()}: ${name}`);
  }, [auctionId, lotId]);
}

/** Reads out the latest of the feed, and the lot when the room goes on to another. */
export function useFeedNews(auctionId: string): void {
  const { lotId, eventKey } = LiveAuctionStore.useSale(
    auctionId,
    (state) => {
      const event = state.feed.find(isTold);
      return { lotId: state.lotId, eventKey: event && feedKeyExtractor(event) };
    },
    isSameRecord,
  );

  const tellEvent = useEffectEvent(() => {
    const event = LiveAuctionStore.getState(auctionId).feed.find(isTold);
    const { auction, lot } = getSaleLot(auctionId, lotId ?? '') ?? {};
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
    mentionLatest(row.image ? 'bid' : event.__typename, row.message + amount);
  });
  const tellLot = useEffectEvent(() => {
    const name = nameOf(auctionId, lotId ?? '');
    if (name) mentionLatest('lot', name);
  });

  // What the room shows when it opens is read with its page.
  const last = useRef({ lotId, eventKey });
  useEffect(() => {
    const before = last.current;
    last.current = { lotId, eventKey };
    if (before.lotId !== lotId) tellLot();
    if (before.eventKey !== eventKey) tellEvent();
  }, [lotId, eventKey]);
}
