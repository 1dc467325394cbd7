import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ClientCarePhoneLine } from '@/bidding/dialogs/ClientCarePhoneLine';
import { useClock } from '@/core/useClock';
import { AUCTION_STATUS_CLOSED } from '@/core/vocabulary/appConstants';
import { StringConstants } from '@/localisation/stringConstants';
import type { LegacySale } from '@/session/globalStore/legacyContent';
import { AppText } from '@/ui/AppText';
import { QuorlensButton } from '@/ui/buttons/QuorlensButton';
import { SwipeableModal } from '@/ui/layers/SwipeableModal';
import { color } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { isAuctionlive, isiPhoneWithNotch, openIfPossible } from '@/utils';

type RegisterPanelProps = {
  /** What the page shows; for a lot that has its result it is too late to register. */
  eventName: 'auction' | 'lot' | 'lot_result';
  auction?: LegacySale;
  children?: ReactNode;
};

/** The way into an older sale: by telephone or, once it is about to begin, to its film. */
export function RegisterPanelPure({ eventName, auction, children }: RegisterPanelProps) {
  const [showsNumbers, setShowsNumbers] = useState(false);
  const sides = useSideSpacing(94, 0);
  const now = useClock(60_000);
  if (!auction) return null;
  const { hdStreamId, startDate, past = false, eventStatusPath } = auction;
  const isClosed = eventStatusPath === AUCTION_STATUS_CLOSED;
  return (
    <View style={styles.panel}>
      <View style={sides.margin}>
        {hdStreamId && startDate && isAuctionlive(startDate, past || isClosed, now) ? (
          <QuorlensButton
            title={StringConstants.watch()}
            buttonStyle="primary"
            onPress={() => watch(hdStreamId)}
          />
        ) : (
          <RegisterButton
            disabled={isClosed || eventName === 'lot_result'}
            onPress={() => setShowsNumbers(true)}
          />
        )}
        {children}
        <RegisterInfoModal visible={showsNumbers} onRequestClose={() => setShowsNumbers(false)} />
      </View>
    </View>
  );
}

const watch = (streamId: string) => void openIfPossible(`quorlens://play-video/${streamId}`);

type RegisterButtonProps = { disabled?: boolean; onPress: () => void };

export const RegisterButton = ({ disabled = false, onPress }: RegisterButtonProps) => (
  <QuorlensButton
    title={disabled ? StringConstants.registrationClosed() : StringConstants.callToRegister()}
    buttonStyle="primary"
    disabled={disabled}
    onPress={onPress}
  />
);

type RegisterInfoModalProps = { visible: boolean; onRequestClose: () => void };

export const RegisterInfoModal = (props: RegisterInfoModalProps) => (
  <SwipeableModal {...props} title={StringConstants.callToRegister()}>
    <AppText style={styles.info}>{StringConstants.registrationPhoneInfo()}</AppText>
    <View style={styles.numbers}>
      {['UK', 'US', 'HK'].map((country) => (
        <ClientCarePhoneLine key={country} country={country} pageName="RegisterInfo" />
      ))}
    </View>
  </SwipeableModal>
);

const styles = StyleSheet.create({
  panel: {
    padding: 16,
    paddingBottom: isiPhoneWithNotch ? 32 : 16,
    borderTopWidth: 1,
    borderTopColor: color.pinkishGrayTwo,
    backgroundColor: color.white,
    elevation: 4,
  },
  info: { lineHeight: 20 },
  numbers: { marginTop: 8, marginBottom: 16 },
});
