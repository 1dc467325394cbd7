import { useEffect } from 'react';
import { mention } from './accessibility';

/** What is said while a page moves or takes the focus is cut off, in milliseconds. */
export const untilAtRest = 1000;

/** Reads out what has come by itself. */
export function useMention(text: string | undefined): void {
  useEffect(() => {
    if (!text) return undefined;
    const timer = setTimeout(() => mention(text), untilAtRest);
    return () => clearTimeout(timer);
  }, [text]);
}
