import { moveElement } from '@/ui/moveElement';
import type { RootState } from './rootState';
import { movementBetween, type Movement } from './routes';

type Parts = {
  /** The picture of the old page, which lies over the new one. */
  picture: Keyframe;
  /** What the picture is seen through. */
  frame?: Keyframe;
  /** Where the new page comes from. */
  page?: Keyframe;
  /** What all of them are like in their places. */
  rest: Keyframe;
  duration: number;
  easing: string;
};

const slides = {
  rest: { transform: 'none' },
  duration: 300,
  easing: 'cubic-bezier(0.2, 0, 0, 1)',
};
const fades: Parts = {
  picture: { opacity: 0 },
  rest: { opacity: 1 },
  duration: 200,
  easing: 'ease-in',
};

const beside = { transform: 'translateX(100%)' };
const before = { transform: 'translateX(-100%)' };
const below = { transform: 'translateY(100%)' };
const above = { transform: 'translateY(-100%)' };

/**
 * A new page that comes over the old one pushes the frame away, in which the picture stays where it
 * is. To cut the picture would be simpler, but browsers do that too late while the page is busy.
 */
const movements: Record<Movement, Parts> = {
  root: fades,
  fade: fades,
  push: { ...slides, page: beside, frame: before, picture: beside },
  pop: { ...slides, picture: beside },
  rise: { ...slides, page: below, frame: above, picture: below },
  sink: { ...slides, picture: below },
};

/** The picture takes no presses: the new page, which is no picture, has them from the start on. */
const styles = `
  /* Else phones would zoom out to what comes from beside. */
  #root { contain: paint }
  ::view-transition { pointer-events: none }
  ::view-transition-group(root) { overflow: clip }
  ::view-transition-old(root) { animation: none }
`;

/**
 * A swipe "Back" moves the page under the finger: it has arrived when the app hears of it. A listener
 * of our own could come too late, since browsers differ in whom they tell first.
 */
const isDrawnByBrowser = () =>
  window.event instanceof PopStateEvent && window.event.hasUAVisualTransition;

/** Once, with the first movement. */
function prepare(): void {
  const style = document.createElement('style');
  style.id = 'movement';
  style.textContent = styles;
  document.head.append(style);
}

const isCalm = () => window.matchMedia('(prefers-reduced-motion: reduce)').matches;

/** Changes the page as phones do: fading, and sliding in and out. */
export function moveTo(from: RootState, to: RootState, change: () => Promise<void>): void {
  const movement = movementBetween(from, to);
  if (!movement || !document.startViewTransition || isDrawnByBrowser() || isCalm()) {
    void change();
    return;
  }
  if (!document.getElementById('movement')) prepare();
  const { picture, page, rest, frame = rest, duration, easing } = movements[movement];
  const root = document.documentElement;
  const transition = document.startViewTransition(async () => {
    await change();
    root.style.viewTransitionName = 'none';
  });

  const move = () => {
    // Safari heeds the easing of a keyframe alone, and only in one that says what it begins with:
    // else the parts would drift away from each other.
    const leave = (part: string, to: Keyframe) =>
      root.animate([{ ...rest, easing }, to], {
        duration,
        fill: 'forwards',
        pseudoElement: `::view-transition-${part}(root)`,
      });
    const moving = [leave('old', picture), leave('group', frame)];
    if (page) {
      const parts = [...document.getElementById('root')!.children] as HTMLElement[];
      const arrive = [{ ...page, easing }, rest];
      moving.push(...parts.map((part) => moveElement(part, arrive, { duration })));
    }
    // Also where a further step or a resized window cuts it short: the page would go on alone, beside
    // nothing, and the next picture would be moved as well.
    void transition.finished.then(() => moving.forEach((animation) => animation.cancel()));
  };
  // Where the next movement comes before this one could begin, there is nothing to see of it.
  transition.ready.then(move, () => undefined);
  void transition.finished.then(() => root.style.removeProperty('view-transition-name'));
}
