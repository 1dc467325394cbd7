import { logException, Section, Severity } from '@/core/errorReporting';

type Listener<Payload> = (payload: Payload) => void;

function createEvent<Payload>() {
  const listeners = new Set<Listener<Payload>>();
  return {
    subscribe(listener: Listener<Payload>): () => void {
      const own: Listener<Payload> = (payload) => listener(payload);
      listeners.add(own);
      return () => void listeners.delete(own);
    },
    emit(payload: Payload): void {
      for (const listener of [...listeners]) {
        try {
          listener(payload);
        } catch (error) {
          // One listener's fault must not keep the others from hearing where the app is.
          logException({
            error,
            metadata: { level: Severity.Error, tags: { section: Section.Navigation } },
          });
        }
      }
    },
  };
}

export type AppearedComponent = {
  componentId: string;
  componentName: string;
  passProps: Record<string, unknown>;
};

export const componentAppeared = createEvent<AppearedComponent>();
export const componentDisappeared = createEvent<{ componentId: string }>();
/** Told after the screen beneath has appeared, with the id of the modal's first component. */
export const modalDismissed = createEvent<{ componentId: string }>();
export const topBarButtonPressed = createEvent<{ buttonId: string; componentId: string }>();
export const bottomTabPressed = createEvent<{ tab: number }>();
