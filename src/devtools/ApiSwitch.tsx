import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import * as AppEnvironment from '@/core/settings/environment';
import {
  ENVIRONMENT_CONFIG,
  ENVIRONMENTS,
  type EnvironmentName,
} from '@/core/settings/environmentTable';
import { STORE_ALGOLIA_SEARCH_KEY } from '@/core/storageKeys';
import { StringConstants } from '@/localisation/stringConstants';
import { removeItem } from '@/platform/keyValueStore';
import { isLoggedIn } from '@/session/auth';
import * as UserStore from '@/session/user/userStore';
import { AppText } from '@/ui/AppText';
import { images } from '@/ui/images';
import * as SettingsRows from '@/ui/settings/SettingsRows';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { capitalizeFirstLetter, horizontalMarginSize, isAndroid } from '@/utils';

const options: { name: EnvironmentName; description: () => string }[] = [
  { name: ENVIRONMENTS.RELEASE, description: StringConstants.environmentRelease },
  { name: ENVIRONMENTS.STAGING, description: StringConstants.environmentStaging },
  { name: ENVIRONMENTS.DEVELOP, description: StringConstants.environmentDevelop },
];

const secrets = ['CLIENT_ID', 'GETSTREAM_API_KEY', 'BASIC_AUTHENTICATION_TOKEN'];

/** Moves a test build between the back ends. */
export function ApiSwitch() {
  const [current, setCurrent] = useState(AppEnvironment.getEnvironment);
  const [isSwitching, setSwitching] = useState(false);
  const [showsEndpoints, setShowsEndpoints] = useState(false);

  const switchTo = async (name: EnvironmentName) => {
    setSwitching(true);
    // The environment that is left has to hear of it.
    if (isLoggedIn()) await UserStore.logout();
    AppEnvironment.setEnvironment(name);
    removeItem(STORE_ALGOLIA_SEARCH_KEY).catch(() => undefined);
    setCurrent(AppEnvironment.getEnvironment());
    setSwitching(false);
  };

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <AppText font="BentonSansBold" color={color.rustyRed} style={styles.warning}>
        {StringConstants.environmentInfo()}
      </AppText>
      <SettingsRows.Switch
        title={StringConstants.environmentShowEndpoints()}
        value={showsEndpoints}
        onValueChange={setShowsEndpoints}
      />
      {options.map(({ name, description }) => (
        <View key={name}>
          <Touchable
            accessibilityRole="radio"
            accessibilityState={{ checked: name === current, busy: isSwitching }}
            touchLabel={capitalizeFirstLetter(name)}
            disabled={isSwitching || name === current}
            onPress={() => void switchTo(name)}
            style={styles.option}
          >
            <AppText
              size={isAndroid ? 16 : 18}
              font={isAndroid ? 'BentonSansMedium' : 'MercuryDisplayRoman'}
              color={color.navyBlue}
            >
              {capitalizeFirstLetter(name)}
            </AppText>
            <Image source={name === current ? images.checkboxChecked : images.checkboxClear} />
          </Touchable>
          <AppText smallText>{description()}</AppText>
          {showsEndpoints && <Endpoints of={name} />}
        </View>
      ))}
    </ScrollView>
  );
}

const Endpoints = ({ of }: { of: EnvironmentName }) => (
  <View style={styles.code}>
    {Object.entries(ENVIRONMENT_CONFIG[of]).map(([key, value]) => (
      <AppText key={key} size={12} color={color.white} selectable>
        {`${key}: `}
        <AppText size={12} font="BentonSansBold" color={color.white}>
          {secrets.includes(key) ? '********' : value}
        </AppText>
      </AppText>
    ))}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
  content: { paddingHorizontal: horizontalMarginSize, paddingTop: 16, paddingBottom: 32 },
  warning: { textAlign: 'center' },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: isAndroid ? 56 : 45,
    marginTop: 8,
  },
  code: {
    gap: 8,
    marginTop: 8,
    padding: 12,
    borderRadius: 4,
    backgroundColor: color.codeGray,
  },
});
