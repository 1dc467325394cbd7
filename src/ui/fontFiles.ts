import { loadFontFiles } from '@/platform/fonts';
import { fontFamily } from './fonts';

const sansRegular = require('../../assets/fonts/LibreFranklin-Regular.ttf');
const sansMedium = require('../../assets/fonts/LibreFranklin-Medium.ttf');

const introFonts = {
  [fontFamily.bentonSansRegular]: sansRegular,
  [fontFamily.bentonSansMedium]: sansMedium,
  [fontFamily.bentonSansBold]: require('../../assets/fonts/LibreFranklin-Bold.ttf'),
};

const otherFonts = {
  [fontFamily.bentonSansBook]: sansRegular,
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

/** The font file behind each family name. TimesNewRomanPSMT is the device's own. */
export const fontFiles = { ...introFonts, ...otherFonts };

let intro: Promise<void> | undefined;
let all: Promise<unknown> | undefined;

/** To be awaited before the intro is drawn. */
export const loadIntroFonts = () => (intro ??= loadFontFiles(introFonts));

/** To be awaited before any other text is drawn. */
export const loadFonts = () => (all ??= Promise.all([loadIntroFonts(), loadFontFiles(otherFonts)]));
