import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  NotificationsPromoScreenTypes,
  OnboardingPromoInteractionType as Interaction,
  type LoginScreenSource,
} from '@/analytics/enums';
import {
  onboardingPromoInteractionEvent,
  onboardingViewedEvent,
} from '@/analytics/eventBuilders/onboarding';
import { trackEvent } from '@/analytics/tracker';
import { ColorPalette } from '@/core/colors';
import { navToOnboarding } from '@/core/sharedFlags';
import { StringConstants } from '@/localisation/stringConstants';
import {
  navigateToOnboardingFlow,
  navigateToOnboardingNotificationsSetup,
} from '@/navigation/layouts';
import { ImageAssets } from '@/ui/images';
import { BodyRegular15, HeadlineBold28 } from '@/ui/typography';
import { ButtonAndLink } from '../ButtonAndLink';
import { useIsNotificationsTurnedOn } from '../notifications/useIsNotificationsTurnedOn';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    /** For analytics alone. */
    OnboardingScreen: { source?: LoginScreenSource };
  }
}

/** Invites a new client to choose what they care about. */
export function OnboardingScreen() {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { isNotificationsTurnedOn } = useIsNotificationsTurnedOn();
  useEffect(() => trackEvent(onboardingViewedEvent()), []);

  const choose = (interaction: Interaction) => {
    trackEvent(onboardingPromoInteractionEvent(interaction));
    navToOnboarding.set(false);
  };
  const start = () => {
    choose(Interaction.GET_STARTED);
    void navigateToOnboardingFlow();
  };
  const skip = () => {
    choose(Interaction.SKIP);
    void navigateToOnboardingNotificationsSetup({
      isNotificationsTurnedOn,
      source: NotificationsPromoScreenTypes.SKIP_ONBOARDING_PROMO,
    });
  };

  return (
    <View testID="OnboardingPromoView" style={styles.screen}>
      <View style={{ height: Math.max(height - 360, 0) }}>
        <Image source={ImageAssets.mosaicImage} style={styles.photo} resizeMode="cover" />
        <LinearGradient colors={fading} style={styles.fading} />
      </View>
      <View style={[styles.foot, { paddingBottom: bottom }]}>
        <HeadlineBold28 role="heading" style={styles.title}>
          {StringConstants.onboardingTitle()}
        </HeadlineBold28>
        <BodyRegular15 style={styles.description}>
          {StringConstants.onboardingDescription()}
        </BodyRegular15>
        <ButtonAndLink
          button={{ label: StringConstants.onboardingButtonText(), onPress: start }}
          link={{ label: StringConstants.onboardingButtonSkip(), onPress: skip }}
        />
      </View>
    </View>
  );
}

const fading = ['rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 1)'] as const;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorPalette.white },
  photo: { width: '100%', height: '100%' },
  fading: { position: 'absolute', left: 0, right: 0, top: '50%', bottom: 0 },
  foot: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 608,
    paddingHorizontal: 24,
    paddingTop: 31,
  },
  title: { color: ColorPalette.black, marginBottom: 12 },
  description: { color: ColorPalette.grey80, marginBottom: 90 },
});
