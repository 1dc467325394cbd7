/**
 * The navigation library's state, as far as the app's commands read and write it. Every command is
 * a function from the whole state to the next whole state; one that finds nothing to do gives back
 * the same object.
 */
type ScreenRoute = { key: string; name: 'Screen' };

export type StackState = {
  stale: false;
  type: 'stack';
  key: string;
  index: number;
  routeNames: string[];
  routes: ScreenRoute[];
  preloadedRoutes: [];
};

type TabRoute = { key: string; name: string; state: StackState };

type TabsState = {
  stale: false;
  type: 'tab';
  key: string;
  index: number;
  routeNames: string[];
  routes: TabRoute[];
  history: { type: 'route'; key: string }[];
  preloadedRouteKeys: [];
};

/** How a root or a modal comes, and whether the screen beneath stays in sight. */
export type ModalPresentation = 'root' | 'card' | 'transparentModal' | 'fullScreenModal';

export type RootRoute =
  | { key: string; name: 'Empty' }
  | { key: string; name: 'Tabs'; state: TabsState }
  | { key: string; name: 'Stack'; state: StackState; params: { presentation: ModalPresentation } };

export type RootState = {
  stale: false;
  type: 'stack';
  key: string;
  index: number;
  routeNames: string[];
  routes: RootRoute[];
  preloadedRoutes: [];
};

const rootRouteNames = ['Empty', 'Tabs', 'Stack'];

let count = 0;
const newKey = (kind: string) => `${kind}-${(count += 1)}`;

const screen = (id: string): ScreenRoute => ({ key: id, name: 'Screen' });

const stackOf = (ids: string[]): StackState => ({
  stale: false,
  type: 'stack',
  key: newKey('stack'),
  index: ids.length - 1,
  routeNames: ['Screen'],
  routes: ids.map(screen),
  preloadedRoutes: [],
});

const rootOf = (routes: RootRoute[]): RootState => ({
  stale: false,
  type: 'stack',
  key: 'root',
  index: routes.length - 1,
  routeNames: rootRouteNames,
  routes,
  preloadedRoutes: [],
});

export const emptyState = (): RootState => rootOf([{ key: newKey('empty'), name: 'Empty' }]);

const stackRoute = (ids: string[], presentation: ModalPresentation): RootRoute => ({
  key: newKey('modal'),
  name: 'Stack',
  params: { presentation },
  state: stackOf(ids),
});

export const stackRoot = (ids: string[]): RootState => rootOf([stackRoute(ids, 'root')]);

type Tab = { tab: number; ids: string[] };

export function tabsRoot(tabs: Tab[]): RootState {
  const routes = tabs.map(({ tab, ids }): TabRoute => ({
    key: newKey('tab'),
    name: String(tab),
    state: stackOf(ids),
  }));
  const state: TabsState = {
    stale: false,
    type: 'tab',
    key: newKey('tabs'),
    index: 0,
    routeNames: routes.map((route) => route.name),
    routes,
    history: routes.slice(0, 1).map(({ key }) => ({ type: 'route', key })),
    preloadedRouteKeys: [],
  };
  return rootOf([{ key: newKey('root'), name: 'Tabs', state }]);
}

const stacksOf = (route: RootRoute): StackState[] => {
  if (route.name === 'Tabs') return route.state.routes.map((tab) => tab.state);
  return route.name === 'Stack' ? [route.state] : [];
};

const holds = (stack: StackState, id: string) => stack.routes.some((route) => route.key === id);

export const allIds = (state: RootState): string[] =>
  state.routes.flatMap(stacksOf).flatMap((stack) => stack.routes.map((route) => route.key));

const shownStack = (route: RootRoute | undefined): StackState | undefined => {
  if (route?.name === 'Tabs') return route.state.routes[route.state.index]?.state;
  return route?.name === 'Stack' ? route.state : undefined;
};

const topRoute = (state: RootState): RootRoute | undefined => state.routes[state.index];

/** The screen in front of all others. */
export function visibleId(state: RootState): string | undefined {
  const stack = shownStack(topRoute(state));
  return stack?.routes[stack.index]?.key;
}

/** Whether a screen is in front, or under others of the stack that is. */
export function isInFront(state: RootState, id: string): boolean {
  const stack = shownStack(topRoute(state));
  return stack !== undefined && holds(stack, id);
}

/** Every modal by the id of its first component, the lowest first. */
export const modalIds = (state: RootState): string[] =>
  state.routes.slice(1).flatMap((route) => stacksOf(route)[0]?.routes[0]?.key ?? []);

/** How many steps back there are until the root shows the first screen of its tab. */
export function stepsBack(state: RootState): number {
  const steps = state.routes.map((route) => shownStack(route)?.index ?? 0);
  return steps.reduce((sum, index) => sum + index, 0) + state.routes.length - 1;
}

/** How one page gives way to another. */
export type Movement = 'root' | 'push' | 'pop' | 'rise' | 'sink' | 'fade';

/** What a client sees move between two states; nothing where another tab was chosen. */
export function movementBetween(from: RootState, to: RootState): Movement | undefined {
  const [before, after] = [topRoute(from), topRoute(to)];
  if (before?.name === 'Empty') return undefined;
  if (from.routes[0]?.key !== to.routes[0]?.key) return 'root';
  const added = to.routes.length - from.routes.length;
  if (added !== 0) {
    const modal = added > 0 ? after : before;
    const isSeeThrough =
      modal?.name === 'Stack' && modal.params.presentation === 'transparentModal';
    if (isSeeThrough) return 'fade';
    return added > 0 ? 'rise' : 'sink';
  }
  const [left, shown] = [shownStack(before), shownStack(after)];
  if (!left || !shown || left.key !== shown.key || left.index === shown.index) return undefined;
  return shown.index > left.index ? 'push' : 'pop';
}

