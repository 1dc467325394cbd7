import { isSecondPress } from './secondPress';

/** All that a press consists of: who hasn't heard of its beginning may not hear of its end, either. */
const parts = [
  ...['pointerdown', 'pointerup', 'touchstart', 'touchmove', 'touchend', 'touchcancel'],
  ...['mousedown', 'mouseup', 'click', 'dblclick', 'contextmenu'],
];

function swallow(event: Event): void {
  event.stopImmediatePropagation();
  // Else a button would take the focus, and a link be followed. What scrolls may still do so.
  if (/mouse|click|key/.test(event.type)) event.preventDefault();
}

/** A page in a frame counts places and times from where, and when, it begins itself. */
function beginningOf(page: Window) {
  const { x, y } = page.frameElement?.getBoundingClientRect() ?? { x: 0, y: 0 };
  return { x, y, time: page.performance.timeOrigin - performance.timeOrigin };
}

function guardPointers(page: Window, signal: AbortSignal): void {
  let isMouse = false;
  let isSecond = false;
  const judge = (event: Event) => {
    const { type, timeStamp, detail: count } = event as MouseEvent;
    if (type === 'pointerdown') {
      const { pointerType, clientX, clientY } = event as PointerEvent;
      isMouse = pointerType === 'mouse';
      const { x, y, time } = beginningOf(page);
      const press = { x: x + clientX, y: y + clientY, time: time + timeStamp };
      // Not every browser counts the taps of a finger. Those of a mouse come with the next event.
      isSecond = !isMouse && isSecondPress({ by: 'finger', ...press });
    }
    if (type === 'mousedown' && isMouse)
      isSecond = isSecondPress({ by: 'mouse', time: timeStamp, count });
    // A mouse's pointer was heard going down before that could be judged, so it is heard coming up.
    if (isMouse && type === 'pointerup') return;
    // A click that nobody has counted comes from a program or a screen reader.
    if (isSecond && (type !== 'click' || count > 0)) swallow(event);
  };
  for (const part of parts) page.addEventListener(part, judge, { capture: true, signal });
}

function guardKeys(page: Window, signal: AbortSignal): void {
  const judge = (event: KeyboardEvent) => {
    const { key: by, timeStamp, repeat } = event;
    const time = beginningOf(page).time + timeStamp;
    const isSecond = isSecondPress({ by, time, count: repeat ? 2 : undefined });
    if (isSecond && (by === 'Enter' || by === ' ')) swallow(event);
  };
  page.addEventListener('keydown', judge, { capture: true, signal });
}

/** Hears every press in a window, the app's own or a frame's, and keeps back those of a hasty hand. */
export function guardWindow(page: Window, signal: AbortSignal): void {
  guardPointers(page, signal);
  guardKeys(page, signal);
}
