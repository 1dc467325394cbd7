import { Image } from 'expo-image';

/** Forgets the pictures that were loaded. */
export function clearImageCache(): void {
  Image.clearMemoryCache().catch(() => undefined);
  Image.clearDiskCache().catch(() => undefined);
}
