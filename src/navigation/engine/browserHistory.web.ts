import { goBack } from '@/platform/backChain';
import { pageStepsLeft } from '@/platform/pageSteps';

const stepOf = (state: unknown): number =>
  typeof state === 'object' && state !== null && 'step' in state ? Number(state.step) : 0;

/** How long a browser may take to tell that it has followed `history.go`. */
const longestMove = 500;

/** Nobody has seen a page, and steps back from it, so soon after its entry was made. */
const unseenTime = 500;

/**
 * Moves by entries and tells whether that has led to another one of the app. Where a browser knows no
 * better, entries that web pages have left count as well, and pass without an event.
 */
function move(by: number): Promise<boolean> {
  return new Promise((resolve) => {
    window.addEventListener('popstate', () => resolve(true), { once: true });
    const giveUp = () => setTimeout(() => resolve(false), longestMove);
    const navigation: Navigation | undefined = window.navigation;
    const place = (navigation?.currentEntry?.index ?? 0) + by;
    const entry = navigation?.entries()[place];
    if (entry) {
      // These can be settled before the event comes.
      const { committed, finished } = navigation.traverseTo(entry.key);
      void Promise.allSettled([committed, finished]).then(giveUp);
    } else {
      window.history.go(by);
      giveUp();
    }
  });
}

/**
 * Keeps as many entries in the browser's history as there are steps back, always at the page's own
 * address. Each entry knows its number, so wherever the browser goes, the difference to the app
 * tells what was pressed. Going forward and steps that a screen has refused are undone this way.
 */
export function followHistory(steps: () => number): { changed: () => void; end: () => void } {
  // Told by events alone: in Safari `history.state` lags behind them.
  let here = stepOf(window.history.state);
  let isMoving = false;
  let enteredAt = 0;
  /** How many entries closed web pages have left on the way back, at most. */
  let strays = 0;

  const retreat = async (by: number) => {
    isMoving = true;
    let hasArrived = await move(-by);
    for (; !hasArrived && strays > 0; strays -= 1) hasArrived = await move(-1);
    strays = 0;
    isMoving = false;
    // Entries of an earlier visit may be out of reach; then this one takes the right number.
    if (!hasArrived) {
      here = steps();
      window.history.replaceState({ step: here }, '');
    }
    changed();
  };

  const changed = () => {
    if (isMoving) return;
    const wanted = steps();
    if (here > wanted) void retreat(here - wanted);
    while (here < wanted) {
      here += 1;
      window.history.pushState({ step: here }, '');
      enteredAt = performance.now();
    }
  };

  /** New entries take the place of all that lie ahead, and so of those that a page has left. */
  const renew = (left: number) => {
    strays += left;
    if (!isMoving && here > 0) void retreat(1);
  };

  /**
   * A step back that still leaves as many, such as one within a page, is undone. A new entry would do for
   * the app, but one that comes without a press is passed over by the next step back, and so is the app.
   */
  const stay = async () => {
    const by = steps() - here;
    if (by > 0 && !isMoving) {
      isMoving = true;
      await move(by);
      isMoving = false;
    }
    changed();
  };

  const moved = ({ state }: PopStateEvent) => {
    const from = here;
    here = stepOf(state);
    if (isMoving) return;
    // A page that is only on its way in has no entry yet, and one that is on its way out still has.
    let back = Math.min(from, steps()) - here;
    // One that was asked for before the last entry was made has passed it unawares.
    if (back > 1 && performance.now() - enteredAt < unseenTime) back -= 1;
    // One step can lead past pages that were closed beneath others.
    while (back > 0 && goBack()) back = Math.min(back - 1, steps() - here);
    // A step that was taken changes the app a moment later.
    setTimeout(stay);
  };

  const stopRenewing = pageStepsLeft.add(renew);
  window.addEventListener('popstate', moved);
  changed();
  return {
    changed,
    end: () => {
      stopRenewing();
      window.removeEventListener('popstate', moved);
    },
  };
}
