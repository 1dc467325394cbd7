import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ManageInterestsScreenSource } from '@/analytics/enums';
import { ColorPalette } from '@/core/colors';
import { Section } from '@/core/errors/errorReporting';
import * as AppEnvironment from '@/core/settings/environment';
import { useObservable } from '@/core/stores/observable';
import { StringConstants } from '@/localisation/stringConstants';
import { currentManageInterestScreenTab } from '@/navigation/auctionNavigation';
import { pop } from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useIsLoggedIn } from '@/session/auth';
import { BackHeader } from '@/ui/BackHeader';
import { SafeAreaContainer } from '@/ui/SafeAreaContainer';
import { TabScreenHeader } from '@/ui/tabs/TabScreenHeader';
import { useTabAnimation } from '@/ui/tabs/useTabAnimation';
import { isAndroid } from '@/utils';
import { TopicList } from '../TopicList';
import { interestTabs } from './interestTabs';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    ManageInterests: { source?: ManageInterestsScreenSource };
  }
}

/** Everything that can be followed, to browse and to search. */
export function ManageInterests({ componentId }: ScreenProps<'ManageInterests'>) {
  const chosen = useObservable(currentManageInterestScreenTab);
  const screenIndex = interestTabs.findIndex(({ key }) => key === chosen);
  const tab = interestTabs[screenIndex]!;
  const [text, setText] = useState('');
  const { scrollAnim, headerHeight } = useTabAnimation();
  const isLoggedIn = useIsLoggedIn();

  return (
    <SafeAreaContainer testID="ManageInterestsComponent" style={styles.screen}>
      <View style={styles.header} pointerEvents="box-none">
        <BackHeader
          testID="ManageInterestsHeader"
          title={StringConstants.manageInterestsTitle()}
          onBack={() => void pop(componentId)}
          style={styles.title}
        />
        <TabScreenHeader
          isManageInterestsPage
          routes={interestTabs}
          screenIndex={screenIndex}
          setScreenIndex={(index) => {
            setText('');
            scrollAnim.setValue(0);
            currentManageInterestScreenTab.set(interestTabs[index]!.key);
          }}
          authState={isLoggedIn ? undefined : 'unauthenticated'}
          value={text}
          setValue={setText}
          headerHeight={headerHeight}
        />
      </View>
      {isLoggedIn && (
        <TopicList
          key={tab.key}
          indexName={
            text ? AppEnvironment.getAlgoliaFollowableTopicsTitleNewApp() : tab.indexName()
          }
          topicTypes={tab.topicTypes}
          text={text}
          place={{ source: tab.source, section: Section.Manage_Interests }}
          scrollAnim={scrollAnim}
          top={LIST_TOP_PADDING}
        />
      )}
    </SafeAreaContainer>
  );
}

/** Room for the header, which lies over the list. */
const LIST_TOP_PADDING = isAndroid ? 192 : 196;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorPalette.white },
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: isAndroid ? 224 : 208,
    zIndex: 2,
  },
  // The search bar goes up beneath it.
  title: { height: 72, paddingTop: 32, paddingBottom: 8, zIndex: 1 },
});
