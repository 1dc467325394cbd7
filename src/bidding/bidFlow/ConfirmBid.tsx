/*
 * Shows what a maximum bid may cost, asks for what the sale requires of a client who is not
 * registered, and starts the attempt on a press. `useEnrolment` holds what the client declares and
 * `useBidAttempt` how far the bid has come; together they decide whether the button is enabled or
 * loading. Registration and premiums are also read from the stores, so answers that arrive while
 * the page is open change it. A withdrawn lot has a dialog of its own, and the other outcomes
 * share `BiddingDialogs`.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type GestureResponderEvent } from 'react-native';
import type { Auction, Lot } from '@/api/auction';
import { getLotEstimate, isEstimateTold } from '@/auction/bidding';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { useStore } from '@/core/stores/useStore';
import { StringConstants } from '@/localisation/stringConstants';
import { getLotCreators } from '@/lots/lotCreators';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useTopBarButtons } from '@/navigation/screenLifecycle';
import { buttonType } from '@/navigation/topBar';
import { isHasty } from '@/platform/secondPress';
import * as UserStore from '@/session/user/userStore';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { color } from '@/ui/theme';
import { useFlash } from '@/ui/useFlash';
import { useIsWide, useSideSpacing } from '@/ui/useSideSpacing';
import { bidOrBids, capitalizeEachWord, generateBrightspotImageUrl } from '@/utils';
import { AccountPicker } from '../enrolment/AccountPicker';
import { Agreements } from '../enrolment/Agreements';
import { BiddingAgentSelection } from '../enrolment/BiddingAgentSelection';
import { useEnrolment, type Enrolment } from '../enrolment/useEnrolment';
import { BiddingAdvisoryModal } from '../dialogs/BiddingAdvisoryModal';
import { BiddingDialogs } from '../dialogs/BiddingDialogs';
import { AmountRow } from './AmountRow';
import { isUnderWay } from './bidAttempt';
import { BidFlowBottomButton, withAmount } from './BidFlowBottomButton';
import { BiddingLink } from './BiddingLinks';
import { ConfirmBidAmountInfo, useContentSides } from './ConfirmBidAmountInfo';
import { costOf } from './navigateToConfirmBid';
import { LotPrices } from './LotPrices';
import { LotTitle } from './LotTitle';
import { LotWithdrawnModal } from './LotWithdrawnModal';
import { saleStores } from './saleStores';
import { useBidAttempt } from './useBidAttempt';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    ConfirmBid: {
      /**
       * The sale as handed over on opening; `useIsRegistered` and `useLatePremiums` look in the
       * store for what has changed since.
       */
      auction: Auction;
      lot: Lot;
      /**
       * Also the key by which late premiums are found, so it has to equal the `bid` of a step
       * exactly.
       */
      maxBid: number;
      /** The least that the lot will take. */
      nextBid: number;
      /** What the maximum may cost in the end, as the house has reckoned it for one lot. */
      buyersPremium?: number;
      overheadPremium?: number;
      /**
       * While this is undefined, the store is searched for the costs, and the total reads as
       * loading until they are found.
       */
      totalBidAmount?: number;
      /** Further lots of a parcel to buy with this one. */
      additionalParcelLotsSelected?: number;
      /** The client has read that the lot was withdrawn. */
      onLotWithdrawnCTAPressed: () => void;
      /** The bid needs another amount; the screen has closed itself before. */
      onRefused: () => void;
      /** Closes everything that was opened for this bid. */
      onFinished: () => void;
    };
  }
}

type Props = ScreenProps<'ConfirmBid'>;

