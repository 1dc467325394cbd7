import type { ValueOf } from '@/core/enumeration';
import { searchViewModeKey } from '@/core/storageKeys';
import { persistedValue, usePersistedValue } from '@/core/stores/persistedValue';
import { getItem, setItem } from '@/platform/keyValueStore';

/** How the results of the Search screen are laid out. */
export const SearchViewMode = { TILES: 'TILES', LIST: 'LIST' } as const;
export type SearchViewMode = ValueOf<typeof SearchViewMode>;

const viewMode = persistedValue<SearchViewMode>({
  initial: SearchViewMode.TILES,
  load: async () => {
    const mode = await getItem(searchViewModeKey).catch(() => undefined);
    return mode === SearchViewMode.LIST ? mode : SearchViewMode.TILES;
  },
  save: (mode) => setItem(searchViewModeKey, mode).catch(() => undefined),
});

export const saveViewMode = (mode: SearchViewMode): void => viewMode.change(() => mode);

/** How results are laid out, everywhere in the app. */
export const useSearchViewMode = (): SearchViewMode => usePersistedValue(viewMode);
