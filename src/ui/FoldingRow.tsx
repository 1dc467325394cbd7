import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Animated, Easing } from 'react-native';
import { onceAtRest } from '@/core/scrollRest';
import { useAnimatedNumber } from './layers/motion';

type FoldingRowProps = {
  children: ReactNode;
  /** The key of the item, once it is to leave its list. */
  leaving: string | undefined;
  /** Takes it out of the list. */
  onFolded: () => void;
};

/** A row of a list that folds before it leaves: those below glide into their places. */
export function FoldingRow({ children, leaving, onFolded }: FoldingRowProps) {
  const fullHeight = useRef(0);
  const height = useAnimatedNumber(0);
  // Lists use their rows again for other items.
  const [folding, setFolding] = useState<string>();
  const isFolding = leaving !== undefined && folding === leaving;
  const leave = useEffectEvent(onFolded);
  useEffect(() => {
    if (leaving === undefined) return;
    // While the list is scrolled, it would pull at the finger.
    const stop = onceAtRest(() => {
      height.setValue(fullHeight.current);
      setFolding(leaving);
      const easing = Easing.inOut(Easing.ease);
      Animated.timing(height, {
        toValue: 0,
        duration: 300,
        easing,
        useNativeDriver: false,
      }).start(({ finished }) => finished && leave());
    });
    return () => {
      stop();
      height.stopAnimation();
    };
  }, [leaving, height]);
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => {
        if (!isFolding) fullHeight.current = nativeEvent.layout.height;
      }}
      style={isFolding && { height, overflow: 'hidden' }}
    >
      {children}
    </Animated.View>
  );
}
