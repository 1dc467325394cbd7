import { goBack } from '@/platform/backChain';

const stepOf = (state: unknown): number =>
  typeof state === 'object' && state !== null && 'step' in state ? Number(state.step) : 0;

/** How long a browser may take to follow `history.go` before it counts as arrived. */
const longestMove = 300;

/**
 * Keeps as many entries in the browser's history as there are steps back, always at the page's own
 * address. Each entry knows its number, so wherever the browser goes, the difference to the app
 * tells what was pressed. Going forward and steps that a screen has refused are undone this way.
 */
export function followHistory(steps: () => number): { changed: () => void; end: () => void } {
  let arrival: ReturnType<typeof setTimeout> | undefined;

  const changed = () => {
    if (arrival !== undefined) return;
    const here = stepOf(window.history.state);
    const wanted = steps();
    for (let step = here + 1; step <= wanted; step += 1) window.history.pushState({ step }, '');
    if (here > wanted) {
      window.history.go(wanted - here);
      arrival = setTimeout(() => arrived(here), longestMove);
    }
  };

  const arrived = (from?: number) => {
    clearTimeout(arrival);
    arrival = undefined;
    // Entries of an earlier visit may be out of reach; then this one takes the right number.
    if (stepOf(window.history.state) === from) window.history.replaceState({ step: steps() }, '');
    changed();
  };

  const moved = () => {
    if (arrival !== undefined) return arrived();
    let back = steps() - stepOf(window.history.state);
    while (back > 0 && goBack()) back -= 1;
    // A step that was taken changes the app a moment later.
    setTimeout(changed);
  };

  window.addEventListener('popstate', moved);
  changed();
  return {
    changed,
    end: () => {
      clearTimeout(arrival);
      window.removeEventListener('popstate', moved);
    },
  };
}
