import { getItem } from '@/platform/keyValueStore';

/** The texts that the device keeps under a key; what cannot be read counts as none. */
export async function readStoredList(key: string): Promise<string[]> {
  try {
    const list: unknown = JSON.parse((await getItem(key)) ?? '[]');
    return Array.isArray(list) && list.every((each) => typeof each === 'string') ? list : [];
  } catch {
    return [];
  }
}
