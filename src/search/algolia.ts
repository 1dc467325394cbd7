import { createNullCache } from '@algolia/client-common';
import { liteClient, type LiteClient, type SearchResponse } from 'algoliasearch/lite';
import type { DataOf } from '@/api/codec';
import { AlgoliaSearchKeyQuery, type searchKey } from '@/api/search';
import { connectionLost } from '@/core/connectionLost';
import { captureException, codeLocation, createTags } from '@/core/errors/errorReporting';
import { configuration } from '@/core/settings/configuration';
import * as AppEnvironment from '@/core/settings/environment';
import { sharingTime } from '@/core/timeLimit';
import { algoliaAppId } from '@/core/vocabulary/constants';
import { runOperation } from '@/session/graphqlClient';
import { reportOnce } from '@/session/reportOnce';

type SearchKey = DataOf<typeof searchKey>;

/** Gives the client for a search, and is asked before each one. `renew` refuses the key held. */
export type SearchClientProvider = (renew?: boolean) => Promise<LiteClient>;

/** The house gave no key to search with; reported where it happened. */
export class SearchKeyError extends Error {
  override name = 'SearchKeyError';
}

const timeout = 30_000;

/**
 * The kit's own choices put the key into the address, repeat old answers, have who asks once more wait for what
 * is under way, and soon give up.
 */
export function makeClient(appId: string, apiKey: string): LiteClient {
  const [protocol = '', url = ''] = configuration.searchHost.split('://');
  return liteClient(appId, apiKey, {
    hosts: [{ url, protocol: protocol === 'http' ? 'http' : 'https', accept: 'readWrite' }],
    authMode: 'WithinHeaders',
    responsesCache: createNullCache(),
    requestsCache: createNullCache(),
    timeouts: { connect: timeout, read: timeout, write: timeout },
  });
}

/** Why a search failed. The kit tells of a lost connection in words that screens don't recognise. */
export const asSearchError = (reason: unknown): Error =>
  reason instanceof Error && reason.name === 'RetryError'
    ? connectionLost(reason)
    : (reason as Error);

type Held = { environment: string; searchKey: SearchKey; client: LiteClient };
let held: Held | undefined;

/** Seconds for which a key must still hold: a page opened with it stays open for a while. */
const reserve = 2 * 3600;

export const isSearchKeyValid = ({ timeToLive }: SearchKey, time = Date.now()): boolean =>
  Math.floor(Date.parse(timeToLive) / 1000) - Math.floor(time / 1000) > reserve;

const asked = reportOnce((error) =>
  captureException(
    error,
    'Algolia Search - Failed to fetch algolia search key from server',
    'error',
    createTags(undefined, 'search'),
    codeLocation('Algolia-Calvoro', 'fetchKey'),
  ),
);

async function fetchKey(): Promise<SearchKey> {
  const answer = await asked(
    runOperation(AlgoliaSearchKeyQuery, {}, { fetchPolicy: 'network-only' }),
  );
  if (answer.ok) return answer.value.algoliaSearchKey;
  throw new SearchKeyError(answer.error.message);
}

async function renewKey(): Promise<Held> {
  const environment = AppEnvironment.getEnvironment();
  const searchKey = await fetchKey();
  held = { environment, searchKey, client: makeClient(algoliaAppId, searchKey.key) };
  return held;
}

/** Lists that come into view together share one new key. */
let renewal: Promise<Held> | undefined;
const endSharing = () => (renewal = undefined);

/** The client for the house's own indexes; its key comes from the house and runs out. */
export const getAlgoliaClient: SearchClientProvider = async (renew = false) => {
  const isOurs = held?.environment === AppEnvironment.getEnvironment();
  if (held && isOurs && !renew && isSearchKeyValid(held.searchKey)) return held.client;
  if (!renewal) {
    renewal = renewKey().finally(endSharing);
    setTimeout(endSharing, sharingTime);
  }
  return (await renewal).client;
};

/**
 * The records of an index with these ids, in their order, with nothing in the place of one that isn't
 * there. It fails as a whole.
 */
export async function singleObjectSearch<Found extends object>(
  indexName: string,
  ids: readonly string[],
): Promise<(Found | null)[]> {
  if (ids.length === 0) return [];
  const client = await getAlgoliaClient();
  const requests = ids.map((objectID) => ({ indexName, objectID }));
  // The small client has no operation for it.
  const answer = await client
    .customPost({ path: '1/indexes/*/objects', body: { requests } })
    .catch((reason: unknown) => {
      throw asSearchError(reason);
    });
  if (!Array.isArray(answer.results)) throw new Error('The search told nothing of these records');
  return answer.results as (Found | null)[];
}

/** How often each value of each facet stands in an auction's lots; brings no lots. */
export async function getAllFacetsFromAuction(
  auctionId: string,
  client: LiteClient,
): Promise<SearchResponse | undefined> {
  const { results } = await client.searchForHits({
    requests: [
      {
        indexName: AppEnvironment.getAlgoliaLotsIndex(),
        query: '',
        facets: ['*'],
        hitsPerPage: 0,
        filters: `auctionId: ${auctionId}`,
      },
    ],
  });
  return results[0];
}
