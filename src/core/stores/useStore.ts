import { useSyncExternalStore } from 'react';
import type { Store } from './makeStore';

type ReadableStore<State> = Pick<Store<State>, 'getState' | 'subscribe'>;

const waiting = new Set<() => void>();

/** A redraw of so many milliseconds still leaves a frame its time. */
const fitsIntoFrame = 12;
/** Where a device stood still or slept meanwhile, prices may not do so for as long again. */
const longestRest = 250;
let restUntil = 0;

/**
 * All components that wait for the same frame redraw together, however many updates came in. Where
 * many wait, each frame takes those that have waited longest. On a slow device one redraw after the
 * other would leave no time for anything else, so that a long one is followed by a rest.
 */
function onNextFrame(redraw: () => void) {
  if (waiting.size === 0) requestAnimationFrame(redrawNext);
  waiting.add(redraw);
}

function redrawNext() {
  const start = performance.now();
  if (start < restUntil) return void requestAnimationFrame(redrawNext);
  for (const redraw of [...waiting].slice(0, Math.max(20, waiting.size / 5))) {
    waiting.delete(redraw);
    redraw();
  }
  if (waiting.size > 0) requestAnimationFrame(redrawNext);
  // Heard once the frame is drawn.
  setTimeout(() => {
    const end = performance.now();
    restUntil = end - start < fitsIntoFrame ? 0 : end + Math.min(end - start, longestRest);
  });
}

function selectionOf<State, Selected>(
  getState: () => State,
  select: (state: State) => Selected,
  isEqual: (known: Selected, next: Selected) => boolean,
) {
  let known: { state: State; selected: Selected } | undefined;
  return () => {
    const state = getState();
    if (!known || known.state !== state) {
      const selected = select(state);
      known = {
        state,
        selected: known && isEqual(known.selected, selected) ? known.selected : selected,
      };
    }
    return known.selected;
  };
}

/**
 * What a component draws of a store. It redraws only when its selection changes, and at most once
 * per animation frame: a busy sale changes its store hundreds of times a second.
 */
export function useStore<State, Selected>(
  store: ReadableStore<State>,
  select: (state: State) => Selected,
  isEqual: (known: Selected, next: Selected) => boolean = Object.is,
): Selected {
  const subscribe = (redraw: () => void) => {
    const unsubscribe = store.subscribe(() => onNextFrame(redraw));
    return () => {
      unsubscribe();
      waiting.delete(redraw);
    };
  };
  const read = selectionOf(store.getState, select, isEqual);
  return useSyncExternalStore(subscribe, read, read);
}
