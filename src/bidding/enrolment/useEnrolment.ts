import { useState } from 'react';
import { ordersFor } from '@/auction/enrolmentOrders';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { useVersionNumber } from '@/core/versionedUrls';
import { chosenAccounts } from './biddingAccounts';
import { openAutoChargePage, toSaleLocation } from './autoCharge';
import { useAutoChargePaymentMethod } from './useAutoChargePaymentMethod';
import { useNBAAgreement } from './useNBAAgreement';

/** A box that the client ticks; each change leaves a trace in error reports. */
function useTick(name: string) {
  const [isTicked, setTicked] = useState(false);
  const toggle = () => {
    addActionBreadcrumb('bidding', `${name} agreement to ${!isTicked}`);
    setTicked(!isTicked);
  };
  return [isTicked, toggle] as const;
}

/** The client has chosen the account, and has not asked to be registered with it, or not with it alone. */
function isNewChoice(auctionId: string, accountId: string): boolean {
  const orders = ordersFor(auctionId);
  const isOrdered = orders.length > 0 && orders.every((order) => order.accountId === accountId);
  return !isOrdered && chosenAccounts.get()[auctionId] === accountId;
}

export type Enrolment = ReturnType<typeof useEnrolment>;

/**
 * What a client declares before bidding in a sale, for the form of whichever screen asks. The house is
 * asked nothing about those who are registered.
 */
export function useEnrolment(auctionId: string, saleCity: string, isRegistered = false) {
  const [agent, setAgent] = useState({ isAgent: false, hasSelected: false });
  const [account, setAccount] = useState({ value: '', label: '', isChanged: false });
  const [isAgreementChecked, onAgreementCheck] = useTick('Toogled condition of business');
  const [isNBAAgreementChecked, onNBAAgreementCheck] = useTick('Toggled NBA');

  const saleLocation = toSaleLocation(saleCity);
  const autoCharge = useAutoChargePaymentMethod(
    account.value,
    isRegistered ? '' : auctionId,
    saleLocation,
  );
  const nba = useNBAAgreement(auctionId, isNBAAgreementChecked, isRegistered);
  const update = useVersionNumber();

  return {
    account,
    onAccountChange: (value: string, label: string) =>
      setAccount((before) => ({
        value,
        label,
        isChanged: before.isChanged || isNewChoice(auctionId, value),
      })),
    agentSelection: {
      ...agent,
      onPress: (isAgent: boolean, hasSelected: boolean) => setAgent({ isAgent, hasSelected }),
    },
    agreement: { isAgreementChecked, onAgreementCheck },
    /** Only where a partner's consent is wanted. */
    consent: nba.shouldRenderNBAAgreement
      ? { isNBAAgreementChecked, onNBAAgreementCheck }
      : undefined,
    submitConsent: nba.submitNBAAgreement,
    isLoading: autoCharge.loading,
    /** The client has begun to fill in the form. */
    isBegun: isAgreementChecked || agent.hasSelected || account.isChanged,
    isComplete: isAgreementChecked && agent.hasSelected && account.value !== '',
    /**
     * Opens the page for a payment method where the account needs one, or asks again where nobody
     * could tell; gives whether the client has to press once more.
     */
    askForPaymentMethod(): boolean {
      // Who goes on with the proposed account has chosen it: another may be proposed after the detour.
      chosenAccounts.choose({ [auctionId]: account.value });
      const { error, shouldRedirectToAutoCharge, refetch } = autoCharge;
      const detour = { auctionId, accountId: account.value, saleLocation, update };
      if (error) void refetch();
      else if (shouldRedirectToAutoCharge) openAutoChargePage({ ...detour, onClose: refetch });
      return error !== undefined || shouldRedirectToAutoCharge;
    },
  };
}
