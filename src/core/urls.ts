import { configuration } from './settings/configuration';

export const lotRegex = /\/.*\/ecatalogue(\/.*)\/lot.*.html/i;
export const auctionsRegex = /\/auctions\//i;
export const tarnelAuctionRegex = /\/buy\/[\w-]{36}(\?|$)/i;
export const tarnelLotRegex = /\/buy\/.*\/lots\/.*/i;
/** The page that tells how to upload an identity document. */
export const howToUploadIdRegex = /\/how-to-upload-id/i;

const idLength = 36;
const siteDomain = configuration.productionSite.replace(/^https?:\/\/(www\.)?/, '');
const { excludedSaleSlugs } = configuration;

export const isMailtoLink = (address: string): boolean => address.startsWith('mailto:');

export const sanitizePath = (path: string): string => path.replace('.html', '');

/** The code at the end of an older sale page's name. What follows the name may hold anything. */
export function saleNumberFromUrl(path: string): string {
  const [name = ''] = sanitizePath(path).split(/[?#]/);
  return name.slice(name.lastIndexOf('-') + 1).slice(0, 6);
}

export function isValidSaleNumber(path: string): boolean {
  const saleNumber = saleNumberFromUrl(path);
  return saleNumber.length === 6 && !Number.isNaN(parseInt(saleNumber.slice(-4), 10));
}

export const getAuctionIdFromPath = (path: string): string =>
  (path.split('buy/').at(-1) ?? '').slice(0, idLength);

export const getLotIdFromPath = (path: string): string | undefined =>
  path.split('/lots/')[1]?.slice(0, idLength) || undefined;

/** Some senders lose the colon behind the scheme. */
export const getRestoredURL = (address: string): string =>
  address.replace('https//', 'https://').replace('http//', 'http://');

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** The parameters of a query; a value may hold "=", and a part without it has an empty value. */
export function parseParams(query: string): Record<string, string> {
  const parts = query.replace('?', '').split('&').filter(Boolean);
  return Object.fromEntries(
    parts.map((part) => {
      const [key = '', ...value] = part.split('=');
      return [decoded(key), decoded(value.join('='))];
    }),
  );
}

const inAppWords = [
  'login',
  'upload-id',
  'play-video',
  'conditions-of-sale',
  'notification',
  'preferred-card',
];

/** Whether a screen of the app shows what the address leads to; else it opens as a web page. */
export function isInAppURL(address: string): boolean {
  if (address.includes(excludedSaleSlugs.always)) return false;
  return (
    inAppWords.some((word) => address.includes(word)) ||
    (address.includes('/auctions/') && isValidSaleNumber(address)) ||
    (address.includes(siteDomain) &&
      address.includes('/buy/') &&
      !address.includes(excludedSaleSlugs.amongPurchases))
  );
}

/** Where the content server keeps a page of the site. */
export const urlToReference = (address: string): string =>
  address
    .replace(/\/http:\/\/(www\.)?/, '')
    .replace(/\/https:\/\/(www\.)?/, '')
    .replace(`${siteDomain}/en`, '/content/quorlens/en')
    .replace(siteDomain, '');

export const getStoryPath = (address: string): string => urlToReference(sanitizePath(address));
