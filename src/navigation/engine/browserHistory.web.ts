import { goBack } from '@/platform/backChain';
import { pageStepsLeft } from '@/platform/pageSteps';

const stepOf = (state: unknown): number =>
  typeof state === 'object' && state !== null && 'step' in state ? Number(state.step) : 0;

/** How long a browser may take to follow `history.go` before it counts as arrived. */
const longestMove = 300;

/**
 * Moves by entries of the app's own, and resolves on arrival. Between them can lie entries of pages
 * that the app has shown, which older browsers count as well.
 */
function move(by: number): Promise<unknown> {
  const navigation: Navigation | undefined = window.navigation;
  const place = (navigation?.currentEntry?.index ?? 0) + by;
  const entry = navigation?.entries()[place];
  if (entry) {
    const { committed, finished } = navigation.traverseTo(entry.key);
    return Promise.allSettled([committed, finished]);
  }
  return new Promise((resolve) => {
    window.addEventListener('popstate', resolve, { once: true });
    setTimeout(resolve, longestMove);
    window.history.go(by);
  });
}

/**
 * Keeps as many entries in the browser's history as there are steps back, always at the page's own
 * address. Each entry knows its number, so wherever the browser goes, the difference to the app
 * tells what was pressed. Going forward and steps that a screen has refused are undone this way.
 */
export function followHistory(steps: () => number): { changed: () => void; end: () => void } {
  let isMoving = false;

  const retreat = async (by: number) => {
    isMoving = true;
    const here = stepOf(window.history.state);
    await move(-by);
    isMoving = false;
    // Entries of an earlier visit may be out of reach; then this one takes the right number.
    if (stepOf(window.history.state) === here) window.history.replaceState({ step: steps() }, '');
    changed();
  };

  const changed = () => {
    if (isMoving) return;
    const here = stepOf(window.history.state);
    const wanted = steps();
    for (let step = here + 1; step <= wanted; step += 1) window.history.pushState({ step }, '');
    if (here > wanted) void retreat(here - wanted);
  };

  /** New entries take the place of all that lie ahead, and so of those that a page has left. */
  const renew = () => {
    if (!isMoving && stepOf(window.history.state) > 0) void retreat(1);
  };

  const moved = () => {
    if (isMoving) return;
    let back = steps() - stepOf(window.history.state);
    while (back > 0 && goBack()) back -= 1;
    // A step that was taken changes the app a moment later.
    setTimeout(changed);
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
