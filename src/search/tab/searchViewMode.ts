import { searchViewModeKey } from '@/core/storageKeys';
import { keptValue, useKeptValue } from '@/core/stores/keptValue';
import { getItem, setItem } from '@/platform/keyValueStore';
import { SearchViewMode } from '../searchState';

const loadSearchViewMode = async (): Promise<SearchViewMode> => {
  const mode = await getItem(searchViewModeKey).catch(() => undefined);
  return mode === SearchViewMode.LIST ? mode : SearchViewMode.TILES;
};

const saveSearchViewMode = (mode: SearchViewMode): Promise<void> =>
  setItem(searchViewModeKey, mode).catch(() => undefined);

const viewMode = keptValue<SearchViewMode>({
  initial: SearchViewMode.TILES,
  load: loadSearchViewMode,
  save: saveSearchViewMode,
});

export const saveViewMode = (mode: SearchViewMode): void => viewMode.change(() => mode);

/** How results are laid out, everywhere in the app. */
export const useSearchViewMode = (): SearchViewMode => useKeptValue(viewMode);
