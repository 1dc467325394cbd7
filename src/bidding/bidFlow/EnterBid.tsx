/*
 * Draws the screen on which a client picks a maximum bid for one lot, and leaves the state behind
 * it to useEnterBid. A choice goes from the dropdown through bid.choose, comes back as maxBid, and
 * is then both the selected value and the amount on the button, whose press calls bid.goOn. Only
 * the visibility of the advisory is kept here. Whether the sale has absentee bidding decides
 * between the estimate and the prices, and between two sets of links below.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Auction, Lot } from '@/api/auction';
import { isAdvanceAbsenteeBidTypeDisabledJS } from '@/auction/bidding';
import { isUnknown } from '@/auction/unknown';
import { StringConstants } from '@/localisation/stringConstants';
import { LotEstimate } from '@/lots/LotEstimate';
import { LotTags, tagsOfLot } from '@/lots/LotTags';
import { getLotCreators } from '@/lots/lotCreators';
import * as AppNavigation from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';
import {
  bidIncrementPickerItems,
  capitalizeEachWord,
  formatAmount,
  getNumberOfBidsAndReserveText,
  isAndroid,
} from '@/utils';
import { BidCapBanner } from '../dialogs/BidCapBanner';
import { BiddingAdvisoryModal } from '../dialogs/BiddingAdvisoryModal';
import { BiddingDialogs } from '../dialogs/BiddingDialogs';
import { AdvanceAbsenteeBidType } from './AdvanceAbsenteeBidType';
import { ContinueButton } from './BidFlowBottomButton';
import { BidFlowDropdown } from './BidFlowDropdown';
import { AbsenteeBiddingNotice, BiddingLinks } from './BiddingLinks';
import { ConversionNote } from './ConversionNote';
import { EnterBidLotHeader } from './EnterBidLotHeader';
import { LotPrices } from './LotPrices';
import { canBuyParcelLots } from './maximumBids';
import { getNextBidAmount } from './nextBids';
import { useEnterBid } from './useEnterBid';

/**
 * Declaration merging adds this screen to the shared ScreenArguments interface. The key has to be
 * the same name that ScreenProps<'EnterBid'> uses below.
 */
declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    EnterBid: {
      auction: Auction;
      lot: Lot;
      /** How often the lot has been bid on, as the opener knows it. */
      numberOfBids: number;
      /**
       * Left out, it counts as false. In this component it only reaches the note under the price,
       * which isn't drawn when the sale has absentee bidding.
       */
      noReserve?: boolean;
      /** Leads back to the sale, when the lot has been withdrawn; the screen has closed itself before. */
      onAuctionNamePress?: () => void;
    };
  }
}

