import { StatusBar } from 'react-native';
import { showAlert } from '@/platform/alert';
import { canOpenAddress, openAddress } from '@/platform/links';
import { color } from './colors';
import { isAndroid } from './devices';
import { houseNow } from './houseTime';
import { IMAGE_TYPE } from './imageUrls';
import { texts } from './ports';
import { isObject } from './records';
import * as AppEnvironment from './settings/environment';
import { BRIGHTSPOT_BASIC_AUTHENTICATION_TOKEN } from './settings/environmentTable';
import { usualLimit, withTimeLimit } from './timeLimit';
import {
  QUORLENS_CONTENT_URL_PROD,
  QUORLENS_NOT_FOUND_PROD,
  THIRTY_MINUTES_TIMESTAMP,
} from './vocabulary/appConstants';

type ContentRequest = RequestInit & { address?: string; timeLimit?: number };

/** The content server's answer; nothing on any failure, which callers treat as no content. */
export async function fetchWithBasicAuth(
  address: string,
  withAuthorisation: boolean,
  { timeLimit = usualLimit, ...options }: ContentRequest = {},
): Promise<unknown> {
  const request: ContentRequest = {
    address,
    headers: {
      'Cache-Control': 'no-cache',
      'User-Agent': 'Quorlens App',
      Connection: 'keep-alive',
      ...(withAuthorisation && { Authorization: BRIGHTSPOT_BASIC_AUTHENTICATION_TOKEN }),
    },
    ...options,
  };
  try {
    const text = await withTimeLimit(timeLimit, async (signal) => {
      const response = await fetch(request.address ?? address, { ...request, signal });
      return response.ok ? response.text() : undefined;
    });
    if (text === undefined) return undefined;
    try {
      return JSON.parse(text);
    } catch {
      return text;
    }
  } catch {
    return undefined;
  }
}

/** Takes every empty value out of a request's body, in place. */
export function sanitizeBody<Body extends object>(body: Body): Body {
  for (const [key, value] of Object.entries(body)) {
    if (!value) delete body[key as keyof Body];
  }
  return body;
}

export const generateBrightspotImageUrl = (
  assetType: string,
  id: string,
  size: string,
  imageType: string = IMAGE_TYPE.OTHER,
): string => [AppEnvironment.getBrightspotImageUrl(), assetType, id, imageType, size].join('/');

export const generateBrightspotEnrichedAuctionContentUrl = (path: string): string =>
  `${AppEnvironment.getBrightspotEnrichedAuctionContent()}/${path}`;

export const generateTimedAuctionUrl = (path: string): string =>
  AppEnvironment.getTimedURL() + path;
export const generateTimedLotUrl = generateTimedAuctionUrl;

/** Refuses an image source whose address is none; sources of other kinds pass. */
export function normalisedSource<Source extends { uri?: unknown } | undefined>(
  source: Source,
): Source | undefined {
  const uri = source?.uri;
  return typeof uri === 'string' && !uri.split('http')[1] ? undefined : source;
}

/** The first of a content's addresses that leads to the house's site. */
export const getUrlFromContent = (content: { url?: string; reference?: string }): string =>
  [content.url, content.reference].find((address) =>
    address?.includes(QUORLENS_CONTENT_URL_PROD),
  ) ?? QUORLENS_NOT_FOUND_PROD;

const wholeAmount = new Intl.NumberFormat('en-US', { maximumFractionDigits: 0 });
const exactAmount = new Intl.NumberFormat('en-US', {
  minimumFractionDigits: 2,
  maximumFractionDigits: 2,
});

export const formatAmount = (amount: number): string => wholeAmount.format(amount);
export const formatAmountWithDecimals = (amount: number): string => exactAmount.format(amount);

/** Hours, minutes and seconds; whole days are not shown. */
export function formatDuration(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / 1000);
  return [Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');
}

export const leftPad = (number: number | string): string => String(number).padStart(4, '0');

/** A sale counts as live from half an hour before its start. */
export const isAuctionlive = (startTime: number, isClosed: boolean, now = houseNow()): boolean =>
  now >= startTime - THIRTY_MINUTES_TIMESTAMP && !isClosed;

/** The text to show for a failed request. */
export function mapError(error: unknown, otherwise = texts.get().errorUnknown()): string {
  const { partialNetworkError, errorNetwork } = texts.get();
  const message = isObject(error) ? String(error.message) : '';
  return message.includes(partialNetworkError()) ? errorNetwork() : otherwise;
}

export function contentNotFoundAlert(onPress?: () => unknown): void {
  const press = () => {
    try {
      onPress?.();
    } catch {
      // The alert closes all the same.
    }
  };
  showAlert('Content not Found', 'This content is not currently available.', [
    { text: 'OK', onPress: press },
  ]);
}

/** Leaves the app for an address, when the device has a program for it. Tells whether that worked. */
export async function openIfPossible(url: string): Promise<boolean> {
  try {
    if (!(await canOpenAddress(url))) return false;
    await openAddress(url);
    return true;
  } catch {
    return false;
  }
}

export async function sendEmail(address: string, subject: string, body: string): Promise<void> {
  const [to, about, text] = [address, subject, body].map(encodeURIComponent);
  // Written as a code, the sign would be taken for a part of the name before it.
  const mail = `mailto:${to?.replace('%40', '@')}?subject=${about}&body=${text}`;
  if (await openIfPossible(mail)) return;
  const { emailCouldNotBeSent, errorUnknown, ok } = texts.get();
  showAlert(emailCouldNotBeSent(), errorUnknown(), [{ text: ok() }]);
}

export const createShareObject = (title: string, url: string, message = url) => ({
  url,
  message,
  title,
  subject: title,
  dialogTitle: title,
});

const setStatusBar = (style: 'light-content' | 'dark-content', background: string) =>
  function set(animated = false): void {
    StatusBar.setBarStyle(style, animated);
    if (isAndroid) StatusBar.setBackgroundColor(background, animated);
  };

export const setStatusBarLight = setStatusBar('light-content', color.navyBlue);
export const setStatusBarDark = setStatusBar('dark-content', color.white);

const entrance = (distance: number, middleOpacity: number) => ({
  0: { opacity: 0, translateY: distance },
  0.5: { opacity: middleOpacity, translateY: distance / 4 },
  1: { opacity: 1, translateY: 0 },
});

/** Keyframes by progress. */
export const customAnimation = {
  opacityInFromBottom: entrance(20, 0.1),
  opacityInFromTop: entrance(-20, 0.2),
};
