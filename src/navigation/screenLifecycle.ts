import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { Animated, useWindowDimensions } from 'react-native';
import { observable, type Observable } from '@/core/stores/observable';
import { onBack } from '@/platform/backChain';
import { getOrientation, onOrientationChange, type Orientation } from '@/platform/orientation';
import { useAnimatedNumber, useNativeDriver } from '@/ui/layers/motion';
import { useComponentId } from './engine/componentId';
import { drawnState } from './engine/engine';
import { topBarButtonPressed } from './engine/events';
import { isInFlow, visibleId } from './engine/routes';

/** The component that came into view last, and the one that went out of view last. */
export const lastAppearedComponentId = observable('');
export const lastDisappearedComponentId = observable('');

export { useComponentId };

/** Whether a screen is in view. For its own one, a component asks `useIsInView`. */
export function useAppeared(componentId?: string): boolean {
  const own = useComponentId();
  const read = () => visibleId(drawnState.get()) === (componentId ?? own);
  return useSyncExternalStore(drawnState.subscribe, read, read);
}

/**
 * Whether the client is still about what has led them to the caller's screen, there or on pages that
 * were opened from it. Once a link or a notification covers it, the screen is to be silent.
 */
export function useIsInFlow(): boolean {
  const own = useComponentId();
  const read = () => isInFlow(drawnState.get(), own);
  return useSyncExternalStore(drawnState.subscribe, read, read);
}

/** The time of the latest event that named the watched component; none before there was one. */
function useEventTime(source: Observable<string>, componentId?: string): number | undefined {
  const own = useComponentId();
  const watched = componentId ?? own;
  const [time, setTime] = useState(() => (source.get() === watched ? Date.now() : undefined));
  useEffect(
    () => source.subscribe((latest) => (latest === watched ? setTime(Date.now()) : undefined)),
    [source, watched],
  );
  return time;
}

/** When the screen came into view: a new time means that it has come again. */
export const useDidAppearEvent = (componentId?: string) =>
  useEventTime(lastAppearedComponentId, componentId);

export const useDidDisappearEvent = (componentId?: string) =>
  useEventTime(lastDisappearedComponentId, componentId);

/** An opacity that rises once, when the caller is first drawn. */
export function useFadeAnimation(): Animated.Value {
  const opacity = useAnimatedNumber(0);
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 300, useNativeDriver }).start();
  }, [opacity]);
  return opacity;
}

/** How the device is held, and the size of the window. */
export function useOrientation(): { orientation: Orientation; width: number; height: number } {
  const { width, height } = useWindowDimensions();
  const orientation = useSyncExternalStore(onOrientationChange, getOrientation, getOrientation);
  return { orientation, width, height };
}

/** Hears the buttons of the top bar over the caller's screen, by their ids. */
export function useTopBarButtons(handler: (buttonId: string) => void): void {
  const own = useComponentId();
  const hear = useEffectEvent((event: { buttonId: string; componentId: string }) => {
    if (event.componentId === own) handler(event.buttonId);
  });
  useEffect(() => topBarButtonPressed.subscribe(hear), []);
}

/**
 * Asks the caller's screen first when the client goes back, whichever way; true means that it has
 * taken the step. A screen that others cover is not asked.
 */
export function useBackHandler(handler: () => boolean): void {
  const own = useComponentId();
  const ask = useEffectEvent(() => visibleId(drawnState.get()) === own && handler());
  useEffect(() => onBack(() => ask()), []);
}
