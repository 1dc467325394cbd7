import * as SecureStore from 'expo-secure-store';

export type Credentials = { username: string; password: string };

// The system's store takes only letters, digits, ".", "-" and "_" in a key.
const entry = 'credentials';

export async function readCredentials(): Promise<Credentials | undefined> {
  const text = await SecureStore.getItemAsync(entry);
  return text === null ? undefined : (JSON.parse(text) as Credentials);
}

export const writeCredentials = (username: string, password: string): Promise<void> =>
  SecureStore.setItemAsync(entry, JSON.stringify({ username, password }));

export const resetCredentials = (): Promise<void> => SecureStore.deleteItemAsync(entry);
