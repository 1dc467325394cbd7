/*
 * Asks a client in the room of a live sale for the account to bid with, or offers the login while
 * they are signed out. The form's choice leads to onPress, an enrolment reported by the auction
 * store leads to onRegistered, and the close button leads to onWatch. In each case the modal is
 * dismissed before the callback runs. The choice and the store listener share isOver, so whichever
 * of these two comes first silences the other.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { logInToBid } from '@/login/logInToBid';
import * as AppNavigation from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useIsLoggedIn } from '@/session/auth';
import { AppText } from '@/ui/AppText';
import { HouseButton } from '@/ui/buttons/HouseButton';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { SelectAccountForm } from './SelectAccountForm';

/**
 * Declaration merging adds this screen's properties to the shared ScreenArguments, from which
 * ScreenProps<'AuctionRoomSelectAccount'> takes its type.
 */
declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    AuctionRoomSelectAccount: {
      auctionId: string;
      /** As the auction's record tells it: "New York". */
      auctionLocation: string;
      /** The client bids with this account; the screen has closed itself before. */
      onPress: (accountId: string, isAgentBidder: boolean, accountLabel: string) => void;
      /** The client has registered elsewhere, and the screen has closed itself. */
      onRegistered: () => void;
      /** The client has closed the screen and only watches. */
      onWatch: () => void;
    };
  }
}

const texts = textsOf('AuctionRoomSelectAccount');

/** Asks, in the room of a live sale, whether the client wants to bid, and with which account. */
export function AuctionRoomSelectAccount({
  componentId,
  auctionId,
  auctionLocation,
  onPress,
  onRegistered,
  onWatch,
}: ScreenProps<'AuctionRoomSelectAccount'>) {
  const isLoggedIn = useIsLoggedIn();
  const { top, bottom } = useSafeAreaInsets();
  const sides = useSideSpacing(112, 8);
  // A ref, not state: the new value must be visible at once to a second tap or a store update that
  // arrives before the next render.
  const isOver = useRef(false);

  // A client who has registered elsewhere has nothing left to choose, whatever they began to.
  const tellRegistered = useEffectEvent(onRegistered);
  // The listener is registered under componentId, and the cleanup takes it away by the same key,
  // also before registering for another auctionId. Since onRegistered is reached through an effect
  // event, a new callback from the parent causes no new registration.
  useEffect(() => {
    LiveAuctionStore.register(auctionId, undefined, componentId, ({ auction }) => {
      // Without an auction or an enrolment status the screen stays open. After a choice made here
      // the status may well appear too, and then isOver keeps onRegistered from following onPress.
      if (!auction?.enrollmentStatus || isOver.current) return;
      isOver.current = true;
      void AppNavigation.dismissModal(componentId);
      tellRegistered();
    });
    return () => LiveAuctionStore.unregister(componentId);
  }, [auctionId, componentId]);

  const watch = () => {
    void AppNavigation.dismissModal(componentId);
    onWatch();
  };

  // Insets widen the padding: a top of 47 gives 55. At the bottom the larger value wins, so 34
  // stays 34 and 0 becomes 16.
  return (
    <ScrollView
      style={styles.screen}
      contentContainerStyle={[
        styles.content,
        { paddingTop: top + 8, paddingBottom: Math.max(bottom, 16) },
      ]}
    >
      <LoginScreenTop onClose={watch} />
      {isLoggedIn ? (
        <SelectAccountForm
          auctionId={auctionId}
          auctionLocation={auctionLocation}
          onSelect={(submitConsent, ...choice) => {
            // A second tap while the page leaves would register the client again.
            if (isOver.current) return;
            isOver.current = true;
            void AppNavigation.dismissModal(componentId);
            // The consent is sent without being waited for, so onPress runs straight away and
            // cannot tell whether the sending succeeded.
            void submitConsent();
            // The rest tuple holds account id, agent flag and label in exactly the order that
            // onPress takes them.
            onPress(...choice);
          }}
        />
      ) : (
        <View style={[styles.login, sides.padding]}>
          <Image
            source={ImageTable.enterAuctionRoomBackground}
            resizeMode="cover"
            style={styles.picture}
          />
          <AppText color={color.grey80} style={styles.invitation}>
            {texts.toParticipate()}
          </AppText>
          <HouseButton title={texts.loginToBid()} buttonStyle="Primary" onPress={logInToBid} />
        </View>
      )}
    </ScrollView>
  );
}

/**
 * Stands above both the form and the login, whatever its name suggests, so the client can close
 * the screen in either state.
 */
const LoginScreenTop = ({ onClose }: { onClose: () => void }) => (
  <View>
    <Touchable
      accessibilityLabel={StringConstants.close()}
      hitSlop={12}
      onPress={onClose}
      style={styles.close}
    >
      <Image source={ImageTable.closeIconBlack} style={{ width: 17.5, height: 17.5 }} />
    </Touchable>
    <AppText
      role="heading"
      size={24}
      font="MercuryDisplaySemiBold"
      color={color.black}
      style={styles.title}
    >
      {texts.auctionRoomTitle()}
    </AppText>
  </View>
);

/**
 * With flexGrow the content fills at least the screen, which gives the picture's flex something to
 * stretch into; on a short screen the picture keeps 120 points and the page scrolls.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
  content: { flexGrow: 1, paddingHorizontal: 8 },
  close: { alignSelf: 'flex-start', padding: 8 },
  title: { marginTop: 36, textAlign: 'center' },
  login: {
    flex: 1,
    gap: 24,
    paddingTop: 40,
  },
  picture: { flex: 1, width: '100%', minHeight: 120, borderRadius: 4 },
  invitation: { textAlign: 'center', lineHeight: 20 },
});
