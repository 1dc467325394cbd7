import { useState } from 'react';
import type { Registration, RegistrationResult } from '@/auction/enrolment';
import type { EnrolmentOrder } from '@/auction/enrolmentOrders';
import { isConnectionLost } from '@/core/connectionLost';
import {
  addActionBreadcrumb,
  captureExceptionWithErrorMessage,
  codeLocation,
} from '@/core/errors/errorReporting';
import { failure } from '@/core/result';
import { observable, useObservable } from '@/core/stores/observable';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import * as AppNavigation from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useIsInFlow } from '@/navigation/screenLifecycle';
import { useIsStillInView } from '@/navigation/useVisit';
import { sessionGuard } from '@/session/sessionCounter';
import * as UserStore from '@/session/user/userStore';
import { useClientLeft } from '@/session/useClientLeft';
import { useIsMounted } from '@/ui/useIsMounted';
import { describeRegistration, isAsDeclared, withAccount } from '../enrolment/registeredOrder';
import { idle, isUnderWay, nextAttempt, type BidAttemptEvent } from './bidAttempt';
import { trackConfirmed, trackPending } from './bidEvents';
import { useBidAnswered } from './bidAnswered';
import { mapError } from './mapError';
import { placeLotBid, sessionOver, type BidFeedback } from './placeLotBid';
import { hideRefusals } from './refusals';
import { saleStores } from './saleStores';
import { showBidFeedback } from './showBidFeedback';
import { explainRefusal } from './validateUser';

const { bidNotPlaced } = textsOf('RestrictedAuctionNotApprovedModalFull');
const notPlaced = (): BidFeedback => ({ kind: 'failed', message: bidNotPlaced() });

/** How long the success screen needs to cover the button. */
const coveringTime = 2000;

/** Where each answer to a registration leads. */
const answers: Partial<Record<string, 'approved' | 'notApproved'>> = {
  Approved: 'approved',
  Pending: 'notApproved',
  InReview: 'notApproved',
  Denied: 'notApproved',
} satisfies Partial<Record<Registration['status'], 'approved' | 'notApproved'>>;

