import { FavoritesScreenTab, ObjectFilterTypes } from '@/analytics/enums';
import type { SavedAuction } from '@/api/savedAuctions';
import type { SavedObject } from '@/api/savedObjects';
import {
  requestFirstPage,
  requestNextPage,
  retryFailedPage,
  emptyPagedList,
  pageArrived,
  pageFailed,
  reset,
  type Page,
  type PagedList,
} from '@/core/pagedList';
import type { Result } from '@/core/result';
import { getScreen } from '@/navigation/screens';
import type { Counts } from './readSaved';

/**
 * What the screen of the collections shows, and what follows from all that happens to it. Nothing
 * here asks the house: `reduce` answers with the loads to make, and hears what has come of them.
 */

type SavedThing = SavedObject | SavedAuction;

const idOfThing = (thing: SavedThing): string =>
  'lotId' in thing ? thing.lotId : 'retailItemId' in thing ? thing.retailItemId : thing.auctionId;

const { OBJECTS, AUCTIONS } = FavoritesScreenTab;
const listNames = [OBJECTS, AUCTIONS] as const;
export type ListName = (typeof listNames)[number];

type Filter = ObjectFilterTypes;

export type SavedList = {
  filter: Filter;
  /** The client has just chosen the filter, and sees the others meanwhile. */
  isFiltering: boolean;
  pages: PagedList<SavedThing, Counts>;
};

export type Collections = {
  tab: FavoritesScreenTab;
  isInView: boolean;
  isSignedIn: boolean;
  lists: Record<ListName, SavedList>;
  /** Grows whenever the lists go back to their top. */
  returns: number;
};

const emptyList: SavedList = {
  filter: ObjectFilterTypes.All,
  isFiltering: false,
  pages: emptyPagedList,
};

export const firstCollections = (tab: FavoritesScreenTab): Collections => ({
  tab,
  isInView: false,
  isSignedIn: false,
  lists: { [OBJECTS]: emptyList, [AUCTIONS]: emptyList },
  returns: 0,
});

// What follows from the state

/** What the client follows is kept elsewhere. */
const shownList = ({ tab }: Collections): ListName | undefined =>
  listNames.find((name) => name === tab);

/** Placeholders stand in the place of a list until its first page is there. */
export const isLoading = ({ pages }: SavedList): boolean =>
  !pages.failed && (pages.asking === 'first' || !pages.isKnown);

const kinds = [
  ObjectFilterTypes.BuyNow,
  ObjectFilterTypes.Upcoming,
  ObjectFilterTypes.Past,
] as const;

/** How many things the client has saved that a filter shows, if the house could tell. */
export function countOf({ facts = {} }: SavedList['pages'], filter: Filter): number | undefined {
  const counts = filter === ObjectFilterTypes.All ? Object.values(facts) : [facts[filter]];
  if (counts.length === 0 || counts.includes(undefined)) return undefined;
  return counts.reduce<number>((sum, count = 0) => sum + count, 0);
}

/** The filters that tell things apart: none unless there are things of several kinds. */
function pillsOf({ pages }: SavedList): Filter[] {
  const present = kinds.filter((kind) => countOf(pages, kind));
  return present.length > 1 ? [ObjectFilterTypes.All, ...present] : [];
}

/** The pills over the list in view. Placeholders stand for them while the list is asked for anew. */
export function pillRowOf(state: Collections) {
  const of = shownList(state);
  if (!of) return undefined;
  const list = state.lists[of];
  const pills = pillsOf(list);
  const areOpen = of === OBJECTS && !list.pages.facts && isLoading(list);
  if (pills.length === 0 && !areOpen) return undefined;
  return { of, pills, filter: list.filter, isLoading: isLoading(list) && !list.isFiltering };
}

// Events

export type Load = {
  of: ListName;
  filter: Filter;
  cursor?: string;
  /** As many things as there are, for who reads them meanwhile. */
  atLeast?: number;
  request: number;
};

export type CollectionsEvent =
  /** A screen of the app has come into view. */
  | { kind: 'appeared'; screen: string }
  | { kind: 'tabChosen'; tab: FavoritesScreenTab }
  | { kind: 'pillPressed'; filter: Filter }
  | { kind: 'pulled' }
  | { kind: 'endReached' }
  | { kind: 'retried' }
  /** After a failure, and nobody has asked for another try. */
  | { kind: 'autoRetried' }
  /** There is a new token, or none any more. */
  | { kind: 'tokenChanged'; isSignedIn: boolean }
  | { kind: 'signedOut' }
  | { kind: 'answered'; load: Load; answer: Result<Page<SavedThing, Counts>> };

type Step = { state: Collections; loads: Load[] };

