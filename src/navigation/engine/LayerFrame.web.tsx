import { useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { nameByHeading } from '@/ui/layers/nameByHeading';
import { noteFocus } from '@/ui/layers/returnFocus';
import { coveredStyle } from './covered';
import type { LayerFrameProps } from './LayerFrame';

/**
 * A modal is a dialog: it takes the focus and gives it back. What lies beneath is inert, so the
 * Tab key and screen readers stay inside.
 */
export function LayerFrame(props: LayerFrameProps) {
  const { children, isModal, isInFront, isCovered, label } = props;
  const frame = useRef<View>(null);

  useEffect(() => {
    const element = frame.current as unknown as HTMLElement;
    element.inert = !isInFront;
  }, [isInFront]);

  useLayoutEffect(() => nameByHeading(frame.current as unknown as HTMLElement, label), [label]);

  useEffect(() => {
    if (!isModal) return undefined;
    const returnFocus = noteFocus();
    const element = frame.current as unknown as HTMLElement;
    if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
    // Only once the layer beneath can take it again.
    return () => void setTimeout(returnFocus);
  }, [isModal]);

  return (
    <View
      ref={frame}
      style={[styles.frame, isCovered && coveredStyle]}
      role={isModal ? 'dialog' : 'main'}
      aria-modal={isModal || undefined}
      tabIndex={isModal ? -1 : undefined}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, outlineWidth: 0 } });
