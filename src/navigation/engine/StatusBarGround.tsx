import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useComponentId } from './componentId';
import { useScreenOptions } from './useComponents';

/**
 * The colour behind the system's status bar. Phones draw the app up to the edge and leave this to
 * it; where nothing lies under the bar, nothing is drawn.
 */
export function StatusBarGround() {
  const { top: height } = useSafeAreaInsets();
  const { statusBar } = useScreenOptions(useComponentId());
  const backgroundColor = statusBar?.backgroundColor;
  if (height === 0 || !backgroundColor || statusBar.visible === false) return null;
  return <View pointerEvents="none" style={[styles.ground, { height, backgroundColor }]} />;
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
});
