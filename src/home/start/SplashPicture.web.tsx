import { useLayoutEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export function seenBefore(): number {
  const now = performance.now();
  return now - (performance.getEntriesByType('paint')[0]?.startTime ?? now);
}

/** The page draws it, over the app and since before there was one: see `public/index.html`. */
export function SplashPicture({ children }: { children?: ReactNode }) {
  const state = children ? 'failed' : 'waiting';
  useLayoutEffect(() => {
    document.body.dataset.splash = state;
    return () => {
      delete document.body.dataset.splash;
    };
  }, [state]);
  return <View style={styles.below}>{children}</View>;
}

const styles = StyleSheet.create({
  below: { height: 87, marginTop: 42, alignItems: 'center' },
});
