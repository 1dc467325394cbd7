import { loadAsync } from 'expo-font';
import { fontFamily } from './fonts';

const sansRegular = require('../../assets/fonts/LibreFranklin-Regular.ttf');
const sansMedium = require('../../assets/fonts/LibreFranklin-Medium.ttf');

/** The font file behind each family name. TimesNewRomanPSMT is the device's own. */
export const fontFiles = {
  [fontFamily.bentonSansRegular]: sansRegular,
  [fontFamily.bentonSansBook]: sansRegular,
  [fontFamily.bentonSansMedium]: sansMedium,
  [fontFamily.bentonSansBold]: require('../../assets/fonts/LibreFranklin-Bold.ttf'),
  [fontFamily.bentonSansCompRegular]: require('../../assets/fonts/ArchivoNarrow-Regular.ttf'),
  [fontFamily.mercuryDisplayRoman]: require('../../assets/fonts/FrankRuhlLibre-Regular.ttf'),
  [fontFamily.mercuryDisplaySemibold]: require('../../assets/fonts/FrankRuhlLibre-SemiBold.ttf'),
  [fontFamily.mercuryDisplayItalic]: require('../../assets/fonts/CrimsonPro-Regular_Italic.ttf'),
  [fontFamily.muliRegular]: require('../../assets/fonts/Mulish-Regular.ttf'),
  [fontFamily.muliSemibold]: require('../../assets/fonts/Mulish-SemiBold.ttf'),
  [fontFamily.muliBold]: require('../../assets/fonts/Mulish-Bold.ttf'),
  [fontFamily.muliExtraBold]: require('../../assets/fonts/Mulish-ExtraBold.ttf'),
  // Some styles give these family names, which are no faces of the table.
  BentonSans: sansRegular,
  BentonSansMedium: sansMedium,
  NoPreference: sansRegular,
};

/** To be awaited before the first text is drawn. */
export const loadFonts = () => loadAsync(fontFiles);
