import type { DeviceToken } from '../../store/types';
import type { Context, Resolvers } from '../endpoint';
import { clientOf } from '../viewer';

type Order = { deviceToken: string; platform: DeviceToken['platform'] };

/** A device may be linked to its client before it has told its platform. */
function keep({ house: { store } }: Context, token: string, changes: Partial<DeviceToken>) {
  const known = store.deviceTokens.get(token) ?? { token };
  store.deviceTokens.set(token, { ...known, ...changes });
  return true;
}

/** The customer API beside the sale rooms: devices for pushes, and the key of the search service. */
export const deviceResolvers: Resolvers = {
  Query: {
    user: (_: unknown, __: unknown, context) => clientOf(context),
    algoliaSearchKey: (_: unknown, __: unknown, { house }) => house.searchKeys.issue(),
  },
  Mutation: {
    registerDeviceToken: (_: unknown, { deviceToken, platform }: Order, context) =>
      keep(context, deviceToken, { platform }),
    registerUserForDeviceToken: (_: unknown, { deviceToken }: Order, context) =>
      keep(context, deviceToken, { clientId: clientOf(context).id }),
    anonymizeDeviceToken: (_: unknown, { deviceToken }: Order, context) =>
      keep(context, deviceToken, { clientId: undefined }),
  },
};
