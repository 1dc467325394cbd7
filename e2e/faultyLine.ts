import { setTimeout as pause } from 'node:timers/promises';
import type { WebSocket as ServerSocket } from 'ws';
import { PlaceBidMutation } from '@/api/bidOperations';
import type { Operation } from '@/api/codec';
import type { SaleServices } from '@/auction/sale';
import { failure, success } from '@/core/result';
import type { openTestHouse } from '../house/fixture';
import { roomsOf } from '../house/saleRooms/rooms';

type TestHouse = ReturnType<typeof openTestHouse>;

type Mutable<T> = { -readonly [K in keyof T]: T[K] };

/** A user's connection to the house: slow, and now and then something is lost on the way. */
export function createFaultyLine(
  { house, send }: TestHouse,
  clientId: string,
  random: () => number,
) {
  const newToken = () => house.identity.signIn(clientId).access_token;
  const isBad = () => faults && random() < 0.03;
  /** Of neither can one tell whether the house has done the work. */
  const trouble = () =>
    new Error(random() < 0.5 ? 'Network request failed' : 'GraphQL error: Internal server error');
  let faults = false;
  let token = newToken();
  let cut = () => {};
  let requestsUnderWay = 0;
  let repeatedBids = 0;

  async function ask<Variables, Data>(
    operation: Operation<Variables, Data>,
    variables: Variables,
    isRepeated = false,
  ): Promise<Data> {
    await pause(random() * 3);
    if (isBad()) throw trouble();
    const body = {
      query: operation.query,
      variables: operation.serializeVariables(variables),
    };
    const reply = await send('/customer/graphql', body, { authorization: `Bearer ${token}` });
    if (reply.status === 401) {
      token = newToken();
      return ask(operation, variables);
    }
    const { data, errors } = await reply.json();
    await pause(random() * 6);
    // A browser whose connection breaks before the answer is there sends the request again.
    if (faults && !isRepeated && random() < 0.25) {
      if (operation === (PlaceBidMutation as unknown)) repeatedBids += 1;
      return ask(operation, variables, true);
    }
    if (isBad()) throw trouble();
    if (errors) throw new Error(`GraphQL error: ${errors[0].message}`);
    return operation.parse(data);
  }

  function openSocket(): WebSocket {
    const heard: Record<string, ((data?: unknown) => void)[]> = {};
    const tell = (event: string, data?: unknown) => heard[event]?.forEach((hear) => hear(data));
    const client = { OPEN: 1, readyState: 0 } as Mutable<WebSocket>;
    const end = () => {
      client.readyState = 3;
      tell('close');
    };
    const whileOpen = (deliver: () => void) =>
      setTimeout(() => {
        if (client.readyState === 1) deliver();
      });
    const server = {
      on: (event: string, hear: () => void) => (heard[event] ??= []).push(hear),
      send: (data: string) => whileOpen(() => client.onmessage?.({ data } as MessageEvent)),
      terminate: () => cut(),
    };
    client.send = (data) => whileOpen(() => tell('message', data));
    client.close = end;
    cut = () => {
      end();
      client.onclose?.({ code: 1006 } as CloseEvent);
    };
    setTimeout(() => {
      if (client.readyState !== 0) return;
      if (isBad()) return client.onerror?.({} as Event);
      client.readyState = 1;
      roomsOf(house).sockets.accept(server as unknown as ServerSocket);
      client.onopen?.({} as Event);
    });
    return client;
  }

  const services: SaleServices = {
    getToken: async (refused) => {
      if (refused === token) token = newToken();
      return token;
    },
    openSocket,
    run: async (operation, variables) => {
      requestsUnderWay += 1;
      try {
        return success(await ask(operation, variables));
      } catch (error) {
        return failure(error as Error);
      } finally {
        requestsUnderWay -= 1;
      }
    },
  };

  return {
    clientId,
    services,
    ask,
    cut: () => cut(),
    expire: () => house.identity.expireAccessTokens(clientId),
    damage: () => (faults = true),
    repair: () => (faults = false),
    isQuiet: () => requestsUnderWay === 0,
    countRepeatedBids: () => repeatedBids,
  };
}