/** Where a client chooses the most that they will pay for a lot outside its sale room. */
export function EnterBid(props: ScreenProps<'EnterBid'>) {
  const sides = useSideSpacing();
  const { componentId, noReserve = false } = props;
  // The sale and the lot are read from the hook's result and not from the props, so the page draws
  // whichever the hook hands back. What remains in bid are the handlers and the flags isLoading
  // and hasUnderstood.
  const { auction, lot, steps, maxBid, isBidCapReached, isChecking, dialog, ...bid } =
    useEnterBid(props);
  // Apart from dialog, so closing the advisory leaves the hook's dialog as it is, and the other
  // way round. It can only become true in a sale with an auctionRestriction, since the link gets
  // no handler otherwise.
  const [isAdvisoryOpen, setAdvisoryOpen] = useState(false);

  // The empty defaults keep the word "undefined" out of texts that are put together below: an own
  // bid of 700 without a currency reads as the bare amount.
  const { currency = '', absenteeBiddingEnabled, auctionType, location = '' } = auction;
  // Decided for the session of this lot, not for the sale as a whole. When true it adds the block
  // with the checkbox and also holds the button back until hasUnderstood is set, so the two must
  // go on depending on the same value.
  const isOnlyRequest = isAdvanceAbsenteeBidTypeDisabledJS(
    auction.sessions,
    lot.sessionId,
    auctionType,
  );
  // Undefined means that there is no absentee bid, and the row is left out. The comparison below
  // is with undefined, so an amount of 0 would still be shown.
  const ownBid = lot.absenteeBid?.absenteeBidAmount;
  const header = StringConstants.setMaxBid();
  // The capital letter matters: JSX takes a lower-case tag for a built-in element and not for a
  // variable. Both components have to accept the same props, as they are filled in at one place.
  const Help = absenteeBiddingEnabled ? AbsenteeBiddingNotice : BiddingLinks;

  // The banner and the button stand outside the ScrollView and so stay in place while the rest
  // scrolls. Without a choice the button is given the lot's current bid, say 600, but an undefined
  // maxBid disables it, so that amount can be read and not sent on. An unknown biddingInfo leaves
  // the link to the increments without a handler, while a known one that is missing opens the
  // table with an empty list.
  return (
    <View style={styles.screen}>
      {isBidCapReached ? <BidCapBanner onLearnMorePress={() => bid.openDialog('bidCap')} /> : null}
      <ScrollView testID="enter-bid-test-id" contentContainerStyle={styles.content}>
        <View>
          <EnterBidLotHeader {...lot} creators={getLotCreators(lot, auction.useCreatorSplit)} />
          <View style={[styles.facts, sides.margin]}>
            <LotTags lotTags={tagsOfLot(lot)} />
            {absenteeBiddingEnabled ? (
              <LotEstimate estimates={lot.estimates} currency={currency} showPrefix fontSize={14} />
            ) : (
              <LotPrices
                lot={lot}
                nextBid={getNextBidAmount(auction, lot)}
                currency={currency}
                currencyRates={auction.currencyRates}
                note={getNumberOfBidsAndReserveText(auctionType, lot, noReserve)}
              />
            )}
            {ownBid === undefined ? null : (
              <View style={styles.ownBid}>
                <AppText font="BentonSansMedium">
                  {`${StringConstants.yourBid().toUpperCase()}:`}
                </AppText>
                <AppText font="BentonSansMedium" color={color.turq60}>
                  {`${formatAmount(ownBid)} ${currency}`}
                </AppText>
              </View>
            )}
          </View>
          {isOnlyRequest ? (
            <AdvanceAbsenteeBidType
              isAbsenteeAuction={absenteeBiddingEnabled}
              componentId={componentId}
              isCheckBoxChecked={bid.hasUnderstood}
              onCheckBoxClicked={bid.toggleUnderstood}
            />
          ) : null}
          {bid.isLoading ? (
            <AppText style={[styles.loading, sides.margin]}>{StringConstants.loading()}</AppText>
          ) : (
            <BidFlowDropdown
              pickerHeader={isAndroid ? header : capitalizeEachWord(header)}
              pickerItems={bidIncrementPickerItems(steps, currency)}
              selectedValue={maxBid}
              onValueChange={bid.choose}
              onCancelPress={bid.cancelChoice}
            />
          )}
          <ConversionNote currency={currency} />
        </View>
        <Help
          incrementsTableOnPress={
            isUnknown(auction, 'biddingInfo')
              ? undefined
              : () =>
                  void AppNavigation.navigateToScreen('BidIncrementsTable', componentId, {
                    bidIncrements: auction.biddingInfo?.bidTable.bidIncrements ?? [],
                    currency,
                  })
          }
          howBiddingWorksOnPress={() =>
            void AppNavigation.navigateToScreen('HowBiddingWorks', componentId)
          }
          biddingAdvisoryOnPress={
            auction.auctionRestriction ? () => setAdvisoryOpen(true) : undefined
          }
          canBuyParcelLots={canBuyParcelLots(lot.parcel)}
        />
      </ScrollView>
      <ContinueButton
        amount={bid.isLoading ? undefined : (maxBid ?? lot.currentBid)}
        currency={currency}
        onPress={bid.goOn}
        loading={isChecking}
        disableConditions={
          maxBid === undefined || isBidCapReached || (isOnlyRequest && !bid.hasUnderstood)
        }
      />
      <BiddingAdvisoryModal
        visible={isAdvisoryOpen}
        onClose={() => setAdvisoryOpen(false)}
        auctionType={auctionType}
      />
      <BiddingDialogs
        dialog={dialog}
        onClose={() => bid.openDialog(undefined)}
        auctionLocation={location}
        saleName={auction.name ?? ''}
        saleNumber={auction.sapAuctionSaleNumber ?? ''}
      />
    </View>
  );
}

/**
 * In content, flexGrow lets a short page fill the screen, so that space-between pushes the links
 * to the bottom, while a long page can still grow and scroll.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
  content: { flexGrow: 1, justifyContent: 'space-between' },
  facts: { gap: 8, marginBottom: 24 },
  loading: { marginVertical: 24 },
  ownBid: { flexDirection: 'row', justifyContent: 'space-between' },
});
