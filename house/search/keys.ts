import { dateText } from '../dates';
import { randomBytes } from 'node:crypto';

/** The keys that builds of the app bring along for the index of the web site, and for nothing else. */
const contentKeys = ['00000000000000000000000000000001', '00000000000000000000000000000002'];
const contentIndexes = ['bsp_dotcom_prod_en', 'bsp_dotcom_staging_en'];

export const isOfContent = (indexName: string) => contentIndexes.includes(indexName);

const lifetime = 24 * 3_600_000;

/** Keys of the search service: visitors get one, too, and ask for another before it runs out. */
export function createSearchKeys() {
  const expiries = new Map<string, number>();

  return {
    issue() {
      const key = randomBytes(16).toString('hex');
      const expires = Date.now() + lifetime;
      for (const [old, end] of expiries) if (end < Date.now()) expiries.delete(old);
      expiries.set(key, expires);
      return { key, timeToLive: dateText(expires) };
    },
    opens: (key: string, indexName: string) =>
      isOfContent(indexName) ? contentKeys.includes(key) : (expiries.get(key) ?? 0) > Date.now(),
  };
}
