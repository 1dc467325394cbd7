import { pressTime } from './pressTime';
import { isSecondPress, wasUnseen } from './secondPress';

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
const beginningOf = (page: Window) => page.frameElement?.getBoundingClientRect() ?? { x: 0, y: 0 };
const timeOf = ({ timeStamp }: Event, page: Window) =>
  pressTime({
    // In this order the app's own times stay exactly what they are.
    nativeEvent: { timeStamp: timeStamp + (page.performance.timeOrigin - performance.timeOrigin) },
  });

/** A press that has begun. Where taps wait for a busy page, the next begins before this one acts. */
type Press = { at: number; time: number; isSecond: boolean; hasActed: boolean };

function guardPointers(page: Window, signal: AbortSignal): void {
  let isMouse = false;
  /** The latest stand first. */
  let presses: Press[] = [];
  const begin = (event: MouseEvent) => {
    const { timeStamp: at, clientX, clientY, detail } = event;
    const { x, y } = beginningOf(page);
    const time = timeOf(event, page);
    const press = { x: x + clientX, y: y + clientY, time };
    const isSecond = isSecondPress(
      // Not every browser counts the taps of a finger.
      isMouse ? { by: 'mouse', ...press, count: detail } : { by: 'finger', ...press },
    );
    presses = [{ at, time, isSecond, hasActed: false }, ...presses.slice(0, 9)];
  };
  /** By now there may lie something else than where it began. Each press acts once. */
  const mayAct = (event: MouseEvent, press?: Press) => {
    // What nobody has counted comes from a program or a screen reader, and so does what never began.
    if (event.detail === 0) return true;
    const own = press?.hasActed ? undefined : press;
    if (own) own.hasActed = true;
    return !own?.isSecond && !wasUnseen(own?.time ?? timeOf(event, page));
  };
  const judge = (event: Event) => {
    const { type, timeStamp } = event;
    if (type === 'pointerdown') isMouse = (event as PointerEvent).pointerType === 'mouse';
    // The clicks of a mouse are counted only in the event after its pointer's.
    if (type === (isMouse ? 'mousedown' : 'pointerdown')) begin(event as MouseEvent);
    // A mouse's pointer was heard going down before that could be judged, so it is heard coming up.
    if (isMouse && type.startsWith('pointer')) return;
    // What browsers make of a tap comes late, and tells the time of its end.
    const isOfTap = !isMouse && /mouse|click|menu/.test(type);
    const press = isOfTap ? presses.find(({ at }) => at <= timeStamp) : presses[0];
    if (type === 'click' ? !mayAct(event as MouseEvent, press) : press?.isSecond) swallow(event);
  };
  for (const part of parts) page.addEventListener(part, judge, { capture: true, signal });
}

function guardKeys(page: Window, signal: AbortSignal): void {
  const judge = (event: KeyboardEvent) => {
    const { key: by, repeat } = event;
    const isSecond = isSecondPress({
      by,
      time: timeOf(event, page),
      count: repeat ? 2 : undefined,
    });
    if (isSecond && (by === 'Enter' || by === ' ')) swallow(event);
  };
  page.addEventListener('keydown', judge, { capture: true, signal });
}

/** Hears every press in a window, the app's own or a frame's, and keeps back those of a hasty hand. */
export function guardWindow(page: Window, signal: AbortSignal): void {
  guardPointers(page, signal);
  guardKeys(page, signal);
}