/** The list itself when the change leaves every item as it is. */
function mapKept<Item>(list: Item[], change: (item: Item) => Item): Item[] {
  const next = list.map(change);
  return next.every((item, index) => item === list[index]) ? list : next;
}

/** Replaces the routes of the one stack that holds the component. */
function inStackOf(
  state: RootState,
  id: string | undefined,
  change: (routes: ScreenRoute[], place: number) => ScreenRoute[],
): RootState {
  const inStack = <Route extends { state: StackState }>(route: Route): Route => {
    const place = route.state.routes.findIndex(({ key }) => key === id);
    const routes = place < 0 ? route.state.routes : change(route.state.routes, place);
    if (routes === route.state.routes) return route;
    return { ...route, state: { ...route.state, routes, index: routes.length - 1 } };
  };
  const routes = mapKept(state.routes, (route) => {
    if (route.name === 'Empty') return route;
    if (route.name === 'Stack') return inStack(route);
    const tabs = mapKept(route.state.routes, inStack);
    return tabs === route.state.routes
      ? route
      : { ...route, state: { ...route.state, routes: tabs } };
  });
  return routes === state.routes ? state : { ...state, routes };
}

export const push = (state: RootState, id: string | undefined, newId: string): RootState =>
  inStackOf(state, id, (routes) => [...routes, screen(newId)]);

/** The first screen of a stack stays. */
export const pop = (state: RootState, id: string): RootState =>
  inStackOf(state, id, (routes, place) =>
    place === 0 ? routes : routes.filter((route) => route.key !== id),
  );

export const popToRoot = (state: RootState, id: string): RootState =>
  inStackOf(state, id, (routes) => (routes.length > 1 ? routes.slice(0, 1) : routes));

export const popTo = (state: RootState, id: string): RootState =>
  inStackOf(state, id, (routes, place) =>
    place < routes.length - 1 ? routes.slice(0, place + 1) : routes,
  );

export const replaceStack = (state: RootState, id: string, newIds: string[]): RootState =>
  inStackOf(state, id, () => newIds.map(screen));

const withRoutes = (state: RootState, routes: RootRoute[]): RootState =>
  routes.length === state.routes.length ? state : { ...state, routes, index: routes.length - 1 };

/**
 * A card above a see-through modal would be drawn beneath it on iOS, so what opens above one fills
 * the screen as a modal of the system.
 */
export function showModal(state: RootState, ids: string[], isSeeThrough: boolean): RootState {
  const isAboveSeeThrough = state.routes.some(
    (route) => route.name === 'Stack' && /Modal$/.test(route.params.presentation),
  );
  const opaque = isAboveSeeThrough ? 'fullScreenModal' : 'card';
  const modal = stackRoute(ids, isSeeThrough ? 'transparentModal' : opaque);
  return withRoutes(state, [...state.routes, modal]);
}

/** Modals above the dismissed one go with it. */
export function dismissModal(state: RootState, id: string): RootState {
  const place = state.routes.findIndex((route) =>
    stacksOf(route).some((stack) => holds(stack, id)),
  );
  return place < 1 ? state : withRoutes(state, state.routes.slice(0, place));
}

export const dismissAllModals = (state: RootState): RootState =>
  withRoutes(state, state.routes.slice(0, 1));

/**
 * Takes a screen away however it was opened: the modal that it began, or itself off its stack. What
 * was opened on it goes as well, since its ways back lead to the screen that is gone.
 */
export const leave = (state: RootState, id: string): RootState =>
  modalIds(state).includes(id)
    ? dismissModal(state, id)
    : inStackOf(state, id, (routes, place) => (place === 0 ? routes : routes.slice(0, place)));

export function selectTab(state: RootState, tab: number): RootState {
  const [root, ...modals] = state.routes;
  if (root?.name !== 'Tabs') return state;
  const index = root.state.routes.findIndex((route) => route.name === String(tab));
  const key = root.state.routes[index]?.key;
  if (key === undefined || index === root.state.index) return state;
  const tabs: TabsState = { ...root.state, index, history: [{ type: 'route', key }] };
  return { ...state, routes: [{ ...root, state: tabs }, ...modals] };
}

/** The number of the selected tab; none while no tabs are shown. */
export function selectedTab(state: RootState): number | undefined {
  const root = state.routes[0];
  const name = root?.name === 'Tabs' ? root.state.routes[root.state.index]?.name : undefined;
  return name === undefined ? undefined : Number(name);
}

/** The first screen of a tab. */
export function tabRootId(state: RootState, tab: number): string | undefined {
  const root = state.routes[0];
  if (root?.name !== 'Tabs') return undefined;
  return root.state.routes.find((route) => route.name === String(tab))?.state.routes[0]?.key;
}

/** One step back: off the stack in front, else the modal in front goes. */
export function stepBack(state: RootState): RootState {
  const top = topRoute(state);
  const stack = shownStack(top);
  const front = stack?.routes[stack.index]?.key;
  if (!stack || front === undefined) return state;
  return stack.index > 0 ? pop(state, front) : dismissModal(state, front);
}
