import { autochargeWebviewVisited } from '@/analytics/screenAnalytics';
import { configuration } from '@/core/settings/configuration';
import * as AppEnvironment from '@/core/settings/environment';
import { version } from '@/core/versionedUrls';
import type { SaleLocation } from '@/core/vocabulary/apiEnums';
import { navigateToModal } from '@/navigation/commands';

/** A sale's city as the house's services write it: "HONG_KONG". */
export const toSaleLocation = (location: string): SaleLocation =>
  location.replaceAll(' ', '_').replace(/[a-z]/g, (letter) => letter.toUpperCase()) as SaleLocation;

/** The page on which an account gets a payment method for the sales of a city. */
export function autoChargePageUrl(
  saleLocation: string,
  accountId: string,
  update?: string,
): string {
  const isTest = AppEnvironment.isStaging() || AppEnvironment.isDebugMode();
  return [
    `${AppEnvironment.getNewContentURL()}/buy/register?saleLocation=${saleLocation}`,
    `&accountId=${accountId}`,
    `&app=true&origin=place-bid&redirect=${AppEnvironment.getRedirectURL()}`,
    version(update),
    isTest ? `&version=${configuration.testedPaymentForm}` : '',
  ].join('');
}

type Detour = {
  auctionId: string;
  accountId: string;
  saleLocation: SaleLocation;
  update?: string;
  /** Runs when the page has closed: the account may have a payment method by then. */
  onClose: () => void;
};

/** Leads a client who has yet to add a payment method there; their own screen stays open. */
export function openAutoChargePage({ auctionId, accountId, saleLocation, ...page }: Detour): void {
  const url = autoChargePageUrl(saleLocation, accountId, page.update);
  autochargeWebviewVisited(url, auctionId, accountId, saleLocation);
  const hiddenBar = { visible: false };
  void navigateToModal('AutoChargeWebView', { url, onClose: page.onClose }, false, hiddenBar);
}