/** The last step of a maximum bid: what it may cost, what has to be agreed to, and the button. */
export function ConfirmBid(props: Props) {
  const { auction, lot, maxBid } = props;
  const { padding } = useContentSides();
  const pictureSize = useIsWide() ? 172 : 74;
  const { auctionId, auctionType, currency = '', location = '' } = auction;
  const [isAdvisoryOpen, setAdvisoryOpen] = useState(false);
  const isRegistered = useIsRegistered(auction);
  const latePremiums = useLatePremiums(props);
  const saleCity = auction.locationV3?.saleLocation ?? '';
  const enrolment = useEnrolment(auctionId, saleCity, isRegistered);
  // `isSettled` helps to decide whether the questions stay. A client who is not registered sees
  // them in any case; one whose registration arrives after they have begun to answer keeps them
  // until the attempt is settled.
  const { attempt, isSettled, confirm, closeDialog } = useBidAttempt(props);
  // A registration may arrive while the client declares something else: then the press tells them.
  const isAsked = !isRegistered || (enrolment.isBegun && !isSettled);

  useEffect(() => {
    // The type of the sale selects its store. A sale that is not there yet is fetched, because
    // late premiums can be found only in the store.
    const { getAuction, fetchAuction } = saleStores[auctionType];
    if (!getAuction(auctionId)) void fetchAuction(auctionId);
  }, [auctionId, auctionType]);
  // Close in the top bar ends the whole bid, not just this step.
  useTopBarButtons((buttonId) => {
    if (buttonId === buttonType.Close) props.onFinished();
  });

  // The last question may lie beneath the button that waits for its answer.
  const page = useRef<ScrollView>(null);
  const { hasSelected } = enrolment.agentSelection;
  useFlash(page);
  // Runs when `hasSelected` changes, not on each switch between the answers, so the page does not
  // jump again as long as it stays true. As an effect, it scrolls after the render that follows
  // the choice.
  useEffect(() => {
    if (hasSelected) page.current?.scrollToEnd();
  }, [hasSelected]);

  // The order of these steps counts. A hasty press is dropped before it can start anything. If
  // nothing is asked, the bid goes ahead without declarations. Otherwise a request for a payment
  // method ends the press, and only after that are consent and bid sent.
  const press = (event: GestureResponderEvent) => {
    if (isHasty(event)) return;
    if (!isAsked) return void confirm();
    if (enrolment.askForPaymentMethod()) return;
    // Not awaited: the attempt starts within the same press, whenever the consent is answered.
    void enrolment.submitConsent();
    // Account and role are read at the press, so they are the ones last chosen. The path for
    // registered clients passes neither.
    const { account, agentSelection } = enrolment;
    void confirm({ accountId: account.value, isAgentBidder: agentSelection.isAgent });
  };

  // Also opens the accessibility label, followed by the fixed words 'Confirm bid button', by which
  // the tests find the button whatever the amount.
  const buttonText = withAmount(
    capitalizeEachWord(StringConstants.placeMaximumBid()),
    maxBid,
    currency,
  );
  return (
    <View style={styles.screen}>
      <ScrollView ref={page} contentContainerStyle={styles.content}>
        <View style={[padding, styles.lot]}>
          <View style={{ width: pictureSize, height: pictureSize }}>
            <QuorlensImage
              imageUrl={generateBrightspotImageUrl('lot', lot.imageId, 'small', 'primary')}
            />
          </View>
          <LotTitle
            {...lot}
            creators={getLotCreators(lot, auction.useCreatorSplit)}
            isSmall
            style={styles.title}
          />
        </View>
        <View style={[padding, styles.amounts]}>
          <BidInfo {...props} />
          <ConfirmBidAmountInfo
            {...props}
            {...latePremiums}
            numberOfLots={(props.additionalParcelLotsSelected ?? 0) + 1}
          />
          {auction.auctionRestriction ? (
            <BiddingLink
              text={StringConstants.biddingAdvisory()}
              onPress={() => setAdvisoryOpen(true)}
            />
          ) : null}
        </View>
        {isAsked ? (
          <EnrollSection enrolment={enrolment} auctionId={auctionId} auctionLocation={location} />
        ) : null}
      </ScrollView>
      <BidFlowBottomButton
        title={buttonText}
        accessibilityLabel={`${buttonText}, Confirm bid button`}
        onPress={press}
        disableConditions={isAsked && !enrolment.isComplete}
        loading={isUnderWay(attempt) || enrolment.isLoading}
        style={padding}
      />
      <BiddingAdvisoryModal
        visible={isAdvisoryOpen}
        onClose={() => setAdvisoryOpen(false)}
        auctionType={auctionType}
      />
      <LotWithdrawnModal
        visible={attempt.dialog === 'withdrawn'}
        onClose={closeDialog}
        onDismiss={props.onLotWithdrawnCTAPressed}
        auctionLocation={location}
      />
      <BiddingDialogs
        dialog={attempt.dialog === 'withdrawn' ? undefined : attempt.dialog}
        onClose={closeDialog}
        auctionLocation={location}
        saleName={auction.name ?? ''}
        saleNumber={auction.sapAuctionSaleNumber ?? ''}
      />
    </View>
  );
}

