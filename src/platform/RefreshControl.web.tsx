import { useEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  View,
  type RefreshControlProps,
} from 'react-native';
import { Path, Svg } from './svg';
import { webWord } from './webWords';

/** Whether what scrolls inside a view is at its beginning, where a finger could pull it down. */
function useIsAtTop() {
  const view = useRef<View>(null);
  const [isAtTop, setAtTop] = useState(true);
  useEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const look = ({ target }: Event) => {
      const { parentElement, scrollTop } = target as Element;
      if (parentElement === element) setAtTop(scrollTop < 24);
    };
    element.addEventListener('scroll', look, { capture: true, passive: true });
    return () => element.removeEventListener('scroll', look, { capture: true });
  }, []);
  return { view, isAtTop };
}

/** Beside a margin of 16. */
export const refreshButtonRoom = 36;

/** The scroll view hands itself over as the child, and its own style as the style. */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  progressViewOffset = 0,
  style,
  children,
}: RefreshControlProps) {
  const { view, isAtTop } = useIsAtTop();
  return (
    <View ref={view} style={style}>
      {onRefresh && enabled && isAtTop ? (
        <Pressable
          role="button"
          aria-label={webWord('refresh')}
          aria-busy={refreshing}
          disabled={refreshing}
          onPress={onRefresh}
          style={[styles.button, { top: progressViewOffset + 12 }]}
        >
          {refreshing ? (
            <ActivityIndicator size="small" color="#1a1a1a" aria-hidden />
          ) : (
            <Svg width={18} height={18} viewBox="0 0 24 24" fill="none">
              <Path
                d="M20 12a8 8 0 1 1-2.6-5.9M20 3v4.5h-4.5"
                stroke="#1a1a1a"
                strokeWidth={2}
                strokeLinecap="round"
                strokeLinejoin="round"
              />
            </Svg>
          )}
        </Pressable>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // The keyboard comes to it before the list.
  button: {
    position: 'absolute',
    zIndex: 1,
    right: 12,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.2)',
  },
});
