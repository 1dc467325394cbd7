import { StyleSheet, View } from 'react-native';
import { ProductViewedSource } from '@/analytics/enums';
import type { MyBidsAuctionGroup } from '@/api/myBids';
import {
  attachLocationToString,
  getAuctionCountdownDate,
  getAuctionDateString,
  getMyBidsAuctionDisplayDate,
} from '@/catalogue/auctionCards/auctionDates';
import { getAuctionTimezoneAndLocation } from '@/catalogue/auctionCards/auctionRows';
import { LocalTimeLine } from '@/catalogue/auctionCards/LocalTimeLine';
import { ColorPalette } from '@/core/colors';
import { getAuctionCountdownString } from '@/core/dates';
import { useClock } from '@/core/useClock';
import { AuctionState, AuctionType } from '@/core/vocabulary/apiEnums';
import { StringConstants } from '@/localisation/stringConstants';
import { navigateToLotOrAuctionRoom } from '@/lots/lotNavigation';
import { navigateToAuction } from '@/navigation/auctionNavigation';
import { useComponentId } from '@/navigation/screenLifecycle';
import { refreshButtonRoom } from '@/platform/RefreshControl';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular14, HeadlineBold20, HeadlineMedium14 } from '@/ui/typography';
import { AuctionCollectionLot } from './AuctionCollectionLot';

type AuctionCollectionItemProps = {
  group: MyBidsAuctionGroup;
  isActiveTab: boolean;
  /** The house could not be asked lately. */
  isStale?: boolean;
};

/** A sale with the lots on which the client has bid. */
export function AuctionCollectionItem({
  group: { auction, bids },
  isActiveTab,
  isStale,
}: AuctionCollectionItemProps) {
  const screenId = useComponentId();
  const { auctionId, type, state } = auction;
  const isClosed = state === AuctionState.Closed;
  const openAuction = () => void navigateToAuction({ auction: { auctionId, auctionType: type } });
  const openLot = (lotId: string) =>
    void navigateToLotOrAuctionRoom({
      lotId,
      auctionId,
      auctionType: type,
      auctionStatus: state,
      source: ProductViewedSource.MY_BIDS_PAGE,
      componentId: screenId,
    });
  return (
    <View testID="AuctionCollectionItem" style={styles.card}>
      <Touchable
        unstable_pressDelay={200}
        touchLabel={auction.title}
        onPress={openAuction}
        style={styles.header}
      >
        <HeadlineBold20 numberOfLines={2} style={styles.title}>
          {auction.title}
        </HeadlineBold20>
        {isActiveTab && !isClosed && <Countdown auction={auction} />}
        <TimeAndPlace auction={auction} />
      </Touchable>
      {bids.length === 0 ? (
        <View style={styles.noBids}>
          <BodyRegular14 style={styles.grey}>{StringConstants.noActiveBidsInfo()}</BodyRegular14>
          <Button title={StringConstants.bidOnLots()} onPress={openAuction} />
        </View>
      ) : (
        bids.map((bid, index) => (
          <AuctionCollectionLot
            key={bid.lotCard?.lotId ?? index}
            bid={bid}
            onPress={openLot}
            isAuctionTimed={type === AuctionType.Timed}
            isUsingCreatorsSplit={auction.useCreatorSplit}
            showsState={!isClosed}
            isStale={isStale}
          />
        ))
      )}
    </View>
  );
}

type OfAuction = Pick<MyBidsAuctionGroup, 'auction'>;

/** How long until the room opens or the first lot closes. */
function Countdown({ auction }: OfAuction) {
  const date = getAuctionCountdownDate(auction);
  const text = getAuctionCountdownString(date, auction.type, auction.state, useClock());
  return date && text ? <HeadlineMedium14 style={styles.countdown}>{text}</HeadlineMedium14> : null;
}

function TimeAndPlace({ auction }: OfAuction) {
  const date = getMyBidsAuctionDisplayDate(auction);
  const { timezone, location } = getAuctionTimezoneAndLocation(auction.locationV2);
  const dateText = getAuctionDateString(date, timezone, true);
  return (
    <>
      {dateText && location ? (
        <BodyRegular14 style={styles.grey}>
          {attachLocationToString(dateText, location)}
        </BodyRegular14>
      ) : null}
      {date ? (
        <LocalTimeLine auctionDate={date} timezone={timezone} style={styles.localTime} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderColor: ColorPalette.grey10, backgroundColor: ColorPalette.white },
  header: { gap: 8, paddingHorizontal: 16, paddingVertical: 24 },
  title: { marginRight: refreshButtonRoom, textTransform: 'capitalize' },
  countdown: { color: ColorPalette.blue80 },
  grey: { lineHeight: 20, color: ColorPalette.grey80 },
  localTime: { fontSize: 14, color: ColorPalette.grey80 },
  noBids: { gap: 16, paddingHorizontal: 16, paddingBottom: 24 },
});
