import { ApplicationRouter, isAndroid } from '@/core/devices';
import { configuration } from '@/core/settings/configuration';
import { contentNotFoundAlert, openIfPossible } from '@/core/utilities';
import {
  hideAmpHeaderFooterJs,
  hideQuorlensHeaderFooterJs,
  hideTargetedPopups,
} from '@/core/vocabulary/constants';
import { openAddress } from '@/platform/links';
import { arrivalTime } from '@/platform/secondPress';
import { getAuthHeaderForWebview } from '@/session/auth';
import type { TokenInfo } from '@/session/tokenRequest';
import { navigateToDeepLinkedModal, navigateToModal } from './commands';
import { getMobileAmpReadyUrl, isHouseAddress, isWebAddress } from './siteAddresses';
import type { ArgumentsOf } from './screenArguments';

type WebViewArguments = ArgumentsOf<'WebView'>;
type Callback = WebViewArguments['interactionCallback'];

/** Opens a page as its opener describes it. What the house tells of pages may be damaged. */
export function openWebView(page: WebViewArguments): void {
  if (isWebAddress(page.url)) void navigateToModal('WebView', page);
  else contentNotFoundAlert();
}

const forMobile = (url: string, interactionCallback?: Callback): WebViewArguments => ({
  url: getMobileAmpReadyUrl(url),
  injectedJS: `${hideAmpHeaderFooterJs}${hideTargetedPopups}true;`,
  interactionCallback,
});

/** Shows a page of the house's site without the site's own frame. */
export function navigateToWebView(url: string | undefined, callback?: Callback): void {
  if (typeof url === 'string') openWebView(forMobile(url, callback));
}

/** The page of a sale, as its client sees it. */
export function navigateToOverview<Auction extends WebViewArguments['context']>(
  url: string | undefined,
  callback?: Callback,
  dismissOnNavigation?: boolean,
  tokenInfo?: TokenInfo,
  auction?: Auction,
): void {
  if (typeof url !== 'string') return;
  openWebView({
    ...forMobile(url, callback),
    headers: getAuthHeaderForWebview(tokenInfo),
    dismissOnNavigation,
    context: auction,
  });
}

/**
 * Follows an address that came from outside the app. Anybody can send one, so only web pages are
 * opened, and those of others in the system's browser.
 */
export async function openPageFromOutside(url: string): Promise<void> {
  if (!isWebAddress(url)) return;
  if (!isHouseAddress(url)) return openAddress(url);
  // Android's web view cannot show these itself.
  if (isAndroid && url.endsWith('.pdf')) await openAddress(url);
  await navigateToDeepLinkedModal('WebView', {
    url,
    injectedJS: `${hideQuorlensHeaderFooterJs}${hideTargetedPopups} true;`,
  });
}

/** The page that plays the camera of a sale room. */
export const createVindralSource = (streamId: string): string =>
  `${configuration.streamPlayers.vindral}/?channelId=${encodeURIComponent(streamId)}`;

/** Hands an address to the browser itself, past the apps that claim it. Tells whether that worked. */
export async function openUrlInBrowser(url: string): Promise<boolean> {
  try {
    await ApplicationRouter?.openUrlInBrowser(url);
    return ApplicationRouter !== undefined;
  } catch {
    return false;
  }
}

let latest = { url: '', openedAt: 0 };

/**
 * Leaves the app for an address, when the system has a program for it. Never fails. A second tap on
 * the same thing opens nothing more.
 */
export async function openUrl(url: string): Promise<void> {
  const isOpening = url === latest.url && performance.now() - latest.openedAt < arrivalTime;
  if (isOpening) return;
  latest = { url, openedAt: performance.now() };
  if (isAndroid && (await openUrlInBrowser(url))) return;
  await openIfPossible(url);
}
