import {
  isOpen,
  keysOf,
  placeIn,
  screen,
  shownPages,
  shownStack,
  stackRoute,
  stacksOf,
  topRoute,
  type RootRoute,
  type RootState,
  type ScreenRoute,
  type StackState,
  type TabsState,
} from './rootState';

/**
 * Every command is a function from the whole state to the next whole state; one that finds nothing to
 * do gives back the same object.
 *
 * Pages that were opened one from another are a flow. A link or a notification starts the next one,
 * over whatever is there: no page closes, or takes itself to be on, another flow than its own.
 */

export const allIds = (state: RootState): string[] =>
  keysOf(
    state.routes
      .flatMap(stacksOf)
      .flatMap((stack) => stack.routes)
      .filter(isOpen),
  );

/** The screen in front of all others. */
export function visibleId(state: RootState): string | undefined {
  const stack = shownStack(topRoute(state));
  return stack?.routes[stack.index]?.key;
}

/** Where the next flow begins above a page; past the last one where none does. */
function endOfFlow(pages: ScreenRoute[], place: number): number {
  const next = pages.findIndex((page, index) => index > place && page.params?.startsFlow);
  return next < 0 ? pages.length : next;
}

/** The first page of the same stack that belongs to the same flow. */
function startOfFlow(pages: ScreenRoute[], place: number): number {
  const starts = pages.slice(0, place + 1).map((page) => Boolean(page.params?.startsFlow));
  return Math.max(0, starts.lastIndexOf(true));
}

const isInLastFlow = (pages: ScreenRoute[], id: string): boolean => {
  const place = placeIn(pages, id);
  return place >= 0 && endOfFlow(pages, place) === pages.length;
};

/** Whether a screen is seen, or under others that were opened from it or from where it was. */
export const isInFlow = (state: RootState, id: string): boolean =>
  isInLastFlow(shownPages(state), id);

/** Whether a screen is in front, or under others that were pushed there. */
export const isStillAt = (state: RootState, id: string): boolean =>
  isInLastFlow(shownStack(topRoute(state))?.routes ?? [], id);

/** Every modal by the id of its first component, the lowest first. */
export const modalIds = (state: RootState): string[] =>
  keysOf(
    state.routes
      .slice(1)
      .flatMap((route) => stacksOf(route)[0]?.routes[0] ?? [])
      .filter(isOpen),
  );

/**
 * How many steps back there are until the root shows the first screen of its tab. Those of pages that are
 * closed beneath others stay until these go, so that nothing moves in the browser's history meanwhile.
 */
export const stepsBack = (state: RootState): number => Math.max(0, shownPages(state).length - 1);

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

/** The route itself when no stack of it changes. */
function changeStacks(
  route: RootRoute,
  change: (pages: ScreenRoute[]) => ScreenRoute[],
): RootRoute {
  const inStack = <Route extends { state: StackState }>(holder: Route): Route => {
    const routes = change(holder.state.routes);
    if (routes === holder.state.routes) return holder;
    return { ...holder, state: { ...holder.state, routes, index: routes.length - 1 } };
  };
  if (route.name === 'Empty') return route;
  if (route.name === 'Stack') return inStack(route);
  const tabs = mapKept(route.state.routes, inStack);
  return tabs === route.state.routes
    ? route
    : { ...route, state: { ...route.state, routes: tabs } };
}

function changeAllStacks(
  state: RootState,
  change: (pages: ScreenRoute[]) => ScreenRoute[],
): RootState {
  const routes = mapKept(state.routes, (route) => changeStacks(route, change));
  return routes === state.routes ? state : { ...state, routes };
}

/** Replaces the pages of the one stack that holds the component. */
const inStackOf = (
  state: RootState,
  id: string | undefined,
  change: (pages: ScreenRoute[], place: number) => ScreenRoute[],
): RootState =>
  changeAllStacks(state, (pages) => {
    const place = placeIn(pages, id);
    return place < 0 ? pages : change(pages, place);
  });

export const push = (
  state: RootState,
  id: string | undefined,
  newId: string,
  startsFlow = false,
): RootState => inStackOf(state, id, (pages) => [...pages, screen(newId, startsFlow)]);

const withRoutes = (state: RootState, routes: RootRoute[]): RootState =>
  routes.length === state.routes.length && routes.every((route, at) => route === state.routes[at])
    ? state
    : { ...state, routes, index: routes.length - 1 };

/** Takes away for good what was closed and has nothing above it any more. */
export function settled(state: RootState): RootState {
  const hasPages = state.routes.map(
    (route) => route.name !== 'Stack' || route.state.routes.some(isOpen),
  );
  const place = hasPages.lastIndexOf(true);
  const withoutClosed = (pages: ScreenRoute[]) => {
    const last = pages.map(isOpen).lastIndexOf(true);
    return last === pages.length - 1 ? pages : pages.slice(0, last + 1);
  };
  return withRoutes(
    state,
    state.routes
      .slice(0, place + 1)
      .map((route, at) => (at === place ? changeStacks(route, withoutClosed) : route)),
  );
}

