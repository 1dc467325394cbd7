import { dateText } from '../dates';
import { randomBytes } from 'node:crypto';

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
    isValid: (key: string | null) => (expiries.get(key ?? '') ?? 0) > Date.now(),
  };
}
