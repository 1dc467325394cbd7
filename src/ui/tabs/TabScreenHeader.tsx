import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { SearchInput } from '../fields/SearchInput';
import { getTabWidth } from './measures';
import { TabRow, type TabRoute } from './TabRow';

type TabScreenHeaderProps = {
  routes: readonly TabRoute[];
  screenIndex: number;
  setScreenIndex: (index: number) => void;
  /** Visitors have no tabs. */
  authState?: string;
  value: string;
  setValue: (text: string) => void;
  headerHeight: Animated.AnimatedInterpolation<number>;
};

const searchBarHeight = 48;
const tabBarHeight = 64;

/** A search bar over a row of tabs, which slides away as the list beneath is scrolled. */
export function TabScreenHeader(props: TabScreenHeaderProps) {
  const { routes, screenIndex, setScreenIndex, value, setValue, headerHeight } = props;
  const { width } = useWindowDimensions();
  return (
    <Animated.View
      testID="TabScreenHeader"
      style={[styles.header, { transform: [{ translateY: headerHeight }] }]}
    >
      <View style={styles.searchBar}>
        <SearchInput
          value={value}
          placeholder={StringConstants.searchbarPlaceholder()}
          returnKeyType="search"
          underlineColorAndroid="transparent"
          onChangeText={setValue}
          onCancel={() => setValue('')}
          onClear={() => setValue('')}
        />
      </View>
      {props.authState === 'unauthenticated' ? (
        <View style={styles.noTabs} />
      ) : (
        <TabRow
          routes={routes}
          index={screenIndex}
          onIndexChange={setScreenIndex}
          tabWidth={getTabWidth(width)}
          tabHeight={54}
          style={styles.tabs}
        />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  header: { height: tabBarHeight + searchBarHeight },
  searchBar: {
    height: searchBarHeight,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: ColorPalette.white,
  },
  tabs: { paddingTop: 16, backgroundColor: ColorPalette.white },
  noTabs: { height: 46, backgroundColor: ColorPalette.white },
});
