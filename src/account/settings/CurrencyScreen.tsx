import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { currencyForConversion, setAndSaveCurrency } from '@/localisation/currency';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { ChoiceRow } from './ChoiceRow';

/** Named in English everywhere. */
const supportedCurrencies: [code: string, name: string, flag: ImageSourcePropType][] = [
  ['AED', 'United Arab Emirates dirham', require('../../../assets/flags/AE.png')],
  ['ARS', 'Argentine Peso', require('../../../assets/flags/AR.png')],
  ['AUD', 'Australian Dollar', require('../../../assets/flags/AU.png')],
  ['BRL', 'Brazilian Real', require('../../../assets/flags/BR.png')],
  ['CAD', 'Canadian Dollar', require('../../../assets/flags/CA.png')],
  ['CHF', 'Swiss Franc', require('../../../assets/flags/CH.png')],
  ['CNY', 'Chinese Yuan', require('../../../assets/flags/CN.png')],
  ['EUR', 'Euro', require('../../../assets/flags/EU.png')],
  ['GBP', 'British Pound', require('../../../assets/flags/GB.png')],
  ['HKD', 'Hong Kong Dollars', require('../../../assets/flags/HK.png')],
  ['IDR', 'Indonesian Rupiah', require('../../../assets/flags/ID.png')],
  ['INR', 'Indian Rupee', require('../../../assets/flags/IN.png')],
  ['JPY', 'Japanese Yen', require('../../../assets/flags/JP.png')],
  ['KRW', 'South Korean Won', require('../../../assets/flags/KR.png')],
  ['MXN', 'Mexican Peso', require('../../../assets/flags/MX.png')],
  ['PHP', 'Philippine Peso', require('../../../assets/flags/PH.png')],
  ['QAR', 'Qatari Riyal', require('../../../assets/flags/QA.png')],
  ['RUB', 'Russian Ruble', require('../../../assets/flags/RU.png')],
  ['SGD', 'Singapore Dollar', require('../../../assets/flags/SG.png')],
  ['TWD', 'New Taiwan Dollar', require('../../../assets/flags/TW.png')],
  ['USD', 'United States Dollar', require('../../../assets/flags/US.png')],
];

/** Lets the client choose the currency into which prices are converted; a tap is the choice. */
export function CurrencyScreen() {
  const [chosen, setChosen] = useState(currencyForConversion.get);

  const choose = (code: string) => {
    if (code === chosen) return;
    setChosen(code);
    setAndSaveCurrency(code);
  };

  return (
    <ScrollView style={styles.screen}>
      <View style={styles.notice}>
        <Image source={ImageTable.info} style={styles.info} resizeMode="contain" />
        <AppText style={styles.noticeText}>
          {StringConstants.conversionNoteSettings_string()}
        </AppText>
      </View>
      {supportedCurrencies.map(([code, name, flag]) => (
        <ChoiceRow
          key={code}
          chosen={code === chosen}
          label={`${code}, ${name}`}
          onPress={() => choose(code)}
        >
          <Image source={flag} style={styles.flag} />
          <AppText size={16} font="BentonSansMedium" style={styles.code}>
            {code}
          </AppText>
          <AppText color={color.grey80} style={styles.name}>
            {name}
          </AppText>
        </ChoiceRow>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: 16,
    padding: 16,
    borderRadius: 4,
    backgroundColor: color.blue10,
  },
  info: { width: 20, height: 20, marginRight: 12 },
  noticeText: { flex: 1 },
  flag: { width: 32, height: 32, marginRight: 16 },
  code: { width: 52 },
  name: { flex: 1 },
});
