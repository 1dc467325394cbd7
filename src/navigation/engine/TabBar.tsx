import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useObservable } from '@/core/stores/observable';
import { TAB_NAME } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { surfaceStayed } from '@/platform/secondPress';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { scrollToTop } from '../scrollReference';
import { BarIcon } from './BarButtons';
import { getFrontId, selectTab } from './engine';
import { bottomTabPressed } from './events';
import { bottomTabs } from './tabs';

export const tabBarHeight = 50;

/** In a browser the tabs stand first, so that the keyboard need not pass a whole page to reach them. */
const standsFirst = Platform.OS === 'web';
export const tabBarPosition = standsFirst ? 'top' : 'bottom';
const drawnLast = standsFirst && ({ order: 1 } as ViewStyle);

const labels: Record<number, () => string> = {
  [TAB_NAME.HOME]: textsOf('Navigation_Screens').home_string,
  [TAB_NAME.AUCTIONS]: StringConstants.auctions,
  [TAB_NAME.SEARCH]: StringConstants.searchbarPlaceholder,
  [TAB_NAME.FAVORITES]: StringConstants.collectionsTitle,
};

/** Pictures without titles; screen readers hear the names. */
export function TabBar({ selected }: { selected: number }) {
  const insets = useSafeAreaInsets();
  const tabs = useObservable(bottomTabs);
  return (
    <View role="tablist" style={[styles.bar, drawnLast, { paddingBottom: insets.bottom }]}>
      {tabs.map(({ tab, icon, selectedIcon }) => {
        const isSelected = tab === selected;
        return (
          <Touchable
            key={tab}
            role="tab"
            aria-selected={isSelected}
            accessibilityLabel={labels[tab]?.()}
            style={styles.tab}
            testID={`tab-${tab}`}
            onPress={() => {
              bottomTabPressed.emit({ tab });
              if (isSelected) return scrollToTop(getFrontId() ?? '');
              void selectTab(tab).then(surfaceStayed);
              // Nor is the next tab to wait for the page of this one.
              surfaceStayed();
            }}
          >
            <BarIcon
              source={(isSelected && selectedIcon) || icon}
              tint={isSelected ? color.white : color.grey80}
              size={26}
            />
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: color.black },
  tab: { flex: 1, height: tabBarHeight, alignItems: 'center', justifyContent: 'center' },
});
