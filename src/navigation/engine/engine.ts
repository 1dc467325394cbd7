import { createNavigationContainerRef } from '@react-navigation/native';
import { observable } from '@/core/stores/observable';
import { surfaceChanged } from '@/platform/secondPress';
import { hideSplashScreen } from '@/platform/splashScreen';
import type { ComponentLayout, ModalLayout, RootLayout, ScreenOptions } from '../options';
import { addComponent, getComponent, removeComponent } from './components';
import { componentAppeared, componentDisappeared, modalDismissed } from './events';
import { emptyState, stackRoot, tabsRoot, type RootState } from './rootState';
import * as routes from './routes';
import { moveTo } from './movement';
import { setTabs } from './tabs';

/**
 * The one place that speaks to the navigation library. It is always handed whole states: actions
 * sent to a navigator that is not drawn yet would be lost.
 */
export const container = createNavigationContainerRef();

/**
 * What the library's container is to begin with. Android draws the whole app anew when its text size
 * or language is changed, iOS when the app has got another window: then there is another one.
 */
let prepared: RootState = emptyState();
let ready: typeof container.current = null;
const isContainerReady = () => ready !== null && container.current === ready;
let hasRoot = false;

/** Commands that came before there was a screen to act on. */
let waitingCommands: (() => void)[] = [];
let waitingForDrawing: (() => void)[] = [];

/** The state that is drawn; listeners hear of a new one after the events of its change. */
export const drawnState = observable<RootState>(prepared);

/** On its way to the library: a browser first takes a picture of the page that is to go. */
let coming: RootState | undefined;
let arrival = Promise.resolve();

const held = (): RootState =>
  isContainerReady() ? (container.getState() as unknown as RootState) : prepared;

const latest = (): RootState => coming ?? held();

const untilDrawn = () => new Promise<void>((resolve) => waitingForDrawing.push(resolve));

function hand(next: RootState): Promise<void> {
  // A container can go before it has drawn this: the next one does.
  prepared = next;
  if (!isContainerReady()) return untilDrawn();
  const isOnItsWay = coming !== undefined;
  const from = latest();
  coming = next;
  if (!isOnItsWay) {
    arrival = new Promise((resolve) => {
      moveTo(from, next, () => {
        const drawn = untilDrawn();
        const state = coming;
        coming = undefined;
        container.resetRoot(state);
        resolve(drawn);
        return drawn;
      });
    });
  }
  // The rest of the movement that has pressed isn't meant for the page that is to go, either.
  if (routes.visibleId(from) !== routes.visibleId(next)) surfaceChanged(arrival);
  return arrival;
}

/** Resolves once the change is drawn. A change that finds nothing to do sends nothing. */
function apply(change: (state: RootState) => RootState): Promise<void> {
  if (!hasRoot) {
    return new Promise((resolve) => {
      waitingCommands.push(() => void apply(change).then(resolve));
    });
  }
  const state = latest();
  const next = change(state);
  return next === state ? Promise.resolve() : hand(next);
}

export function containerIsReady(): void {
  // iOS covers each window with the launch screen, and the start of the app uncovers the first alone.
  if (ready) void untilDrawn().then(hideSplashScreen);
  ready = container.current;
  container.resetRoot(prepared);
}

/** Called by the container after every change has been drawn, whoever made it. */
export function stateWasDrawn(): void {
  const before = drawnState.get();
  // A screen that leads on as it opens has asked for the next one by now: that is yet to be drawn.
  const state = held();
  // A swipe takes one page alone, and may lead to one that was closed.
  void apply(routes.settled);
  const [from, to] = [routes.visibleId(before), routes.visibleId(state)];
  if (from !== to) {
    surfaceChanged();
    if (from !== undefined) componentDisappeared.emit({ componentId: from });
    const shown = to === undefined ? undefined : getComponent(to);
    if (to !== undefined && shown) {
      componentAppeared.emit({
        componentId: to,
        componentName: shown.name,
        passProps: shown.passProps,
      });
    }
  }
  const modals = new Set(routes.modalIds(state));
  for (const componentId of routes.modalIds(before).reverse()) {
    if (!modals.has(componentId)) modalDismissed.emit({ componentId });
  }
  const kept = new Set(routes.allIds(state));
  for (const id of routes.allIds(before)) if (!kept.has(id)) removeComponent(id);
  prepared = state;
  drawnState.set(state);

  const drawn = waitingForDrawing;
  waitingForDrawing = [];
  for (const resolve of drawn) resolve();
}

