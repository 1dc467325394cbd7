import 'react-native-gesture-handler/jestSetup';
import { configure } from '@testing-library/react-native';
import { NativeModules } from 'react-native';

// In `npm test` other checks share the machine's cores.
configure({ asyncUtilTimeout: 30_000 });

// A phone tells at once what lies over its window: here that is nothing.
jest.mocked(NativeModules.RNCSafeAreaContext.getConstants).mockReturnValue({
  initialWindowMetrics: {
    frame: { x: 0, y: 0, width: 390, height: 844 },
    insets: { top: 0, right: 0, bottom: 0, left: 0 },
  },
});

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));

jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock.js'),
);

// Nothing that a test does is told to the collecting services.
jest.mock('@/core/errors/outbox', () => ({ createOutbox: () => ({ add: jest.fn() }) }));
