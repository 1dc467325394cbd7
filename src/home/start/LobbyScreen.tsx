import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { LobbyInteractionType, LoginScreenSource } from '@/analytics/enums';
import { lobbyInteractionEvent } from '@/analytics/eventBuilders/onboarding';
import { trackEvent } from '@/analytics/tracker';
import { StringConstants } from '@/localisation/stringConstants';
import { loginScreenArgs } from '@/login/loginScreenArgs';
import { hasSeenOnboarding, startOnboarding } from '@/login/onboarding';
import * as AppNavigation from '@/navigation/commands';
import { applicationLayout, navigateToHome } from '@/navigation/layouts';
import { AppText } from '@/ui/AppText';
import { ImageAssets } from '@/ui/images';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { FullPhoto } from './FullPhoto';

const goToOnboarding = () => startOnboarding(LoginScreenSource.LOBBY);

async function afterLogin(): Promise<void> {
  if (await hasSeenOnboarding()) void navigateToHome();
  else goToOnboarding();
}

const openLogin = (nextStep: () => void, isSignUp: boolean) =>
  void AppNavigation.navigateToModal(
    'Login',
    loginScreenArgs(LoginScreenSource.LOBBY, nextStep, isSignUp),
  );

const actions = {
  join: () => openLogin(goToOnboarding, true),
  login: () => openLogin(() => void afterLogin(), false),
  'start browsing': () => void navigateToHome(),
} satisfies Record<LobbyInteractionType, () => void>;

function choose(action: LobbyInteractionType): void {
  trackEvent(lobbyInteractionEvent(action));
  actions[action]();
}

/** Welcomes a client whom the app does not know yet: join, sign in, or look around first. */
export function LobbyScreen({ componentId }: { componentId: string }) {
  useEffect(
    () => AppNavigation.mergeOptions(componentId, { layout: { orientation: applicationLayout } }),
    [componentId],
  );
  return (
    <View style={styles.screen} testID="LobbyScreenComponent">
      <FullPhoto source={ImageAssets.lobbyImage} wideSource={ImageAssets.lobbyWide}>
        <View style={styles.foot}>
          <AppText role="heading" font="BentonSansBold" size={28} color={color.white}>
            {StringConstants.lobbyHeadline()}
          </AppText>
          <AppText size={16} color={color.white} style={styles.tagline}>
            {StringConstants.lobbyTagline()}
          </AppText>
          <Touchable
            style={styles.join}
            testID="SecondarySmallButton"
            touchLabel={StringConstants.lobbySignup()}
            onPress={() => choose(LobbyInteractionType.JOIN)}
          >
            <AppText size={14} font="BentonSansMedium" color={color.black}>
              {StringConstants.lobbySignup()}
            </AppText>
          </Touchable>
          <View style={styles.links}>
            <Link
              text={StringConstants.lobbyLogin()}
              onPress={() => choose(LobbyInteractionType.LOGIN)}
            />
            <AppText color={color.white}>{` ${StringConstants.lobbyOr()} `}</AppText>
            <Link
              text={StringConstants.lobbyStartBrowsing()}
              onPress={() => choose(LobbyInteractionType.START_BROWSING)}
            />
          </View>
        </View>
      </FullPhoto>
    </View>
  );
}

const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touchable hitSlop={12} touchLabel={text} onPress={onPress}>
    <AppText color={color.white} style={styles.link}>
      {text}
    </AppText>
  </Touchable>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.black },
  foot: {
    position: 'absolute',
    bottom: 24,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 608,
    paddingHorizontal: 24,
  },
  tagline: { marginTop: 8, lineHeight: 22 },
  join: {
    height: 48,
    marginTop: 24,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.gold60,
  },
  links: { flexDirection: 'row', justifyContent: 'center', marginTop: 20, marginBottom: 8 },
  link: { textDecorationLine: 'underline' },
});
