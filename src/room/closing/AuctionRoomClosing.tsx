import { StyleSheet } from 'react-native';
import { textsOf } from '@/localisation/translations';
import type { ScreenProps } from '@/navigation/screenArguments';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { ClosingNotice } from './ClosingNotice';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    AuctionRoomClosing: { onClose: (componentId: string) => void };
  }
}

const texts = textsOf('AuctionRoomClosing');

/** Tells those in the room that the sale is over. */
export const AuctionRoomClosing = (props: ScreenProps<'AuctionRoomClosing'>) => (
  <ClosingNotice
    isCentred
    button={texts.close_string()}
    onPress={() => props.onClose(props.componentId)}
  >
    <AppText
      size={32}
      font="MercuryDisplaySemiBold"
      color={color.navyBlueTwo}
      style={styles.title}
      role="heading"
    >
      {texts.auctionClosed_string()}
    </AppText>
    <AppText size={20} font="MercuryDisplaySemiBold" style={styles.thanks}>
      {texts.thankYouForParticipating_string()}
    </AppText>
  </ClosingNotice>
);

const styles = StyleSheet.create({
  title: { lineHeight: 40, textAlign: 'center' },
  thanks: { lineHeight: 24, marginTop: 24, textAlign: 'center' },
});
