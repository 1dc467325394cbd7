import type { ImageSourcePropType } from 'react-native';

/** The records by which a screen describes its bars and its surroundings. */

export type BarComponent = { name: string; passProps?: Record<string, unknown> };

export type TopBarTitle = {
  text?: string;
  color?: string;
  fontFamily?: string;
  fontSize?: number;
  /** Shown instead of the text; "fill" lets it take the whole title area. */
  component?: BarComponent & { alignment?: 'center' | 'fill' };
};

export type TopBarButton = {
  id: string;
  enabled?: boolean;
  icon?: ImageSourcePropType;
  text?: string;
  color?: string;
  disabledColor?: string;
  disableIconTint?: boolean;
  testID?: string;
  accessibilityLabel?: string;
  /** Draws the button in place of an icon or a text. */
  component?: BarComponent;
};

export type TopBarOptions = {
  visible?: boolean;
  noBorder?: boolean;
  elevation?: number;
  background?: { color?: string };
  title?: TopBarTitle;
  backButton?: {
    visible?: boolean;
    icon?: ImageSourcePropType;
    color?: string;
    showTitle?: boolean;
    testID?: string;
  };
  leftButtons?: TopBarButton[];
  rightButtons?: TopBarButton[];
};

export type StatusBarOptions = {
  visible?: boolean;
  /** "dark" text and icons, or "light" ones. */
  style?: 'dark' | 'light';
  backgroundColor?: string;
  translucent?: boolean;
  drawBehind?: boolean;
  animate?: boolean;
};

export type Orientation = 'portrait' | 'landscape';

/** What a shown component asks of its surroundings. Options merged in later win key by key. */
export type ScreenOptions = {
  /** What a screen reader calls the screen as a dialog, where no bar shows its title. */
  label?: string;
  topBar?: TopBarOptions;
  statusBar?: StatusBarOptions;
  bottomTabs?: { visible?: boolean; drawBehind?: boolean };
  layout?: {
    orientation?: readonly Orientation[];
    backgroundColor?: string;
    componentBackgroundColor?: string;
  };
  /** Whether a swipe from the edge goes back. */
  popGesture?: boolean;
  modalPresentationStyle?: 'fullScreen' | 'overCurrentContext';
  overlay?: { interceptTouchOutside?: boolean };
};

/** One screen, or a component of the app that is no screen. */
export type ComponentLayout = {
  component: {
    name: string;
    /** Overlays may choose their id; every screen gets one. */
    id?: string;
    passProps?: Record<string, unknown>;
    options?: ScreenOptions;
  };
};

export type StackLayout = {
  stack: {
    children: ComponentLayout[];
    options?: Pick<ScreenOptions, 'modalPresentationStyle'> & {
      bottomTab?: { icon?: ImageSourcePropType; selectedIcon?: ImageSourcePropType };
    };
  };
};

export type BottomTabsLayout = {
  bottomTabs: {
    id: string;
    /** `tab` is the number by which the app names the tab, wherever it stands. */
    children: (StackLayout & { tab: number })[];
  };
};

export type ModalLayout = ComponentLayout | StackLayout;
export type RootLayout = ModalLayout | BottomTabsLayout;
