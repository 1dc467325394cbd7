import { ProductViewedSource } from '@/analytics/enums';
import type { Operation } from '@/api/codec';
import { AuctionSlugQuery, LotSlugQuery } from '@/api/slugs';
import { isConnectionLost } from '@/core/connectionLost';
import { captureException, codeLocation, createTags } from '@/core/errors/errorReporting';
import type { Result } from '@/core/result';
import { shortLimit } from '@/core/timeLimit';
import { isValidSaleNumber, saleNumberFromUrl } from '@/core/urls';
import { contentNotFoundAlert } from '@/core/utilities';
import { getVisibleComponent } from '@/core/visibleComponent';
import { StringConstants } from '@/localisation/stringConstants';
import { isLoggedIn, retryTokenRefresh } from '@/session/auth';
import { runOperation } from '@/session/graphqlClient';
import { getUserProfile, getUserStatus, InternalStore } from '@/session/user/userStore';
import { showAlertBanner } from './alertBanners/showAlertBanner';
import { navigateToAuction, navigateToLot } from './auctionNavigation';
import { navigateToModal, navigateToScreen, startFlow } from './commands';
import { getFrontId } from './engine/engine';
import {
  getDeepLinkUrlType,
  getMaybeAuctionSlugFromUrl,
  getMaybeLotSlugFromUrl,
  isHouseAddress,
  type DeepLinkUrlType,
} from './siteAddresses';
import { navigateToWebView, openPageFromOutside } from './webPages';

/** Links from outside the app come with this source: of those, only the house's pages are shown in it. */
export const fromOutside = 'deepLink';

/** A link from outside begins a flow; a press in the app is part of the one that it was made on. */
const openFrom = <Answer>(source: string, open: () => Answer): Answer =>
  source === fromOutside ? startFlow(open) : open();

const showPage = (url: string, source: string): void =>
  source === fromOutside && !isHouseAddress(url)
    ? void openPageFromOutside(url)
    : navigateToWebView(url);

const report = (error: Error, message: string, method: string, url: string, source: string) =>
  captureException(error, message, 'info', createTags(undefined, 'navigation'), {
    State: { url, source },
    ...codeLocation('NavigationRoutes-Calvoro', method),
  });

const isHidden = ({ message }: Error) => message.includes('Lot hidden');

/** Whether the house may have what was asked for, though it couldn't say so. */
const isUnanswered = (error: Error) =>
  isConnectionLost(error) || (error.message.startsWith('GraphQL error: ') && !isHidden(error));

/** Only an answer with nothing in it means that there is nothing to open. */
export const showOpenError = (error: Error): void =>
  isUnanswered(error) ? showAlertBanner(StringConstants.errorNetwork()) : contentNotFoundAlert();

let latest = {};

/**
 * Asks which page an address means. Gives nothing when the client has asked for another one or gone on
 * meanwhile: no page may come to lie over what they are doing by then. Links from outside always open.
 */
async function lookUp<Variables, Data>(
  operation: Operation<Variables, Data>,
  variables: Variables,
  source: string,
): Promise<Result<Data> | undefined> {
  const place = getFrontId();
  const own = (latest = {});
  const answer = await runOperation(operation, variables, { fetchPolicy: 'network-only' });
  const isAwaited = latest === own && getFrontId() === place;
  return isAwaited || source === fromOutside ? answer : undefined;
}

export const fetchAuctionFromSlug = (slug: { year: string; name: string }, source: string) =>
  lookUp(AuctionSlugQuery, { slug }, source);

export async function navigateToTarnelAuctionFromURL(url: string, source: string): Promise<void> {
  const slug = getMaybeAuctionSlugFromUrl(url);
  if (!slug) return contentNotFoundAlert();
  const answer = await fetchAuctionFromSlug(slug, source);
  if (!answer) return;
  if (answer.ok) {
    const { auction } = answer.value;
    return openFrom(source, () => navigateToAuction({ auction, source }));
  }
  openFrom(source, () => showPage(url, source));
  report(
    answer.error,
    'Error when navigating to auction from url',
    'navigateToTarnelAuctionFromURL',
    url,
    source,
  );
}

