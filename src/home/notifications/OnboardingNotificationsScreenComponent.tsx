import type { ReactNode } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { StringConstants as T } from '@/localisation/stringConstants';
import { openNotificationSettings } from '@/platform/notifications';
import { webWord } from '@/platform/webWords';
import { AppText } from '@/ui/AppText';
import { NotificationPage } from './NotificationPage';

/** The way through the settings of each system; what stands between stars is bold. */
const guides = {
  ios: () => ({
    intro: [T.notificationsSubTitle()],
    steps: [
      `${T.notificationBulletTwo()} *${T.notificationBulletTwoIOSPartOne()} > ${T.notificationBulletTwoIOSPartTwo()}.*`,
      `${T.notificationBulletThree()} *${T.notificationBulletThreeIOS()}*${T.notificationBulletThreeAfter()}`,
    ],
  }),
  android: () => ({
    intro: [T.notificationsSubTitleAndroid(), T.notificationsSubTitleAndroidPartTwo()],
    steps: [
      `${T.notificationBulletTwo()} *"${T.notificationBulletTwoAndroidPartOne()}" "${T.notificationBulletTwoAndroidPartTwo()},"* ${T.lobbyOr()} *"${T.notificationBulletTwoAndroidPartThree()}".*`,
      `${T.notificationBulletThreeAndroid()} *${T.notificationBulletTwoIOSPartOne()}*${T.notificationBulletThreeAndroidPartTwo()}*${T.notificationBulletThreeAndroidPartFour()}*${T.notificationBulletThreeAndroidPartThree()}`,
      T.notificationBulletFour(),
    ],
  }),
  // No page may open the settings of its browser.
  web: () => ({
    intro: [T.notificationsSubTitle()],
    steps: [`1. ${webWord('openPageSettings')}`, `2. ${webWord('allowInPageSettings')}`],
  }),
};

const openSettings = () =>
  void openNotificationSettings().catch((error: unknown) =>
    logException({
      error,
      errorMessage: 'Failed to open Settings',
      metadata: { level: Severity.Info, tags: { section: Section.Onboarding } },
    }),
  );

/** How to turn notifications on in the system's settings. */
export function OnboardingNotificationsScreenComponent({ buttons }: { buttons: ReactNode }) {
  const { intro, steps } = guides[Platform.OS as keyof typeof guides]();
  return (
    <NotificationPage
      testID="OnboardingNotificationsScreenComponent"
      title={T.notificationsTitle()}
      buttons={buttons}
    >
      {intro.map((text) => (
        <Line key={text}>{text}</Line>
      ))}
      {Platform.OS !== 'web' && (
        <Line>
          {T.notificationBulletOne()}{' '}
          <AppText role="link" style={styles.link} onPress={openSettings}>
            {T.settings()}
          </AppText>
          .
        </Line>
      )}
      {steps.map((text) => (
        <Line key={text}>
          {text.split('*').map((part, index) =>
            index % 2 === 0 ? (
              part
            ) : (
              <AppText key={index} font="BentonSansBold" size={15}>
                {part}
              </AppText>
            ),
          )}
        </Line>
      ))}
      <Line>{T.notificationBulletFinish()}</Line>
    </NotificationPage>
  );
}

const Line = ({ children }: { children: ReactNode }) => (
  <AppText size={15} color={ColorPalette.grey100} style={styles.line}>
    {children}
  </AppText>
);

const styles = StyleSheet.create({
  line: { lineHeight: 22, marginBottom: 16 },
  link: { textDecorationLine: 'underline' },
});
