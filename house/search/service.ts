import type { House } from '../house';
import { readBody, routes, type Handler } from '../http';
import { hitOf, search, type Index, type Query } from './engine';
import { findIndex } from './indexes';

const refusal = (status: number, message: string) => Response.json({ message, status }, { status });

/** Reads each index once for all requests of a call. */
function reader({ store }: House) {
  const known = new Map<string, Index | undefined>();
  return (indexName: string) => {
    if (!known.has(indexName)) known.set(indexName, findIndex(store, indexName));
    return known.get(indexName);
  };
}

/** Answers several requests at once, in their order; a request for an index that isn't there fails all. */
const each =
  <Request extends { indexName: string }>(
    answer: (index: Index, request: Request, origin: string) => unknown,
  ): Handler =>
  async ({ house, request, url }) => {
    const body = await readBody(request);
    if (!Array.isArray(body.requests)) return refusal(400, 'Expecting a list of "requests"');
    const requests = body.requests as Request[];
    const key = request.headers.get('x-algolia-api-key') ?? '';
    if (!requests.every(({ indexName }) => house.searchKeys.opens(key, indexName))) {
      return refusal(403, 'Invalid Application-ID or API key');
    }
    const read = reader(house);
    const missing = requests.find(({ indexName }) => !read(indexName));
    if (missing) return refusal(404, `Index ${missing.indexName} does not exist`);
    return Response.json({
      results: requests.map((each) => answer(read(each.indexName)!, each, url.origin)),
    });
  };

const objectById = (
  { entries }: Index,
  { objectID }: { indexName: string; objectID: string },
  origin: string,
) => {
  const entry = entries.find((each) => each.objectID === objectID);
  return entry ? hitOf(entry, origin) : null;
};

/** The search service's protocol. Its "*" stands for every index: each request names its own. */
export const searchService = routes({
  'POST /1/indexes/:any/queries': each<Query>(search),
  'POST /1/indexes/:any/objects': each(objectById),
});