/** Whether the client has asked to take part in the sale, whatever the house has said to that. */
function useIsRegistered(auction: Auction): boolean {
  const { auctionId, auctionType } = auction;
  // The client's own list and the sale's record can learn of a registration at different times, so
  // either is enough. An entry with the status 'None' does not count.
  const isListed = useStore(UserStore.InternalStore, ({ registeredAuctionsV2 }) =>
    registeredAuctionsV2.some(
      (own) => own.auctionId === auctionId && own.enrollmentStatus !== 'None',
    ),
  );
  const isKnown = saleStores[auctionType].useSale(auctionId, (state) => {
    // Until the store holds the sale, the one from the props answers. A paddle is enough by
    // itself: paddle 7 without a status gives true, and so does a status other than 'None' without
    // a paddle.
    const { paddleId, enrollmentStatus = 'None' } = state.auction ?? auction;
    return paddleId !== undefined || enrollmentStatus !== 'None';
  });
  // Joined only here, after both hooks have run; an `||` between the calls would skip the second
  // one on some renders, which React does not allow.
  return isListed || isKnown;
}

/** What the house could reckon only since the client has chosen the amount. */
function useLatePremiums({ auction, maxBid, totalBidAmount }: Props) {
  const { auctionId, auctionType } = auction;
  // Matched by the exact amount: a maximum of 3200 finds the step whose `bid` is 3200, and an
  // amount between two steps finds none.
  const step = saleStores[auctionType].useSale(auctionId, (state) =>
    state.auction?.biddingInfo?.inOrder.find(({ bid }) => bid === maxBid),
  );
  // A total that came with the props takes precedence. Otherwise the costs of the step are spread
  // after the props in `ConfirmBid` and so replace them; spreading `undefined` changes nothing.
  return totalBidAmount === undefined && step ? costOf(step) : undefined;
}

function BidInfo({ auction, lot, nextBid }: Props) {
  const { currency = '', absenteeBiddingEnabled } = auction;
  // A sale with absentee bidding shows the lot's estimate here, other sales the lot's prices with
  // the number of bids so far.
  if (absenteeBiddingEnabled) {
    // An estimate upon request has a text of its own, so it must pass this check. The row is left
    // out only if the estimate is neither upon request nor told.
    if (!lot.estimates.uponRequestOnly && !isEstimateTold(lot.estimates)) return null;
    return (
      <AmountRow
        label={capitalizeEachWord(StringConstants.estimate())}
        value={
          lot.estimates.uponRequestOnly
            ? StringConstants.estimateUponRequest()
            : getLotEstimate(lot.estimates, currency)
        }
      />
    );
  }
  return (
    <LotPrices
      lot={lot}
      nextBid={nextBid}
      currency={currency}
      note={`(${lot.numberOfBids} ${bidOrBids(lot.numberOfBids)})`}
    />
  );
}

type EnrollSectionProps = { enrolment: Enrolment; auctionId: string; auctionLocation: string };

/** What is asked once in each sale. */
function EnrollSection({ enrolment, ...sale }: EnrollSectionProps) {
  // The same side spacing as the costs above, so the account and the agreements line up with them.
  const { padding } = useContentSides();
  return (
    <>
      <View style={[padding, styles.account]}>
        <AccountPicker
          auctionId={sale.auctionId}
          onValueChange={(...account) => {
            // Noted before the change is made, so that an error during the change finds it already
            // recorded.
            addActionBreadcrumb('bidding', 'Changed bidding account');
            enrolment.onAccountChange(...account);
          }}
          displayAlertBanner={showAlertBanner}
          auctionLocation={sale.auctionLocation}
        />
      </View>
      {/* The choice has margins of its own on tablets alone. */}
      <View style={useSideSpacing(0).padding}>
        <BiddingAgentSelection {...enrolment.agentSelection} />
      </View>
      <View style={padding}>
        <Agreements enrolment={enrolment} {...sale} />
      </View>
    </>
  );
}

/**
 * `flex: 1` on the title gives it the width left beside the picture, so a long title wraps instead
 * of running out of the row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
  content: { paddingVertical: 16 },
  lot: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  title: { flex: 1 },
  amounts: { gap: 16, marginTop: 24 },
  account: { marginTop: 32 },
});
