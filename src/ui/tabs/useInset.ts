import { useState } from 'react';

let lists = 0;

/**
 * The room above the beginning of a list on iOS. A scroll view of the system that is used again drops
 * its room and takes a new one only if that differs from the last list's, so each list's is a hair
 * larger than that of the one before (react-native issue 57314).
 */
export function useInset(height: number) {
  const [hair] = useState(() => (lists++ % 1000) / 10_000);
  const top = height + hair;
  return { contentInset: { top }, contentOffset: { x: 0, y: -top } };
}
