import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  NotificationPromoInteractionType as Action,
  type NotificationsPromoScreenTypes,
} from '@/analytics/enums';
import { ColorPalette } from '@/core/colors';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { navigateToHome, navigateToOnboardingNotifications } from '@/navigation/layouts';
import { getNotificationPermission } from '@/platform/notifications';
import { askForNotifications } from '@/session/pushNotifications';
import { AuctionIcon, InfoCircleIcon, ObjectIcon } from '@/ui/icons';
import { BodyRegular15 } from '@/ui/typography';
import { isAndroid } from '@/utils';
import { ButtonAndLink } from '../ButtonAndLink';
import { NotificationPage } from './NotificationPage';
import { trackPromo } from './promo';
import { useIsNotificationsTurnedOn } from './useIsNotificationsTurnedOn';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    /** For analytics alone. */
    OnboardingNotificationSetupScreen: {
      isNotificationsTurnedOn: boolean;
      source: NotificationsPromoScreenTypes;
    };
  }
}

const report = (errorMessage: string) => (error: unknown) =>
  logException({
    error,
    errorMessage,
    metadata: { level: Severity.Info, tags: { section: Section.Notifications } },
  });

async function notifyMe(): Promise<void> {
  void trackPromo(Action.NOTIFY_ME, false);
  const permission = await getNotificationPermission();
  // Android has asked when the app started.
  if (isAndroid || permission === 'blocked') return navigateToOnboardingNotifications();
  askForNotifications().catch(report('Failed to get if notifications are enabled'));
  return navigateToHome();
}

function leave(action: Action, isOn: boolean): void {
  void trackPromo(action, isOn);
  void navigateToHome();
}

/** What notifications bring, at the end of the first steps through the app. */
export function OnboardingNotificationSetupScreen() {
  const { isNotificationsTurnedOn, notificationPermissionsIsLoading } =
    useIsNotificationsTurnedOn();
  const testID = 'OnboardingNotificationSetupScreenComponent';
  if (notificationPermissionsIsLoading) return <NotificationPage testID={testID} />;
  return isNotificationsTurnedOn ? (
    <NotificationPage
      testID={testID}
      title={StringConstants.notificationSetupTitleOn()}
      buttons={
        <ButtonAndLink
          button={{ label: StringConstants.done_(), onPress: () => leave(Action.DONE, true) }}
        />
      }
    >
      <Points about={StringConstants.notificationSetupSubTitleOn()} />
    </NotificationPage>
  ) : (
    <NotificationPage
      testID={testID}
      title={StringConstants.notificationSetupTitleOff()}
      buttons={
        <ButtonAndLink
          button={{
            label: StringConstants.notifyMe(),
            onPress: () => void notifyMe().catch(report('Failed to get notification status')),
          }}
          link={{
            label: StringConstants.notificationSetupButtonNotNow(),
            onPress: () => leave(Action.NOT_NOW, false),
          }}
        />
      }
    >
      <Points about={StringConstants.notificationSetupSubTitleOff()} />
    </NotificationPage>
  );
}

const Points = ({ about }: { about: string }) => (
  <>
    <BodyRegular15 numberOfLines={3} style={styles.about}>
      {about}
    </BodyRegular15>
    <Point Icon={ObjectIcon} text={StringConstants.notificationSetupPointOne()} />
    <Point Icon={AuctionIcon} text={StringConstants.notificationSetupPointTwo()} />
    <Point Icon={InfoCircleIcon} text={StringConstants.notificationSetupPointThree()} />
  </>
);

const Point = ({ Icon, text }: { Icon: ComponentType; text: string }) => (
  <View style={styles.point}>
    <View style={styles.disc}>
      <Icon />
    </View>
    <BodyRegular15 numberOfLines={3} style={styles.text}>
      {text}
    </BodyRegular15>
  </View>
);

const styles = StyleSheet.create({
  about: { color: ColorPalette.grey100, marginBottom: 16 },
  point: { flexDirection: 'row', alignItems: 'center', marginTop: 24 },
  disc: {
    width: 48,
    height: 48,
    marginRight: 16,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorPalette.grey20,
  },
  text: { flex: 1, color: ColorPalette.grey100 },
});
