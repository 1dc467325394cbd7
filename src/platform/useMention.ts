import { useEffect } from 'react';
import { Platform } from 'react-native';
import { mention } from './accessibility';

/** What is said while a page moves or takes the focus is cut off, in milliseconds. */
export const untilAtRest = 1000;

/**
 * Reads out what has come by itself. Browsers do so for its role or its label, phones only what is said
 * to them.
 */
export function useMention(text: string | undefined): void {
  useEffect(() => {
    if (Platform.OS === 'web' || !text) return undefined;
    const timer = setTimeout(() => mention(text), untilAtRest);
    return () => clearTimeout(timer);
  }, [text]);
}
