import { deepLinkOpenedEvent } from '@/analytics/eventBuilders/app';
import { trackEvent } from '@/analytics/tracker';
import { observable } from '@/core/observable';
import {
  auctionsRegex,
  getAuctionIdFromPath,
  getLotIdFromPath,
  getRestoredURL,
  isInAppURL,
  isValidSaleNumber,
  lotRegex,
  parseParams,
  saleNumberFromUrl,
  tarnelAuctionRegex,
  tarnelLotRegex,
} from '@/core/urls';
import { showAlert } from '@/platform/alert';
import { canOpenAddress } from '@/platform/links';
import { login } from '@/session/authIndex';
import { navigateToAuction, navigateToLot } from './auctionNavigation';
import { navigateToDeepLinkedModal, navigateToScreen } from './commands';
import { fromOutside } from './urlRouting';
import { openPageFromOutside } from './webPages';

/** A link into the app that waits for the bottom tabs; whoever follows it empties the value. */
export const reactiveDeepLink = observable<string | undefined>(undefined);

export function onReceiveDeepLink(url: string): void {
  reactiveDeepLink.set(url);
  trackEvent(deepLinkOpenedEvent(url));
}

const appScheme = 'quorlens://';

/** What stands behind the host, or behind the app's scheme, beginning with "/". */
const pathOf = (url: string): string =>
  `/${url.replace(appScheme, '').replace(/^https?:\/\/[^/]*/, '')}`.replace('//', '/');

function openSale(path: string, url: string): unknown {
  if (path.includes('/lot')) return undefined;
  const saleNumber = saleNumberFromUrl(path);
  return isValidSaleNumber(path)
    ? navigateToScreen('AuctionDetail', undefined, { saleNumber, hasLots: true })
    : openPageFromOutside(url);
}

const openLot = (path: string) =>
  navigateToScreen('LotDetail', undefined, { reference: path, index: 0, totalLots: 1 });

const openTimedAuction = (path: string) =>
  navigateToAuction({
    auction: { auctionId: getAuctionIdFromPath(path), auctionType: 'Timed' },
    source: fromOutside,
  });

const openTimedLot = (path: string) =>
  navigateToLot({
    lotId: getLotIdFromPath(path) ?? '',
    auctionId: getAuctionIdFromPath(path),
    auctionType: 'Timed',
    source: fromOutside,
    hasNavigatedFromAuction: false,
    forcePush: true,
  });

const conditionsRegex = /^\/conditions-of-sale\/([^/]+)\/([^/]+)$/;

function openConditions(path: string): unknown {
  const [, auctionId = '', title = ''] = conditionsRegex.exec(path) ?? [];
  return navigateToDeepLinkedModal('ConditionsOfSale', {
    auctionId,
    modalTitle: decodeURIComponent(title),
  });
}

/** The way back from the identity provider. The login screen itself tells of a login that fails. */
const logIn = (path: string): void => {
  login(parseParams(path.slice(path.indexOf('?'))).code).catch(() => undefined);
};

/** Where links lead that mention the login; the first pattern that fits wins. */
const loginRoutes: [pattern: RegExp, follow: (path: string, url: string) => unknown][] = [
  [auctionsRegex, openSale],
  [lotRegex, openLot],
  [tarnelAuctionRegex, openTimedAuction],
  [tarnelLotRegex, openTimedLot],
  [conditionsRegex, openConditions],
  [/\/login/, logIn],
];

/** Every address that reaches the app from outside ends here. */
export async function DeepLinkHandler({ url: received }: { url?: string }): Promise<void> {
  if (!received) return;
  try {
    if (!(await canOpenAddress(received))) return;
    const url = getRestoredURL(received);
    if (!isInAppURL(url)) {
      // Texts of the house send the links of their pages this way, behind the app's own scheme.
      await openPageFromOutside(url.replace(appScheme, '').replace('/http', 'http'));
    } else if (url.includes('login')) {
      const path = pathOf(url);
      await loginRoutes.find(([pattern]) => pattern.test(path))?.[1](path, url);
    } else {
      onReceiveDeepLink(url);
    }
  } catch {
    showAlert('Error deep linking', `Could not deep link to url: ${received}`);
  }
}
