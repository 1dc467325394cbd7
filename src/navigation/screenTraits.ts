import type { ImageSourcePropType } from 'react-native';
import { isAndroid } from '@/core/devices';
import type { ValueOf } from '@/core/enumeration';
import { quorlens } from '@/localisation/translations';
import { color } from '@/ui/theme';
import type {
  StatusBarOptions,
  TopBarButton,
  TopBarOptions,
  TopBarTitle as Title,
} from './options';
import { StatusBar, TopBarButtons, TopBarStyle, TopBarTitle } from './topBar';

/** What the rows of the table of screens (`screens.ts`) are made of. */

/** How a screen is presented. */
export const screenType = {
  /** The root screen of a bottom tab. */
  Tab: 'Tab',
  /** On the stack of the screen that opens it, the bottom tabs still in sight. */
  Pushed: 'Pushed',
  /** On the stack of the screen that opens it, over the bottom tabs. */
  PushedOverTabBar: 'PushedOverTabBar',
  /** Over everything, as a single screen. */
  Modal: 'Modal',
  /** Over everything, in a stack of its own with a button that dismisses it. */
  ModalStack: 'ModalStack',
} as const;
export type ScreenType = ValueOf<typeof screenType>;

export type ScreenRow = {
  screenType: ScreenType;
  /** Looked up when the screen opens, so that it speaks the language of that moment. */
  title?: () => Title;
  /** What a screen reader calls it where no bar shows a title. */
  label?: () => string;
  icon?: ImageSourcePropType;
  selectedIcon?: ImageSourcePropType;
  topBarOptions?: TopBarOptions;
  hideModalDismissalButton?: boolean;
  leftButtons?: TopBarButton[];
  rightButtons?: TopBarButton[];
  statusBar?: StatusBarOptions;
  /** What lies behind it, and on Android under the system's own buttons; white without it. */
  ground?: string;
  /** It shows what is the client's, or asks for it: nobody else is to read it or to answer. */
  isPersonal?: boolean;
  /** The page of a lot, of which notifications keep only one open. */
  isLotPage?: boolean;
  /** Whoever comes back from it finds the lists of the collections at their top. */
  resetsCollections?: boolean;
};

type Trait = Partial<ScreenRow>;

/** A row; of two traits that tell the same, the later one holds. */
export const screen = (type: ScreenType, ...traits: Trait[]): ScreenRow =>
  traits.reduce<ScreenRow>((row, trait) => ({ ...row, ...trait }), { screenType: type });

// Bars

const bar = (...style: Parameters<typeof TopBarStyle.make>): Trait => ({
  topBarOptions: TopBarStyle.make(...style),
});
export const navyBar = bar(color.navy100, color.white);
export const greyArrowBar = bar(color.white, color.grey100);
export const blackBar = bar(color.black, color.white);
export const whiteBar = bar();
export const hiddenBar = bar(color.white, color.navy100, false);

const onWhite: StatusBarOptions = {
  visible: true,
  style: 'dark',
  backgroundColor: color.white,
  translucent: false,
};
const onScreen: StatusBarOptions = { ...onWhite, backgroundColor: color.transparent };

/** The system's bar. "Behind" it means that the screen reaches up to the edge of the display. */
export const status = {
  white: { statusBar: onWhite },
  whiteBehind: { statusBar: { ...onWhite, drawBehind: true } },
  transparent: { statusBar: onScreen },
  transparentBehind: { statusBar: { ...onScreen, drawBehind: true } },
  transparentLight: { statusBar: { ...onScreen, drawBehind: true, style: 'light' } },
  hiddenBehind: { statusBar: { ...onWhite, drawBehind: true, visible: false } },
  onLight: { statusBar: StatusBar.lightBackground },
  onDark: { statusBar: StatusBar.darkBackground },
  onBlack: { statusBar: { ...StatusBar.darkBackground, backgroundColor: color.black } },
  none: { statusBar: StatusBar.hide },
} satisfies Record<string, Trait>;

// Styles

export type ScreenStyle = 'Transparent' | 'Light' | 'Dark' | 'DarkOnAndroid';

export const isDark = (style: ScreenStyle) =>
  style === 'DarkOnAndroid' ? isAndroid : style === 'Dark' || style === 'Transparent';

const statusBars: Record<ScreenStyle, Trait> = {
  Transparent: {
    statusBar: {
      ...status.transparentBehind.statusBar,
      style: isAndroid ? 'dark' : 'light',
      animate: true,
    },
  },
  Light: status.onLight,
  Dark: status.onDark,
  DarkOnAndroid: isAndroid ? status.onDark : {},
};

/** The title record of a text, as screens of that style show it. */
export const stringTitle = (style: 'Dark' | 'Light', text: string): Title =>
  TopBarTitle.make(text, style === 'Dark' ? color.white : color.navy100);

/** Title colour, top bar and status bar all follow from the style. */
export const styled = (style: ScreenStyle, title?: () => string): Trait => ({
  ...(title && { title: () => stringTitle(isDark(style) ? 'Dark' : 'Light', title()) }),
  ...(isDark(style) && navyBar),
  ...statusBars[style],
});

/** A title that a registered component draws; its text is never seen. */
export const drawn = (
  name: string,
  textColor: string = color.black90,
  alignment: 'center' | 'fill' = 'center',
  passProps: Record<string, unknown> = {},
  text: () => string = () => quorlens,
): Trait => ({
  title: () =>
    TopBarTitle.make(text(), textColor, TopBarTitle.makeComponent(name, alignment, passProps)),
});

// Buttons

export const whiteDismissal: Trait = { leftButtons: [TopBarButtons.makeDismissModal(color.white)] };
export const dismissalOnAndroid = isAndroid ? whiteDismissal : {};
export const withoutDismissal: Trait = { hideModalDismissalButton: true };

// What else the app asks of a screen

export const painted = (ground: string): Trait => ({ ground });
export const labelled = (label: () => string): Trait => ({ label });
export const personal: Trait = { isPersonal: true };
export const resetsCollections: Trait = { resetsCollections: true };
export const lotPage: Trait = { isLotPage: true, ...resetsCollections };
