import { deepLinkOpenedEvent } from '@/analytics/eventBuilders/app';
import { trackEvent } from '@/analytics/tracker';
import { observable } from '@/core/stores/observable';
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
import { navigateToModal, navigateToScreen, startFlow } from './commands';
import { fromOutside } from './urlRouting';
import { createVindralSource, openPageFromOutside, openWebView } from './webPages';

/** A link into the app that waits for the bottom tabs; whoever follows it empties the value. */
export const reactiveDeepLink = observable<string | undefined>(undefined);

export function onReceiveDeepLink(url: string): void {
  reactiveDeepLink.set(url);
  trackEvent(deepLinkOpenedEvent(url));
}

/** What stands behind the host, or behind the app's scheme, beginning with "/". */
const pathOf = (url: string): string => url.replace(/^(quorlens:\/\/\/?|https?:\/\/[^/]*\/?)/, '/');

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

const conditionsRegex = /\/conditions-of-sale\/([^/]+)\/([^/?#]+)$/;

function openConditions(path: string): unknown {
  const [, auctionId = '', title = ''] = conditionsRegex.exec(path) ?? [];
  return navigateToModal('ConditionsOfSale', { auctionId, modalTitle: decodeURIComponent(title) });
}

const playStream = (path: string): void =>
  openWebView({ url: createVindralSource(path.replace('/play-video/', '')) });

/** The way back from the identity provider. The login screen itself tells of a login that fails. */
const logIn = (path: string): void => {
  const { code, error } = parseParams(path.slice(path.indexOf('?')));
  login(code, error).catch(() => undefined);
};

type Route = [pattern: RegExp, follow: (path: string, url: string) => unknown];

/** Links that the app's own texts and pages make. */
const ownRoutes: Route[] = [
  [conditionsRegex, openConditions],
  [/^\/play-video\//, playStream],
];

/** Where links lead that mention the login; the first pattern that fits wins. */
const loginRoutes: Route[] = [
  [auctionsRegex, openSale],
  [lotRegex, openLot],
  [tarnelAuctionRegex, openTimedAuction],
  [tarnelLotRegex, openTimedLot],
  ...ownRoutes,
  [/^\/login.*[?&](code|error)=/, logIn],
];

/** Texts of the house send the addresses of their pages behind the app's own scheme. */
const unwrapped = (url: string): string => url.replace(/^quorlens:\/\/\/?(?=https?:)/, '');

/** Every address that reaches the app from outside ends here. */
export async function DeepLinkHandler({ url: received }: { url?: string }): Promise<void> {
  if (!received) return;
  try {
    if (!(await canOpenAddress(received))) return;
    const url = unwrapped(getRestoredURL(received));
    const path = pathOf(url);
    const routes = url.includes('login') ? loginRoutes : ownRoutes;
    const route = routes.find(([pattern]) => pattern.test(path));
    if (route && routes === ownRoutes) trackEvent(deepLinkOpenedEvent(url));
    if (route) await startFlow(() => route[1](path, url));
    else if (isInAppURL(url)) onReceiveDeepLink(url);
    else await openPageFromOutside(url);
  } catch {
    showAlert('Error deep linking', `Could not deep link to url: ${received}`);
  }
}
