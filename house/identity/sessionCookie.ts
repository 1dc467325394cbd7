import { readCookie } from '../html';

const name = 'session';

/** Who has signed in is known to all pages of the house; an empty session forgets them. */
export const sessionCookie = (session: string): string =>
  `${name}=${session}; Path=/; HttpOnly; SameSite=Lax; Max-Age=${session ? 2_592_000 : 0}`;

export const readSession = (request: Request): string | undefined => readCookie(request, name);
