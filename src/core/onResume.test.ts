import { addEventListener, type NetInfoState } from '@react-native-community/netinfo';
import { onReconnect } from './onResume';

it.each([
  ['wifi, none, wifi', 1],
  // Whoever leaves the house's Wi-Fi is never offline, but what was open over it is dead.
  ['wifi, cellular, wifi', 2],
  ['unknown, wifi, wifi', 0],
])('tells of connections that have come back: %s', async (states, times) => {
  const listener = jest.fn();
  onReconnect(listener);
  await null;
  const tell = jest.mocked(addEventListener).mock.lastCall![0];
  for (const type of states.split(', ')) {
    // As Android has it (`ConnectivityReceiver.java`), also for networks that it doesn't know.
    const isConnected = type !== 'unknown' && type !== 'none';
    tell({ type, isConnected } as NetInfoState);
  }
  expect(listener).toHaveBeenCalledTimes(times);
});
