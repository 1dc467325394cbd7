import { StyleSheet } from 'react-native';
import { textsOf } from '@/localisation/translations';
import type { ScreenProps } from '@/navigation/screenArguments';
import { AppText } from '@/ui/AppText';
import { ClosingNotice } from './ClosingNotice';
import { nextSessionString, type NextSession } from './nextSession';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    AuctionRoomSessionClosing: {
      auctionTitle: string;
      currentSessionTitle: string;
      nextSession: NextSession;
      onClose: (componentId: string) => void;
    };
  }
}

const texts = textsOf('AuctionRoomSessionClosing');

/** Tells those in the room that a session has ended, and when the next one begins. */
export function AuctionRoomSessionClosing({
  componentId,
  onClose,
  auctionTitle,
  currentSessionTitle,
  nextSession,
}: ScreenProps<'AuctionRoomSessionClosing'>) {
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
        {`${ended} ${nextSessionString(nextSession)}`}
      </AppText>
    </ClosingNotice>
  );
}

const styles = StyleSheet.create({
  title: { lineHeight: 32 },
  text: { lineHeight: 21, marginTop: 24 },
});
