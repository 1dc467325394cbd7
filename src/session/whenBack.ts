import { onAppStateChange } from '@/platform/appState';
import { isConnected, onConnectivityChange } from '@/platform/connectivity';

/** Calls the listener each time the connection has come back. */
export function whenOnline(listener: () => void): () => void {
  let connected = true;
  void isConnected().then((now) => {
    connected = now;
  });
  return onConnectivityChange((now) => {
    const returned = now && !connected;
    connected = now;
    if (returned) listener();
  });
}

/** Calls the listener each time the connection or the foreground has come back. */
export function whenBack(listener: () => void): () => void {
  const stops = [
    whenOnline(listener),
    onAppStateChange((state) => {
      if (state === 'active') listener();
    }),
  ];
  return () => stops.forEach((stop) => stop());
}
