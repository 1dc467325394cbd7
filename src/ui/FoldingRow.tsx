import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Animated, Easing } from 'react-native';
import { onceAtRest } from '@/core/scrollRest';
import { useAnimatedNumber } from './layers/motion';

type FoldingRowProps = {
  children: ReactNode;
  /** Takes it out of the list. */
  onFolded: () => void;
};

/** A row that folds before it leaves its list: those below glide into their places. */
export function FoldingRow({ children, onFolded }: FoldingRowProps) {
  const height = useAnimatedNumber(0);
  const [isMeasured, setMeasured] = useState(false);
  const leave = useEffectEvent(onFolded);
  useEffect(() => {
    if (!isMeasured) return;
    const folding = Animated.timing(height, {
      toValue: 0,
      duration: 300,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: false,
    });
    // While the list is scrolled, it would pull at the finger.
    const stop = onceAtRest(() => folding.start(({ finished }) => finished && leave()));
    return () => {
      stop();
      folding.stop();
    };
  }, [isMeasured, height]);
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => {
        if (isMeasured) return;
        height.setValue(nativeEvent.layout.height);
        setMeasured(true);
      }}
      style={isMeasured && { height, overflow: 'hidden' }}
    >
      {children}
    </Animated.View>
  );
}
