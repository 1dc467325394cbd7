import { StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { Layer } from '@/ui/layers/Layer';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import * as SettingsRows from '@/ui/settings/SettingsRows';
import { BodyRegular14, HeadlineMedium16 } from '@/ui/typography';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { ButtonAndLink } from '../ButtonAndLink';
import { OnboardingNotificationsScreenComponent } from './OnboardingNotificationsScreenComponent';
import { useNotificationSetting } from './useNotificationSetting';

/** Turns notifications on and off. */
export function NotificationsSettings() {
  const sides = useSideSpacing();
  const { preference, isOn, isBusy, press, needsSettings, closeSettingsHelp } =
    useNotificationSetting();
  if (preference.state === 'failed') {
    return (
      <View style={styles.screen}>
        <FailedToLoad error={preference.error} onRetry={() => void preference.reload()} />
      </View>
    );
  }
  return (
    <View testID="NotificationsSettingsComponent" style={styles.screen}>
      <View style={[styles.head, sides.padding]}>
        <HeadlineMedium16 role="heading">{StringConstants.pushNotifications()}</HeadlineMedium16>
        <BodyRegular14 style={styles.about}>
          {isOn
            ? StringConstants.notificationsSettingsHeaderOn()
            : StringConstants.notificationsSettingsHeaderOff()}
        </BodyRegular14>
      </View>
      <View style={sides.padding}>
        <SettingsRows.Switch
          title={StringConstants.allowNotifications()}
          value={isOn}
          disabled={isBusy}
          onValueChange={press}
        />
      </View>
      <Layer
        visible={needsSettings}
        animationType="slide"
        label={StringConstants.notificationsTitle()}
        onRequestClose={closeSettingsHelp}
      >
        <OnboardingNotificationsScreenComponent
          buttons={
            <ButtonAndLink
              button={{ label: StringConstants.close(), onPress: closeSettingsHelp }}
            />
          }
        />
      </Layer>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorPalette.white },
  head: {
    paddingVertical: 24,
    backgroundColor: ColorPalette.grey20,
  },
  about: { marginTop: 8, lineHeight: 20, color: ColorPalette.grey80 },
});
