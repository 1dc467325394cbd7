import type { House } from '../house';
import { readBody, routes, type Handler } from '../http';
import { hitOf, search, type Entry, type Query } from './engine';
import { entriesOf } from './indexes';

const refusal = (status: number, message: string) => Response.json({ message, status }, { status });

/** Reads each index once for all requests of a call. */
function reader({ store }: House) {
  const known = new Map<string, Entry[] | undefined>();
  return (indexName: string) => {
    if (!known.has(indexName)) known.set(indexName, entriesOf(store, indexName));
    return known.get(indexName);
  };
}

/** Answers several requests at once, in their order; a request for an index that isn't there fails all. */
const each =
  <Request extends { indexName: string }>(
    answer: (entries: Entry[], request: Request) => unknown,
  ): Handler =>
  async ({ house, request }) => {
    if (!house.searchKeys.isValid(request.headers.get('x-algolia-api-key'))) {
      return refusal(403, 'Invalid Application-ID or API key');
    }
    const { requests } = await readBody(request);
    if (!Array.isArray(requests)) return refusal(400, 'Expecting a list of "requests"');
    const read = reader(house);
    const missing = (requests as Request[]).find(({ indexName }) => !read(indexName));
    if (missing) return refusal(404, `Index ${missing.indexName} does not exist`);
    return Response.json({
      results: (requests as Request[]).map((each) => answer(read(each.indexName)!, each)),
    });
  };

const objectById = (entries: Entry[], { objectID }: { indexName: string; objectID: string }) => {
  const entry = entries.find((each) => each.objectID === objectID);
  return entry ? hitOf(entry) : null;
};

/** The search service's protocol. Its "*" stands for every index: each request names its own. */
export const searchService = routes({
  'POST /1/indexes/:any/queries': each<Query>(search),
  'POST /1/indexes/:any/objects': each(objectById),
});
