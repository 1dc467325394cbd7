/*
 * Reads the sale from the store, finds its active lot and slides a card for it up from the foot of
 * the room. A press records the interaction and then makes that lot the one on show. The card does
 * not check which lot the client is looking at, so whoever draws it has to decide when it belongs
 * there.
 */
import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { getParticipantType } from '@/analytics/analyticsStore';
import { biddingInteractionType } from '@/analytics/labels';
import { auctionRoomInteraction } from '@/analytics/screenAnalytics';
import { getActiveLiveLot } from '@/auction/bidding';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { useAnimatedNumber, useNativeDriver } from '@/ui/layers/motion';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { generateBrightspotImageUrl } from '@/utils';
import { LivePill } from './pictures/LotPills';
import { priceText } from './priceText';
import { useAnnounceCurrentLot } from './roomAnnouncements';

type CurrentLotCardProps = {
  auctionId: string;
  /** The lot on show has a bar of its own at the foot of the room. */
  isAboveBar: boolean;
};

/**
 * The card is 66 high and rests 30 above the foot, so 66 + 30 = 96 puts it just out of sight.
 * Above a bar it rests at 110 and starts 14 above the foot.
 */
const distance = 96;

/** Shows the lot under the hammer to a client who looks at another, and leads back to it. */
export function CurrentLotCard({ auctionId, isAboveBar }: CurrentLotCardProps) {
  const auction = LiveAuctionStore.useSale(auctionId, (state) => state.auction);
  const lot = auction && getActiveLiveLot(auction);
  const lotId = lot?.lotId;
  const translateY = useAnimatedNumber(distance);
  useAnnounceCurrentLot(auctionId, lotId);
  // Depends on the id and not on the lot, so a new bid on the same lot does not repeat the slide.
  // Another lot puts the card back down, where it waits a second before it rises for 250 ms;
  // `setValue` also ends a slide that is still running.
  useEffect(() => {
    translateY.setValue(distance);
    Animated.timing(translateY, {
      toValue: 0,
      duration: 250,
      delay: 1000,
      useNativeDriver,
    }).start();
  }, [lotId, translateY]);
  // Has to stay below the hooks, which run even while there is no sale or no active lot.
  if (!auction || !lot) return null;

  const open = () => {
    auctionRoomInteraction({
      testRecord: auction.testRecord,
      participantType: getParticipantType(auction.paddleId),
      biddingInteractionType: biddingInteractionType.ClickCurrentLotCard,
    });
    LiveAuctionStore.changeLot(lot.lotId, auctionId);
  };
  return (
    <Animated.View
      style={[styles.place, { bottom: isAboveBar ? 110 : 30, transform: [{ translateY }] }]}
    >
      <Touchable onPress={open} style={styles.card}>
        <View style={styles.picture}>
          <QuorlensImage
            imageUrl={generateBrightspotImageUrl('lot', lot.imageId, 'small')}
            height={42}
          />
        </View>
        <View style={styles.texts}>
          <AppText numberOfLines={1}>{lot.title ?? ''}</AppText>
          <AppText color={color.darkGray}>
            {`${StringConstants.currentBid()}: ${priceText(lot, auction.currency ?? '')}`}
          </AppText>
        </View>
        <View style={styles.live}>
          <LivePill />
        </View>
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', width: '100%', height: 66, zIndex: 2 },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 8,
    borderRadius: 8,
    backgroundColor: color.white,
    boxShadow: '0 -1px 5px rgba(0, 0, 0, 0.2)',
  },
  picture: { width: 42, height: 42, marginLeft: 12 },
  texts: { flex: 1, marginLeft: 10 },
  live: { marginHorizontal: 16 },
});
