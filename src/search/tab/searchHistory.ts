import { SEARCH_HISTORY_MAX, searchHistoryStorageKey } from '@/core/storageKeys';
import { keptValue, useKeptValue } from '@/core/stores/keptValue';
import { getItem, setItem } from '@/platform/keyValueStore';

/** What was searched for last, newest first; anything that cannot be read counts as nothing. */
async function loadSearchHistory(): Promise<string[]> {
  try {
    const terms: unknown = JSON.parse((await getItem(searchHistoryStorageKey)) ?? '[]');
    const isList = Array.isArray(terms) && terms.every((term) => typeof term === 'string');
    return isList ? terms : [];
  } catch {
    return [];
  }
}

/** Terms that could not be kept are there until the app ends. */
const saveSearchHistory = (terms: string[]): Promise<void> =>
  setItem(searchHistoryStorageKey, JSON.stringify(terms)).catch(() => undefined);

const history = keptValue<string[]>({
  initial: [],
  load: loadSearchHistory,
  save: saveSearchHistory,
});

const without = (terms: string[], term: string) => terms.filter((each) => each !== term);

export function addHistoryTerm(term: string): void {
  if (!term.trim()) return;
  history.change((terms) => [term, ...without(terms, term)].slice(0, SEARCH_HISTORY_MAX));
}

export const deleteHistoryTerm = (term: string): void =>
  history.change((terms) => without(terms, term));

export const clearHistory = (): void => history.change(() => []);

export const useSearchHistory = (): string[] => useKeptValue(history);
