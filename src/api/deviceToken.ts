import { enumeration, type ValueOf } from '@/core/enumeration';

import { anything, closed, from, mutation, variable } from './codec';

/** Tells the house by which token push notifications reach this device, and whom. */

export const DevicePlatform = enumeration('Ios', 'Android');
export type DevicePlatform = ValueOf<typeof DevicePlatform>;

/** The house's word for the system that the app runs on. */
export const platformToSchemaPlatform = (platform: string): DevicePlatform =>
  platform === 'ios' ? DevicePlatform.Ios : DevicePlatform.Android;

export const RegisterDeviceToken = mutation(
  'RegisterDeviceToken',
  { deviceToken: 'String!', platform: variable('DevicePlatform!', closed(DevicePlatform)) },
  {
    registerDeviceToken: from(
      'registerDeviceToken(deviceToken: $deviceToken, platform: $platform)',
      anything,
    ),
  },
);

export const RegisterUserForDeviceToken = mutation(
  'RegisterUserForDeviceToken',
  { deviceToken: 'String!' },
  {
    registerUserForDeviceToken: from(
      'registerUserForDeviceToken(deviceToken: $deviceToken)',
      anything,
    ),
  },
);

export const AnonymizeDeviceToken = mutation(
  'AnonymizeDeviceToken',
  { deviceToken: 'String!' },
  { anonymizeDeviceToken: from('anonymizeDeviceToken(deviceToken: $deviceToken)', anything) },
);
