import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ContactsInteractionType } from '@/analytics/enums';
import {
  contactsInteractionEvent,
  contactsViewedEvent,
  preferredFullScreenViewedEvent,
  preferredViewedEvent,
} from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import type { UserStatus } from '@/api/user';
import { ColorPalette } from '@/core/colors';
import { now } from '@/core/dates';
import { StringConstants } from '@/localisation/stringConstants';
import { leave, mergeOptions } from '@/navigation/commands';
import { orientationUnlocked } from '@/navigation/layouts';
import type { ScreenProps } from '@/navigation/screenArguments';
import { getLandscapeSide } from '@/platform/orientation';
import { SwipeableModal } from '@/ui/layers/SwipeableModal';
import { color } from '@/ui/theme';
import { isAndroid, isTablet } from '@/utils';
import { MemberDetails } from './MemberDetails';
import { PreferredCardHeader } from './PreferredCardHeader';
import { PreferredCardView } from './PreferredCardView';
import { PreferredContactModal } from './PreferredContactModal';
import { getPreferredTier } from './tiers';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    PreferredCard: {
      fullName?: string;
      accountStatus?: UserStatus['status'];
      /** The code of the client's tier. */
      preferredTier?: string;
      /** "Account" or "Push notification". */
      source: string;
    };
  }
}

/** Tells analytics how the card is seen. */
async function trackSide(isPortrait: boolean): Promise<void> {
  const side = isPortrait ? undefined : await getLandscapeSide();
  trackEvent(
    side
      ? preferredFullScreenViewedEvent(`Turn the device ${side}`)
      : preferredViewedEvent('Preferred Card Full Screen'),
  );
}

/** The member's card. On this one screen a phone may be turned: then the card stands alone. */
export function PreferredCard(props: ScreenProps<'PreferredCard'>) {
  const { componentId, fullName, accountStatus, preferredTier = '', source } = props;
  const window = useWindowDimensions();
  const isPortrait = window.height >= window.width;
  const isFullScreen = !isPortrait && !isTablet;
  const insets = useSafeAreaInsets();
  const [showsContacts, setShowsContacts] = useState(false);

  useEffect(() => trackEvent(preferredViewedEvent(source)), [source]);
  useEffect(() => void trackSide(isPortrait), [isPortrait]);
  useEffect(
    () => mergeOptions(componentId, { layout: { orientation: orientationUnlocked } }),
    [componentId],
  );
  useEffect(() => {
    const isHidden = isAndroid && !isPortrait;
    const statusBar = { visible: !isHidden, style: isHidden ? 'light' : 'dark' } as const;
    mergeOptions(componentId, { statusBar });
  }, [componentId, isPortrait]);

  // Beside the card alone there is no place for them.
  if (isFullScreen && showsContacts) setShowsContacts(false);
  useEffect(() => {
    if (!showsContacts) return;
    return () => trackEvent(contactsInteractionEvent(ContactsInteractionType.CLOSE));
  }, [showsContacts]);

  const year = now().getFullYear();
  const card = {
    year,
    owner: fullName || 'Full Name',
    id: accountStatus && 'partyId' in accountStatus ? accountStatus.partyId : '00000000',
    expirationDate: `12/${year}`,
    status: getPreferredTier(preferredTier),
  };
  const scale = isTablet && !isPortrait ? 0.8 : isTablet || isFullScreen ? 0.9 : 1;

  return (
    <View style={styles.screen}>
      {!isFullScreen && (
        <View style={{ paddingTop: insets.top, backgroundColor: color.white }}>
          <PreferredCardHeader
            title={StringConstants.preferredCard()}
            type={card.status}
            onNavigateBack={() => void leave(componentId)}
          />
        </View>
      )}
      <ScrollView scrollEnabled={isPortrait} showsVerticalScrollIndicator={false}>
        <View
          style={[styles.column, { paddingVertical: isPortrait ? 32 : 20, transform: [{ scale }] }]}
        >
          <PreferredCardView data={card} />
          {isPortrait && (
            <MemberDetails
              card={card}
              onContacts={() => {
                trackEvent(contactsViewedEvent());
                setShowsContacts(true);
              }}
            />
          )}
        </View>
      </ScrollView>
      <SwipeableModal
        visible={showsContacts}
        onRequestClose={() => setShowsContacts(false)}
        buttonStyle="secondary"
        hasCloseButtonTopMargin
        roundedCorners
      >
        <PreferredContactModal />
      </SwipeableModal>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorPalette.grey10 },
  column: { paddingHorizontal: 16 },
});
