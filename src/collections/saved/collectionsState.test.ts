/*
 * Plays events through `reduce` and checks two things: which loads it wants, and what the lists
 * hold once those loads are answered. Nothing is really fetched: `open` collects the loads, and a
 * test takes them with `asked` and settles each with `answer` or `fail`, in the order it likes.
 * That lets an answer come late, fail or never come. Most tests start from `opened`, where both
 * lists are known and no load is waiting.
 */
import type { SavedObject } from '@/api/savedObjects';
import { failure, success } from '@/core/result';
import {
  countOf,
  firstCollections,
  isLoading,
  pillRowOf,
  reduce,
  type Collections,
  type CollectionsEvent,
  type Load,
} from './collectionsState';
import type { Counts } from './readSaved';

const item = (retailItemId: string): SavedObject => ({
  __typename: 'RetailItem',
  retailItemId,
  slug: '',
  creators: [],
});

/** Plays events one after the other; what the house is asked for waits in `loads`. */
function open() {
  let state: Collections = firstCollections('Objects');
  let loads: Load[] = [];
  const dispatch = (...events: CollectionsEvent[]) => {
    for (const event of events) {
      const step = reduce(state, event);
      state = step.state;
      loads.push(...step.loads);
    }
  };
  // Each letter of `ids` becomes one item, so 'ab' stands for a page with the items a and b, and
  // '' for an empty page. Without `next` the page is the last one.
  const answer = (load: Load, ids: string, counts?: Counts, next?: string) =>
    dispatch({
      kind: 'answered',
      load,
      answer: success({ items: [...ids].map(item), next, facts: counts }),
    });
  return {
    dispatch,
    answer,
    fail: (load: Load) =>
      dispatch({ kind: 'answered', load, answer: failure(new Error('No connection')) }),
    /** What was asked for since the last time. */
    asked: () => {
      // Taking the loads empties the list, so a later call tells only of what came after this one.
      // `opened` relies on that to start with nothing waiting.
      const latest = loads;
      loads = [];
      return latest;
    },
    state: () => state,
    ids: () => state.lists.Objects.pages.items.map((each) => 'slug' in each && each.retailItemId),
  };
}

const appeared = (screen: string): CollectionsEvent => ({ kind: 'appeared', screen });
const signedIn: CollectionsEvent = { kind: 'tokenChanged', isSignedIn: true };

/** Signed in, in view, and both lists are there. */
function opened(counts?: Counts) {
  const screen = open();
  // Coming into view asks for nothing while nobody is signed in; the token then brings both loads
  // at once, Objects before Auctions.
  screen.dispatch(appeared('FavoritesScreen'), signedIn);
  const [objects, auctions] = screen.asked();
  screen.answer(objects!, 'ab', counts, 'b');
  screen.answer(auctions!, '', { past: 0, upcoming: 0 });
  return screen;
}

it('asks for both lists once the client is known and looks, and nothing of visitors', () => {
  const screen = open();
  screen.dispatch(appeared('FavoritesScreen'));
  expect(screen.asked()).toEqual([]);
  expect(isLoading(screen.state().lists.Objects)).toBe(true);
  // The repeated events must add no loads: a second token only retries what failed, and a screen
  // already in view isn't asked for anew.
  screen.dispatch(signedIn, signedIn, appeared('FavoritesScreen'));
  expect(screen.asked().map(({ of }) => of)).toEqual(['Objects', 'Auctions']);
});

// Both lists are known here, so only the one in view is asked for again. A tab chosen while Home
// is in view asks for nothing yet; the one load for Auctions comes when the screen appears.
it.each<[what: string, events: CollectionsEvent[], asked: string[]]>([
  ['back from a lot', [appeared('TimedLotDetail'), appeared('FavoritesScreen')], ['Objects']],
  ['while a lot is in view', [appeared('TimedLotDetail')], []],
  ['another tab', [{ kind: 'tabChosen', tab: 'Auctions' }], ['Auctions']],
  ['the same tab', [{ kind: 'tabChosen', tab: 'Objects' }], []],
  ['what is followed', [{ kind: 'tabChosen', tab: 'Following' }], []],
  [
    'a tab chosen from home',
    [appeared('HomeScreen'), { kind: 'tabChosen', tab: 'Auctions' }, appeared('FavoritesScreen')],
    ['Auctions'],
  ],
  ['pulled', [{ kind: 'pulled' }], ['Objects']],
])('asks for what comes into view: %s', (_what, events, asked) => {
  const screen = opened();
  screen.dispatch(...events);
  expect(screen.asked().map(({ of }) => of)).toEqual(asked);
});

