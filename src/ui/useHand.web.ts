import { useEffect, useEffectEvent, useRef } from 'react';
import type { KeyboardEvent, MouseEvent, PointerEvent } from 'react';
import { onAppStateChange } from '@/platform/appState';
import { onBackStepsChange } from '@/platform/backChain';
import { pressTime } from '@/platform/pressTime';
import { isReadable } from '@/platform/timeInFront';
import type { useHand as OnPhones } from './useHand';

/** The number of a pointer or the name of a key, which may have yet to take hold. */
type Own = { id: number | string; hasTaken: boolean };

const isWithin = (reach: number, { clientX: x, clientY: y, currentTarget }: PointerEvent) => {
  const { left, right, top, bottom } = currentTarget.getBoundingClientRect();
  return x > left - reach && x < right + reach && y > top - reach && y < bottom + reach;
};

/** In browsers a finger, a pen, the mouse and keys are told apart by their pointers and names. */
export const useHand: typeof OnPhones = ({ onTake, onMove, onLetGo, keys, reach = Infinity }) => {
  const own = useRef<Own>(undefined);

  const take = (id: Own['id'], event: MouseEvent | KeyboardEvent, x = 0) => {
    own.current = { id, hasTaken: true };
    onTake({ time: pressTime(event), x });
  };
  const letGo = (time?: number) => {
    const hasTaken = own.current?.hasTaken;
    own.current = undefined;
    if (hasTaken) onLetGo(time);
  };
  const breakOff = ({ pointerId }: PointerEvent) => {
    if (own.current?.id === pointerId) letGo();
  };
  const dropKey = () => {
    if (typeof own.current?.id === 'string') letGo();
  };

  // A button that was disabled meanwhile hears no keys.
  const releaseKey = useEffectEvent((nativeEvent: globalThis.KeyboardEvent) => {
    if (own.current?.id === nativeEvent.key) letGo(pressTime({ nativeEvent }));
  });
  const drop = useEffectEvent(() => letGo());
  // Beneath a dialog, or behind another page, nobody sees any more what they would let go.
  const look = useEffectEvent(() => {
    if (!isReadable()) letGo();
  });
  useEffect(() => {
    const listening = new AbortController();
    const { signal } = listening;
    window.addEventListener('keyup', releaseKey, { signal });
    window.addEventListener('blur', drop, { signal });
    const stops = [onAppStateChange(look), onBackStepsChange(look)];
    return () => {
      listening.abort();
      stops.forEach((stop) => stop());
      drop();
    };
  }, []);

  return {
    onPointerDown(event: PointerEvent) {
      const { pointerId: id } = event;
      if (own.current || event.button !== 0) return;
      if (event.pointerType === 'mouse') own.current = { id, hasTaken: false };
      else take(id, event, event.pageX);
      event.currentTarget.setPointerCapture(id);
    },
    // Only from here on is the second click of a hasty hand kept back.
    onMouseDown(event: MouseEvent) {
      if (own.current?.hasTaken === false) take(own.current.id, event, event.pageX);
    },
    onPointerMove(event: PointerEvent) {
      if (own.current?.id !== event.pointerId) return;
      // Of a mouse with several buttons down, only the last one to go up is told as such.
      if (event.buttons % 2 === 0) letGo(pressTime(event));
      else if (!isWithin(reach, event)) letGo();
      else onMove?.({ time: pressTime(event), x: event.pageX });
    },
    onPointerUp(event: PointerEvent) {
      if (own.current?.id === event.pointerId) letGo(pressTime(event));
    },
    onPointerCancel: breakOff,
    onLostPointerCapture: breakOff,
    // A long press would open it, and end there.
    onContextMenu: (event: MouseEvent) => event.preventDefault(),

    onKeyDown(event: KeyboardEvent) {
      const { key } = event;
      // While this one is down, a Mac tells of no other that goes up.
      if (event.metaKey) return dropKey();
      if (!keys.includes(key)) return;
      event.preventDefault();
      if (!own.current && !event.repeat) take(key, event);
      if (typeof own.current?.id === 'string') onMove?.({ time: pressTime(event), x: 0, key });
    },
    // Who goes on to the next button has thought better of it.
    onBlur: dropKey,
  };
};
