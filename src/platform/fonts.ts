import { loadAsync } from 'expo-font';

/** To be awaited before a text is drawn in one of these fonts; each is named after its family. */
export const loadFontFiles = (files: Record<string, number>): Promise<void> => loadAsync(files);
