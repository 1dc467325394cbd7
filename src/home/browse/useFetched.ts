import { useEffect, useState } from 'react';
import { useRefresh } from '@/ui/pageRefresh';
import { useAutoRetry } from '@/ui/useAutoRetry';

type Fetched<Item> = { items: Item[]; loading: boolean; error?: unknown };

const toCome = { items: [], loading: true };

const outcomeOf = <Item>(answer: Promise<Item[]>): Promise<Fetched<Item>> =>
  answer.then(
    (items) => ({ items, loading: false }),
    (error: unknown) => ({ items: [], loading: false, error }),
  );

/** An earlier try that fails late takes nothing away. */
const unlessThere =
  <Item>(next: Fetched<Item>) =>
  (known: Fetched<Item>) =>
    known.loading || known.error ? next : known;

/** A list that is fetched once; one that could not be had is asked for again as the page is refreshed. */
export function useFetched<Item>(fetchItems: () => Promise<Item[]>): Fetched<Item> {
  const [fetched, setFetched] = useState<Fetched<Item>>(toCome);
  useEffect(() => void outcomeOf(fetchItems()).then(setFetched), [fetchItems]);
  useAutoRetry(fetched.error ? fetched : undefined, () => {
    void outcomeOf(fetchItems()).then((next) => setFetched(unlessThere(next)));
  });
  useRefresh(async () => {
    if (!fetched.error) return;
    setFetched(toCome);
    setFetched(unlessThere(await outcomeOf(fetchItems())));
  }, fetched.error);
  return fetched;
}
