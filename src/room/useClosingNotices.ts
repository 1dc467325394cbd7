import { useEffect, useEffectEvent, useRef } from 'react';
import type { Auction, Session } from '@/api/auction';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import * as AppNavigation from '@/navigation/commands';
import { getSessionTitle } from './sessionUtils';

const withoutBar = { visible: false };

/** Ends the visit when the sale closes or a session does, and when the sale has yet to begin. */
export function useClosingNotices(auction: Auction | undefined, componentId: string): void {
  const { auctionId, state, currentSession, nextSession } = auction ?? {};

  const onClose = () => {
    void AppNavigation.leave(componentId);
    void AppNavigation.dismissAllModals();
  };

  const follow = useEffectEvent(async () => {
    if (state === 'Closed') {
      void AppNavigation.navigateToModal('AuctionRoomClosing', { onClose }, true, withoutBar);
    } else if (state === 'Opened' && auctionId !== undefined) {
      // What is known may date from a visit before the sale began.
      const latest = await LiveAuctionStore.fetchAuction(auctionId);
      if (latest.ok && latest.value.state === 'Opened') void AppNavigation.leave(componentId);
    }
  });
  useEffect(() => void follow(), [state]);

  /** The session that was being held when the room last saw one. */
  const held = useRef<Session>(undefined);
  const followSession = useEffectEvent(() => {
    if (currentSession) {
      if (currentSession.state === 'Open') held.current = currentSession;
      return;
    }
    const ended = held.current;
    if (!ended || !nextSession || nextSession.id === ended.id || state === 'Closed') return;
    held.current = undefined;
    void AppNavigation.navigateToModal(
      'AuctionRoomSessionClosing',
      {
        onClose,
        auctionTitle: auction?.name ?? '',
        currentSessionTitle: getSessionTitle(ended),
        nextSession,
      },
      false,
      withoutBar,
    );
  });
  useEffect(() => followSession(), [currentSession?.id, currentSession?.state, nextSession?.id]);
}
