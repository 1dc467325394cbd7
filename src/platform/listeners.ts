/** Those who want to hear of something. Each ends its subscription with the function it is given. */
export function createListeners<Told extends unknown[] = []>() {
  type Listener = (...told: Told) => void;
  const listeners = new Set<Listener>();
  return {
    add: (listener: Listener): (() => void) => {
      // A function given twice is two subscriptions, each ended by its own return value.
      const own: Listener = (...told) => listener(...told);
      listeners.add(own);
      return () => void listeners.delete(own);
    },
    emit: (...told: Told): void => {
      for (const listener of [...listeners]) listener(...told);
    },
  };
}