/** What others lie over keeps its place: iOS takes no modal out from under another. */
function close(state: RootState, closing: ScreenRoute[]): RootState {
  const ids = keysOf(closing);
  const closed = (page: ScreenRoute): ScreenRoute =>
    ids.includes(page.key) && isOpen(page)
      ? { ...page, params: { ...page.params, isClosed: true } }
      : page;
  return settled(changeAllStacks(state, (pages) => mapKept(pages, closed)));
}

/** The stack that holds a screen, and the screen's place in it; an empty one if none does. */
function find(
  state: RootState,
  id: string,
): { pages: ScreenRoute[]; place: number; isInModal: boolean } {
  for (const [layer, route] of state.routes.entries()) {
    for (const { routes: pages } of stacksOf(route)) {
      const place = placeIn(pages, id);
      if (place >= 0) return { pages, place, isInModal: layer > 0 };
    }
  }
  return { pages: [], place: 0, isInModal: false };
}

/** Closes a page with all that was opened from it: in sight, or among the others of its tab. */
function closeFlow(state: RootState, page: ScreenRoute, stack: ScreenRoute[]): RootState {
  const shown = shownPages(state);
  const pages = shown.includes(page) ? shown : stack;
  const place = pages.indexOf(page);
  return close(state, pages.slice(place, endOfFlow(pages, place)));
}

/** The first screen of a stack stays. */
export function pop(state: RootState, id: string): RootState {
  const { pages, place } = find(state, id);
  return place > 0 ? close(state, pages.slice(place, place + 1)) : state;
}

export const popToRoot = (state: RootState, id: string): RootState =>
  settled(inStackOf(state, id, (pages) => (pages.length > 1 ? pages.slice(0, 1) : pages)));

export function popTo(state: RootState, id: string): RootState {
  const { pages, place } = find(state, id);
  return close(state, pages.slice(place + 1, endOfFlow(pages, place)));
}

/** Other flows that share the stack stay in it. */
export const replaceStack = (state: RootState, id: string, newIds: string[]): RootState =>
  inStackOf(state, id, (pages, place) => {
    const start = startOfFlow(pages, place);
    const { startsFlow } = pages[start]?.params ?? {};
    return [
      ...pages.slice(0, start),
      ...newIds.map((newId, at) => screen(newId, startsFlow && at === 0)),
      ...pages.slice(endOfFlow(pages, place)),
    ];
  });

/**
 * A card above a see-through modal would be drawn beneath it on iOS, so what opens above one fills
 * the screen as a modal of the system.
 */
export function showModal(
  state: RootState,
  ids: string[],
  isSeeThrough: boolean,
  startsFlow = false,
): RootState {
  const isAboveSeeThrough = state.routes.some(
    (route) => route.name === 'Stack' && /Modal$/.test(route.params.presentation),
  );
  const opaque = isAboveSeeThrough ? 'fullScreenModal' : 'card';
  const modal = stackRoute(ids, isSeeThrough ? 'transparentModal' : opaque, startsFlow);
  return withRoutes(state, [...state.routes, modal]);
}

/** Modals that were opened from the dismissed one go with it. */
export function dismissModal(state: RootState, id: string): RootState {
  const { pages, place, isInModal } = find(state, id);
  const first = pages[startOfFlow(pages, place)];
  return first && isInModal ? closeFlow(state, first, pages) : state;
}

export const dismissAllModals = (state: RootState): RootState =>
  settled(withRoutes(state, state.routes.slice(0, 1)));

/**
 * Takes a screen away however it was opened, and what was opened from it as well, since the ways back
 * lead to the screen that is gone. Only the first screen of the app or of a tab stays.
 */
export function leave(state: RootState, id: string): RootState {
  const { pages, place, isInModal } = find(state, id);
  const page = pages[place];
  return page && (isInModal || place > 0) ? closeFlow(state, page, pages) : state;
}

/** Takes away a screen alone. What was opened from it leads back past it. */
export function withdraw(state: RootState, id: string): RootState {
  const { pages, place, isInModal } = find(state, id);
  return isInModal || place > 0 ? close(state, pages.slice(place, place + 1)) : state;
}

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

/** The first screen of the selected tab. */
export const tabRootId = (state: RootState): string | undefined =>
  shownStack(state.routes[0])?.routes[0]?.key;

/** One step back: off the stack in front, else the modal in front goes. */
export function stepBack(state: RootState): RootState {
  const top = topRoute(state);
  const stack = shownStack(top);
  const front = stack?.routes[stack.index]?.key;
  if (!stack || front === undefined) return state;
  return stack.index > 0 ? pop(state, front) : dismissModal(state, front);
}
