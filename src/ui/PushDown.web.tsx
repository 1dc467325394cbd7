import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { moveElement } from './moveElement';
import type { PushDownProps } from './PushDown';

/** Moved by the browser itself: the toolkit would draw the whole list anew for every frame. */
export function PushDown({ children, count, height }: PushDownProps) {
  const list = useRef<View>(null);
  const push = useEffectEvent(() =>
    moveElement(
      list.current as unknown as HTMLElement,
      [{ transform: `translateY(${-height}px)` }, { transform: 'none' }],
      { duration: 250, easing: 'ease-out' },
    ),
  );
  useLayoutEffect(() => {
    const motion = push();
    return () => motion.cancel();
  }, [count]);
  return <View ref={list}>{children}</View>;
}
