import { onAppStateChange } from '@/platform/appState';
import { isConnected, onConnectivityChange } from '@/platform/connectivity';

/**
 * Calls the listener each time the connection has come back, be it over another network: what was
 * under way over the former one may be lost.
 */
export function onReconnect(listener: () => void): () => void {
  let connected = true;
  let network: string | undefined;
  void isConnected().then((now) => {
    connected = now;
  });
  return onConnectivityChange((now, over = network) => {
    const hasChanged = network !== undefined && over !== network;
    const returned = now && (!connected || hasChanged);
    connected = now;
    network = over;
    if (returned) listener();
  });
}

/** Calls the listener each time the connection or the foreground has come back. */
export function onResume(listener: () => void): () => void {
  const stops = [
    onReconnect(listener),
    onAppStateChange((state) => {
      if (state === 'active') listener();
    }),
  ];
  return () => stops.forEach((stop) => stop());
}
