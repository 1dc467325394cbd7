import { StyleSheet } from 'react-native';
import { useSale } from '@/auction/liveAuctionStore';
import { getSessionFromId } from '@/auction/sessionUtils';
import { useClock } from '@/core/useClock';
import { textsOf } from '@/localisation/translations';
import type { ScreenProps } from '@/navigation/screenArguments';
import { AppText } from '@/ui/AppText';
import { ClosingNotice } from './ClosingNotice';
import { nextSessionString, type NextSession } from './nextSession';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    AuctionRoomSessionClosing: {
      auctionId: string;
      auctionTitle: string;
      currentSessionTitle: string;
      nextSession: NextSession;
      onClose: (componentId: string) => void;
    };
  }
}

const texts = textsOf('AuctionRoomSessionClosing');

/** Tells those in the room that a session has ended, and when the next one begins, until it has. */
export function AuctionRoomSessionClosing({
  componentId,
  onClose,
  auctionId,
  auctionTitle,
  currentSessionTitle,
  nextSession,
}: ScreenProps<'AuctionRoomSessionClosing'>) {
  const now = useClock(60_000);
  // The room beneath follows the sale.
  const isComing = useSale(
    auctionId,
    ({ auction }) =>
      !auction || getSessionFromId(auction.sessions, nextSession.id)?.state === 'PreOpen',
  );
  const ended = texts.currentSessionInfo_string({ currentSessionTitle, auctionTitle });
  return (
    <ClosingNotice
      isCentred={false}
      button={texts.returnToAuction_string()}
      onPress={() => onClose(componentId)}
    >
      <AppText size={26} font="MercuryDisplayRoman" style={styles.title} role="heading">
        {texts.sessionClosed_string({ currentSessionTitle })}
      </AppText>
      <AppText size={16} font="BentonSansRegular" style={styles.text}>
        {texts.thankYouForParticipating_string()}
      </AppText>
      <AppText size={16} font="BentonSansRegular" style={styles.text}>
        {isComing ? `${ended} ${nextSessionString(nextSession, now)}` : ended}
      </AppText>
    </ClosingNotice>
  );
}

const styles = StyleSheet.create({
  title: { lineHeight: 32 },
  text: { lineHeight: 21, marginTop: 24 },
});
