import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { closeBackLayers } from '@/platform/backChain';
import { arrivalTime } from '@/platform/secondPress';
import * as components from './engine/components';
import * as engine from './engine/engine';
import {
  bottomTabPressed,
  componentAppeared,
  componentDisappeared,
  modalDismissed,
  topBarButtonPressed,
} from './engine/events';
import * as overlays from './engine/shownOverlays';
import { isRegistered } from './engine/registry';
import { componentLayout, stackLayout } from './layoutBuilders';
import type { ComponentLayout, ModalLayout, ScreenOptions, TopBarOptions } from './options';
import type { ArgumentsOf } from './screenArguments';
import { getScreen, screens, type ScreenConfig, type ScreenName } from './screens';
import { isDark, screenType, stringTitle, type ScreenStyle } from './screenTraits';

/**
 * All changes of screen: `import * as AppNavigation from '@/navigation/commands'`. Screens are
 * opened by name, and found again by the component id that each is given when it is shown. An id
 * that is no longer shown is harmless. The promises resolve once the change is drawn; no one has
 * to wait for them.
 */

/** Screens that need no arguments may be opened without any. */
type With<Name extends ScreenName, More extends unknown[]> =
  Record<never, never> extends ArgumentsOf<Name>
    ? [passProps?: ArgumentsOf<Name>, ...more: More]
    : [passProps: ArgumentsOf<Name>, ...more: More];

type Done = Promise<void>;

type Props = Record<string, unknown>;

/** Records and functions are made anew for each tap, so texts, numbers and flags decide. */
const areAlike = (props: Props = {}, others: Props = {}): boolean =>
  Object.entries(props).every(
    ([key, value]) => ['object', 'function'].includes(typeof value) || value === others[key],
  );

/** Whether this has only just been asked for: a second tap on the same thing opens nothing more. */
function isArriving(name: ScreenName, passProps?: Props): boolean {
  const front = components.getComponent(engine.getFrontId() ?? '');
  return (
    front?.name === name &&
    performance.now() - front.openedAt < arrivalTime &&
    areAlike(passProps, front.passProps)
  );
}

let isFromOutside = false;

/** Opens what exists; a screen that isn't there yet is reported, and nothing happens. */
function open(
  name: ScreenName,
  passProps: Props | undefined,
  show: (screen: ScreenConfig) => Done,
): Done {
  if (isRegistered(name)) {
    if (isArriving(name, passProps)) return Promise.resolve();
    if (isFromOutside) closeBackLayers();
    return show(screens[name]);
  }
  logException({
    error: new Error(`There is no screen "${name}"`),
    metadata: { level: Severity.Error, tags: { section: Section.Navigation } },
  });
  return Promise.resolve();
}

/**
 * For links, pressed notifications and what else comes from outside: the page that `show` opens at once
 * begins a flow of its own. It and the pages beneath never close each other; their sheets and dialogs
 * close, which would lie over it. What is opened after an answer was awaited needs this anew.
 */
export function startFlow<Answer>(show: () => Answer): Answer {
  const before = isFromOutside;
  isFromOutside = true;
  try {
    return show();
  } finally {
    isFromOutside = before;
  }
}

/** Pushes onto the stack that holds the component; without one, onto the stack in front. */
export const navigateToScreen = <Name extends ScreenName>(
  name: Name,
  componentId: string | undefined,
  ...[passProps, topBar]: With<Name, [topBar?: TopBarOptions]>
): Done =>
  open(name, passProps, (screen) =>
    engine.push(
      componentId,
      componentLayout(screen, passProps, {
        hasBottomTabs: screen.screenType !== screenType.PushedOverTabBar,
        topBar,
      }),
      isFromOutside,
    ),
  );

export const navigateToModal = <Name extends ScreenName>(
  name: Name,
  ...[passProps, overCurrentContext = false, topBar]: With<
    Name,
    [overCurrentContext?: boolean, topBar?: TopBarOptions]
  >
): Done =>
  open(name, passProps, (screen) => {
    const build = screen.screenType === screenType.Modal ? componentLayout : stackLayout;
    return engine.showModal(
      build(screen, passProps, { isModal: true, overCurrentContext, topBar }),
      isFromOutside,
    );
  });

