import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { ALERT_BANNER_ID } from '@/core/vocabulary/appConstants';
import { StringConstants } from '@/localisation/stringConstants';
import { navigateToModal } from '@/navigation/commands';
import type { ScreenName } from '@/navigation/screens';
import { useIsLoggedIn } from '@/session/auth';
import {
  displayAlertBannerOnce,
  hideAlertBannerByTag,
  keepAlertsOfScreen,
} from '@/session/globalStore/actions';
import { store } from '@/session/globalStore/globalStore';
import { useUserContext } from '@/session/user/userContext';
import { isAllowedToBid } from '@/session/user/userRules';
import { AppText } from '@/ui/AppText';
import { useIsInView } from '@/ui/layers/pageInView';
import type { FontName } from '@/ui/theme';
import { color } from '@/ui/theme';
import { isAndroid } from '@/utils';

const toBid = {
  showVerifyAccount: true,
  completeRegistration: true,
  isLoggingInFromPlaceBid: true,
  isUserLoggedIn: false,
  origin: 'place-bid',
};

type Step = {
  id: string;
  text: () => string;
  size: number;
  font: FontName;
  open: () => Promise<void>;
};

const signIn: Step = {
  id: ALERT_BANNER_ID.SIGN_IN_TO_PLACE_A_BID,
  text: StringConstants.signIn,
  size: 14,
  font: 'BentonSansMedium',
  open: () => navigateToModal('Login', toBid),
};
const completeProfile: Step = {
  id: ALERT_BANNER_ID.COMPLETE_YOUR_PROFILE_TO_PLACE_BID,
  text: StringConstants.completeYourProfile,
  size: 13,
  font: 'BentonSansBold',
  open: () => navigateToModal('TransactionalRegistration', toBid),
};

const Message = ({ text, size, font }: Step) => (
  <View style={styles.row}>
    {isAndroid && <View style={styles.dot} />}
    <AppText size={size} font="BentonSansRegular" color={color.white}>
      {`${StringConstants.toPlaceABidYouNeedTo()} `}
      <AppText size={size} font={font} color={color.lighterTan}>
        {text()}
      </AppText>
    </AppText>
  </View>
);

const steps = [signIn, completeProfile];
const height = 48;

/**
 * Tells clients who look at an open lot what is missing before they can bid, once each. Gives the
 * room that its banner takes at the top of the page.
 */
export function useBidBanners(screen: ScreenName, isLotOpen: boolean): number {
  const isLoggedIn = useIsLoggedIn();
  const { status } = useUserContext().user;
  const isInView = useIsInView();
  const missing = !isLoggedIn
    ? signIn
    : status && !isAllowedToBid(status)
      ? completeProfile
      : undefined;

  const show = useEffectEvent((step: Step) =>
    store.dispatch(
      displayAlertBannerOnce(`${StringConstants.toPlaceABidYouNeedTo()} ${step.text()}`, {
        id: step.id,
        tag: step.id,
        forced: true,
        backgroundColor: color.navyBlue,
        onlyFor: [screen],
        renderMessage: () => <Message {...step} />,
        onTap: () => void step.open(),
      }),
    ),
  );
  useEffect(() => {
    if (!isInView || !missing) return;
    if (isLotOpen) show(missing);
    // Whoever turns from an open lot to one that takes no bids; the next open one asks again.
    else store.dispatch(keepAlertsOfScreen(''));
  }, [isInView, isLotOpen, missing]);
  useEffect(() => {
    // What has been done is no longer asked for.
    for (const step of steps) {
      if (step !== missing) store.dispatch(hideAlertBannerByTag(step.id));
    }
  }, [missing]);
  const isShown = useStore(store, ({ alertBannerPayload }) =>
    alertBannerPayload.visibleAlerts.some(({ id }) => steps.some((step) => step.id === id)),
  );
  return isShown ? height : 0;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, marginRight: 10, backgroundColor: color.white },
});
