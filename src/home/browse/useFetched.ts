import { useEffect, useEffectEvent, useState } from 'react';
import { useRefresh } from '@/ui/pageRefresh';
import { useAutoRetry } from '@/ui/useAutoRetry';

type Fetched<Item> = { items: Item[]; loading: boolean; error?: unknown };

const toCome = { items: [], loading: true };

const outcomeOf = <Item>(answer: Promise<Item[]>): Promise<Fetched<Item>> =>
  answer.then(
    (items) => ({ items, loading: false }),
    (error: unknown) => ({ items: [], loading: false, error }),
  );

/** A list that is fetched once; one that could not be had is asked for again as the page is refreshed. */
export function useFetched<Item>(fetchItems: () => Promise<Item[]>): Fetched<Item> {
  const [fetched, setFetched] = useState<Fetched<Item>>(toCome);
  const ask = () =>
    outcomeOf(fetchItems()).then((next) =>
      // An earlier try that fails late takes nothing away.
      setFetched((known) => (known.loading || known.error ? next : known)),
    );
  const start = useEffectEvent(ask);
  useEffect(() => void start(), []);
  useAutoRetry(fetched.error ? fetched : undefined, () => void ask());
  useRefresh(async () => {
    if (!fetched.error) return;
    setFetched(toCome);
    await ask();
  }, fetched.error);
  return fetched;
}
