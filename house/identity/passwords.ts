import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

/** The password of every client of the seed; the sign-in page and the desk show it. */
export const demoPassword = 'going-twice';

export function hashPassword(password: string): string {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${scryptSync(password, salt, 32).toString('hex')}`;
}

export function isPassword(password: string, hash: string): boolean {
  const [salt = '', expected = ''] = hash.split(':');
  const held = Buffer.from(expected, 'hex');
  return held.length === 32 && timingSafeEqual(scryptSync(password, salt, 32), held);
}

const demoHash = hashPassword(demoPassword);

/** Clients of the seed share one hash, by which the desk knows who still has the known password. */
export const demoCredentials = { passwordHash: demoHash };
export const knownPassword = (hash: string) => (hash === demoHash ? demoPassword : undefined);
