import { Animated, ScrollView, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { useScrollReference } from '@/navigation/scrollReference';
import { useHeroHeight } from '../homeTabs';

type BrowsePageProps = {
  screenId: string;
  /** Takes the page's scroll offset, which the header of home follows. */
  scroll: Animated.Value;
};

/** What the house wants to show. */
export function BrowsePage({ screenId, scroll }: BrowsePageProps) {
  const view = useScrollReference(screenId);
  return (
    <ScrollView
      ref={view}
      testID="browseTestId"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => scroll.setValue(nativeEvent.contentOffset.y)}
    >
      <View style={{ height: useHeroHeight(), backgroundColor: ColorPalette.black80 }} />
    </ScrollView>
  );
}
