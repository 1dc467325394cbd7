import { isAndroid } from '@/core/devices';
import { mergeDeep } from '@/core/records';
import { images } from '@/ui/images';
import { color } from '@/ui/theme';
import type {
  BottomTabsLayout,
  ComponentLayout,
  ScreenOptions,
  StackLayout,
  TopBarOptions,
} from './options';
import type { ScreenConfig } from './screens';
import { buttonType, TopBarTitle } from './topBar';

type Arguments = Record<string, unknown>;

type Presentation = {
  isModal?: boolean;
  hasBottomTabs?: boolean;
  overCurrentContext?: boolean;
  topBar?: TopBarOptions;
};

const defaultDismissal = {
  id: buttonType.DismissModal,
  icon: images.closeIcon,
  color: color.navy100,
};

/** The bar of a screen: what its record says, then what the caller adds. */
export function topBarLayout(
  screen: ScreenConfig,
  isModal = false,
  extra: TopBarOptions = {},
): TopBarOptions {
  const needsDismissal = isModal && !screen.leftButtons?.length && !screen.hideModalDismissalButton;
  const own: TopBarOptions = {
    title: screen.title?.(),
    rightButtons: screen.rightButtons,
    leftButtons: needsDismissal ? [defaultDismissal] : screen.leftButtons,
  };
  return mergeDeep(mergeDeep(own, screen.topBarOptions ?? {}), extra);
}

const styleOf = (overCurrentContext = false) =>
  overCurrentContext ? ('overCurrentContext' as const) : ('fullScreen' as const);

export function componentLayout(
  screen: ScreenConfig,
  passProps: Arguments = {},
  { isModal, hasBottomTabs = false, overCurrentContext, topBar }: Presentation = {},
): ComponentLayout {
  const options: ScreenOptions = {
    label: screen.label?.(),
    topBar: topBarLayout(screen, isModal, topBar),
    bottomTabs: { visible: hasBottomTabs, ...(isAndroid && { drawBehind: !hasBottomTabs }) },
    modalPresentationStyle: styleOf(overCurrentContext),
    ...(screen.statusBar && { statusBar: screen.statusBar }),
    ...(screen.ground && { layout: { componentBackgroundColor: screen.ground } }),
  };
  return { component: { name: screen.name, passProps, options } };
}

/** A tab's stack carries the icon of its bottom tab and leaves the tabs in sight. */
export function stackLayout(
  screen: ScreenConfig,
  passProps: Arguments = {},
  {
    isTab = false,
    ...presentation
  }: Omit<Presentation, 'hasBottomTabs'> & { isTab?: boolean } = {},
): StackLayout {
  const { icon, selectedIcon = icon } = screen;
  return {
    stack: {
      children: [componentLayout(screen, passProps, { ...presentation, hasBottomTabs: isTab })],
      options: {
        modalPresentationStyle: styleOf(presentation.overCurrentContext),
        bottomTab: isTab ? { icon, selectedIcon } : {},
      },
    },
  };
}

export const root = (
  children: BottomTabsLayout['bottomTabs']['children'],
  id: string,
): BottomTabsLayout => ({ bottomTabs: { id, children } });

export const overlay = (screen: ScreenConfig, passProps: Arguments = {}): ComponentLayout => ({
  component: {
    name: screen.name,
    passProps,
    options: { overlay: { interceptTouchOutside: true } },
  },
});

/** A title that a registered component draws. */
export const titleComponent = (
  name: string,
  alignment: 'center' | 'fill' = 'center',
  passProps: Arguments = {},
): TopBarOptions['title'] =>
  TopBarTitle.make(undefined, undefined, TopBarTitle.makeComponent(name, alignment, passProps));