/** A modal that a link has opened: it keeps the buttons of its record and gets no further one. */
export const navigateToDeepLinkedModal = <Name extends ScreenName>(
  name: Name,
  ...[passProps]: With<Name, []>
): Done =>
  startFlow(() =>
    open(name, passProps, (screen) =>
      engine.showModal(stackLayout(screen, passProps, { isTab: true }), isFromOutside),
    ),
  );

/** Makes the screen the only one of the stack that holds the component. */
export const resetStackRoot = <Name extends ScreenName>(
  name: Name,
  componentId: string,
  ...[passProps, hasBottomTabs = true, topBar]: With<
    Name,
    [hasBottomTabs?: boolean, topBar?: TopBarOptions]
  >
): Done =>
  open(name, passProps, (screen) => {
    const isModal = /^Modal/.test(screen.screenType);
    return engine.setStackRoot(
      componentId,
      componentLayout(screen, passProps, { isModal, hasBottomTabs, topBar }),
    );
  });

export const setNewStackRoot = (componentId: string, layout: ModalLayout): Done =>
  engine.setStackRoot(componentId, layout);

/** Shows the first page of a tab, by the numbers of `TAB_NAME`. What was left open over it closes. */
export function navigateToTab(tab: number): Done {
  void engine.selectTab(tab);
  return engine.popToRoot(engine.getTabRootId() ?? '');
}

export const pop = (componentId: string): Done => engine.pop(componentId);
export const popToRoot = (componentId: string): Done => engine.popToRoot(componentId);
export const popToScreen = (componentId: string): Done => engine.popTo(componentId);
export const dismissModal = (componentId: string): Done => engine.dismissModal(componentId);
export const dismissAllModals = (): Done => engine.dismissAllModals();

/**
 * Whether the client is still where they asked for something, or on a page that was pushed there.
 * An answer that comes late must not lead on who has left, has been led on already, or has followed
 * a link or a notification meanwhile.
 */
export const isStillAt = (componentId: string): boolean => engine.isStillAt(componentId);

/**
 * For what a page has to say when it may be covered, since it would be taken to be about the page in view:
 * runs `show` once the client has that page before them, at once if they do. If it is closed before, this is
 * never, or with `alsoIfClosed` then. Gives back a function that forgets it.
 */
export const whenInView = (
  componentId: string,
  show: () => void,
  alsoIfClosed?: boolean,
): (() => void) => engine.whenInView(componentId, show, alsoIfClosed);

/** Closes a screen however it was opened, with all that was opened from it. */
export const leave = (componentId: string): Done => engine.leave(componentId);

/** Closes every screen that fits, but nothing else: what was opened from them leads back past them. */
export const withdrawScreens = (
  fits: (screen: ScreenConfig, passProps: Props) => boolean | undefined,
): void =>
  components
    .idsOf(({ name, passProps }) => {
      const screen = getScreen(name);
      return screen && fits(screen, passProps);
    })
    .forEach((id) => void engine.withdraw(id));

export const mergeOptions = (componentId: string, options: ScreenOptions): void =>
  components.mergeOptions(componentId, options);

export const updateProps = (componentId: string, passProps: Record<string, unknown>): void =>
  components.updateProps(componentId, passProps);

export const updateTitle = (style: ScreenStyle, text: string, componentId: string): void =>
  mergeOptions(componentId, {
    topBar: { title: stringTitle(isDark(style) ? 'Dark' : 'Light', text) },
  });

export const showOverlay = (layout: ComponentLayout): void => overlays.showOverlay(layout);
export const dismissOverlay = (componentId: string): void => overlays.dismissOverlay(componentId);

/** The listeners below end with the function that their registration gives back. */
export const registerNavigationButtonPressedListener = topBarButtonPressed.subscribe;

/** Hears the number of the tab, also when it was selected before. */
export const registerBottomTabPressedListener = (listener: (tab: number) => void) =>
  bottomTabPressed.subscribe(({ tab }) => listener(tab));

export const registerComponentDidAppearListener = (listener: (componentId: string) => void) =>
  componentAppeared.subscribe(({ componentId }) => listener(componentId));

export const registerComponentDidDisappearListener = (listener: (componentId: string) => void) =>
  componentDisappeared.subscribe(({ componentId }) => listener(componentId));

/** Hears the id of the modal's first component, after the screen beneath has appeared. */
export const registerModalDismissedListener = (listener: (componentId: string) => void) =>
  modalDismissed.subscribe(({ componentId }) => listener(componentId));
