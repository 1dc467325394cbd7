import { Fragment, useDeferredValue, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HOME_ROUTES, ViewedBrowseScreenSource } from '@/analytics/enums';
import {
  homeScreenTabSwitchEvent,
  viewedBrowseScreenEvent,
  viewedForYouScreenEvent,
} from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import { ColorPalette } from '@/core/colors';
import { updateFeatureFlags } from '@/core/featureFlags';
import { isBrowseOpened } from '@/core/sharedFlags';
import { useNavigateToPendingLot } from '@/lots/lotNavigation';
import { homeScreenState } from '@/navigation/layouts';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useAnimatedNumber } from '@/ui/layers/motion';
import { Pager } from '@/ui/Pager';
import { CodepushBackgroundSync } from '@/updates/CodepushBackgroundSync';
import { listenAppInForeground } from '@/updates/listenAppInForeground';
import { BrowseScreen } from './browse/BrowseScreen';
import { ForYouScreen } from './forYou/ForYouScreen';
import { HomeFactsContext, useTrackViewedHomeScreenEventEffect } from './homeEvent';
import { HomeHeader } from './HomeHeader';
import { homeTabs } from './homeTabs';
import { HomePrompts } from './prompts/HomePrompts';

/** The first tab: two pages under one header. */
export function HomeScreen({ componentId }: ScreenProps<'HomeScreen'>) {
  useNavigateToPendingLot(homeScreenState, componentId);
  const facts = useTrackViewedHomeScreenEventEffect();
  useFeatureFlags();
  const { tab, showTab } = useHomeTab();
  // The page in sight comes first.
  const hasBothPages = useDeferredValue(true, tab === HOME_ROUTES.BROWSE);
  const position = useAnimatedNumber(0);
  const forYouScroll = useAnimatedNumber(0);
  const browseScroll = useAnimatedNumber(0);
  const screen = useRef<View>(null);
  const accountButton = useRef<View>(null);
  return (
    <View ref={screen} testID="HomeScreenComponent" style={styles.screen}>
      <CodepushBackgroundSync />
      <HomeHeader {...{ tab, showTab, position, forYouScroll, browseScroll, accountButton }} />
      <Pager
        page={homeTabs.indexOf(tab)}
        onSwipe={(page) => showTab(homeTabs[page]!)}
        position={position}
      >
        <HomeFactsContext key={HOME_ROUTES.FOR_YOU} value={facts}>
          <ForYouScreen scroll={forYouScroll} />
        </HomeFactsContext>
        <Fragment key={HOME_ROUTES.BROWSE}>
          {hasBothPages && <BrowseScreen scroll={browseScroll} />}
        </Fragment>
      </Pager>
      <HomePrompts isForYou={tab === HOME_ROUTES.FOR_YOU} {...{ screen, accountButton }} />
    </View>
  );
}

/** They are fetched anew whenever the client comes back to the app. */
function useFeatureFlags() {
  useEffect(() => {
    void updateFeatureFlags();
    return listenAppInForeground((isBack) => {
      if (isBack) void updateFeatureFlags();
    });
  }, []);
}

/** The page in sight. Whoever turns it tells analytics so, and of the view of the next one. */
function useHomeTab() {
  const [tab, setTab] = useState<HOME_ROUTES>(() =>
    isBrowseOpened.get() ? HOME_ROUTES.BROWSE : HOME_ROUTES.FOR_YOU,
  );
  const turnTo = (next: HOME_ROUTES) => {
    setTab(next);
    trackEvent(homeScreenTabSwitchEvent(next));
  };

  // A screen that asks for Browse tells itself of the view.
  const showBrowse = useEffectEvent(() => {
    isBrowseOpened.set(false);
    if (tab !== HOME_ROUTES.BROWSE) turnTo(HOME_ROUTES.BROWSE);
  });
  useEffect(() => {
    if (isBrowseOpened.get()) isBrowseOpened.set(false);
    else trackEvent(viewedForYouScreenEvent());
    return isBrowseOpened.subscribe((isAsked) => {
      if (isAsked) showBrowse();
    });
  }, []);

  const showTab = (next: HOME_ROUTES) => {
    if (next === tab) return;
    turnTo(next);
    trackEvent(
      next === HOME_ROUTES.BROWSE
        ? viewedBrowseScreenEvent(ViewedBrowseScreenSource.HOME)
        : viewedForYouScreenEvent(),
    );
  };
  return { tab, showTab };
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: ColorPalette.background } });
