import type { ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { sideMargin } from './measures';
import { TabView } from './TabView';
import type { TabRoute, TabViewProps } from './TabView';

/** The height of the tab bar. */
export const HEIGHT = 48;
const filterHeight = 46;

type TabScreenLayoutProps = {
  /** One content a tab, in the order of the routes. Only that of the chosen tab is built. */
  children: ReactNode;
  routes: readonly TabRoute[];
  renderScene?: TabViewProps['renderScene'];
  tabIndex: number;
  setTabIndex: (index: number) => void;
  swipeEnabled?: boolean;
  tabBarTopPosition?: number;
  translateY?: Animated.Value | Animated.AnimatedInterpolation<number>;
  aboveTabsComponent?: ReactNode;
  underTabsComponent?: ReactNode;
  /** Lays the component under the tabs over the content, instead of into the block of the tabs. */
  absoluteUnderTabs?: boolean;
  extraElementsHeight?: number;
  filterApplied?: boolean;
};

/** A tab bar that a header may push about, over the content of the chosen tab. */
export function TabScreenLayout(props: TabScreenLayoutProps) {
  const { children, routes, tabIndex, tabBarTopPosition = 0, translateY = 0 } = props;
  const { underTabsComponent, absoluteUnderTabs = true, extraElementsHeight = 0 } = props;
  const { width } = useWindowDimensions();
  const moving = { transform: [{ translateY }] };
  const marginTop = props.filterApplied ? HEIGHT + filterHeight : HEIGHT;
  return (
    <View style={{ flex: 1 }}>
      <Animated.View
        style={[
          styles.tabArea,
          { top: tabBarTopPosition, height: HEIGHT + extraElementsHeight },
          moving,
        ]}
      >
        {props.aboveTabsComponent}
        <View style={{ height: HEIGHT, backgroundColor: ColorPalette.white }}>
          <TabView
            routes={routes}
            index={tabIndex}
            onIndexChange={props.setTabIndex}
            renderScene={props.renderScene}
            swipeEnabled={props.swipeEnabled}
            tabWidth={(width - 2 * sideMargin) / routes.length}
            tabHeight={HEIGHT}
          />
        </View>
        {!absoluteUnderTabs && underTabsComponent}
      </Animated.View>
      {absoluteUnderTabs && underTabsComponent ? (
        <Animated.View style={[styles.underTabs, { top: tabBarTopPosition + HEIGHT }, moving]}>
          {underTabsComponent}
        </Animated.View>
      ) : null}
      <View key={routes[tabIndex]?.key} style={{ flex: 1, width, marginTop }}>
        {[children].flat()[tabIndex]}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tabArea: { position: 'absolute', left: 0, right: 0, zIndex: 2 },
  // The line under the chosen tab reaches over it.
  underTabs: { position: 'absolute', left: 0, right: 0, zIndex: 1 },
});
