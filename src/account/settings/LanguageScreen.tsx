import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { languageSelected } from '@/analytics/screenAnalytics';
import { keepLanguage, setAndSaveLanguage } from '@/localisation/language';
import { StringConstants } from '@/localisation/stringConstants';
import { AppLanguage, getLanguage, textsOf } from '@/localisation/translations';
import { showAlert } from '@/platform/alert';
import { restartApp } from '@/platform/updateService';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { ChoiceRow } from './ChoiceRow';

const texts = textsOf('Language');

/** Each under the name that its speakers know, and the one that it has in the app's language. */
const supportedLanguages = [
  { code: AppLanguage.En, name: 'English', translatedName: texts.english },
  { code: AppLanguage.Fr, name: 'Français', translatedName: texts.french },
  { code: AppLanguage.ZhHant, name: '繁體中文', translatedName: texts.traditionalChinese },
  { code: AppLanguage.ZhCn, name: '简体中文', translatedName: texts.simplifiedChinese },
];

/** Lets the client choose the app's language, which the app starts anew to speak everywhere. */
export function LanguageScreen() {
  const [chosen, setChosen] = useState(getLanguage);
  useEffect(() => {
    keepLanguage();
  }, []);

  const change = async (language: AppLanguage) => {
    setChosen(language);
    languageSelected(language);
    // Also the language shown: it need not be the one kept, which the start may have failed to read.
    await setAndSaveLanguage(language);
    await restartApp();
  };

  return (
    <ScrollView style={styles.screen}>
      {supportedLanguages.map(({ code, name, translatedName }) => (
        <ChoiceRow
          key={code}
          chosen={code === chosen}
          label={name}
          testID={`${name}-language`}
          onPress={() =>
            showAlert(texts.changeLanguage(), translatedName(), [
              { text: texts.change(), onPress: () => change(code) },
              { text: StringConstants.cancel(), style: 'cancel' },
            ])
          }
        >
          <View>
            <AppText size={16}>{name}</AppText>
            <AppText smallText color={color.grey80} style={styles.translatedName}>
              {translatedName()}
            </AppText>
          </View>
        </ChoiceRow>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
  translatedName: { marginTop: 4 },
});
