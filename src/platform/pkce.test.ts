import { createHash } from 'node:crypto';
import { codeChallenge, codeVerifier } from './pkce';

it('makes fresh verifiers and the challenge that the identity provider computes from them', async () => {
  const [one, other] = [await codeVerifier(), await codeVerifier()];
  expect(one).toMatch(/^[\w-]{43}$/);
  expect(one).not.toBe(other);
  expect(await codeChallenge(one)).toBe(createHash('sha256').update(one).digest('base64url'));
});
