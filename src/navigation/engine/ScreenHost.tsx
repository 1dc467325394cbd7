import { useNavigation, useNavigationState } from '@react-navigation/native';
import { useEffect, useRef, useSyncExternalStore, type ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View, type ViewProps } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { isAndroid } from '@/core/devices';
import { countBackSteps, goBack, onBackStepsChange } from '@/platform/backChain';
import { PageInView } from '@/ui/layers/pageInView';
import { color } from '@/ui/theme';
import { useAppeared } from '../screenLifecycle';
import { ComponentIdContext } from './componentId';
import { coveredStyle, usePageFocus, usePageName } from './covered';
import { getFrontId } from './engine';
import { drawRegistered } from './registry';
import type { ScreenRoute } from './rootState';
import { TopBar } from './TopBar';
import { useScreenOptions, useShownComponent } from './useComponents';

/** Android lays its keyboard over the app. On iOS, those who write near the foot make room themselves. */
const AboveKeyboard = (props: ViewProps) =>
  isAndroid ? <KeyboardAvoidingView behavior="padding" {...props} /> : <View {...props} />;

/** A component of its own, so that the screen isn't drawn anew whenever another one covers it. */
const InPage = ({ id, children }: { id: string; children: ReactNode }) => (
  <ComponentIdContext.Provider value={id}>
    <PageInView value={useAppeared(id)}>{children}</PageInView>
  </ComponentIdContext.Provider>
);

/** One screen under its bar, whichever component was opened. */
export function ScreenHost({ route: { key: id, params } }: { route: ScreenRoute }) {
  const shown = useShownComponent(id);
  const options = useScreenOptions(id);
  const { topBar, label, bottomTabs, layout, popGesture, modalPresentationStyle } = options;
  const isFirst = useNavigationState((state) => state.routes[0]?.key === id);
  const isCovered = useNavigationState((state) => state.routes[state.index]?.key !== id);
  const hasOwnSteps = useSyncExternalStore(onBackStepsChange, countBackSteps) > 0;
  const insets = useSafeAreaInsets();

  // A swipe would take the screen away from under an open sheet.
  const navigation = useNavigation();
  const gestureEnabled = popGesture !== false && !hasOwnSteps;
  useEffect(() => navigation.setOptions({ gestureEnabled }), [navigation, gestureEnabled]);

  const view = useRef<View>(null);
  usePageFocus(view, isCovered, isFirst);
  usePageName(view, label ?? topBar?.title?.text);

  if (!shown || params?.isClosed) return null;

  // A second press while the screen goes was not meant for the one beneath.
  const back = () => getFrontId() === id && goBack();

  const hasBar = topBar?.visible !== false;
  const isSeeThrough = modalPresentationStyle === 'overCurrentContext';
  const backgroundColor =
    layout?.componentBackgroundColor ??
    layout?.backgroundColor ??
    (isSeeThrough ? color.transparent : color.white);

  // Android's own buttons lie over the app, too: where no tab bar holds them, the screen ends above.
  const hasTabBar =
    navigation.getParent()?.getState().type === 'tab' && bottomTabs?.visible !== false;
  const paddingBottom = isAndroid && !hasTabBar && !isSeeThrough ? insets.bottom : 0;
  const left = { ...insets, top: hasBar ? 0 : insets.top, bottom: insets.bottom - paddingBottom };
  return (
    <InPage id={id}>
      <View
        ref={view}
        style={[styles.screen, { backgroundColor, paddingBottom }, isCovered && coveredStyle]}
      >
        {hasBar ? (
          <TopBar options={topBar ?? {}} componentId={id} onBack={isFirst ? undefined : back} />
        ) : null}
        <AboveKeyboard style={styles.screen}>
          <SafeAreaInsetsContext.Provider value={left}>
            {drawRegistered(shown.name, { ...shown.passProps, componentId: id })}
          </SafeAreaInsetsContext.Provider>
        </AboveKeyboard>
      </View>
    </InPage>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
