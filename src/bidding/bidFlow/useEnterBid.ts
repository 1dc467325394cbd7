import { useEffect, useEffectEvent, useState } from 'react';
import type { BidStep } from '@/api/auction';
import { getLot } from '@/auction/bidding';
import { isBidUnknown } from '@/auction/unknown';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { isSameRecord } from '@/core/records';
import * as AppNavigation from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useOnResume } from '@/navigation/useVisit';
import { clientChoices, useClientChoices } from '@/session/clientChoices';
import { signedOut } from '@/session/events';
import { useClientLeft } from '@/session/useClientLeft';
import type { BiddingDialog } from '../dialogs/BiddingDialogs';
import { bidMethod } from '@/analytics/labels';
import { askToLogIn } from './askToLogIn';
import { trackContinued, trackPending, type SaleLot } from './bidEvents';
import { useBidAnswered } from './bidAnswered';
import {
  canBuyParcelLots,
  checkIsBidCapReached,
  countFurtherLots,
  offerMaximumBids,
} from './maximumBids';
import { navigateToConfirmBid } from './navigateToConfirmBid';
import { saleStores } from './saleStores';
import { validateUser } from './validateUser';

/** As the sale's store knows it now, if it does. */
function findKnown({ auction, lot }: SaleLot): SaleLot | undefined {
  const known = saleStores[auction.auctionType].getAuction(auction.auctionId);
  const lotNow = known && getLot(known, lot.lotId);
  return known && lotNow && { auction: known, lot: lotNow };
}
const knownNow = (saleLot: SaleLot): SaleLot => findKnown(saleLot) ?? saleLot;

/** What a client chooses before they confirm a bid. */
export type Choice = {
  /** Nothing again once they know what has come of a bid with it; 0 for none of those that are offered. */
  amount: number | undefined;
  /** Of a parcel, so many lots besides the first. */
  additionalLots: number;
  /** They know that the bid department will be asked to make the bid. */
  hasUnderstood: boolean;
};

/** What a client goes on with. */
type Order = { maximum: BidStep; additionalLots: number; chosen: Partial<Choice> };

/** How long the login needs to leave the screen before a dialog can open. */
const leavingTime = 300;

/**
 * The choice of a maximum bid, and the way from there to its confirmation. Prices and steps stand
 * still while the client chooses; they are taken anew for another client and for one who comes back.
 */
