import type { Call, Handler } from '../http';
import { readSession, sessionCookie } from '../identity/sessionCookie';
import type { Client } from '../store/types';

/** The header by which the app tells the house's pages who is looking at them. */
const identityHeader = 'x-qrv-auth';

/** The client who visits a page, by the app's header or as the one who signed in. */
export function visitorOf({ house, request }: Call): { client?: Client; by: 'header' | 'cookie' } {
  const token = request.headers.get(identityHeader);
  return token === null
    ? { client: house.identity.clientOfSession(readSession(request)), by: 'cookie' }
    : { client: house.identity.clientOfIdToken(token), by: 'header' };
}

/** Keeps what a header said in a cookie: the links and forms of a page carry no header. */
export const rememberVisitor =
  (pages: Handler): Handler =>
  async (call) => {
    const response = await pages(call);
    const { client, by } = visitorOf(call);
    if (by === 'header') {
      const session = client ? call.house.identity.openSession(client.id) : '';
      response.headers.append('set-cookie', sessionCookie(session));
    }
    return response;
  };
