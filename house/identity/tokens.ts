import { createHmac, timingSafeEqual } from 'node:crypto';

type Claims = { sub: string; use: 'access' | 'id' | 'feed'; iat: number; exp: number };

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** Signed tokens (JWT, HS256). */
export function createSigner(key: string) {
  const sign = (text: string) => createHmac('sha256', key).update(text).digest('base64url');

  return {
    issue(claims: Claims & Record<string, unknown>): string {
      const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
      return `${text}.${sign(text)}`;
    },
    /** The claims of a token that was signed here and has not expired. */
    read(token: string, use: Claims['use']): Claims | undefined {
      const [header, payload, signature = ''] = token.split('.');
      const expected = Buffer.from(sign(`${header}.${payload}`));
      const given = Buffer.from(signature);
      if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
      const claims = JSON.parse(Buffer.from(payload!, 'base64url').toString()) as Claims;
      return claims.use === use && claims.exp * 1000 > Date.now() ? claims : undefined;
    },
  };
}
