import { useState } from 'react';

/**
 * For a list that the client pulls down: it shows that it refreshes for as long as their own pull is
 * under way, and not when the app asks by itself.
 */
export function usePullToRefresh(refresh: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = (): void => {
    setRefreshing(true);
    void refresh().finally(() => setRefreshing(false));
  };
  return { refreshing, onRefresh };
}
