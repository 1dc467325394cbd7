import { addEventListener, configure, fetch } from '@react-native-community/netinfo';

// iPhones would ask a foreign server every minute, and where it is blocked every five seconds.
configure({ reachabilityShouldRun: () => false });

// Until the system knows, it answers null: that is no reason to tell anybody that they are offline.
export const isConnected = async (): Promise<boolean> => (await fetch()).isConnected ?? true;

/** Tells which network it is as well: phones change from one to another without being offline. */
export const onConnectivityChange = (
  listener: (connected: boolean, network?: string) => void,
): (() => void) =>
  addEventListener(({ isConnected: connected, type }) =>
    listener(connected ?? true, connected ? type : undefined),
  );
