/*
 * Shows the client's bids in three tabs under a title bar and a line with the number of bids. The
 * chosen index picks from three parallel arrays, the tabs, their pagings and their scroll values,
 * which must therefore keep the same order. All three pagings live as long as the screen, so the
 * newest counts can be drawn from any of them and a list keeps its items while another is shown.
 * Clients with a basic account get a prompt to complete their profile in place of each list.
 */
import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { TransactionalRegistrationScreenSource, type OnlineBidsSource } from '@/analytics/enums';
import { bidsPageTabSwitchEvent } from '@/analytics/eventBuilders/sales';
import { transactionalRegistrationScreenArgs } from '@/analytics/eventBuilders/screens';
import { trackEvent } from '@/analytics/tracker';
import { ColorPalette } from '@/core/colors';
import { useStore } from '@/core/stores/useStore';
import { StringConstants } from '@/localisation/stringConstants';
import { navigateToModal, pop } from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { usePolling, useOnResume } from '@/navigation/useVisit';
import { isBasicUser } from '@/session/user/userRules';
import { InternalStore as UserStore } from '@/session/user/userStore';
import { BackHeader } from '@/ui/BackHeader';
import { SafeAreaContainer } from '@/ui/SafeAreaContainer';
import { useHeaderTranslateY } from '@/ui/tabs/CollapsingScreenHeader';
import { HEIGHT as TAB_BAR_HEIGHT, TabScreenLayout } from '@/ui/tabs/TabScreenLayout';
import { BodyRegular14 } from '@/ui/typography';
import { AuctionCollectionList } from './AuctionCollectionList';
import { IncompleteProfileView } from './IncompleteProfileView';
import { myBidsTabs } from './myBidsTabs';
import { newestCounts, useMyBidsWithAuction } from './useMyBidsWithAuction';

/**
 * Merged into the shared interface, this makes the screen's name and its arguments known to
 * ScreenProps; it has no effect at run time.
 */
declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    MyBidsScreen: { source: OnlineBidsSource };
  }
}

/** The sales in which the client bids, won or lost, with how they stand on each lot. */
export function MyBidsScreen({ componentId }: ScreenProps<'MyBidsScreen'>) {
  const [tabIndex, setTabIndex] = useState(0);
  // Three plain calls rather than a loop over the tabs, so the hooks run in a fixed order. The
  // second argument is true for the chosen tab alone.
  const pagings = [
    useMyBidsWithAuction('Active', tabIndex === 0),
    useMyBidsWithAuction('Won', tabIndex === 1),
    useMyBidsWithAuction('Lost', tabIndex === 2),
  ];
  const tab = myBidsTabs[tabIndex]!;
  const bids = pagings[tabIndex]!;
  // Coming back renews all three lists, as a lot may have moved between them meanwhile; the
  // polling below asks for the chosen one only.
  useOnResume(() => pagings.forEach((paging) => void paging.renew()));
  usePolling(() => void bids.freshen());

  // Made once by the initialiser and kept for the life of the screen, so each tab has its own
  // scroll position and loses it neither on a render nor on a change of tab.
  const [scrolls] = useState(() => myBidsTabs.map(() => new Animated.Value(0)));
  const isProfileComplete = useStore(UserStore, ({ status }) => !isBasicUser(status));
  // One result for the whole screen, so that the line under the tabs, the lists and the tracking
  // go by the same numbers. It is undefined until some count is known.
  const counts = newestCounts(pagings);
  const count = counts?.[tab.count];
  // Used for each change of tab: it moves the index, brings the chosen list up to date and tracks
  // the switch.
  const changeTab = (index: number) => {
    const next = myBidsTabs[index]!;
    const chosen = pagings[index]!;
    setTabIndex(index);
    // A lot that has just left one tab stands in another.
    if (chosen.failed) void chosen.retry();
    else void chosen.freshen();
    // A count that is not known yet is tracked as 0.
    trackEvent(bidsPageTabSwitchEvent(next.title, counts?.[next.count] ?? 0));
  };
  // The line under the tabs has the tab's key, so a change of tab mounts it anew with the scroll
  // value of the list that is now in view.
  return (
    <SafeAreaContainer
      testID="MyBidsScreenComponent"
      disableEdges={['bottom']}
      style={styles.screen}
    >
      <TabScreenLayout
        routes={myBidsTabs.map((each) => ({ ...each, accessibilityLabel: each.label() }))}
        tabIndex={tabIndex}
        setTabIndex={changeTab}
        extraElementsHeight={HEADER_NAV_HEIGHT}
        absoluteUnderTabs={false}
        aboveTabsComponent={
          <BackHeader
            testID="MyBidsScreenHeader"
            title={StringConstants.myBidsTitle()}
            onBack={() => void pop(componentId)}
            style={{ height: HEADER_NAV_HEIGHT }}
          />
        }
        underTabsComponent={
          <MyBidsUnderTabsComponent
            key={tab.key}
            scroll={scrolls[tabIndex]!}
            text={count === undefined ? '' : tab.tell(count)}
            isFixed={!isProfileComplete}
          />
        }
      >
        {myBidsTabs.map((each, index) =>
          isProfileComplete ? (
            <AuctionCollectionList
              key={each.key}
              tab={each}
              bidsData={pagings[index]!}
              count={counts?.[each.count]}
              scroll={scrolls[index]!}
              headerHeight={FULL_HEADER - TAB_BAR_HEIGHT}
            />
          ) : (
            <IncompleteProfileView
              key={each.key}
              onProfileComplete={() =>
                void navigateToModal(
                  'TransactionalRegistration',
                  transactionalRegistrationScreenArgs(
                    TransactionalRegistrationScreenSource.MY_BIDS_PAGE,
                  ),
                )
              }
            />
          ),
        )}
      </TabScreenLayout>
    </SafeAreaContainer>
  );
}

type MyBidsUnderTabsProps = {
  scroll: Animated.Value;
  /**
   * Empty while the count is unknown; the line keeps its height all the same.
   */
  text: string;
  /** Stays where it is, whatever is scrolled. */
  isFixed: boolean;
};

/** How many bids there are: the line hides under the tabs as the client scrolls on. */
function MyBidsUnderTabsComponent({ scroll, text, isFixed }: MyBidsUnderTabsProps) {
  // Called even for a fixed line, since a hook can't be skipped; the result is then left unused.
  const translateY = useHeaderTranslateY(scroll);
  return (
    <Animated.View
      testID="MyBidsUnderTabsComponent"
      style={[styles.line, !isFixed && { transform: [{ translateY }] }]}
    >
      <BodyRegular14 style={styles.count}>{text}</BodyRegular14>
    </Animated.View>
  );
}

const HEADER_NAV_HEIGHT = 64;
/**
 * Both the height of the count line and the room that the lists leave for it, so the two change
 * together.
 */
const LINE_HEIGHT = 48;
/**
 * These sums must stand before the styles, which read HEADER_HEIGHT as soon as the module loads.
 */
const HEADER_HEIGHT = HEADER_NAV_HEIGHT + TAB_BAR_HEIGHT;
const FULL_HEADER = HEADER_HEIGHT + LINE_HEIGHT;

/**
 * The line lies directly below the tabs, and its negative zIndex lets it slide behind them as it
 * moves up.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorPalette.white },
  line: {
    position: 'absolute',
    top: HEADER_HEIGHT,
    left: 0,
    right: 0,
    zIndex: -1,
    height: LINE_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.grey20,
    backgroundColor: ColorPalette.white,
  },
  count: { textTransform: 'lowercase', color: ColorPalette.grey80 },
});
