import type { ReactNode } from 'react';
import { Animated, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { isAndroid } from '@/core/devices';
import { StringConstants } from '@/localisation/stringConstants';
import { SearchInput } from '../fields/SearchInput';
import { face, fontFamily, largestScale } from '../theme';
import { EditButton } from './EditButton';
import type { EditButtonProps } from './EditButton';
import { FULL_HEADER, getTabWidth, HEADER_HEIGHT } from './measures';
import { TabView } from './TabView';
import type { TabRoute } from './TabView';

type Moving = Animated.Value | Animated.AnimatedInterpolation<number>;

type TabScreenHeaderProps = EditButtonProps & {
  translateY?: Moving;
  textOpacity?: Moving;
  screenIndex: number;
  setScreenIndex: (index: number) => void;
  title?: string;
  headerStyle?: StyleProp<ViewStyle>;
  routes: readonly TabRoute[];
  /** The content of each tab, by its route's key. */
  scenes?: Record<string, ReactNode>;
  /** Shows a search bar in place of the title. */
  isManageInterestsPage?: boolean;
  value?: string;
  setValue?: (text: string) => void;
  headerHeight?: Moving;
  extraContent?: ReactNode;
};

const SEARCHBAR_HEIGHT = 48;
const TAB_BAR_HEIGHT = 64;

/** A title or a search bar over a row of tabs, which slides away as the list beneath is scrolled. */
export function TabScreenHeader(props: TabScreenHeaderProps) {
  const { isManageInterestsPage, routes, scenes, screenIndex, authState } = props;
  const { width } = useWindowDimensions();
  const shift = (isManageInterestsPage ? props.headerHeight : props.translateY) ?? 0;
  return (
    <Animated.View
      testID="TabScreenHeader"
      style={[
        isManageInterestsPage ? styles.searching : styles.titled,
        { transform: [{ translateY: shift }] },
      ]}
    >
      {isManageInterestsPage ? <SearchBar {...props} /> : <Title {...props} />}
      {props.extraContent}
      {authState === 'unauthenticated' ? (
        <View style={styles.noTabs} />
      ) : (
        <TabView
          routes={routes}
          index={screenIndex}
          onIndexChange={props.setScreenIndex}
          renderScene={scenes && ((route) => scenes[route.key])}
          swipeEnabled
          tabWidth={getTabWidth(width)}
          tabHeight={54}
          barStyle={[styles.tabs, isManageInterestsPage && styles.underSearch]}
        />
      )}
    </Animated.View>
  );
}

const SearchBar = ({ value, setValue }: TabScreenHeaderProps) => (
  <View style={styles.searchBar}>
    <SearchInput
      value={value}
      placeholder={StringConstants.searchbarPlaceholder()}
      returnKeyType="search"
      underlineColorAndroid="transparent"
      onChangeText={setValue}
      onCancel={() => setValue?.('')}
      onClear={() => setValue?.('')}
    />
  </View>
);

const Title = ({ title, textOpacity, headerStyle, ...button }: TabScreenHeaderProps) => (
  <View style={[styles.titleBox, headerStyle]}>
    <Animated.View style={[styles.titleRow, { opacity: textOpacity, paddingTop: title ? 40 : 0 }]}>
      {title ? (
        <Text maxFontSizeMultiplier={largestScale} style={styles.title}>
          {title}
        </Text>
      ) : null}
      <EditButton {...button} />
    </Animated.View>
  </View>
);

const styles = StyleSheet.create({
  titled: { height: isAndroid ? FULL_HEADER - 3 : FULL_HEADER },
  searching: { height: TAB_BAR_HEIGHT + SEARCHBAR_HEIGHT },
  searchBar: {
    height: SEARCHBAR_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: ColorPalette.white,
  },
  titleBox: {
    height: HEADER_HEIGHT,
    paddingHorizontal: 24,
    alignItems: 'flex-start',
    justifyContent: 'center',
    backgroundColor: ColorPalette.white96,
  },
  titleRow: {
    flex: 1,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: {
    ...face(fontFamily.bentonSansBold),
    fontSize: 24,
    lineHeight: 28,
    color: ColorPalette.black,
  },
  tabs: { backgroundColor: ColorPalette.white96 },
  underSearch: { paddingTop: 16, backgroundColor: ColorPalette.white },
  noTabs: { height: 46, backgroundColor: ColorPalette.white },
});
