import { getSubscriptionsWS } from '@/core/settings/environment';
import { getToken, replaceToken } from '@/session/authService';
import { runOperation } from '@/session/graphqlClient';
import { learnFromSale } from './ownBids';
import type { SaleServices } from './sale';

/** The sales as the user of this app sees them. */
export const saleServices: SaleServices = {
  run: runOperation,
  getToken: async (refused) => (await (refused ? replaceToken(refused) : getToken()))?.accessToken,
  // The address is asked for every socket, since the environment can be switched.
  openSocket: () => new WebSocket(getSubscriptionsWS()),
  learn: learnFromSale,
};
