import { SEARCH_HISTORY_MAX, searchHistoryStorageKey } from '@/core/storageKeys';
import { readStoredList } from '@/core/storedList';
import { persistedValue, usePersistedValue } from '@/core/stores/persistedValue';
import { setItem } from '@/platform/keyValueStore';

/** What was searched for last, newest first. */
const history = persistedValue<string[]>({
  initial: [],
  load: () => readStoredList(searchHistoryStorageKey),
  // Terms that could not be kept are there until the app ends.
  save: (terms) => setItem(searchHistoryStorageKey, JSON.stringify(terms)).catch(() => undefined),
});

const without = (terms: string[], term: string) => terms.filter((each) => each !== term);

export function addHistoryTerm(term: string): void {
  if (!term.trim()) return;
  history.change((terms) => [term, ...without(terms, term)].slice(0, SEARCH_HISTORY_MAX));
}

export const deleteHistoryTerm = (term: string): void =>
  history.change((terms) => without(terms, term));

export const clearHistory = (): void => history.change(() => []);

export const useSearchHistory = (): string[] => usePersistedValue(history);
