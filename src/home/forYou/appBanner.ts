import { fetchMarketingFlag } from '@/analytics/braze';
import { boolean, envelope, optional, text } from '@/api/codec';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { configuration } from '@/core/settings/configuration';
import { dismissedBannerIdsKey } from '@/core/storageKeys';
import { readStoredList } from '@/core/storedList';
import { observable } from '@/core/stores/observable';
import { setItem } from '@/platform/keyValueStore';

const word = optional(text);

const flag = envelope({
  enabled: boolean,
  properties: optional(
    envelope({
      forceHideBanner: word,
      message: word,
      underlinedMessage: word,
      url: word,
      bannerId: word,
    }),
  ),
});

/** Shown as long as the marketing service announces nothing else. */
const ownContent = {
  message: "We've lowered our Buyer's Premium to 20% on almost everything we sell.",
  underlinedMessage: 'Learn More',
  url: `${configuration.productionSite}/en/articles/quorlens-fee-structure`,
  bannerId: 'default_banner_id',
};
export type MarketingBannerContent = typeof ownContent;

async function readContent(): Promise<MarketingBannerContent | undefined> {
  try {
    const { enabled, properties = {} } = flag.decode(await fetchMarketingFlag('app_banner'));
    if (!enabled) return ownContent;
    if (properties.forceHideBanner === 'true') return undefined;
    return {
      message: properties.message || ownContent.message,
      underlinedMessage: properties.underlinedMessage || ownContent.underlinedMessage,
      url: properties.url || ownContent.url,
      bannerId: properties.bannerId || ownContent.bannerId,
    };
  } catch (error) {
    logException({
      error,
      errorMessage: 'Failed to fetch feature flags from Braze',
      metadata: { level: Severity.Info, tags: { section: Section.FeatureFlags } },
    });
    return ownContent;
  }
}

/** What is to be announced, as far as that is known. */
export const marketingBanner = observable<MarketingBannerContent | undefined>(undefined);

/** Asks for it anew. A banner that the client has closed before counts as none. */
export async function readMarketingBanner(): Promise<void> {
  const content = await readContent();
  const dismissed = await readStoredList(dismissedBannerIdsKey);
  const isNew = content && !dismissed.includes(content.bannerId);
  marketingBanner.set(isNew ? content : undefined);
}

/** On a device that keeps nothing the banner comes back with the next start. */
export async function dismissBanner(id: string): Promise<void> {
  marketingBanner.set(undefined);
  const dismissed = await readStoredList(dismissedBannerIdsKey);
  const all = JSON.stringify([...new Set([...dismissed, id])]);
  await setItem(dismissedBannerIdsKey, all).catch(() => undefined);
}
