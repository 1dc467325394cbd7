import { useEffect, useEffectEvent, useRef } from 'react';
import type { Session } from '@/api/auction';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { getSessionTitle } from '@/auction/sessionUtils';
import * as AppNavigation from '@/navigation/commands';
import { isSameRecord } from '@/utils';

const withoutBar = { visible: false };

/**
 * Ends the visit when the sale closes or a session does, and when the sale has yet to begin. Who is
 * elsewhere by then is told when they come back, if it still is so.
 */
export function useClosingNotices(auctionId: string, componentId: string): void {
  const { state, sessionId, sessionState, nextSessionId } = LiveAuctionStore.useSale(
    auctionId,
    ({ auction }) => ({
      state: auction?.state,
      sessionId: auction?.currentSession?.id,
      sessionState: auction?.currentSession?.state,
      nextSessionId: auction?.nextSession?.id,
    }),
    isSameRecord,
  );

  /** The notice goes with the room, and with those beneath to which notifications had led before. */
  const onClose = () => {
    void AppNavigation.leave(componentId);
    AppNavigation.withdrawScreens(
      ({ name }, room) => name === 'AuctionRoomScreen' && room.auctionId === auctionId,
    );
  };

  const checkStart = useEffectEvent(async () => {
    // What is known may date from a visit before the sale began.
    const latest = await LiveAuctionStore.fetchAuction(auctionId);
    if (latest.ok && latest.value.state === 'Opened') void AppNavigation.leave(componentId);
  });
  const showEnd = useEffectEvent(() =>
    AppNavigation.whenInView(componentId, () => {
      void AppNavigation.navigateToModal('AuctionRoomClosing', { onClose }, true, withoutBar);
    }),
  );
  useEffect(() => {
    if (state === 'Opened') void checkStart();
    return state === 'Closed' ? showEnd() : undefined;
  }, [state]);

  /** The session that was being held when the room last saw one. */
  const held = useRef<Session>(undefined);
  const followSession = useEffectEvent(() => {
    const { currentSession, nextSession, name = '' } = LiveAuctionStore.getAuction(auctionId) ?? {};
    if (currentSession) {
      if (currentSession.state === 'Open') held.current = currentSession;
      return undefined;
    }
    const ended = held.current;
    if (!ended || !nextSession || nextSession.id === ended.id || state === 'Closed') {
      return undefined;
    }
    return AppNavigation.whenInView(componentId, () => {
      held.current = undefined;
      void AppNavigation.navigateToModal(
        'AuctionRoomSessionClosing',
        {
          onClose,
          auctionId,
          auctionTitle: name,
          currentSessionTitle: getSessionTitle(ended),
          nextSession,
        },
        false,
        withoutBar,
      );
    });
  });
  useEffect(() => followSession(), [state, sessionId, sessionState, nextSessionId]);
}