export function reduce(state: Collections, event: CollectionsEvent): Step {
  switch (event.kind) {
    case 'appeared':
      return appeared(state, event.screen);
    case 'tabChosen': {
      const next = toTop({ ...state, tab: event.tab });
      return event.tab === state.tab ? only(next) : reload(next);
    }
    case 'pillPressed': {
      const name = shownList(state);
      const isNew = name && state.lists[name].filter !== event.filter;
      return isNew ? reload(toTop(filtered(state, name, event.filter)), true) : only(toTop(state));
    }
    case 'pulled':
      return reload(state);
    case 'endReached': {
      const name = shownList(state);
      return name && !state.lists[name].pages.failed
        ? ask(state, name, requestNextPage)
        : only(state);
    }
    case 'retried':
      return retry(state);
    case 'autoRetried': {
      const name = shownList(state);
      return name && state.isSignedIn ? ask(state, name, retryFailedPage) : only(state);
    }
    case 'tokenChanged': {
      const next = { ...state, isSignedIn: event.isSignedIn };
      return state.isSignedIn ? retry(next) : reload(next);
    }
    case 'signedOut': {
      const forget = ({ pages }: SavedList): SavedList => ({ ...emptyList, pages: reset(pages) });
      const lists = {
        [OBJECTS]: forget(state.lists[OBJECTS]),
        [AUCTIONS]: forget(state.lists[AUCTIONS]),
      };
      return only({ ...state, lists, isSignedIn: false });
    }
    case 'answered':
      return answered(state, event.load, event.answer);
  }
}

const only = (state: Collections): Step => ({ state, loads: [] });

const toTop = (state: Collections): Collections => ({ ...state, returns: state.returns + 1 });

const withList = (state: Collections, name: ListName, list: Partial<SavedList>): Collections => ({
  ...state,
  lists: { ...state.lists, [name]: { ...state.lists[name], ...list } },
});

/** What another filter showed is no answer to this one; the numbers of all things still hold. */
function filtered(state: Collections, name: ListName, filter: Filter): Collections {
  const { pages } = state.lists[name];
  return withList(state, name, { filter, pages: { ...reset(pages), facts: pages.facts } });
}

/** Asks for a page of a list, unless it is under way or there is none. */
function ask(
  state: Collections,
  name: ListName,
  how: typeof requestFirstPage,
  isFiltering = false,
): Step {
  const { pages, filter } = state.lists[name];
  const next = how(pages);
  if (next === pages) return only(state);
  const place =
    next.asking === 'next'
      ? { cursor: pages.next }
      : { atLeast: how === retryFailedPage ? pages.items.length : 0 };
  return {
    state: withList(state, name, { pages: next, isFiltering }),
    loads: [{ of: name, filter, ...place, request: next.request }],
  };
}

/** The list in view is asked for anew, the other one unless it is known: analytics tell of both. */
function reload(state: Collections, isFiltering = false): Step {
  if (!state.isInView || !state.isSignedIn) return only(state);
  const names = listNames.filter((name) => {
    const { isKnown, asking } = state.lists[name].pages;
    return name === state.tab || !(isKnown || asking);
  });
  return names.reduce<Step>(
    (step, name) => {
      const next = ask(step.state, name, requestFirstPage, isFiltering);
      return { state: next.state, loads: [...step.loads, ...next.loads] };
    },
    only(shownList(state) ? toTop(state) : state),
  );
}

function retry(state: Collections): Step {
  const name = shownList(state);
  const failed = name && state.lists[name].pages.failed;
  if (!failed) return only(state);
  return failed.page === 'first' ? reload(state) : ask(state, name, requestNextPage);
}

function appeared(state: Collections, screen: string): Step {
  if (screen === 'FavoritesScreen') {
    return state.isInView ? only(state) : reload({ ...state, isInView: true });
  }
  const gone = { ...state, isInView: false };
  if (!getScreen(screen)?.resetsCollections) return only(gone);
  // The account's pages are a new beginning.
  const isNewBeginning = screen === 'Account';
  return only(
    toTop(isNewBeginning ? listNames.reduce((next, name) => unfiltered(next, name), gone) : gone),
  );
}

const unfiltered = (state: Collections, name: ListName): Collections =>
  state.lists[name].filter === ObjectFilterTypes.All
    ? state
    : filtered(state, name, ObjectFilterTypes.All);

function answered(
  state: Collections,
  { of, request }: Load,
  answer: Result<Page<SavedThing, Counts>>,
): Step {
  const list = state.lists[of];
  const latest = answer.ok
    ? pageArrived(list.pages, request, answer.value, idOfThing)
    : pageFailed(list.pages, request, answer.error);
  if (latest === list.pages) return only(state);
  // Numbers that an answer lacks are still those of the one before.
  const pages = { ...latest, facts: latest.facts ?? list.pages.facts };
  const next = withList(state, of, { pages });
  // The last thing of its kind is gone, and the pill with it.
  const isOver =
    list.filter !== ObjectFilterTypes.All && !pillsOf({ ...list, pages }).includes(list.filter);
  return answer.ok && isOver ? ask(unfiltered(next, of), of, requestFirstPage) : only(next);
}