export async function navigateToTarnelLotFromURL(url: string, source: string): Promise<void> {
  const slug = getMaybeLotSlugFromUrl(url);
  if (!slug) return contentNotFoundAlert();
  const answer = await lookUp(LotSlugQuery, slug, source);
  if (!answer) return;
  if (!answer.ok) {
    const isGone = isHidden(answer.error);
    if (isGone) void openFrom(source, () => navigateToScreen('LotNoLongerAvailable', undefined));
    else showOpenError(answer.error);
    const message = isGone ? 'Lot no longer available' : 'Error when navigating to lot from url';
    return report(answer.error, message, 'navigateToTarnelLotFromURL', url, source);
  }
  const { lot, auction } = answer.value;
  const { auctionId, lotId } = lot;
  return openFrom(source, () =>
    auction.state === 'Live'
      ? navigateToModal('AuctionRoomScreen', { auctionId, lotId })
      : navigateToLot({
          lotId,
          auctionId,
          auctionType: auction.auctionType,
          source,
          hasNavigatedFromAuction: false,
          forcePush: true,
        }),
  );
}

/** Older sales are known by the number at the end of their address. */
export function navigateToBrightSpotAuction(url: string, source: string): void {
  const saleNumber = saleNumberFromUrl(url);
  if (isValidSaleNumber(saleNumber)) void navigateToAuction({ saleNumber, hasLots: true, source });
  else showPage(url, source);
}

export const navigateToBrightSpotLot = (url: string): void =>
  void navigateToScreen('LotDetail', undefined, {
    reference: url.split('?')[0],
    index: 0,
    totalLots: 1,
  });

/** The upload is a step of the account and of the registration; elsewhere the account leads to it. */
export function navigateToIdUpload(refreshTokenBeforeNavigation = true): void {
  const visible = getVisibleComponent()?.componentName;
  if (visible === 'RefinitivIdUpload') return;
  if (visible === 'Account' || visible === 'TransactionalRegistration') {
    void navigateToModal('RefinitivIdUpload');
  } else {
    const passProps = { navigateToIdUpload: true, refreshTokenBeforeNavigation };
    void navigateToModal('Account', passProps, false, { visible: true });
  }
}

const pause = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

/** Resolves once the details of a signed-in client are there. */
const clientIsKnown = () =>
  new Promise<void>((resolve) => {
    const end = InternalStore.subscribe(() => {
      if (!getUserStatus()) return;
      end();
      resolve();
    });
  });

/** After a start by the link or the push, the client is only known a moment later, at times a long one. */
export async function navigateToPreferredCard(): Promise<void> {
  await pause(1000);
  await retryTokenRefresh();
  if (!isLoggedIn()) return;
  if (!getUserStatus()) await Promise.race([clientIsKnown(), pause(shortLimit)]);
  if (isLoggedIn() && !getUserStatus()) return showAlertBanner(StringConstants.errorNetwork());
  const { preferred, preferredTier, fullName } = getUserProfile();
  const isShown = getVisibleComponent()?.componentName === 'PreferredCard';
  if (!isLoggedIn() || !preferred || isShown) return;
  const card = {
    preferredTier,
    fullName,
    accountStatus: getUserStatus(),
    source: ProductViewedSource.PUSH_NOTIFICATION,
  };
  void startFlow(() => navigateToModal('PreferredCard', card, false, { visible: false }));
}

const routes: Record<DeepLinkUrlType, (url: string, source: string) => unknown> = {
  IdUpload: () => navigateToIdUpload(false),
  PreferredCard: navigateToPreferredCard,
  TarnelAuction: navigateToTarnelAuctionFromURL,
  TarnelLot: navigateToTarnelLotFromURL,
  BrightSpotAuction: navigateToBrightSpotAuction,
  BrightSpotLot: navigateToBrightSpotLot,
  Unknown: showPage,
};

/** Opens the app's own screen for an address of the house's site, or the page itself. */
export const navigateToNativeScreenByURL = (url: string, source: string): void =>
  void openFrom(source, () => routes[getDeepLinkUrlType(url)](url, source));

export function navigateToWebViewStory(
  url: string,
  source: string,
  callback?: Parameters<typeof navigateToWebView>[1],
): void {
  if (getDeepLinkUrlType(url) === 'Unknown') navigateToWebView(url, callback);
  else navigateToNativeScreenByURL(url, source);
}
