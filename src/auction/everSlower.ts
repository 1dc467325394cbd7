const first = 5000;

/**
 * Asks for something that was missing, again and again with growing pauses. However often it is found
 * missing meanwhile, no pause becomes shorter: everybody in a sale asks for all its lots.
 */
export function everSlower(ask: () => void, longest: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let pause = first;
  let askedAt = -Infinity;

  return {
    want() {
      if (timer !== undefined) return;
      // It was there for a while: this is another trouble.
      if (performance.now() - askedAt > longest) pause = first;
      timer = setTimeout(() => {
        timer = undefined;
        askedAt = performance.now();
        pause = Math.min(longest, pause * 1.5);
        ask();
      }, pause);
    },
    stop() {
      clearTimeout(timer);
      timer = undefined;
    },
  };
}
