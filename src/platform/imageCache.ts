import { Image } from 'expo-image';

/** Forgets the pictures that were loaded; a browser keeps its own. */
export function clearImageCache(): void {
  Image.clearMemoryCache().catch(() => undefined);
  Image.clearDiskCache().catch(() => undefined);
}
