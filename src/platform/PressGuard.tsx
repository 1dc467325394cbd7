import type { ReactNode } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { pressTime } from './pressTime';
import { isSecondPress } from './secondPress';

let isKept = false;

/** Whether the latest press was kept back: gestures that the system recognises are told of it all the same. */
export const wasKeptBack = (): boolean => isKept;

function takesPress(event: GestureResponderEvent): boolean {
  const { pageX: x, pageY: y } = event.nativeEvent;
  isKept = isSecondPress({ by: 'finger', x, y, time: pressTime(event) });
  return isKept;
}

/**
 * Keeps the second tap of a hasty hand from pressing what the first has opened, in everything that it
 * holds: such a press it takes itself. Lists can still be scrolled by it.
 */
export const PressGuard = ({ children }: { children: ReactNode }): ReactNode => (
  <View style={styles.all} onStartShouldSetResponderCapture={takesPress}>
    {children}
  </View>
);

const styles = StyleSheet.create({ all: { flex: 1 } });
