import { retryDelay } from '@/core/retryDelay';

/**
 * Asks for something that was missing, again and again with growing pauses. However often it is found
 * missing meanwhile, no pause becomes shorter: everybody in a sale asks for all its lots.
 */
export function createBackoff(ask: () => void, longest: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let failures = 1;
  let askedAt = -Infinity;

  return {
    schedule() {
      if (timer !== undefined) return;
      // It was there for a while: this is another trouble.
      failures = performance.now() - askedAt > longest ? 2 : failures + 1;
      timer = setTimeout(
        () => {
          timer = undefined;
          askedAt = performance.now();
          ask();
        },
        retryDelay(failures, longest),
      );
    },
    stop() {
      clearTimeout(timer);
      timer = undefined;
    },
  };
}
