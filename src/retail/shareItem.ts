import type { ShareEventScreenTypes } from '@/analytics/enums';
import { shareEvent } from '@/analytics/eventBuilders/sales';
import { trackEvent } from '@/analytics/tracker';
import * as AppEnvironment from '@/core/settings/environment';
import type { SaveableTypes } from '@/core/vocabulary/apiEnums';
import { shareLink } from '@/platform/share';
import { generateTimedAuctionUrl, generateTimedLotUrl } from '@/utils';

const saleFolder = '/en/buy/auction/';

const pages: Partial<Record<SaveableTypes, (value: string) => string>> = {
  RetailItem: (slug) => AppEnvironment.getPdpBaseUrl() + slug,
  Auction: (path) => generateTimedAuctionUrl(saleFolder + path),
  Lot: (path) => generateTimedLotUrl(saleFolder + path),
};

/** The page of an item on the house's web site; none without the part of its address that names it. */
export const createShareLink = (kind: SaveableTypes, value = ''): string | undefined =>
  value ? pages[kind]?.(value) : undefined;

/** Settles when the share sheet has closed, and fails as it does. */
export async function shareItem(
  kind: SaveableTypes,
  value: string | undefined,
  source: ShareEventScreenTypes,
): Promise<void> {
  const url = createShareLink(kind, value);
  trackEvent(shareEvent(source));
  if (url) await shareLink({ message: url, url });
}
