import type { Store } from './store/store';
import type { Client, SaveableType } from './store/types';

/** The hearts of a client, whichever interface sets them. */

export function save(store: Store, client: Client, type: SaveableType, id: string) {
  if (client.saves.some((saved) => saved.type === type && saved.id === id)) return;
  client.saves.unshift({ type, id, at: store.now() });
  store.announce({ kind: 'client', clientId: client.id });
}

export function unsave(store: Store, client: Client, type: SaveableType, id: string) {
  client.saves = client.saves.filter((saved) => saved.type !== type || saved.id !== id);
  store.announce({ kind: 'client', clientId: client.id });
}
