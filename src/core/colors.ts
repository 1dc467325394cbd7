/**
 * The app's colours. Two vocabularies are in use: the named colours (`color`, `colorToText`) and the
 * smaller `ColorPalette`. They disagree on a few names, and the letter case of each value counts:
 * `colorFromText` compares exactly.
 */
const colors = {
  Black: '#000000',
  White: '#FFFFFF',
  OverlayBlack20: '#00000033',
  Grey100: '#292929',
  Grey90: '#333333',
  Grey80: '#6B6B6B',
  Grey70: '#8F8F8F',
  Grey60: '#AEAEAE',
  Grey50: '#CECECE',
  Grey40: '#D9D9D9',
  Grey30: '#E7E7E7',
  Grey20: '#F1F1F1',
  Grey10: '#F9F9F9',
  Navy100: '#00253E',
  Navy40: '#99A8B2',
  Blue60: '#23448D',
  Blue10: '#E9ECF4',
  Gold80: '#A68940',
  Gold60: '#C29B40',
  Turq10: '#edf5f9',
  Green20: '#D3E7D4',
  Green60: '#4F9E53',
  Green80: '#3B763E',
  Red20: '#F7C9C6',
  Red60: '#DD2415',
  Red80: '#A81E13',
  Orange20: '#FCE4BF',
  Orange60: '#F49300',
  Orange80: '#E95500',
  Yellow20: '#FFF2B8',
  Yellow60: '#FFCE00',
  Yellow80: '#BF9A00',
  Turq60: '#317AAD',
  Black90: '#333333',
  Black80: '#6B6B6B',
  Black70: '#8F8F8F',
  Black60: '#AEAEAE',
  Black50: '#CECECE',
  Black40: '#d9d9d9',
  Black30: '#E7E7E7',
  Black20: '#F1F1F1',
  Black10: '#F9F9F9',
  Navy30: '#99A8B2',
  ApprovedGreen: '#6fc015',
  Green60P: '#398300',
  CodeGray: '#272c34',
  DarkBlue: '#130c0e',
  DarkGray: '#979797',
  DarkGrayOne: '#9b9b9b',
  DarkTan: '#a78a44',
  DullOrange: '#dbaf4e',
  FadedYellow: '#fdf9ec',
  Error: '#ff0000',
  ErrorPink: '#F7E6E6',
  Gray: '#DCDCDC',
  Greyish: '#a7a6a6',
  KeywordBlue: '#34b2f1',
  KeywordPink: '#d26fdf',
  LightBlue: '#b2c2d9',
  LighterBlue: '#f4f6f9',
  LighterTan: '#C29B40',
  LightGray: '#f2f2f2',
  LightGrayFour: '#e5e5e5',
  MatteGray: '#6b6b6b',
  NavyBlue: '#00253e',
  NavyBlueTwo: '#02263d',
  NavyBlueFade: '#708694',
  NavyBlueStatusBar: '#071E33',
  PaleGray: '#f3f6f9',
  PeaGreen: '#67B016',
  PinkishGray: '#d0d0d0',
  PinkishGrayTwo: '#cecece',
  PinkishGrayThree: '#D9DDE0',
  PlaceholderGray: '#eeeeee',
  PowderBlue: '#4b6fa1',
  PrussianBlue: '#003b7a',
  RustyRed: '#b01616',
  SkyBlue: '#bbcade',
  SkyBlue10: '#D5EBF5',
  SquashYellow: '#F3A537',
  SquashYellowTwo: '#F5A623',
  Steel: '#748794',
  Strawberry: '#F13D42',
  StrawberryTwo: '#F24F5A',
  StrawberryThree: '#DF3C49',
  StrawberryFour: '#EF515D',
  StrongBlue: '#1d4f91',
  StrongPrussianBlueTwo: '#25468b',
  Transparent: 'transparent',
  TransparentBlack: '#0000004d',
  TransparentOverlay: '#000000bf',
  TransparentPopUpOverlay: '#00000066',
  TransparentPinkishGrayTwo: '#cecece33',
  TransparentWhite: '#ffffffe6',
  TransparentWhiteOverlay: '#ffffffaa',
  TransparentNavyBlue: '#00253ee6',
  TransparentStrawberryFour: '#EF515DF4',
  WarmGrey: '#919191',
  WhiteTwo: '#f8f8f8',
  WhiteThree: '#d8d8d8',
  WhiteFive: '#fafbfb',
  WhiteSix: '#FBFBFB',
  FeedEventBidAmount: '#ADADAD',
  Yellow60P: '#F0B02D',
} as const;

