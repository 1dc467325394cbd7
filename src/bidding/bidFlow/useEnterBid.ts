import { useEffect, useEffectEvent, useState } from 'react';
import type { BidStep } from '@/api/auction';
import { getLot } from '@/auction/bidding';
import { isBidUnknown } from '@/auction/unknown';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { isSameRecord } from '@/core/records';
import { observable, useObservable } from '@/core/stores/observable';
import { useStore } from '@/core/stores/useStore';
import * as AppNavigation from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useIsStillInView, useOnResume } from '@/navigation/useVisit';
import { signedOut } from '@/session/events';
import * as UserStore from '@/session/user/userStore';
import type { BiddingDialog } from '../dialogs/BiddingDialogs';
import { bidMethod } from '@/analytics/labels';
import { askToLogIn } from './askToLogIn';
import { trackContinued, trackPending, type SaleLot } from './bidEvents';
import { useBidAnswered } from './bidAnswered';
import { canBuyParcelLots, checkIsBidCapReached, offerMaximumBids } from './maximumBids';
import { navigateToConfirmBid } from './navigateToConfirmBid';
import { saleStores } from './saleStores';
import { validateUser } from './validateUser';

/** As the sale's store knows it now; as it is at hand while the store doesn't. */
function knownNow({ auction, lot }: SaleLot): SaleLot {
  const known = saleStores[auction.auctionType].getAuction(auction.auctionId);
  const lotNow = known && getLot(known, lot.lotId);
  return known && lotNow ? { auction: known, lot: lotNow } : { auction, lot };
}

/** An amount, and the client who has chosen it, if they were signed in. */
type Choice = { amount: number; chosenBy?: string };

/** Visitors keep their choice as they sign in. That of a client is for nobody else. */
const isChoiceOf = (clientId: string | undefined, choice: Choice | undefined) =>
  !choice?.chosenBy || !clientId || choice.chosenBy === clientId;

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
  const clientId = useStore(UserStore.InternalStore, ({ id }) => id);
  // Also asked when an answer comes: another client may have signed in by then.
  const [choices] = useState(() => observable<Choice | undefined>(undefined));
  const latest = useObservable(choices);
  const [isChecking, setChecking] = useState(false);
  const [dialog, openDialog] = useState<BiddingDialog>();

  const { auction, lot } = saleLot;
  const { steps, preselected } = offerMaximumBids(auction, lot);
  const isLoading = isBidUnknown(auction, lot);
  const chosen = isChoiceOf(clientId, latest) ? latest : undefined;
  const step = steps.find(({ bid }) => bid === chosen?.amount) ?? preselected;

  // "Additional Lots" would go on showing what a client has chosen to the next one.
  const isLeftBehind = latest !== undefined && !chosen;
  useEffect(() => {
    if (isLeftBehind) void AppNavigation.popToScreen(componentId);
  }, [isLeftBehind, componentId]);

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
    const next = knownNow(saleLot);
    setSaleLot(next);
    return next;
  }

  // What the house couldn't tell when the page was opened comes by itself.
  const loaded = saleStores[auction.auctionType].useSale(
    auction.auctionId,
    ({ auction: known }) => {
      const lotNow = isLoading && known ? getLot(known, lot.lotId) : undefined;
      return known && lotNow && !isBidUnknown(known, lotNow)
        ? { auction: known, lot: lotNow }
        : undefined;
    },
    isSameRecord,
  );
  if (loaded) setSaleLot(loaded);

  const onSessionEnd = useEffectEvent(renew);
  useEffect(() => signedOut.subscribe(() => void onSessionEnd()), []);
  const isStillInView = useIsStillInView();
  useBidAnswered(lot.lotId, () => {
    // The sale knows of the client's own bid before the house is asked.
    setSaleLot(knownNow(saleLot));
    if (isStillInView()) void renew();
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

  async function check(current: SaleLot, maximum: BidStep, additionalLots: number) {
    setChecking(true);
    // What a visitor has chosen belongs to who signs in on the way, and to nobody after them.
    const choice = choices.get();
    if (choice && !choice.chosenBy) choices.set({ ...choice, chosenBy: UserStore.getUser().id });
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
      logIn: () => askToLogIn(() => void resume(maximum, additionalLots)),
      registration: { origin: 'place-bid' },
    });
    setChecking(false);
    if (!mayBid) return;
    // Another amount can be chosen here alone, and the limit is told here.
    const isOwn = isChoiceOf(UserStore.getUser().id, choices.get());
    if (!isOwn || checkIsBidCapReached(maximum.bid, current.auction, current.lot)) {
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
  async function resume(maximum: BidStep, additionalLots: number) {
    const [current] = await Promise.all([
      waitForRenewal(),
      new Promise((resolve) => setTimeout(resolve, leavingTime)),
    ]);
    addActionBreadcrumb('bidding', 'User logged in, refetching auction data');
    const offered = offerMaximumBids(current.auction, current.lot).steps;
    const same = offered.find(({ bid }) => bid === maximum.bid);
    if (same) await check(current, same, additionalLots);
    else void AppNavigation.popToScreen(componentId);
  }

  function goOn(): void {
    if (!step) return;
    // What is proposed may change on the way, for instance with a login.
    if (chosen?.amount !== step.bid) choices.set({ amount: step.bid, chosenBy: clientId });
    const confirm = (additionalLots: number) => {
      const current = knownNow(saleLot);
      trackContinued(current, step.bid);
      return check(current, step, additionalLots);
    };
    if (!canBuyParcelLots(lot.parcel)) return void confirm(0);
    void AppNavigation.navigateToScreen('AdditionalLots', componentId, {
      auction,
      lot,
      maxBid: step.bid,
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
      choices.set({ amount, chosenBy: clientId });
      addActionBreadcrumb('bidding', 'Increasing bid value');
    },
    chooseFirst: () => choices.set(steps[0] && { amount: steps[0].bid, chosenBy: clientId }),
    goOn,
  };
}
