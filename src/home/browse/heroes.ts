import { envelope, list, optional, text, type DataOf } from '@/api/codec';
import { fetchJson } from '@/core/fetchJson';
import { configuration } from '@/core/settings/configuration';
import * as AppEnvironment from '@/core/settings/environment';
import { useFetched } from './useFetched';

const word = optional(text);

const heroItem = envelope({
  /** The same picture in several sizes; which one is meant for what, only the order tells. */
  image: optional(envelope({ sizes: list(envelope({ url: word })) })),
  headline: word,
  subheadline: word,
  type: word,
  /** The id of a sale or a lot. */
  tarnelId: word,
  /** The sale of a lot. */
  tarnelId_auction: word,
  auctionType: word,
  linkUrl: word,
  /** Of a department, an artist or a brand. */
  name: word,
});
/** A large picture, or one of the things in the row below it. */
export type HeroItem = DataOf<typeof heroItem>;

const heroContent = envelope({
  hero: heroItem,
  additionalContent: optional(envelope({ label: word, items: list(heroItem) })),
});
export type HeroContent = DataOf<typeof heroContent>;
export type HeroRelated = NonNullable<HeroContent['additionalContent']>;

const answer = envelope({ results: envelope({ heroes: list(heroContent) }) });

async function fetchHeroes(): Promise<HeroContent[]> {
  const headers = { 'quorlens-mobile-app': configuration.heroFeedToken };
  const json = await fetchJson(AppEnvironment.getHeroEndpoint(), { headers });
  const { message, statusCode } = Object(json) as Record<string, unknown>;
  if (message !== 'OK' || statusCode !== 200) throw new Error(`The site answered ${statusCode}`);
  return answer.decode(json).results.heroes;
}

/** What the editors lead the page with, the first on top. */
export const useHeroContent = () => useFetched(fetchHeroes);
