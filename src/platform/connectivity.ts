import {
  addEventListener,
  configure,
  fetch,
  type NetInfoState,
} from '@react-native-community/netinfo';

// iPhones would ask a foreign server every minute, and where it is blocked every five seconds.
configure({ reachabilityShouldRun: () => false });

/**
 * A system that doesn't know is no reason to tell anybody that they are offline. iPhones answer null
 * until they do; Android answers false, with the type "unknown" (`ConnectivityReceiver.java`).
 */
const tellsOnline = ({ isConnected: connected, type }: NetInfoState): boolean =>
  connected === true || type === 'unknown';

export const isConnected = async (): Promise<boolean> => tellsOnline(await fetch());

/** Tells which network it is as well: phones change from one to another without being offline. */
export const onConnectivityChange = (
  listener: (connected: boolean, network?: string) => void,
): (() => void) =>
  addEventListener((state) =>
    listener(tellsOnline(state), state.isConnected ? state.type : undefined),
  );
