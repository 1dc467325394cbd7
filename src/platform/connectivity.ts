import { addEventListener, fetch } from '@react-native-community/netinfo';

// Until the system knows, it answers null: that is no reason to tell anybody that they are offline.
export const isConnected = async (): Promise<boolean> => (await fetch()).isConnected ?? true;

export const onConnectivityChange = (listener: (connected: boolean) => void): (() => void) =>
  addEventListener((state) => listener(state.isConnected ?? true));
