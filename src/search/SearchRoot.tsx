import { createContext, use, type ReactNode } from 'react';
import type { Search } from './useSearch';

const SearchContext = createContext<Search | undefined>(undefined);

/** Lends a page's search to the boxes, pills and filters drawn inside. */
export function SearchRoot({ search, children }: { search: Search; children: ReactNode }) {
  return <SearchContext value={search}>{children}</SearchContext>;
}

export function useSearchRoot(): Search {
  const search = use(SearchContext);
  if (!search) throw new Error('Nothing searches here: a SearchRoot is missing');
  return search;
}
