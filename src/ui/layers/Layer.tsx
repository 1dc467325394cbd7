import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, Easing, useWindowDimensions } from 'react-native';
import { addBackLayer } from '@/platform/backChain';
import { surfaceChanged } from '@/platform/secondPress';
import { LayerWindow } from './LayerWindow';
import { useAnimatedNumber, useNativeDriver } from './motion';
import { useIsInView } from './pageInView';
import { useBackStep } from './useBackStep';

export type LayerProps = {
  visible: boolean;
  /** Asked by a step back: the device's button, the browser's, or the Escape key. */
  onRequestClose?: () => void;
  /** Called once the layer has left the screen. */
  onDismiss?: () => void;
  /** How the layer comes and goes. */
  animationType?: 'none' | 'slide' | 'fade';
  /** What a screen reader calls it. */
  label?: string;
  children: ReactNode;
};

const durations = { none: 0, slide: 300, fade: 300 };

/**
 * The one base of everything that opens over a screen. It stays drawn until it has left. What a late
 * answer opens over a screen that others cover waits until the client is back there.
 */
export function Layer(props: LayerProps) {
  const { animationType = 'none', label, children } = props;
  const isInView = useIsInView();
  const [isDrawn, setDrawn] = useState(props.visible && isInView);
  const visible = props.visible && (isInView || isDrawn);
  if (visible && !isDrawn) setDrawn(true);

  const presence = useAnimatedNumber(0);
  const left = useEffectEvent(() => {
    setDrawn(false);
    props.onDismiss?.();
  });
  const duration = durations[animationType];
  const move = useEffectEvent(() => {
    const due = performance.now() + duration;
    Animated.timing(presence, {
      toValue: visible ? 1 : 0,
      duration,
      easing: Easing.ease,
      useNativeDriver,
    }).start(({ finished }) => {
      // A device that stood still meanwhile has shown little of the way.
      if (performance.now() - due > 100) surfaceChanged();
      if (finished && !visible) left();
    });
  });

  // Before anybody can press it.
  useLayoutEffect(() => {
    if (isDrawn) surfaceChanged();
  }, [isDrawn, visible]);
  useEffect(() => {
    if (isDrawn) move();
  }, [isDrawn, visible]);
  useBackStep(visible, () => props.onRequestClose?.(), addBackLayer);

  const { height } = useWindowDimensions();
  if (!isDrawn) return null;
  const style = {
    none: undefined,
    fade: { opacity: presence },
    slide: {
      transform: [
        { translateY: presence.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) },
      ],
    },
  }[animationType];
  return (
    <LayerWindow label={label} isLeaving={!visible}>
      <Animated.View style={[{ flex: 1 }, style]} pointerEvents={visible ? 'auto' : 'none'}>
        {children}
      </Animated.View>
    </LayerWindow>
  );
}
