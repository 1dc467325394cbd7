import { useEffect, type ReactNode } from 'react';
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

function guardPointers(signal: AbortSignal): void {
  let isMouse = false;
  let isSecond = false;
  const judge = (event: Event) => {
    const { type, timeStamp: time, detail: count } = event as MouseEvent;
    if (type === 'pointerdown') {
      const { pointerType, clientX: x, clientY: y } = event as PointerEvent;
      isMouse = pointerType === 'mouse';
      // Not every browser counts the taps of a finger. Those of a mouse come with the next event.
      isSecond = !isMouse && isSecondPress({ by: 'finger', x, y, time });
    }
    if (type === 'mousedown' && isMouse) isSecond = isSecondPress({ by: 'mouse', time, count });
    // A click that nobody has counted comes from a program or a screen reader.
    if (isSecond && (type !== 'click' || count > 0)) swallow(event);
  };
  for (const part of parts) window.addEventListener(part, judge, { capture: true, signal });
}

function guardKeys(signal: AbortSignal): void {
  const judge = (event: KeyboardEvent) => {
    const { key: by, timeStamp: time, repeat } = event;
    const isSecond = isSecondPress({ by, time, count: repeat ? 2 : undefined });
    if (isSecond && (by === 'Enter' || by === ' ')) swallow(event);
  };
  window.addEventListener('keydown', judge, { capture: true, signal });
}

/** The same in browsers, where sheets and alerts lie beside the app: the whole window is heard. */
export function PressGuard({ children }: { children: ReactNode }) {
  useEffect(() => {
    const guard = new AbortController();
    guardPointers(guard.signal);
    guardKeys(guard.signal);
    return () => guard.abort();
  }, []);
  return children;
}
