import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts that outlive the app's run. Nothing secret belongs here: see `secureStore`. */
export const getItem = (key: string): Promise<string | null> => AsyncStorage.getItem(key);
export const setItem = (key: string, text: string): Promise<void> =>
  AsyncStorage.setItem(key, text);
export const removeItem = (key: string): Promise<void> => AsyncStorage.removeItem(key);
export const removeItems = (keys: readonly string[]): Promise<void> =>
  AsyncStorage.multiRemove([...keys]);
