import { useState } from 'react';
import type { ComponentType } from 'react';
import { Animated, useWindowDimensions, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { CollapsingScreenHeader, useHeaderTranslateY } from '@/ui/tabs/CollapsingScreenHeader';
import { TabScreenHeader } from '@/ui/tabs/TabScreenHeader';
import { TabScreenLayout } from '@/ui/tabs/TabScreenLayout';
import { useTabAnimation } from '@/ui/tabs/useTabAnimation';
import { BodyRegular15 } from '@/ui/typography';

const routes = ['Objects', 'Auctions', 'Following'].map((title) => ({
  key: title,
  title,
  translatebleTitle: () => title,
}));

function List({ title, scroll }: { title: string; scroll: Animated.Value }) {
  return (
    <Animated.ScrollView
      style={{ flex: 1 }}
      contentContainerStyle={{ paddingTop: 90 }}
      scrollEventThrottle={16}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scroll } } }], {
        useNativeDriver: false,
      })}
    >
      {Array.from({ length: 40 }, (_, index) => (
        <BodyRegular15 key={index} style={{ padding: 16, backgroundColor: ColorPalette.grey10 }}>
          {title} {index + 1}
        </BodyRegular15>
      ))}
    </Animated.ScrollView>
  );
}

function Collections() {
  const { height } = useWindowDimensions();
  const [tabIndex, setTabIndex] = useState(0);
  const { scrollAnim } = useTabAnimation();
  return (
    <View style={{ height: height - 32, marginHorizontal: -16 }}>
      <CollapsingScreenHeader
        text="Collections"
        scrollAnim={scrollAnim}
        screenIndex={tabIndex}
        onRightButtonPress={() => undefined}
      />
      <TabScreenLayout
        routes={routes}
        tabIndex={tabIndex}
        setTabIndex={setTabIndex}
        tabBarTopPosition={80}
        translateY={useHeaderTranslateY(scrollAnim)}
      >
        {routes.map(({ title }) => (
          <List key={title} title={title} scroll={scrollAnim} />
        ))}
      </TabScreenLayout>
    </View>
  );
}

function Interests() {
  const [index, setIndex] = useState(2);
  const [text, setText] = useState('');
  const shared = { routes, screenIndex: index, setScreenIndex: setIndex };
  return (
    <View style={{ marginHorizontal: -16, gap: 80, backgroundColor: ColorPalette.grey20 }}>
      <TabScreenHeader {...shared} isManageInterestsPage value={text} setValue={setText} />
      <TabScreenHeader {...shared} title="For you" onRightButtonPress={() => undefined} />
      <TabScreenHeader {...shared} title="For you" authState="unauthenticated" />
    </View>
  );
}

export const tabPages: Record<string, ComponentType> = {
  collections: Collections,
  interests: Interests,
};