/** Registers the client for the sale where that is needed, and places the bid that is shown. */
export function useBidAttempt(props: ScreenProps<'ConfirmBid'>) {
  const { auction, lot, maxBid, componentId, additionalParcelLotsSelected = 0 } = props;
  const { auctionId, auctionType, currency = '', location = '' } = auction;
  // Known at once: a second press may come before the screen has been drawn anew.
  const [attempt] = useState(() => observable(idle));
  /** The client knows how they are registered, and has nothing to declare any more. */
  const [isSettled, settle] = useState(false);
  const isOpen = useIsMounted();
  const isStillInView = useIsStillInView();
  const tell = (event: BidAttemptEvent) => attempt.set(nextAttempt(attempt.get(), event));

  /** The client can still press, or press again. */
  const isPending = () => !isUnderWay(attempt.get()) && attempt.get().stage !== 'covered';

  // The page goes with the client, as does the form for a card above it. Nobody misses it beneath what a
  // link or a notification has opened.
  const isInFlow = useIsInFlow();
  useClientLeft(() => {
    if (isInFlow && isPending()) end(sessionOver());
  });

  // Another amount is needed now, whichever bid has shown it. Only where this one was placed is all done.
  useBidAnswered(lot.lotId, () => {
    if (!isPending()) return;
    void AppNavigation.dismissModal(componentId);
    props.onRefused();
  });

  /** The sale's own store knows best whether the client is registered. */
  async function enrol(declared?: EnrolmentOrder): Promise<RegistrationResult> {
    const { getAuction, fetchAuction, enrollInAuction } = saleStores[auctionType];
    if (!getAuction(auctionId)) {
      const sameSession = sessionGuard();
      const answer = await fetchAuction(auctionId);
      if (!answer.ok) {
        const isUnanswered = isConnectionLost(answer.error);
        return { ...failure(mapError(answer.error)), isUnanswered };
      }
      // Whoever is signed in by now has ordered nothing.
      if (!sameSession()) return failure(StringConstants.errorUnknown());
    }
    const own = UserStore.getRegisteredAuctions().find((sale) => sale.auctionId === auctionId);
    const account = declared?.accountId || own?.accountId || '';
    const { paddleId, enrollmentStatus = 'None' } = getAuction(auctionId) ?? {};
    if (!account && paddleId === undefined && enrollmentStatus === 'None') {
      return failure(StringConstants.noAccountSelected());
    }
    return enrollInAuction(auctionId, account, declared?.isAgentBidder ?? false);
  }

  function showNotApproved(restrictionReason: string, accountInfo: string) {
    trackPending({ auction, lot }, maxBid);
    void AppNavigation.navigateToScreen('RestrictedAuctionNotApprovedModal', componentId, {
      restrictionReason,
      auctionLocation: location,
      auctionTitle: auction.name ?? '',
      auctionSaleNumber: auction.sapAuctionSaleNumber ?? '',
      accountInfo,
      onClose: () => void AppNavigation.dismissModal(componentId),
    });
  }

  function showSuccess(isRequest: boolean) {
    void AppNavigation.navigateToModal(
      'BidSuccessModal',
      {
        currentBid: maxBid,
        currency,
        paddleId: auction.paddleId,
        auctionLocation: location,
        isAdvanceAbsenteeBidTypeDisabled: isRequest,
        hasAdditionalLots: additionalParcelLotsSelected > 0,
        additionalParcelLotsSelected,
        onClose(successId) {
          props.onFinished();
          // The client may have left the bid's other screens before the answer came.
          void AppNavigation.dismissModal(successId);
        },
      },
      false,
      { visible: false },
    );
    setTimeout(() => tell('over'), coveringTime);
  }

  /** Ends an attempt with a word. Also where the client has gone on, the pages of the bid close. */
  function end(feedback: BidFeedback) {
    const { kind } = feedback;
    const isPlaced = kind === 'placed' || kind === 'requested';
    const isSeen = isStillInView();
    // A dialog would only repeat, on the way back, what the message has said.
    tell(isSeen || isPlaced ? kind : 'failed');
    showBidFeedback({ lot, amount: maxBid, currency }, feedback, isSeen, () => {
      if (isPlaced) showSuccess(kind === 'requested');
    });
    if (isOpen() && (kind === 'closed' || (isPlaced && !isSeen))) props.onFinished();
  }

  /** Nobody bids with another account, or for somebody else, than they have just declared. */
  async function showRegistration() {
    const description = await describeRegistration(auctionId);
    if (!isOpen()) return end(notPlaced());
    if (description === undefined) {
      return end({ kind: 'failed', message: StringConstants.errorNetwork() });
    }
    settle(true);
    end({ kind: 'failed', message: description + StringConstants.pressAgainToBid() });
  }

  /** Who has lost the right to bid is led to what gives it back. */
  const explain = () =>
    explainRefusal({
      componentId,
      sale: auction,
      openDialog: tell,
      logIn: () => end(sessionOver()),
      registration: { origin: 'place-bid' },
    });

  const place = () =>
    placeLotBid(auction, {
      lotId: lot.lotId,
      amount: maxBid,
      sessionId: lot.sessionId ?? 0,
      ...(lot.parcel && { additionalLotsToBuy: additionalParcelLotsSelected }),
    });

  /**
   * Runs from the press itself, so that each press is one bid at most. Who is registered has nothing to
   * declare.
   */
  async function confirm(declared?: EnrolmentOrder) {
    if (isUnderWay(attempt.get())) return;
    tell('pressed');
    hideRefusals();
    trackConfirmed({ auction, lot }, maxBid);
    addActionBreadcrumb('bidding', 'Placing a Bid', {
      auctionId,
      lotId: lot.lotId,
      lotNr: String(lot.lotNr),
      lotName: lot.title,
    });
    const sameSession = sessionGuard();
    const answer = await (declared ? withAccount(enrol(declared)) : enrol());
    if (!sameSession()) return end(sessionOver());
    // Who has left by now has thought better of it, but may not know that it was in time.
    if (!isOpen()) return end(notPlaced());
    if (!answer.ok) {
      if (!answer.isUnanswered && (await explain())) return tell('failed');
      return end(isOpen() ? { kind: 'failed', message: mapError(answer.error) } : notPlaced());
    }
    const { status, reviewReason } = answer.value;
    const event = answers[status];
    if (event === 'approved' && declared && !isAsDeclared(auctionId, declared)) {
      return showRegistration();
    }
    settle(true);
    if (!event) {
      captureExceptionWithErrorMessage('Unhandled enrollment status', 'info', undefined, {
        'Enrollment Up For Review': { 'Enrollment status': status },
        ...codeLocation('ConfirmBidDetail-Calvoro', 'enrol'),
      });
      void saleStores[auctionType].fetchAuction(auctionId);
      return end({ kind: 'failed', message: StringConstants.errorUnknown() });
    }
    tell(event);
    if (event === 'approved') {
      const feedback = await place();
      return feedback.kind === 'notAllowed' && (await explain()) ? tell('failed') : end(feedback);
    }
    showBidFeedback(
      { lot, amount: maxBid, currency },
      { kind: 'notAllowed' },
      isStillInView(),
      () => showNotApproved(reviewReason, declared?.accountId ?? ''),
    );
  }

  return {
    attempt: useObservable(attempt),
    isSettled,
    confirm,
    closeDialog: () => tell('over'),
  };
}