export function useEnterBid(props: ScreenProps<'EnterBid'>) {
  const { componentId, onAuctionNamePress } = props;
  const [saleLot, setSaleLot] = useState<SaleLot>({
    auction: props.auction,
    lot: { ...props.lot, numberOfBids: props.numberOfBids },
  });
  const [choices] = useState(() => clientChoices<Choice>());
  const chosen = useClientChoices(choices);
  const [isChecking, setChecking] = useState(false);
  const [dialog, openDialog] = useState<BiddingDialog>();

  const { auction, lot } = saleLot;
  const { steps, preselected } = offerMaximumBids(auction, lot);
  const isLoading = isBidUnknown(auction, lot);
  // Nobody bids more than they have chosen: only who has chosen nothing is proposed an amount.
  const step =
    chosen.amount === undefined ? preselected : steps.find(({ bid }) => bid === chosen.amount);

  // Limits are raised, or used up by other lots, while the client chooses.
  const isBidCapReached = saleStores[auction.auctionType].useSale(auction.auctionId, () => {
    const now = knownNow(saleLot);
    return checkIsBidCapReached(step?.bid ?? 0, now.auction, now.lot);
  });

  const enter = useEffectEvent(() =>
    addActionBreadcrumb('bidding', 'Entering a bid', {
      lotNr: lot.lotNr,
      lotId: lot.lotId,
      lotName: lot.title,
      auctionId: auction.auctionId,
    }),
  );
  useEffect(() => enter(), []);

  async function renew(): Promise<SaleLot> {
    await saleStores[auction.auctionType].fetchAuction(auction.auctionId);
    const known = findKnown(saleLot);
    if (known) setSaleLot(known);
    return known ?? saleLot;
  }

  // What the house couldn't tell when the page was opened comes by itself.
  const loaded = saleStores[auction.auctionType].useSale(
    auction.auctionId,
    () => {
      const known = isLoading ? findKnown(saleLot) : undefined;
      return known && !isBidUnknown(known.auction, known.lot) ? known : undefined;
    },
    isSameRecord,
  );
  if (loaded) setSaleLot(loaded);

  /** Who has bid their amount, or has just read that it is too low, is proposed another. */
  async function forget(answered: number) {
    const next = await renew();
    const { steps } = offerMaximumBids(next.auction, next.lot);
    // One that is beyond a limit can still be bid once that is raised.
    const isOffered = steps.some(({ bid }) => bid === answered);
    if (!isOffered && choices.get().amount === answered) choices.choose({ amount: undefined });
  }

  // What a client has bid is for nobody else. The next one chooses once the house has told how they stand.
  useClientLeft(() => {
    const nobodys = { leader: undefined, absenteeBid: undefined, myLatestBid: undefined };
    setSaleLot({ auction, lot: { ...lot, ...nobodys, unknown: ['leader'] } });
  });
  const onSessionEnd = useEffectEvent(renew);
  useEffect(() => signedOut.subscribe(() => void onSessionEnd()), []);
  useBidAnswered(lot.lotId, (answered) => {
    // The sale knows of the client's own bid before the house is asked.
    setSaleLot(knownNow(saleLot));
    void forget(answered);
  });
  useOnResume(() => void renew());

  /** Nobody goes on meanwhile. */
  async function waitForRenewal(): Promise<SaleLot> {
    setChecking(true);
    const next = await renew();
    setChecking(false);
    return next;
  }

  /** Another amount is needed: that is chosen here, whatever has been opened since. */
  async function startAgain() {
    void AppNavigation.popToScreen(componentId);
    await waitForRenewal();
  }

  async function check(current: SaleLot, order: Order) {
    const { maximum, additionalLots, chosen } = order;
    setChecking(true);
    const mayBid = await validateUser({
      componentId,
      sale: current.auction,
      openDialog(next) {
        // Dialogs belong to this page, which "Additional Lots" may cover.
        void AppNavigation.popToScreen(componentId);
        if (next === 'notApproved') {
          const isTimed = current.auction.auctionType === 'Timed';
          trackPending(current, maximum.bid, isTimed ? bidMethod.OnlineOnly : undefined);
        }
        openDialog(next);
      },
      logIn: () => askToLogIn(() => void resume(order)),
      registration: { origin: 'place-bid' },
    });
    setChecking(false);
    if (!mayBid) return;
    // Another client may have signed in by now, or the parcel have fewer lots.
    const own = choices.get();
    const isOwn = own.amount === maximum.bid && isSameRecord(own, chosen);
    const isOffered = additionalLots <= countFurtherLots(current.lot.parcel);
    // Another amount can be chosen here alone, and the limit is told here.
    if (!isOwn || !isOffered || checkIsBidCapReached(maximum.bid, current.auction, current.lot)) {
      return void AppNavigation.popToScreen(componentId);
    }
    navigateToConfirmBid(current, maximum, {
      additionalParcelLotsSelected: additionalLots,
      onRefused: () => void startAgain(),
      onFinished: () => void AppNavigation.dismissModal(componentId),
      onLotWithdrawnCTAPressed() {
        void AppNavigation.dismissModal(componentId);
        onAuctionNamePress?.();
      },
    });
  }

  /** A client may have bid on the lot before, which a visitor is not told. */
  async function resume(order: Order) {
    const [current] = await Promise.all([
      waitForRenewal(),
      new Promise((resolve) => setTimeout(resolve, leavingTime)),
    ]);
    addActionBreadcrumb('bidding', 'User logged in, refetching auction data');
    const offered = offerMaximumBids(current.auction, current.lot).steps;
    const maximum = offered.find(({ bid }) => bid === order.maximum.bid);
    if (maximum) await check(current, { ...order, maximum });
    else void AppNavigation.popToScreen(componentId);
  }

  function goOn(): void {
    if (!step) return;
    // What is proposed may change on the way, for instance with a login.
    choices.choose({ amount: step.bid });
    const confirm = (additionalLots: number) => {
      const current = knownNow(saleLot);
      trackContinued(current, step.bid);
      return check(current, { maximum: step, additionalLots, chosen: choices.get() });
    };
    if (!canBuyParcelLots(lot.parcel)) return void confirm(0);
    void AppNavigation.navigateToScreen('AdditionalLots', componentId, {
      auction,
      lot,
      maxBid: step.bid,
      choices,
      onConfirmPress: confirm,
    });
  }

  return {
    auction,
    lot,
    steps,
    /** The house couldn't tell yet what there is to choose from. */
    isLoading,
    maxBid: step?.bid,
    isBidCapReached,
    isChecking,
    dialog,
    openDialog,
    choose(amount: number) {
      choices.choose({ amount });
      addActionBreadcrumb('bidding', 'Increasing bid value');
    },
    /** Leads back to the first amount, or to none where that is more than stood there before. */
    cancelChoice(before = 0) {
      const first = steps[0]?.bid ?? 0;
      choices.choose({ amount: first > before ? 0 : first });
    },
    hasUnderstood: chosen.hasUnderstood ?? false,
    toggleUnderstood: () => choices.choose({ hasUnderstood: !chosen.hasUnderstood }),
    goOn,
  };
}
