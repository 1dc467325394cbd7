/*
 * Shows the lots of a sale in a modal, grouped under session heads that fold. The outer component
 * waits for the sale in the store; the inner one keeps a set of collapsed session ids and derives
 * a flat list of heads and lots from it and the sale. Pressing a head changes the set and so
 * rebuilds the list. Pressing a lot tells the opener, reports the interaction where the lot's
 * state has one, and dismisses the modal.
 */
import { useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { getParticipantType } from '@/analytics/analyticsStore';
import { auctionRoomInteraction } from '@/analytics/screenAnalytics';
import type { Auction, Lot, Session } from '@/api/auction';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { getLotRangeString, getSessionTitle, hasMultipleSessions } from '@/auction/sessionUtils';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import * as AppNavigation from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { isAndroid } from '@/utils';
import { getEntries, getPinnedIndices, interactionOf } from './browseLots';
import { CollapsibleSession } from './CollapsibleSession';
import { LotRow } from './LotRow';

/**
 * Adds this screen to the shared interface by declaration merging, so that `ScreenProps` knows its
 * arguments by name.
 */
declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    AuctionRoomBrowseLotsModal: {
      auctionId: string;
      /**
       * Called before the modal is dismissed, so the opener can change lots while the list still
       * covers it.
       */
      onPress: (lotId: string) => void;
      /**
       * The close button calls only this; dismissing the modal is then up to the opener, which
       * gets the id for it.
       */
      onClose: (componentId: string) => void;
    };
  }
}

type Props = ScreenProps<'AuctionRoomBrowseLotsModal'>;

/** Lets a client in the sale room look over all lots and go to one of them. */
export function AuctionRoomBrowseLots(props: Props) {
  const auction = LiveAuctionStore.useSale(props.auctionId, (state) => state.auction);
  // Mounting the inner component only once there is a sale lets its initial collapsed set be built
  // from real sessions.
  return auction ? <BrowseLots {...props} auction={auction} /> : null;
}

function BrowseLots({ auction, componentId, onPress, onClose }: Props & { auction: Auction }) {
  const { sessions, currency = '', useCreatorSplit, testRecord, paddleId } = auction;
  // Sessions that aren't open start collapsed: with session 1 closed and session 2 open, the set
  // is {1}. The initialiser runs once on mount, so a session that opens later stays as it was
  // until it is pressed.
  const [collapsed, setCollapsed] = useState<ReadonlySet<number>>(
    () => new Set(sessions.filter(({ state }) => state !== 'Open').map(({ id }) => id)),
  );
  const entries = getEntries(auction, collapsed);
  const isCaughtUp = LiveAuctionStore.useIsCaughtUp(auction.auctionId);

  const toggle = (id: number) => {
    // React compares state by reference, so the change is made on a copy; altering the old set
    // would not cause a render.
    const next = new Set(collapsed);
    // `delete` returns false when the id wasn't there, which means the session was expanded. From
    // {1, 3}, toggling 3 gives {1} and toggling 2 gives {1, 2, 3}.
    if (!next.delete(id)) next.add(id);
    setCollapsed(next);
  };

  const choose = ({ lotId, state }: Lot) => {
    onPress(lotId);
    // Not every state needs an interaction; without one, nothing is reported and the modal still
    // closes.
    const interaction = interactionOf[state];
    if (interaction) {
      auctionRoomInteraction({
        testRecord,
        participantType: getParticipantType(paddleId),
        biddingInteractionType: interaction,
      });
    }
    void AppNavigation.dismissModal(componentId);
  };

  // The empty view on the left is as wide as the close button, which keeps the heading centred.
  // The header draws its own bottom line only when the sale doesn't have multiple sessions. The
  // pinned indices must come from the same `entries` as the list data, because they are positions
  // in it and shift whenever a session folds.
  return (
    <SafeAreaView style={styles.page}>
      <View style={[styles.header, !hasMultipleSessions(sessions) && styles.line]}>
        <View style={styles.side} />
        <AppText font="BentonSansMedium" role="heading">
          {texts.lotList_string()}
        </AppText>
        <Touchable
          style={styles.side}
          accessibilityLabel={StringConstants.close()}
          onPress={() => onClose(componentId)}
        >
          <Image source={ImageTable.closeIconBlack} style={styles.icon} resizeMode="contain" />
        </Touchable>
      </View>
      <FlatList
        data={entries}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) =>
          item.lot ? (
            <LotRow
              lot={item.lot}
              currency={currency}
              saleState={auction.state}
              isCaughtUp={isCaughtUp}
              useCreatorSplit={useCreatorSplit}
              onPress={choose}
            />
          ) : (
            <CollapsibleSession
              title={titleOf(item.session)}
              activeSession={item.session.state === 'Open'}
              isCollapsed={collapsed.has(item.session.id)}
              onPress={() => toggle(item.session.id)}
            />
          )
        }
        stickyHeaderIndices={getPinnedIndices(entries)}
        ItemSeparatorComponent={Separator}
        removeClippedSubviews={!isAndroid}
      />
    </SafeAreaView>
  );
}

/**
 * Declared below the components that use it, which works because they read it while rendering,
 * after the module has loaded.
 */
const texts = textsOf('AuctionRoomBrowseLots');

const titleOf = (session: Session) =>
  `${getSessionTitle(session)} (${getLotRangeString(session.lotNrRange) ?? ''})`;

/**
 * Kept at module level so that its identity is stable; a component created inside the render would
 * be mounted anew each time.
 */
const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.white },
  header: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  line: { borderBottomWidth: 1, borderBottomColor: color.black50 },
  side: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 16, height: 16 },
  separator: { height: 1, backgroundColor: color.black20 },
});
