import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { View } from 'react-native';
import type { WheelTurn } from './useWheel';

/** Hears the wheel, and two fingers on a trackpad, in place of the browser. */
export function useWheel(view: RefObject<View | null>, onTurn: (turn: WheelTurn) => boolean): void {
  const hear = useEffectEvent((event: WheelEvent) => {
    const box = (event.currentTarget as Element).getBoundingClientRect();
    const isTaken = onTurn({
      x: event.clientX - box.left - box.width / 2,
      y: event.clientY - box.top - box.height / 2,
      // A pinch on a trackpad comes as a wheel with the control key, in much smaller steps.
      distance: event.ctrlKey ? event.deltaY * 8 : event.deltaY,
    });
    if (isTaken) event.preventDefault();
  });
  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    // React's own listeners are passive and could not keep the browser from zooming its page.
    element?.addEventListener('wheel', hear, { passive: false });
    return () => element?.removeEventListener('wheel', hear);
  }, [view]);
}
