import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IsShimmering } from './ShimmerBox';

type PlaceholderContainerProps = {
  loading?: boolean;
  placeholder: ReactNode;
  needsHeight?: boolean;
  /** Draws content and placeholder one over the other. */
  debug?: boolean;
  children?: ReactNode;
};

/** Shows the placeholder while loading. The children stay mounted beneath it and load on. */
export function PlaceholderContainer(props: PlaceholderContainerProps) {
  const { loading = false, placeholder, needsHeight = false, debug = false, children } = props;
  const stateOf = (isOn: boolean) => [
    styles.view,
    isOn ? styles.on : styles.off,
    needsHeight && styles.high,
    debug && styles.seen,
  ];
  return (
    <View style={styles.row}>
      <View style={stateOf(!loading)} {...(loading && unreachable)}>
        {children}
      </View>
      <View style={stateOf(loading)} {...unreachable}>
        <IsShimmering value={loading || debug}>{placeholder}</IsShimmering>
      </View>
    </View>
  );
}

const unreachable = {
  pointerEvents: 'none',
  'aria-hidden': true,
  importantForAccessibility: 'no-hide-descendants',
} as const;

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  view: { flex: 1 },
  on: { zIndex: 2 },
  // Not quite invisible: a view that cannot be seen at all may neither be laid out nor load.
  off: { position: 'absolute', width: '100%', overflow: 'hidden', zIndex: 0, opacity: 0.000001 },
  high: { height: '100%' },
  seen: { opacity: 0.5 },
});
