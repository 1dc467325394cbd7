import { Platform } from 'react-native';
import { finishLastTasks } from './updateService';

type Engine = {
  enablePromiseRejectionTracker?: (options: {
    allRejections: boolean;
    onUnhandled: (id: number, reason: unknown) => void;
  }) => void;
};

/** Tells of errors that nobody caught, before the system deals with them as it always does. */
export function onUncaughtError(listener: (error: unknown, isFatal: boolean) => void): void {
  if (Platform.OS === 'web') {
    window.addEventListener('error', (event) => listener(event.error ?? event.message, false));
    window.addEventListener('unhandledrejection', (event) => listener(event.reason, false));
    return;
  }
  const handle = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error: unknown, isFatal?: boolean) => {
    listener(error, isFatal ?? false);
    // The system ends the app at once, and with it the report that has yet to be sent.
    if (isFatal) void finishLastTasks().then(() => handle?.(error, isFatal));
    else handle?.(error, isFatal);
  });
  // While developing, the toolkit itself shows what no promise's owner has caught.
  if (__DEV__) return;
  const { HermesInternal: engine } = globalThis as { HermesInternal?: Engine | null };
  engine?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, reason) => listener(reason, false),
  });
}

/** For trying the crash reports: an error that nobody can catch ends a customer's build. */
export function crash(): void {
  setTimeout(() => {
    throw new Error('Test crash from my account');
  });
}
