import { AuctionAutoChargeConfigQuery, PaymentMethodRequiredQuery } from '@/api/enrolment';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import type { SaleLocation } from '@/core/vocabulary/apiEnums';
import { StringConstants } from '@/localisation/stringConstants';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import { clientApiContext, useOperation } from '@/session/graphqlClient';
import { failureOf, useFailure } from '@/session/useFailure';
import { useIsInView } from '@/ui/layers/pageInView';

const options = { context: clientApiContext, autoRetry: true };

function tellFailure(error: Error): void {
  showAlertBanner(StringConstants.somethingWentWrong());
  logException({
    error,
    errorMessage: 'Failed to fetch Autocharge Data',
    metadata: { level: Severity.Info, tags: { section: Section.Bidding } },
  });
}

/** Whether the account must get a payment method before it can bid in the sale. */
export function useAutoChargePaymentMethod(
  accountId: string,
  auctionId: string,
  saleLocation: SaleLocation,
) {
  const sale = useOperation(
    AuctionAutoChargeConfigQuery,
    { auctionId },
    { ...options, skip: auctionId === '' },
  );
  const isEligible =
    sale.state === 'ready' && sale.data.auctionAutochargeConfig?.eligibleForAutocharge === true;
  const account = useOperation(
    PaymentMethodRequiredQuery,
    { accountId, saleLocation },
    { ...options, skip: accountId === '' || !isEligible },
  );
  const method =
    account.state === 'ready' ? account.data.addAutoChargePaymentMethodRequired : undefined;

  const isInView = useIsInView();
  useFailure(sale, tellFailure, isInView);
  useFailure(account, tellFailure, isInView);

  return {
    loading: sale.isLoading || account.isLoading,
    error: failureOf(sale) ?? failureOf(account),
    shouldRedirectToAutoCharge: Boolean(method?.required && method.eligibleForAutocharge),
    refetch: async (): Promise<void> => {
      await account.reload();
      await sale.reload();
    },
  };
}
