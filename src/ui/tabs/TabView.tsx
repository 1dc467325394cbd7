import { useEffect } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { ColorPalette } from '@/core/colors';
import { useAnimatedNumber, useNativeDriver } from '../layers/motion';
import { onOneLine } from '../onOneLine';
import { fontFamily, largestScale } from '../theme';
import { Touchable } from '../Touchable';
import { sideMargin } from './measures';

export type TabRoute = {
  key: string;
  title: string;
  /** The title in the chosen language; when it is empty, `title` is shown. */
  translatebleTitle: () => string;
  testID?: string;
  accessibilityLabel?: string;
};

export type TabViewProps = {
  routes: readonly TabRoute[];
  index: number;
  onIndexChange: (index: number) => void;
  renderScene?: (route: TabRoute) => ReactNode;
  /** Whether a swipe over the scene leads to its neighbour. */
  swipeEnabled?: boolean;
  tabWidth: number;
  tabHeight: number;
  barStyle?: StyleProp<ViewStyle>;
};

/** A row of tabs with a line under the chosen one, and the chosen scene below. */
export function TabView(props: TabViewProps) {
  const { routes, index, onIndexChange, swipeEnabled = false } = props;
  const route = routes[index];
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .enabled(swipeEnabled)
    .activeOffsetX([-20, 20])
    .failOffsetY([-20, 20])
    .onEnd(({ translationX, velocityX }) => {
      if (Math.abs(translationX) < 60 && Math.abs(velocityX) < 500) return;
      const next = index + (translationX < 0 ? 1 : -1);
      if (routes[next]) onIndexChange(next);
    });
  return (
    <>
      <TabBar {...props} />
      {route && props.renderScene && (
        <GestureDetector gesture={swipe} touchAction="pan-y">
          <View style={{ flex: 1 }}>{props.renderScene(route)}</View>
        </GestureDetector>
      )}
    </>
  );
}

/** Whoever speaks to the device says what they see: a longer name has to hold it. */
const nameAsShown = (shown: string, label: string | undefined) =>
  !label || label.toLowerCase().includes(shown.toLowerCase()) ? label : `${shown}, ${label}`;

function TabBar({ routes, index, onIndexChange, tabWidth, tabHeight, barStyle }: TabViewProps) {
  const place = useAnimatedNumber(index);
  useEffect(() => {
    Animated.timing(place, { toValue: index, duration: 200, useNativeDriver }).start();
  }, [place, index]);
  return (
    <View role="tablist" style={[styles.bar, barStyle]}>
      {routes.map((route, place) => {
        const title = route.translatebleTitle() || route.title;
        return (
          <Touchable
            key={route.key}
            accessibilityRole="tab"
            accessibilityState={{ selected: place === index }}
            accessibilityLabel={nameAsShown(title, route.accessibilityLabel)}
            testID={route.testID}
            touchLabel={route.title}
            onPress={() => onIndexChange(place)}
            style={[styles.tab, { width: tabWidth, height: tabHeight }]}
          >
            <Text
              {...onOneLine}
              maxFontSizeMultiplier={largestScale}
              style={[styles.label, place !== index && styles.inactive]}
            >
              {title}
            </Text>
          </Touchable>
        );
      })}
      <Animated.View
        style={[
          styles.indicator,
          { width: tabWidth, transform: [{ translateX: Animated.multiply(place, tabWidth) }] },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingHorizontal: sideMargin,
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.border,
  },
  tab: { alignItems: 'center', justifyContent: 'center' },
  label: {
    fontFamily: fontFamily.bentonSansMedium,
    fontSize: 14,
    lineHeight: 16,
    textAlign: 'center',
    color: ColorPalette.black,
  },
  inactive: { color: ColorPalette.grey80 },
  indicator: {
    position: 'absolute',
    left: sideMargin,
    bottom: -2,
    height: 1,
    backgroundColor: ColorPalette.black,
  },
});
