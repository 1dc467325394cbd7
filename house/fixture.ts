import { createHouse } from './house';
import { demoPassword } from './identity/passwords';
import { answer } from './server';
import { services } from './services';

const origin = 'http://localhost:8080';

/** A house without a port: tests hand it requests and read its answers. */
export function openTestHouse() {
  const house = createHouse();
  const ask = (path: string, init?: RequestInit) =>
    answer(house, services, new Request(new URL(path, origin), { redirect: 'manual', ...init }));
  const send = (path: string, body: unknown, headers?: HeadersInit) =>
    ask(path, {
      method: 'POST',
      body: JSON.stringify(body),
      headers: { 'content-type': 'application/json', ...headers },
    });

  const authorisation = (clientId: string) => ({
    authorization: `Bearer ${house.identity.signIn(clientId).access_token}`,
  });

  return {
    house,
    ask,
    send,
    authorisation,
    /** Runs an operation as a client, or as a visitor. */
    query: async (
      api: 'client' | 'customer',
      query: string,
      variables?: Record<string, unknown>,
      clientId?: string,
    ) => {
      const headers = clientId ? authorisation(clientId) : undefined;
      const response = await send(`/${api}/graphql`, { query, variables }, headers);
      return (await response.json()) as {
        // Tests know what they asked for.
        // eslint-disable-next-line @typescript-eslint/no-explicit-any
        data: any;
        errors?: { message: string }[];
      };
    },
    demoPassword,
  };
}