it('drops answers to older questions', () => {
  const screen = opened({ upcoming: 1, past: 1 });
  // Two loads are now under way: the next page after cursor b, and a first page for the new
  // filter, which has no cursor. Choosing the filter has already emptied the list.
  screen.dispatch({ kind: 'endReached' }, { kind: 'pillPressed', filter: 'past' });
  const [next, past] = screen.asked();
  expect([next!.cursor, past!.cursor, past!.filter]).toEqual(['b', undefined, 'past']);
  screen.answer(next!, 'cd');
  expect(screen.ids()).toEqual([]);
  screen.answer(past!, 'p', { upcoming: 1, past: 1 });
  expect(screen.ids()).toEqual(['p']);
  // The answer for `past` named no next page, so the end of the list asks for nothing more.
  screen.dispatch({ kind: 'endReached' });
  expect(screen.asked()).toEqual([]);
});

it('offers pills for several kinds only, and drops a filter whose kind is gone', () => {
  expect(pillRowOf(opened({ buyNow: 4 }).state())).toBeUndefined();
  // A kind with the count 0 gets no pill, so `upcoming` is missing although its number is known.
  const screen = opened({ buyNow: 1, past: 2, upcoming: 0 });
  const pills = ['all', 'buyNow', 'past'];
  expect(pillRowOf(screen.state())).toMatchObject({ pills, isLoading: false });
  screen.dispatch({ kind: 'pillPressed', filter: 'buyNow' });
  // The list itself is loading now, but the pills stay as they are because the client has just
  // chosen one of them.
  expect(pillRowOf(screen.state())).toMatchObject({ pills, filter: 'buyNow', isLoading: false });
  // Pressing the chosen pill again only scrolls to the top, which is why a single load is waiting.
  screen.dispatch({ kind: 'pillPressed', filter: 'buyNow' });
  const [load, ...more] = screen.asked();
  expect(more).toEqual([]);
  screen.answer(load!, 'a', { buyNow: 1, past: 2 });

  screen.dispatch({ kind: 'pulled' });
  expect(pillRowOf(screen.state())).toMatchObject({ isLoading: true });
  // With buyNow at 0 only `past` has things, and one kind alone makes no pills. The chosen filter
  // is thus gone, and the list falls back to `all` and asks once more by itself.
  screen.answer(screen.asked()[0]!, '', { buyNow: 0, past: 2 });
  expect(screen.asked()).toMatchObject([{ of: 'Objects', filter: 'all' }]);
});

it('counts nothing without the house’s numbers, and keeps the pills of former ones', () => {
  const screen = opened();
  const objects = () => screen.state().lists.Objects.pages;
  expect(countOf(objects(), 'all')).toBeUndefined();
  screen.dispatch({ kind: 'pulled' });
  screen.answer(screen.asked()[0]!, 'ab', { buyNow: 1, past: 1, upcoming: 0 });
  // The sum over all kinds: 1 + 1 + 0 = 2.
  expect(countOf(objects(), 'all')).toBe(2);
  screen.dispatch({ kind: 'pillPressed', filter: 'past' });
  // This answer brings no numbers, so the former ones hold. Were they lost, the pill `past` would
  // vanish and the list would be asked for again without a filter.
  screen.answer(screen.asked()[0]!, 'a');
  expect(pillRowOf(screen.state())).toMatchObject({ pills: ['all', 'buyNow', 'past'] });
  expect([screen.asked(), screen.ids()]).toEqual([[], ['a']]);
});

it('keeps what is there when a page fails, and tries again only when told to', () => {
  const screen = opened();
  screen.dispatch({ kind: 'endReached' });
  screen.fail(screen.asked()[0]!);
  // A failed page blocks the end of the list, or scrolling there would ask again and again.
  screen.dispatch({ kind: 'endReached' });
  expect(screen.asked()).toEqual([]);
  expect(screen.ids()).toEqual(['a', 'b']);
  screen.dispatch({ kind: 'autoRetried' });
  // The failure stays in sight during an automatic try.
  expect(screen.state().lists.Objects.pages.failed).toBeDefined();
  screen.fail(screen.asked()[0]!);
  screen.dispatch({ kind: 'retried' });
  // The page overlaps what is there: b comes a second time but is kept once.
  screen.answer(screen.asked()[0]!, 'bc');
  expect(screen.ids()).toEqual(['a', 'b', 'c']);
  // Who reads on meanwhile keeps all that was there.
  screen.dispatch({ kind: 'pulled' });
  screen.fail(screen.asked()[0]!);
  // Nor does the next try wait for one that may be lost.
  for (let tries = 0; tries < 2; tries += 1) {
    screen.dispatch({ kind: 'autoRetried' });
    // The items a, b and c are there, so a new first page must bring at least 3, or the list would
    // shrink under its reader.
    expect(screen.asked()).toMatchObject([{ atLeast: 3 }]);
  }
});

it('holds nothing of one client for the next, late answers included', () => {
  const screen = opened();
  screen.dispatch({ kind: 'pulled' });
  const [late] = screen.asked();
  screen.dispatch({ kind: 'signedOut' });
  // The answer belongs to a question from before the sign-out, so z must not show up.
  screen.answer(late!, 'z');
  expect(screen.ids()).toEqual([]);
  screen.dispatch(signedIn);
  // The screen is still in view and both lists are unknown again, so the next token asks for both.
  expect(screen.asked()).toHaveLength(2);
});
