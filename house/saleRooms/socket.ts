import {
  assertInterfaceType,
  executeSync,
  getOperationAST,
  isObjectType,
  type DocumentNode,
  type GraphQLSchema,
} from 'graphql';
import type { RawData, WebSocket } from 'ws';

import { lateness, withoutField } from '../faults';
import { readDocument } from '../graphql/endpoint';
import type { House } from '../house';
import type { SaleEvent } from '../store/types';
import { concerns, eventFor } from './events';

/** How often every socket hears that the house is still there. */
const keepAliveInterval = 5000;

type Subscription = {
  document: DocumentNode;
  /** The field of the schema's subscriptions that the document asks for. */
  field: string;
  auctionId: string;
  viewer?: string;
};

/** An event as a subscription's own document asks for it; nothing when the viewer isn't to know. */
export function runOverEvent(
  schema: GraphQLSchema,
  { document, field, auctionId }: Subscription,
  event: SaleEvent,
  viewer?: string,
) {
  const view = eventFor(event, viewer);
  if (!view) return undefined;
  const rootValue = { [field]: view };
  return executeSync({ schema, document, rootValue, variableValues: { auctionId } });
}

/**
 * The sale rooms' websocket. A client sends its subscription document and gets every event of the
 * sale through it, from its own point of view. No event frame may carry a `timestamp` at its top:
 * clients take a frame that does for a sign of life and look no further.
 */
export function createSaleRoomSockets(house: House, schema: GraphQLSchema) {
  const sockets = new Map<WebSocket, Subscription | undefined>();
  const fields = schema.getSubscriptionType()!.getFields();

  const isTold = ({ field }: Subscription, { kind }: SaleEvent): boolean => {
    const type = schema.getType(kind);
    return isObjectType(type) && schema.isSubType(assertInterfaceType(fields[field]!.type), type);
  };

  function tell(event: SaleEvent) {
    const fault = house.faults.take((target) => target === 'event');
    const frameOf = (...args: [Subscription, SaleEvent, string?]) => {
      const result = runOverEvent(schema, ...args);
      return result && JSON.stringify(fault ? withoutField(result, fault) : result);
    };
    // Whoever has no part in an event shares one frame for each document.
    const shared = new Map<DocumentNode, string | undefined>();
    for (const [socket, subscription] of sockets) {
      if (subscription?.auctionId !== event.auctionId || !isTold(subscription, event)) continue;
      const { viewer, document } = subscription;
      let frame: string | undefined;
      if (viewer !== undefined && concerns(viewer, event)) {
        frame = frameOf(subscription, event, viewer);
      } else {
        if (!shared.has(document)) shared.set(document, frameOf(subscription, event));
        frame = shared.get(document);
      }
      if (frame) socket.send(frame);
    }
  }

  /** Reads a subscribe frame; throws what is wrong with it. */
  function read(data: RawData): Subscription {
    const { query, variables, jwtToken } = JSON.parse(String(data)) as Record<string, unknown>;
    const document = readDocument(schema, String(query));
    const operation = getOperationAST(document);
    const [selection] = operation?.selectionSet.selections ?? [];
    if (operation?.operation !== 'subscription' || selection?.kind !== 'Field') {
      throw new Error('Send a subscription');
    }
    const { auctionId } = (variables ?? {}) as { auctionId?: unknown };
    if (typeof auctionId !== 'string' || !house.store.auctions.has(auctionId)) {
      throw new Error(`There is no auction ${auctionId}`);
    }
    const viewer = house.identity.viewerOf(jwtToken === undefined ? undefined : String(jwtToken));
    if (viewer === 'refused') throw new Error('The access token is invalid or has expired');
    return { document, field: selection.name.value, auctionId, viewer: viewer?.id };
  }

  async function subscribe(socket: WebSocket, data: RawData) {
    const fault = house.faults.take((target) => target === 'subscribe');
    if (fault?.effect === 'drop') return socket.terminate();
    const isLate = fault?.effect === 'delay';
    if (isLate) await lateness(fault);
    // By now the client can have given it up.
    if (!sockets.has(socket)) return;
    let errors: { message: string }[] | undefined;
    try {
      if (fault && !isLate) throw new Error(fault.message ?? 'Out of order');
      sockets.set(socket, read(data));
    } catch (error) {
      sockets.set(socket, undefined);
      errors = [{ message: error instanceof Error ? error.message : String(error) }];
    }
    socket.send(JSON.stringify({ data: { success: !errors, timestamp: Date.now() }, errors }));
  }

  const stopListening = house.store.listen((change) => {
    if (change.kind === 'saleEvent') tell(change.event);
  });
  const keepAlive = setInterval(() => {
    for (const socket of sockets.keys()) socket.send(JSON.stringify({ timestamp: Date.now() }));
  }, keepAliveInterval);

  return {
    accept(socket: WebSocket) {
      sockets.set(socket, undefined);
      socket.on('message', (data) => void subscribe(socket, data));
      socket.on('close', () => sockets.delete(socket));
      socket.on('error', () => socket.terminate());
    },
    /** Breaks every connection, as a failing network would. */
    drop() {
      for (const socket of sockets.keys()) socket.terminate();
    },
    stop() {
      stopListening();
      clearInterval(keepAlive);
    },
  };
}
