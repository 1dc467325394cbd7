import { Platform, type TextStyle } from 'react-native';

/** The app's faces. Callers depend on each letter of these names, odd capitals included. */
const faces = {
  TimesNewRoman: 'TimesNewRomanPSMT',
  MercuryDisplayRoman: 'MercuryDisplay-Roman',
  MercuryDisplaySemiBold: 'MercuryDisplay-Semibold',
  MercuryDisplayItalic: 'MercuryDisplay-Italic',
  BentonSansRegular: 'BentonSans-Regular',
  BentonSansMedium: 'BentonSans-Medium',
  BentonSansBold: 'BentonSans-Bold',
  BentonSansBook: 'BentonSans-Book',
  BentonSansCompRegular: 'BentonSansComp-Regular',
  MuliBold: 'Muli-Bold',
  MuliRegular: 'Muli-Regular',
  MuliSemiBold: 'Muli-SemiBold',
  MuliExtraBold: 'Muli-ExtraBold',
  NoPreference: 'NoPreference',
} as const;

export type FontName = keyof typeof faces;

export const fontFamilyToText = (name: FontName): string => faces[name];

export const fontFamilyFromText = (text: string): FontName | undefined =>
  (Object.keys(faces) as FontName[]).find((name) => faces[name] === text);

/** The faces as fields, for styles: `fontFamily.bentonSansRegular`. */
export const fontFamily = {
  TimesNewRomanPSMT: faces.TimesNewRoman,
  mercuryDisplayRoman: faces.MercuryDisplayRoman,
  mercuryDisplaySemibold: faces.MercuryDisplaySemiBold,
  mercuryDisplayItalic: faces.MercuryDisplayItalic,
  bentonSansRegular: faces.BentonSansRegular,
  bentonSansMedium: faces.BentonSansMedium,
  bentonSansBold: faces.BentonSansBold,
  bentonSansBook: faces.BentonSansBook,
  bentonSansCompRegular: faces.BentonSansCompRegular,
  muliBold: faces.MuliBold,
  muliRegular: faces.MuliRegular,
  muliSemibold: faces.MuliSemiBold,
  muliExtraBold: faces.MuliExtraBold,
} as const;

/**
 * A face as a style. Browsers draw the letters that it lacks, such as Chinese ones, in the weight
 * that the text asks for, so there a bold face asks for it, too.
 */
export const face = (family: string): Pick<TextStyle, 'fontFamily' | 'fontWeight'> =>
  Platform.OS === 'web' && /bold$/i.test(family)
    ? { fontFamily: family, fontWeight: 'bold' }
    : { fontFamily: family };
