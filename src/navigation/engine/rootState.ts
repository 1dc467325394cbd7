/** The navigation library's state, as far as the app's commands read and write it. */
export type ScreenRoute = {
  key: string;
  name: 'Screen';
  params?: {
    /**
     * It was opened by a link or a notification, over whatever the client was about: what lies beneath
     * and what is opened from here leave each other alone.
     */
    startsFlow?: boolean;
    /** It was closed beneath others: it draws nothing, and goes for good with those above it. */
    isClosed?: boolean;
  };
};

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

export type TabsState = {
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

export const screen = (id: string, startsFlow = false): ScreenRoute => ({
  key: id,
  name: 'Screen',
  ...(startsFlow && { params: { startsFlow } }),
});

const stackOf = (ids: string[], startsFlow = false): StackState => ({
  stale: false,
  type: 'stack',
  key: newKey('stack'),
  index: ids.length - 1,
  routeNames: ['Screen'],
  routes: ids.map((id, place) => screen(id, startsFlow && place === 0)),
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

export const stackRoute = (
  ids: string[],
  presentation: ModalPresentation,
  startsFlow = false,
): RootRoute => ({
  key: newKey('modal'),
  name: 'Stack',
  params: { presentation },
  state: stackOf(ids, startsFlow),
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

export const stacksOf = (route: RootRoute): StackState[] => {
  if (route.name === 'Tabs') return route.state.routes.map((tab) => tab.state);
  return route.name === 'Stack' ? [route.state] : [];
};

export const isOpen = (page: ScreenRoute) => !page.params?.isClosed;

/** Pages that are closed are found no more. */
export const placeIn = (pages: ScreenRoute[], id: string | undefined) =>
  pages.findIndex((page) => page.key === id && isOpen(page));

export const keysOf = (pages: ScreenRoute[]) => pages.map(({ key }) => key);

export const shownStack = (route: RootRoute | undefined): StackState | undefined => {
  if (route?.name === 'Tabs') return route.state.routes[route.state.index]?.state;
  return route?.name === 'Stack' ? route.state : undefined;
};

export const topRoute = (state: RootState): RootRoute | undefined => state.routes[state.index];

/** What lies one over the other, the lowest first. */
export const shownPages = (state: RootState): ScreenRoute[] =>
  state.routes.flatMap((route) => shownStack(route)?.routes ?? []);
