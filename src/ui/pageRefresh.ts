import { createContext, useContext, useEffect, useEffectEvent, useState } from 'react';
import { observable } from '@/core/stores/observable';

type Refresh = () => Promise<unknown>;

const newPage = () => ({
  /** What the blocks of a page have registered. */
  refreshes: new Set<Refresh>(),
  /** Why blocks are missing that hide when they could not be had. */
  missing: observable<ReadonlyMap<Refresh, unknown>>(new Map()),
});

/** The page provides it around its blocks. */
export const PageRefreshes = createContext(newPage());

/**
 * For a block of a page: what pulling the page down does for it. A block that hides when it could not
 * be had gives the reason, too: `MissingBlocks` tells of it.
 */
export function useRefresh(refresh: Refresh, error?: unknown): void {
  const { refreshes, missing } = useContext(PageRefreshes);
  const refreshNow = useEffectEvent(refresh);
  useEffect(() => {
    const own = () => refreshNow();
    refreshes.add(own);
    return () => void refreshes.delete(own);
  }, [refreshes]);

  const isMissing = error !== undefined;
  const getReason = useEffectEvent(() => error);
  useEffect(() => {
    if (!isMissing) return undefined;
    const own = () => refreshNow();
    missing.set(new Map(missing.get()).set(own, getReason()));
    return () => missing.set(new Map([...missing.get()].filter(([other]) => other !== own)));
  }, [missing, isMissing]);
}

/**
 * For a page: one pull refreshes all of its blocks side by side, and ends with the last of them. It
 * tells whether all have what is new.
 */
export function usePageRefresh() {
  const [page] = useState(newPage);
  const [refreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    const answers = await Promise.allSettled([...page.refreshes].map((each) => each()));
    setRefreshing(false);
    return answers.every((answer) => answer.status === 'fulfilled' && answer.value !== false);
  };
  return { refreshes: page, refreshing, refresh };
}
