import { getItem, setItem } from '@/platform/keyValueStore';

/** Screens that a client sees once, by their storage keys. A device that keeps nothing shows them again. */

export const wasSeen = async (key: string): Promise<boolean> =>
  (await getItem(key).catch(() => null)) === 'true';

/** Not to be waited for: a failed write must keep nobody where they are. */
export const rememberSeen = (key: string): void => void setItem(key, 'true').catch(() => undefined);
