import { getItem, removeItem, setItem } from './keyValueStore';
import type { Credentials } from './secureStore';

/**
 * The entry lies encrypted in IndexedDB beside its key, which the browser never lets out:
 * scripts can use it on this page, but nobody can read or copy it.
 */
type Sealed = { key: CryptoKey; vector: Uint8Array<ArrayBuffer>; data: ArrayBuffer };

const storeName = 'entries';
const entry = 'credentials';

// Pages that are neither https nor localhost have no `subtle`: there the entry lasts until the page closes.
const canSeal = () => globalThis.crypto?.subtle !== undefined;
let unsealed: Credentials | undefined;

function openDatabase(): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open('quorlen-secure', 1);
    request.onupgradeneeded = () => request.result.createObjectStore(storeName);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

async function inStore<Value>(
  mode: IDBTransactionMode,
  ask: (store: IDBObjectStore) => IDBRequest<Value>,
): Promise<Value> {
  const database = await openDatabase();
  try {
    return await new Promise<Value>((resolve, reject) => {
      const transaction = database.transaction(storeName, mode);
      const request = ask(transaction.objectStore(storeName));
      transaction.oncomplete = () => resolve(request.result);
      transaction.onabort = () => reject(transaction.error);
    });
  } finally {
    database.close();
  }
}

/** Stands, from the very moment of its removal, for an entry that a page may leave as it closes. */
const removalKey = '@QuorlensStore:CredentialsRemoved';
const ignore = () => null;

export async function readCredentials(): Promise<Credentials | undefined> {
  if (!canSeal()) return unsealed;
  if (await getItem(removalKey).catch(ignore)) return void (await resetCredentials().catch(ignore));
  const sealed: Sealed | undefined = await inStore('readonly', (store) => store.get(entry));
  if (!sealed) return undefined;
  const text = await crypto.subtle.decrypt(
    { name: 'AES-GCM', iv: sealed.vector },
    sealed.key,
    sealed.data,
  );
  return JSON.parse(new TextDecoder().decode(text)) as Credentials;
}

export async function writeCredentials(username: string, password: string): Promise<void> {
  if (!canSeal()) {
    unsealed = { username, password };
    return;
  }
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  const vector = crypto.getRandomValues(new Uint8Array(12));
  const text = new TextEncoder().encode(JSON.stringify({ username, password }));
  const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv: vector }, key, text);
  const sealed: Sealed = { key, vector, data };
  await inStore('readwrite', (store) => store.put(sealed, entry));
  await removeItem(removalKey).catch(ignore);
}

export async function resetCredentials(): Promise<void> {
  unsealed = undefined;
  if (!canSeal()) return;
  setItem(removalKey, 'true').catch(ignore);
  await inStore('readwrite', (store) => store.delete(entry));
  await removeItem(removalKey).catch(ignore);
}