export type ColorName = keyof typeof colors;

const namesByValue = new Map(
  // Of several names for one value the last one wins.
  Object.entries(colors).map(([name, value]) => [value as string, name as ColorName]),
).set('#EDF5F9', 'Turq10');

export const colorToText = (name: ColorName): string => colors[name];

export const colorFromText = (text: string): ColorName | undefined => namesByValue.get(text);

const highlightedColors = { HLRustyRed: '#b0161640', HLNavyBlue: '#00253e80' } as const;

export type HighlightedColorName = keyof typeof highlightedColors;

export const highlightedColorToText = (name: HighlightedColorName): string =>
  highlightedColors[name];

export const highlightedColorFromText = (text: string): HighlightedColorName | undefined =>
  (Object.keys(highlightedColors) as HighlightedColorName[]).find(
    (name) => highlightedColors[name] === text,
  );

export const highlightedColor = {
  rustyRed: highlightedColors.HLRustyRed,
  navyBlue: highlightedColors.HLNavyBlue,
} as const;

/** Reached only by name, through `colorToText`. */
const withoutField = ['FadedYellow', 'MatteGray', 'SkyBlue10', 'TransparentPopUpOverlay'] as const;

type WithField = Exclude<ColorName, (typeof withoutField)[number]>;

const fieldOf = (name: string) =>
  name === 'Turq10' ? name : name.charAt(0).toLowerCase() + name.slice(1);

/** The colours as fields: `color.navy100`. */
export const color = Object.fromEntries(
  Object.entries(colors)
    .filter(([name]) => !(withoutField as readonly string[]).includes(name))
    .map(([name, value]) => [fieldOf(name), value]),
) as { readonly [Name in WithField as Name extends 'Turq10' ? Name : Uncapitalize<Name>]: string };

export const ColorPalette = Object.freeze({
  primary: '#23448D',
  secondary: '#00253E',
  background: '#F9F9F9',
  text: '#333333',
  h1Text: '#292929',
  h2Text: '#6B6B6B',
  white: '#FFFFFF',
  transparent: '#ffffff00',
  white90: 'rgba(255, 255, 255, .90)',
  white96: 'rgba(255, 255, 255, .96)',
  black: '#000000',
  black0: 'rgba(0, 0, 0, 0)',
  black20: 'rgba(0, 0, 0, .2)',
  black30: 'rgba(0, 0, 0, .3)',
  black50: 'rgba(0, 0, 0, .5)',
  black60: '#AEAEAE',
  black80: '#1A1A1A',
  grey10: '#F9F9F9',
  grey20: '#F1F1F1',
  grey30: '#E7E7E7',
  grey40: '#D9D9D9',
  grey50: '#CECECE',
  grey60: '#AEAEAE',
  grey70: '#8F8F8F',
  grey80: '#6B6B6B',
  grey90: '#333333',
  grey100: '#292929',
  blue10: '#E9ECF4',
  blue60: '#23448D',
  blue80: '#06235F',
  turq60: '#317AAD',
  Navy30: '#99A8B2',
  Navy100: '#00253E',
  green20: '#D3E7D4',
  green60: '#4F9E53',
  green80: '#3B763E',
  orange20: '#FCE4BF',
  orange60: '#F49300',
  red80: '#A81E13',
  red20: '#F7C9C6',
  red60: '#DD2415',
  yellow20: '#FFF2B8',
  gold40: '#E0C68E',
  gold60: '#C29B40',
  border: '#D9D9D9',
  grey20Rgba: 'rgba(241, 241, 241, 1)',
  whiteRgba: 'rgba(255, 255, 255, 1)',
});

/** The shade laid over pictures. */
export const linearGradientBlack = [ColorPalette.black0, ColorPalette.black] as const;

export const imagePlaceholderBackgroundColor = ColorPalette.grey50;
