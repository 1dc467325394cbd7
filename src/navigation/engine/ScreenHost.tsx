import { useNavigation, useNavigationState } from '@react-navigation/native';
import { useEffect, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack, onBackLayersChange, openBackLayers } from '@/platform/backChain';
import { color } from '@/ui/theme';
import { ComponentIdContext } from './componentId';
import { coveredStyle, useReturningFocus } from './covered';
import { getFrontId } from './engine';
import { drawRegistered } from './registry';
import { TopBar } from './TopBar';
import { useScreenOptions, useShownComponent } from './useComponents';

/** One screen under its bar, whichever component was opened. */
export function ScreenHost({ route: { key: id } }: { route: { key: string } }) {
  const shown = useShownComponent(id);
  const { topBar, layout, popGesture, modalPresentationStyle } = useScreenOptions(id);
  const isFirst = useNavigationState((state) => state.routes[0]?.key === id);
  const isCovered = useNavigationState((state) => state.routes[state.index]?.key !== id);
  const hasOpenLayer = useSyncExternalStore(onBackLayersChange, openBackLayers) > 0;
  const insets = useSafeAreaInsets();

  // A swipe would take the screen away from under an open sheet.
  const navigation = useNavigation();
  const gestureEnabled = popGesture !== false && !hasOpenLayer;
  useEffect(() => navigation.setOptions({ gestureEnabled }), [navigation, gestureEnabled]);

  const view = useRef<View>(null);
  useReturningFocus(view, isCovered);

  if (!shown) return null;

  // A second press while the screen goes was not meant for the one beneath.
  const back = () => getFrontId() === id && goBack();

  const hasBar = topBar?.visible !== false;
  const isSeeThrough = modalPresentationStyle === 'overCurrentContext';
  const backgroundColor =
    layout?.componentBackgroundColor ??
    layout?.backgroundColor ??
    (isSeeThrough ? color.transparent : color.white);
  return (
    <ComponentIdContext.Provider value={id}>
      <View ref={view} style={[styles.screen, { backgroundColor }, isCovered && coveredStyle]}>
        {hasBar ? (
          <TopBar options={topBar ?? {}} componentId={id} onBack={isFirst ? undefined : back} />
        ) : null}
        <View style={styles.screen}>
          <SafeAreaInsetsContext.Provider value={hasBar ? { ...insets, top: 0 } : insets}>
            {drawRegistered(shown.name, { ...shown.passProps, componentId: id })}
          </SafeAreaInsetsContext.Provider>
        </View>
      </View>
    </ComponentIdContext.Provider>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
