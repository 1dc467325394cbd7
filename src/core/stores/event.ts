import { logException, Severity, type Section } from '../errors/errorReporting';

const reportTo = (section: Section) => (error: unknown) =>
  logException({
    error,
    errorMessage: 'A listener failed',
    metadata: { level: Severity.Error, tags: { section } },
  });

/**
 * What happens in one place and is told to others at once. A listener that fails keeps nobody else
 * from hearing; its fault is reported under the section.
 */
export function createEvent<Payload = void>(section: Section) {
  type Listener = (payload: Payload) => unknown;
  const listeners = new Set<Listener>();
  const report = reportTo(section);
  return {
    /** Gives what every listener answered. */
    emit: (payload: Payload): unknown[] =>
      [...listeners].map((listener) => {
        try {
          return listener(payload);
        } catch (error) {
          report(error);
          return undefined;
        }
      }),
    subscribe: (listener: Listener): (() => void) => {
      // A function given twice is two subscriptions, each ended by its own return value.
      const own: Listener = (payload) => listener(payload);
      listeners.add(own);
      return () => void listeners.delete(own);
    },
  };
}

/** An event whose emitter can wait until every listener has settled, but no longer than `limit`. */
export function createAwaitedEvent<Payload = void>(section: Section, limit: number) {
  const event = createEvent<Payload>(section);
  return {
    subscribe: event.subscribe,
    async emit(payload: Payload): Promise<void> {
      let timer: ReturnType<typeof setTimeout> | undefined;
      const timeUp = new Promise<void>((resolve) => {
        timer = setTimeout(resolve, limit);
      });
      const settled = event
        .emit(payload)
        .map((answer) => Promise.resolve(answer).then(() => {}, reportTo(section)));
      await Promise.race([Promise.all(settled), timeUp]);
      clearTimeout(timer);
    },
  };
}
