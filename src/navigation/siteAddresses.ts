import { enumeration, type ValueOf } from '@/core/enumeration';
import { configuration } from '@/core/settings/configuration';
import { isMobileParam, mobileAmpParams } from '@/core/vocabulary/constants';
import { houseOrigin } from '@/platform/deviceInfo';

/** Kinds of addresses of the house's site that the app has a screen for. */
export const DeepLinkUrlType = enumeration(
  'PreferredCard',
  'TarnelAuction',
  'TarnelLot',
  'BrightSpotAuction',
  'BrightSpotLot',
  'IdUpload',
  'Unknown',
);
export type DeepLinkUrlType = ValueOf<typeof DeepLinkUrlType>;

const sites = [configuration.productionSite, configuration.technologySite];
const domains = sites.map((site) => site.replace(/^https?:\/\/(www\.)?/, ''));

export const isQuorlensDomain = (url: string): boolean =>
  domains.some((domain) => url.includes(domain));

const platform = '/buy/auction/';

export const isPreferredCardURL = (url: string): boolean => url.includes('/preferred-card');
export const isUploadIdURL = (url: string): boolean => url.includes('/upload-id');
export const isBrightSpotLotURL = (url: string): boolean => url.includes('/ecatalogue/');
export const isTarnelURL = (url: string): boolean =>
  url.includes(platform) && isQuorlensDomain(url);
export const isBrightSpotAuctionURL = (url: string): boolean =>
  url.includes('/auctions/') && isQuorlensDomain(url);

/** A sale by its address: the year and the name under which the site knows it. */
export type AuctionSlug = { year: string; name: string };
export type LotSlug = { auctionSlug: AuctionSlug; lotId: string };

const slugParts = (url: string): string[] =>
  (url.split(/[?#]/)[0]?.split(platform)[1] ?? '').split('/').filter(Boolean);

const slugOf = ([year, name]: string[]): AuctionSlug | undefined =>
  year?.length === 4 && name ? { year, name } : undefined;

export function getMaybeAuctionSlugFromUrl(url: string): AuctionSlug | undefined {
  const parts = slugParts(url);
  return parts.length === 2 ? slugOf(parts) : undefined;
}

export function getMaybeLotSlugFromUrl(url: string): LotSlug | undefined {
  const parts = slugParts(url);
  const auctionSlug = slugOf(parts);
  const lotId = parts[2];
  return parts.length === 3 && auctionSlug && lotId ? { auctionSlug, lotId } : undefined;
}

const platformTypes: Partial<Record<number, DeepLinkUrlType>> = {
  2: DeepLinkUrlType.TarnelAuction,
  3: DeepLinkUrlType.TarnelLot,
};

/** The first kind that fits wins. */
export function getDeepLinkUrlType(url: string): DeepLinkUrlType {
  if (isPreferredCardURL(url)) return DeepLinkUrlType.PreferredCard;
  if (isTarnelURL(url)) return platformTypes[slugParts(url).length] ?? DeepLinkUrlType.Unknown;
  if (isBrightSpotAuctionURL(url)) {
    return isBrightSpotLotURL(url)
      ? DeepLinkUrlType.BrightSpotLot
      : DeepLinkUrlType.BrightSpotAuction;
  }
  return isUploadIdURL(url) ? DeepLinkUrlType.IdUpload : DeepLinkUrlType.Unknown;
}

function parsed(url: string): URL | undefined {
  try {
    return new URL(url);
  } catch {
    return undefined;
  }
}

const hostOf = (url: string) => parsed(url)?.host.replace(/^www\./, '');

const houseHosts = new Set(
  [
    ...sites,
    configuration.stagingSite,
    configuration.stagingWebFront,
    configuration.legacyStagingContent,
    configuration.stagingAccount,
  ].map(hostOf),
);

/**
 * Whether an address really leads to the house, by its host and not by what it contains: only there
 * the client's identity may go.
 */
export function isHouseAddress(url: string): boolean {
  const address = parsed(url);
  if (address?.origin === houseOrigin()) return true;
  return address?.protocol === 'https:' && houseHosts.has(hostOf(url));
}

/** What opens a page; the headers, which may tell who the client is, go to the house alone. */
export const pageSource = (uri: string, headers?: Record<string, string>) => ({
  uri,
  headers: isHouseAddress(uri) ? headers : undefined,
});

export const isWebAddress = (url: string): boolean => /^https?:/.test(parsed(url)?.protocol ?? '');

/** Of mail, calls and messages, which no page can show: they are the system's affair. */
export const isContactAddress = (url: string): boolean => /^(mailto|tel|sms):/i.test(url);

/** Asks the house's site for the form of a page that is made for the app. */
export function getMobileAmpReadyUrl(url: string): string {
  const isOfSite = url.includes(configuration.productionSite.replace(/^https?:\/\//, ''));
  if (!isOfSite || url.includes(isMobileParam)) return url;
  return url + mobileAmpParams(url.includes('?') ? '&' : '?');
}
