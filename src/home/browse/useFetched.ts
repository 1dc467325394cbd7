import { useEffect, useState } from 'react';
import { useRefresh } from '@/ui/pageRefresh';

type Fetched<Item> = { items: Item[]; loading: boolean; error?: unknown };

/** A list that is fetched once; one that could not be had is asked for again as the page is refreshed. */
export function useFetched<Item>(fetchItems: () => Promise<Item[]>): Fetched<Item> {
  const [fetched, setFetched] = useState<Fetched<Item>>({ items: [], loading: true });
  const [attempt, setAttempt] = useState(1);
  useEffect(() => {
    fetchItems().then(
      (items) => setFetched({ items, loading: false }),
      (error: unknown) => setFetched({ items: [], loading: false, error }),
    );
  }, [fetchItems, attempt]);
  useRefresh(async () => {
    if (!fetched.error) return;
    setFetched({ items: [], loading: true });
    setAttempt(attempt + 1);
  }, fetched.error);
  return fetched;
}
