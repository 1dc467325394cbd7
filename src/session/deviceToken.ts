import type { Operation } from '@/api/codec';
import {
  AnonymizeDeviceToken,
  platformToSchemaPlatform,
  RegisterDeviceToken,
  RegisterUserForDeviceToken,
} from '@/api/deviceToken';
import { platformName } from '@/core/devices';
import { captureException, codeLocation, createTags } from '@/core/errors/errorReporting';
import { deviceUnlinkingOwedKey } from '@/core/storageKeys';
import { getPushToken } from '@/platform/notifications';
import { getToken } from './authService';
import { createDebt } from './debt';
import { signingOut } from './events';
import { runOperation, type OperationContext } from './graphqlClient';

/** 0: the house knows. 1: nothing was sent, or it failed and was reported. */
type Outcome = 0 | 1;

const telling =
  <Variables>(
    method: string,
    operation: Operation<Variables, unknown>,
    variablesOf: (deviceToken: string) => Variables,
    message: string,
  ) =>
  async (context?: OperationContext): Promise<Outcome> => {
    const deviceToken = await getPushToken();
    if (!deviceToken) return 1;
    const result = await runOperation(operation, variablesOf(deviceToken), { context });
    if (result.ok) return 0;
    captureException(
      result.error,
      `Register device token - ${message}`,
      'warning',
      createTags(undefined, 'notifications'),
      codeLocation('RegisterForNotification-Calvoro', method),
    );
    return 1;
  };

export const registerDeviceToken = telling(
  'registerDeviceToken',
  RegisterDeviceToken,
  (deviceToken) => ({ deviceToken, platform: platformToSchemaPlatform(platformName) }),
  'Failed to register device token',
);
const linkDevice = telling(
  'registerUserForDeviceToken',
  RegisterUserForDeviceToken,
  (deviceToken) => ({ deviceToken }),
  'Failed to register user for device token',
);
export const anonymizeDeviceToken = telling(
  'anonymizeDeviceToken',
  AnonymizeDeviceToken,
  (deviceToken) => ({ deviceToken }),
  'Failed to anonymize device token',
);

/** The latest order to link the device, until the house has answered it. */
let linking: Promise<Outcome> | undefined;

/** Until the house has heard of a sign-out, the device gets what is meant for the last client. */
export const deviceUnlinking = createDebt(
  deviceUnlinkingOwedKey,
  async (timeLimit, accessToken) => {
    if (!(await getPushToken())) return;
    // The two orders could pass each other on their way.
    await linking;
    const outcome = await anonymizeDeviceToken({ accessToken, timeLimit });
    if (outcome !== 0) throw new Error('The device is still linked');
  },
);

let unlinking: Promise<unknown> | undefined;

signingOut.subscribe(({ accessToken }) => {
  unlinking = deviceUnlinking.pay(10_000, accessToken).catch(() => undefined);
  return unlinking;
});

/** Links the device to the client, if there is one, and only after it was unlinked from the last. */
export async function registerUserForDeviceToken(): Promise<Outcome> {
  await unlinking;
  await deviceUnlinking.settle();
  if (!(await getToken())) return 1;
  await deviceUnlinking.cancel();
  linking = linkDevice();
  return linking;
}
