/*
 * Offers a login to signed-out clients once a sale is closed, and draws nothing otherwise. It
 * reports two things to its parent: whether the bar is there, and whether a login is under way. A
 * press sets the loading state and opens the login; the callback after login, or the closing of
 * the modal, ends it.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LoginScreenSource } from '@/analytics/enums';
import type { Auction } from '@/api/auction';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { loginScreenArgs } from '@/login/loginScreenArgs';
import { hasSeenOnboarding, startOnboarding } from '@/login/onboarding';
import { navigateToModal } from '@/navigation/commands';
import { isRegistered } from '@/navigation/engine/registry';
import { useIsLoggedIn } from '@/session/auth';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';

type LoginToViewResultsProps = {
  auctionState: Auction['state'];
  screenSource: LoginScreenSource;
  /** Hears whether the bar is shown. */
  setIsShowingLoginButton?: (isShown: boolean) => void;
  /** Hears when the login begins and when it has ended. */
  setIsLoading?: (isLoading: boolean) => void;
};

/** The bar at the foot of a closed sale's pages: results are for clients who are signed in. */
export function LoginToViewResults(props: LoginToViewResultsProps) {
  const { auctionState, screenSource, setIsShowingLoginButton, setIsLoading } = props;
  // The hook stands first so that it runs on each drawing. Behind the && it would be skipped while
  // the sale is open, which breaks the order of hooks.
  const isShown = !useIsLoggedIn() && auctionState === 'Closed';
  // Reaches the parent's latest callback without being a dependency, so a new function on each
  // drawing doesn't cause another report.
  const tell = useEffectEvent((shown: boolean) => setIsShowingLoginButton?.(shown));
  // Also reports false at the first mount, and has to stay above the early return.
  useEffect(() => tell(isShown), [isShown]);
  if (!isShown) return null;

  const afterLogin = async () => {
    // Where no onboarding screen is registered, the stored answer isn't even asked for.
    if (isRegistered('OnboardingScreen') && !(await hasSeenOnboarding())) {
      startOnboarding(screenSource);
    }
    setIsLoading?.(false);
  };
  const logIn = () => {
    setIsLoading?.(true);
    void navigateToModal('Login', {
      ...loginScreenArgs(screenSource, () => void afterLogin()),
      // Ends the loading state even if afterLogin never runs. The parent may hear false twice.
      modalClosed: () => setIsLoading?.(false),
    });
  };
  return (
    <View style={styles.bar}>
      <Touchable onPress={logIn} style={styles.button}>
        <AppText size={14} font="BentonSansMedium" color={color.white} style={styles.text}>
          {StringConstants.logInToViewResults().toUpperCase()}
        </AppText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 1,
    paddingHorizontal: 40,
    paddingTop: 16,
    paddingBottom: 34,
    backgroundColor: ColorPalette.grey20,
  },
  button: {
    alignItems: 'center',
    borderRadius: 4,
    paddingVertical: 14,
    paddingHorizontal: 32,
    backgroundColor: color.black,
  },
  text: { lineHeight: 20, letterSpacing: 0.25, textAlign: 'center' },
});
