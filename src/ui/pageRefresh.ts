import { createContext, useContext, useEffect, useEffectEvent, useState } from 'react';

type Refresh = () => Promise<unknown>;

/** What the blocks of a page have registered. The page provides it around them. */
export const PageRefreshes = createContext<Set<Refresh>>(new Set());

/** For a block of a page: what pulling the page down does for it. */
export function useRefresh(refresh: Refresh): void {
  const refreshes = useContext(PageRefreshes);
  const refreshNow = useEffectEvent(refresh);
  useEffect(() => {
    const own = () => refreshNow();
    refreshes.add(own);
    return () => void refreshes.delete(own);
  }, [refreshes]);
}

/** For a page: one pull refreshes all of its blocks side by side, and ends with the last of them. */
export function usePageRefresh() {
  const [refreshes] = useState(() => new Set<Refresh>());
  const [refreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    await Promise.allSettled([...refreshes].map((each) => each()));
    setRefreshing(false);
  };
  return { refreshes, refreshing, refresh };
}
