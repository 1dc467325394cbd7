export type Entry = Record<string, unknown> & { id?: string };

const capacity = 10_000;

/** What the app tells about itself: analytics events and error reports, in the order they came. */
export function createCollector() {
  const streams = new Map<string, Entry[]>();
  const known = new Set<string>();

  return {
    list: (stream: string): Entry[] => streams.get(stream) ?? [],
    streams: () => [...streams.keys()],
    add(stream: string, entries: Entry[]) {
      // A batch whose answer was lost comes again.
      const fresh = entries.filter(({ id }) => id === undefined || !known.has(`${stream} ${id}`));
      for (const { id } of fresh) if (id !== undefined) known.add(`${stream} ${id}`);
      streams.set(stream, [...this.list(stream), ...fresh].slice(-capacity));
    },
    clear() {
      streams.clear();
      known.clear();
    },
  };
}
