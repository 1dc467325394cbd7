import { StyleSheet, View } from 'react-native';
import { FYPSource, ProductViewedSource } from '@/analytics/enums';
import type { ActiveBid } from '@/api/myBids';
import { useOwnBid, type OwnBid } from '@/auction/ownBids';
import { BidLabel } from '@/collections/myBids/BidLabel';
import { BidAnnouncer } from '@/collections/myBids/BidAnnouncer';
import {
  getBidLotTitle,
  shownBidState,
  UserBidStateExtension,
} from '@/collections/myBids/bidLabels';
import { ColorPalette } from '@/core/colors';
import { ASSET_TYPE, getImageUrl, IMAGE_SIZE } from '@/core/imageUrls';
import { QuickSaveContainer } from '@/following/QuickSaveButton';
import { navigateToLotOrAuctionRoom } from '@/lots/lotNavigation';
import { useComponentId } from '@/navigation/screenLifecycle';
import { AppText } from '@/ui/AppText';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { Touchable } from '@/ui/Touchable';

export const cardSize = { width: 205, height: 281 };

type MyBidsItemProps = {
  bid: ActiveBid;
  /** The house could not be asked lately. */
  isStale?: boolean;
};

/** A lot with the client's standing on it. */
export function MyBidsItem({ bid, isStale }: MyBidsItemProps) {
  const componentId = useComponentId();
  const { auction, lotCard } = bid;
  const { lotId, subtitle } = lotCard;
  const { bidState, withdrawnState = lotCard.withdrawnState }: OwnBid = useOwnBid(lotId) ?? bid;
  const state = shownBidState({ bidState, withdrawnState }, isStale);
  const isWithdrawn = state === UserBidStateExtension.Withdrawn;
  const title = getBidLotTitle(lotCard, auction?.useCreatorSplit);

  const open = () => {
    if (!auction?.type || !auction.state) return;
    void navigateToLotOrAuctionRoom({
      lotId,
      auctionId: auction.auctionId,
      auctionType: auction.type,
      auctionStatus: auction.state,
      source: ProductViewedSource.FYP_MY_BIDS,
      componentId,
    });
  };
  return (
    <QuickSaveContainer itemId={lotId} title={title} saveableType="Lot" origin={FYPSource.BIDS}>
      <Touchable
        testID="MyBidsItem"
        disabled={isWithdrawn}
        onPress={open}
        style={[styles.card, isWithdrawn && styles.low]}
      >
        <ImageWithPlaceholder
          imageURI={getImageUrl(ASSET_TYPE.LOT, lotId, IMAGE_SIZE.SMALL)}
          style={styles.picture}
        >
          {isWithdrawn && <View style={styles.shade} />}
        </ImageWithPlaceholder>
        <View style={styles.text}>
          <AppText
            numberOfLines={2}
            font="BentonSansMedium"
            size={14}
            color={isWithdrawn ? ColorPalette.grey80 : ColorPalette.black}
            style={styles.line}
          >
            {title}
          </AppText>
          {subtitle ? (
            <AppText
              numberOfLines={2}
              size={14}
              color={isWithdrawn ? ColorPalette.grey60 : ColorPalette.grey80}
              style={styles.line}
            >
              {subtitle}
            </AppText>
          ) : null}
        </View>
        <BidLabel bidState={state} style={styles.label} />
        <BidAnnouncer lot={lotCard} title={title} bidState={state} />
      </Touchable>
    </QuickSaveContainer>
  );
}

const styles = StyleSheet.create({
  card: {
    ...cardSize,
    borderRadius: 10,
    backgroundColor: ColorPalette.white,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.12)',
  },
  low: { boxShadow: '0 1px 4px rgba(0, 0, 0, 0.12)' },
  picture: {
    height: 120,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: ColorPalette.grey20,
  },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: ColorPalette.black30 },
  text: {
    flex: 1,
    gap: 4,
    marginHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.grey20,
  },
  line: { lineHeight: 16 },
  label: { margin: 16 },
});
