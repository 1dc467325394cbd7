import { useEffect, useState } from 'react';

/** A flag that falls by itself after so many milliseconds. */
export function useBriefly(duration: number, initial = false): [isUp: boolean, raise: () => void] {
  const [raised, setRaised] = useState(initial ? 1 : 0);
  useEffect(() => {
    if (!raised) return;
    const timer = setTimeout(() => setRaised(0), duration);
    return () => clearTimeout(timer);
  }, [raised, duration]);
  return [raised > 0, () => setRaised((count) => count + 1)];
}
