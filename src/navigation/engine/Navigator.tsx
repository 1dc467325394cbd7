import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { DefaultTheme, NavigationContainer, useNavigationState } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useObservable } from '@/core/stores/observable';
import { listenToBackButton } from '@/platform/backButton';
import { countBackSteps, onBack, onBackStepsChange } from '@/platform/backChain';
import { nameWindow } from '@/platform/windowName';
import { lockPortrait, unlock } from '@/platform/orientation';
import { PressGuard } from '@/platform/PressGuard';
import { StatusBar, statusBarOfScreens } from '@/platform/StatusBar';
import { keepFocus } from '@/ui/keepFocus';
import { followHistory } from './browserHistory';
import { coveredStyle, keepCovered, usePageFocus } from './covered';
import {
  container,
  containerIsReady,
  drawnState,
  getStepsBack,
  stateWasDrawn,
  stepBack,
} from './engine';
import { LayerFrame } from './LayerFrame';
import { Overlays } from './Overlays';
import {
  isOpen,
  type ModalPresentation,
  type RootRoute,
  type RootState,
  type StackState,
} from './rootState';
import { visibleId } from './routes';
import { ScreenHost } from './ScreenHost';
import { TabBar, tabBarPosition } from './TabBar';
import { bottomTabs } from './tabs';
import { useScreenOptions } from './useComponents';

const Root = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const Stack = createNativeStackNavigator();

// Each screen paints its own background: a navigator that painted one would turn see-through modals grey.
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };

const withoutHeader = { headerShown: false } as const;

/** Since iOS 26 a pull anywhere would step back: also the one that places a quick bid. */
const backFromEdge = { fullScreenGestureEnabled: false } as const;

const ScreenStack = () => (
  <Stack.Navigator screenOptions={{ ...withoutHeader, ...keepCovered, ...backFromEdge }}>
    <Stack.Screen name="Screen" component={ScreenHost} />
  </Stack.Navigator>
);

const Empty = () => null;

type StackParams = { presentation: ModalPresentation };

/** An opaque modal is a card that comes from below: iOS has left modals of its own black at times. */
const presentations = {
  root: { animation: 'fade', animationDuration: 200 },
  card: { presentation: 'card', animation: 'slide_from_bottom', gestureEnabled: false },
  transparentModal: { presentation: 'transparentModal', animation: 'fade', gestureEnabled: false },
  fullScreenModal: {
    presentation: 'fullScreenModal',
    animation: 'slide_from_bottom',
    gestureEnabled: false,
  },
} satisfies Record<ModalPresentation, NativeStackNavigationOptions>;

const isOpaque = (route: RootRoute) =>
  route.name !== 'Stack' || route.params.presentation !== 'transparentModal';

function Layer({ routeKey, children }: { routeKey: string; children: ReactNode }) {
  const drawn = useNavigationState((state) => state as unknown as RootState);
  const place = drawn.routes.findIndex((route) => route.key === routeKey);
  const route = drawn.routes[place];
  const first = route?.name === 'Stack' ? route.state.routes.find(isOpen)?.key : undefined;
  // A modal keeps its name, whatever is pushed on it; the root goes by the page in sight.
  const front = visibleId(useObservable(drawnState));
  const { topBar, label } = useScreenOptions(place > 0 ? first : front);
  return (
    <LayerFrame
      isModal={place > 0}
      isInFront={place === drawn.index}
      isCovered={drawn.routes.slice(place + 1).some(isOpaque)}
      label={label ?? topBar?.title?.text}
    >
      {children}
    </LayerFrame>
  );
}

type TabProps = { routeKey: string; children: ReactNode };

/** Browsers would lead the keyboard through tabs that merely lie beneath the selected one. */
function Tab({ routeKey, children }: TabProps) {
  const isSelected = useNavigationState(({ routes, index }) => routes[index]?.key === routeKey);
  const view = useRef<View>(null);
  usePageFocus(view, !isSelected, true);
  return (
    <View ref={view} style={[styles.tab, !isSelected && coveredStyle]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ tab: { flex: 1 } });

/** The bar stays as long as the screen in front of the selected tab wants it. */
function BottomTabs() {
  const tabs = useObservable(bottomTabs);
  return (
    <Tabs.Navigator
      screenOptions={{ ...withoutHeader, tabBarPosition }}
      screenLayout={({ children, route }) => <Tab routeKey={route.key}>{children}</Tab>}
      backBehavior="none"
      tabBar={({ state }) => {
        const route = state.routes[state.index] as { name: string; state?: StackState } | undefined;
        const front = route?.state?.routes[route.state.index]?.key;
        return <BarOfScreen id={front} selected={Number(route?.name)} />;
      }}
    >
      {tabs.map(({ tab }) => (
        <Tabs.Screen key={tab} name={String(tab)} component={ScreenStack} />
      ))}
    </Tabs.Navigator>
  );
}

function BarOfScreen({ id, selected }: { id?: string; selected: number }) {
  const { bottomTabs: bar } = useScreenOptions(id);
  return bar?.visible === false ? null : <TabBar selected={selected} />;
}

/** The system's bar, as the screen in front asks. */
function useStatusBar() {
  const { statusBar } = useScreenOptions(visibleId(useObservable(drawnState)));
  return {
    style: statusBar?.style ?? 'dark',
    hidden: statusBar?.visible === false,
    animated: statusBar?.animate,
  };
}

function RootStack() {
  const statusBar = statusBarOfScreens(useStatusBar());
  return (
    <Root.Navigator
      screenOptions={{ ...withoutHeader, ...statusBar }}
      screenLayout={({ children, route }) => <Layer routeKey={route.key}>{children}</Layer>}
    >
      <Root.Screen name="Empty" component={Empty} />
      <Root.Screen
        name="Tabs"
        component={BottomTabs}
        options={{ ...presentations.root, ...keepCovered }}
      />
      <Root.Screen
        name="Stack"
        component={ScreenStack}
        options={({ route }) => ({
          ...presentations[(route.params as StackParams).presentation],
          ...keepCovered,
        })}
      />
    </Root.Navigator>
  );
}

/** The system's bar, the ways to hold the device and the window's name, as the screen in front asks. */
function Surroundings() {
  const front = visibleId(useObservable(drawnState));
  const { layout, topBar, label } = useScreenOptions(front);
  const name = label ?? topBar?.title?.text;
  useEffect(() => nameWindow(name), [name, front]);
  const isFree = layout?.orientation?.includes('landscape') ?? true;
  useEffect(() => (isFree ? unlock() : lockPortrait()), [isFree]);
  return <StatusBar {...useStatusBar()} />;
}

export function Navigator() {
  useEffect(() => {
    // After the library's own listener, so that this one is asked first.
    const history = followHistory(() => getStepsBack() + countBackSteps());
    const ends = [
      onBack(stepBack),
      listenToBackButton(),
      drawnState.subscribe(history.changed),
      onBackStepsChange(history.changed),
      history.end,
      keepFocus(),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, []);

  return (
    <PressGuard>
      <NavigationContainer
        ref={container}
        theme={theme}
        documentTitle={{ enabled: false }}
        onReady={containerIsReady}
        onStateChange={stateWasDrawn}
      >
        <RootStack />
      </NavigationContainer>
      <Overlays />
      <Surroundings />
    </PressGuard>
  );
}