const idsOf = (layout: ModalLayout): string[] =>
  ('stack' in layout ? layout.stack.children : [layout]).map((child) => addComponent(child));

const presentationOf = (layout: ModalLayout): ScreenOptions['modalPresentationStyle'] =>
  'stack' in layout
    ? layout.stack.options?.modalPresentationStyle
    : layout.component.options?.modalPresentationStyle;

export function setRoot(layout: RootLayout): Promise<void> {
  hasRoot = true;
  const drawn = apply(() => {
    if (!('bottomTabs' in layout)) return stackRoot(idsOf(layout));
    const { children } = layout.bottomTabs;
    setTabs(children.map(({ tab, stack }) => ({ tab, ...stack.options?.bottomTab })));
    return tabsRoot(children.map((child) => ({ tab: child.tab, ids: idsOf(child) })));
  });
  const commands = waitingCommands;
  waitingCommands = [];
  for (const command of commands) command();
  return drawn;
}

/** Without an id, or with one that nobody knows before the first screen appears: onto what is in front. */
export const push = (
  componentId: string | undefined,
  layout: ComponentLayout,
  startsFlow?: boolean,
): Promise<void> =>
  apply((state) => {
    const target = componentId ?? routes.visibleId(state);
    if (target === undefined || !routes.allIds(state).includes(target)) return state;
    return routes.push(state, target, addComponent(layout), startsFlow);
  });

export const pop = (componentId: string): Promise<void> =>
  apply((state) => routes.pop(state, componentId));

export const popToRoot = (componentId: string): Promise<void> =>
  apply((state) => routes.popToRoot(state, componentId));

export const popTo = (componentId: string): Promise<void> =>
  apply((state) => routes.popTo(state, componentId));

export const setStackRoot = (componentId: string, layout: ModalLayout): Promise<void> =>
  apply((state) =>
    routes.allIds(state).includes(componentId)
      ? routes.replaceStack(state, componentId, idsOf(layout))
      : state,
  );

export const showModal = (layout: ModalLayout, startsFlow?: boolean): Promise<void> =>
  apply((state) => {
    const isSeeThrough = presentationOf(layout) === 'overCurrentContext';
    return routes.showModal(state, idsOf(layout), isSeeThrough, startsFlow);
  });

export const dismissModal = (componentId: string): Promise<void> =>
  apply((state) => routes.dismissModal(state, componentId));

export const dismissAllModals = (): Promise<void> => apply(routes.dismissAllModals);

export const leave = (componentId: string): Promise<void> =>
  apply((state) => routes.leave(state, componentId));

export const withdraw = (componentId: string): Promise<void> =>
  apply((state) => routes.withdraw(state, componentId));

export const selectTab = (tab: number): Promise<void> =>
  apply((state) => routes.selectTab(state, tab));

export const getSelectedTab = (): number | undefined => routes.selectedTab(latest());

export const getTabRootId = (): string | undefined => routes.tabRootId(latest());

/** How many steps back there are, counted from where the app is or is going to. */
export const getStepsBack = (): number => routes.stepsBack(latest());

/** The screen in front of all others, which may still be on its way in. */
export const getFrontId = (): string | undefined => routes.visibleId(latest());

export const isStillAt = (componentId: string): boolean => routes.isStillAt(latest(), componentId);

export function whenInView(
  componentId: string,
  show: () => void,
  alsoIfClosed = false,
): () => void {
  let isAwaited = true;
  const look = () => {
    const isOpen = routes.allIds(latest()).includes(componentId);
    if (!isAwaited || (isOpen && getFrontId() !== componentId)) return;
    forget();
    if (isOpen || alsoIfClosed) show();
  };
  const stop = drawnState.subscribe(look);
  const forget = () => {
    isAwaited = false;
    stop();
  };
  look();
  return forget;
}

/** The last link of the back chain. */
export function stepBack(): boolean {
  const state = latest();
  const next = routes.stepBack(state);
  if (next === state) return false;
  void apply(() => next);
  return true;
}
