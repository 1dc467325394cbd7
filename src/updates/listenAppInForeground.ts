import { onAppStateChange } from '@/platform/appState';

/** Tells once that the app leaves the foreground, and once that it is back. Gives what ends it. */
export function listenAppInForeground(callback: (isInForeground: boolean) => void): () => void {
  let wasInForeground = true;
  return onAppStateChange((state) => {
    const isInForeground = state === 'active';
    if (isInForeground === wasInForeground) return;
    wasInForeground = isInForeground;
    callback(isInForeground);
  });
}
