import type { ImageSourcePropType } from 'react-native';
import { isAndroid } from '@/core/devices';
import type { ValueOf } from '@/core/enumeration';
import { images, ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { fontFamily } from '@/ui/fonts';
import type {
  BarComponent,
  StatusBarOptions,
  TopBarButton,
  TopBarOptions,
  TopBarTitle as TitleRecord,
} from './options';

type Arguments = Record<string, unknown>;

export const TopBarTitle = {
  make: (
    text?: string,
    titleColor?: string,
    component?: TitleRecord['component'],
  ): TitleRecord => ({
    text,
    color: titleColor ?? color.black90,
    fontFamily: fontFamily.bentonSansRegular,
    fontSize: 18,
    ...(component && { component }),
  }),
  makeComponent: (
    name: string,
    alignment: 'center' | 'fill' = 'center',
    passProps: Arguments = {},
  ): TitleRecord['component'] => ({ name, passProps, alignment }),
};

export const TopBarStyle = {
  make: (
    background = color.white,
    backButtonColor = color.navy100,
    visible = true,
  ): TopBarOptions => ({
    visible,
    background: { color: background },
    backButton: { color: backButtonColor, icon: images.previousArrow, showTitle: false },
  }),
};

export const StatusBar = {
  darkBackground: {
    visible: true,
    style: 'light',
    backgroundColor: color.navyBlueStatusBar,
    drawBehind: true,
  },
  lightBackground: { visible: true, style: 'dark', backgroundColor: color.white, drawBehind: true },
  hide: { visible: false, drawBehind: true },
} satisfies Record<string, StatusBarOptions>;

/** The components that top bars may hold, by the names under which they are registered. */
export const navigationComponentName = {
  TimedNavigationHeader: 'TimedNavigationHeader',
  QuorlensLogo: 'QuorlensLogoForTopBar',
  QuorlensPreferredLogo: 'QuorlensPreferredLogoForTopBar',
  SearchButton: 'SearchButtonForTopBar',
  AuctionRoomNavigationHeader: 'AuctionRoomNavigationHeader',
  AuctionTopBar: 'AuctionTopBar',
} as const;
export type NavigationComponentName = ValueOf<typeof navigationComponentName>;

export const timedNavigationHeaderComponentName = navigationComponentName.TimedNavigationHeader;

/** The kinds of top-bar buttons, with the ids that a press reports. */
export const buttonType = {
  Burger: 'burgerButton',
  Share: 'shareButton',
  Login: 'loginButton',
  Close: 'closeButton',
  DismissModal: 'dismissModal',
  Search: 'SearchButtonForTopBar',
  Refresh: 'refreshButton',
  Settings: 'settingsButton',
} as const;
type ButtonType = ValueOf<typeof buttonType>;

const iconButton = (
  id: ButtonType,
  icon: ImageSourcePropType,
  iconColor: string,
): TopBarButton => ({
  id,
  icon,
  enabled: true,
  disableIconTint: false,
  color: iconColor,
  disabledColor: color.black60,
});

export const TopBarButtons = {
  makeBurgerButton: () => iconButton(buttonType.Burger, images.burgerMenu, color.navy100),
  makeShareButton: (iconColor = color.navy100) =>
    iconButton(buttonType.Share, images.shareIcon, iconColor),
  makeSettingsButton: () => iconButton(buttonType.Settings, images.settings, color.white),
  makeCloseButton: (iconColor = color.navy100) =>
    iconButton(buttonType.Close, images.closeX, iconColor),
  makeDismissModal: (iconColor = color.navy100) =>
    iconButton(buttonType.DismissModal, images.closeX, iconColor),
  makeRefreshButton: (): TopBarButton => ({
    id: buttonType.Refresh,
    enabled: true,
    icon: isAndroid ? ImageTable.rotateWhite : ImageTable.rotateBlue,
  }),
  makeSearchButtonForTopBar: (iconColor = color.navy100): TopBarButton => ({
    id: buttonType.Search,
    enabled: true,
    disabledColor: color.black60,
    component: barComponent(navigationComponentName.SearchButton, { color: iconColor }),
  }),
};

function barComponent(name: NavigationComponentName, passProps: Arguments = {}): BarComponent {
  return { name, passProps };
}
