import { createHash, randomBytes } from 'node:crypto';

import type { Store } from '../store/store';
import type { Client } from '../store/types';
import { noKeep, readKept } from './keep';
import { createSigner } from './tokens';

/** Prefix of the house's own claims in an identity token. */
const claimNamespace = 'http://app.quorlen.example/';

const codeLifetime = 60_000;
/** A page that is reloaded while it refreshes never hears the new token and brings the old one. */
const lostAnswerLeeway = 30_000;
const passwordLinkLifetime = 3600_000;

type Grant = { clientId: string; appId: string };
type Code = Grant & { challenge: string; redirectUri: string; expires: number };
type RefreshToken = Grant & { family: string; usedAt?: number };
type Kept = {
  key: string;
  refreshTokens: [string, RefreshToken][];
  sessions: [string, string][];
};

type TokenReply = {
  access_token: string;
  id_token: string;
  refresh_token: string;
  token_type: 'Bearer';
  expires_in: number;
  scope: string;
};

/** An OAuth 2 refusal. */
export class Refusal extends Error {
  constructor(
    readonly error: string,
    description: string,
  ) {
    super(description);
  }
}

const secret = () => randomBytes(32).toString('base64url');
const sha256 = (text: string) => createHash('sha256').update(text).digest('base64url');

/** Who is signed in: browser sessions, login codes and tokens. */
export function createIdentity(store: Store, keep = noKeep) {
  const kept = readKept<Kept>(keep);
  const key = kept.key ?? secret();
  const signer = createSigner(key);
  const codes = new Map<string, Code>();
  /** These two by their hashes: tokens and cookies themselves are kept by their owners alone. */
  const refreshTokens = new Map(kept.refreshTokens);
  const sessions = new Map(kept.sessions);
  const passwordLinks = new Map<string, { clientId: string; expires: number }>();
  /** Access tokens issued before this moment count as expired, by client. */
  const expiredBefore = new Map<string, number>();
  const settings = { tokenLifetime: 3600 };

  const clientOf = (id: string | undefined): Client | undefined => {
    const client = id === undefined ? undefined : store.clients.get(id);
    return client?.deleted ? undefined : client;
  };

  const save = () =>
    keep.write(
      JSON.stringify({
        key,
        refreshTokens: [...refreshTokens],
        sessions: [...sessions],
      } satisfies Kept),
    );

  function revoke(fits: (token: RefreshToken) => boolean) {
    for (const [hash, token] of refreshTokens) if (fits(token)) refreshTokens.delete(hash);
    save();
  }

  function issue(grant: Grant, family: string): TokenReply {
    const client = clientOf(grant.clientId);
    if (!client) throw new Refusal('invalid_grant', 'The account no longer exists');
    const iat = Date.now() / 1000;
    const lifetime = settings.tokenLifetime;
    const claims = { sub: client.id, iat, exp: iat + lifetime };
    const refreshToken = secret();
    refreshTokens.set(sha256(refreshToken), {
      clientId: client.id,
      appId: grant.appId,
      family,
    });
    save();
    return {
      access_token: signer.issue({ ...claims, use: 'access' }),
      id_token: signer.issue({
        ...claims,
        // The house's pages are opened with it long after it was issued.
        exp: iat + Math.max(lifetime, 24 * 3600),
        use: 'id',
        aud: grant.appId,
        email: client.email,
        name: `${client.firstName} ${client.lastName}`,
        [`${claimNamespace}appMetadata`]: {
          customerData: { accountIds: client.accounts.map(({ id }) => id) },
        },
      }),
      refresh_token: refreshToken,
      token_type: 'Bearer',
      expires_in: lifetime,
      scope: 'openid email profile offline_access',
    };
  }

  return {
    settings,

    /** The client of an Authorization header; none without a header. */
    viewerOf(authorization: string | null | undefined): Client | undefined | 'refused' {
      if (!authorization) return undefined;
      const claims = signer.read(authorization.replace(/^Bearer /i, ''), 'access');
      if (!claims || claims.iat * 1000 <= (expiredBefore.get(claims.sub) ?? 0)) return 'refused';
      return clientOf(claims.sub) ?? 'refused';
    },
    clientOfIdToken: (token: string) => clientOf(signer.read(token, 'id')?.sub),

    /** What the activity-feed service asks for; as long as an identity token. */
    feedToken(clientId: string): string {
      const iat = Date.now() / 1000;
      return signer.issue({ sub: clientId, iat, exp: iat + 24 * 3600, use: 'feed' });
    },
    clientOfFeedToken: (token: string) => clientOf(signer.read(token, 'feed')?.sub),

    openSession(clientId: string): string {
      const id = secret();
      sessions.set(sha256(id), clientId);
      save();
      return id;
    },
    clientOfSession: (id: string | undefined) => clientOf(id && sessions.get(sha256(id))),
    closeSession(id: string | undefined): void {
      if (id && sessions.delete(sha256(id))) save();
    },

    issueCode(grant: Grant & { challenge: string; redirectUri: string }): string {
      const code = secret();
      codes.set(code, { ...grant, expires: Date.now() + codeLifetime });
      return code;
    },

    /** Tokens without a sign-in page, for the desk and for tests. */
    signIn: (clientId: string, appId = 'desk') => issue({ clientId, appId }, secret()),

    /** A code serves once, and only for the app that holds the verifier. */
    redeemCode(fields: { code: string; verifier: string; redirectUri: string; appId: string }) {
      const code = codes.get(fields.code);
      codes.delete(fields.code);
      if (
        !code ||
        code.expires < Date.now() ||
        code.appId !== fields.appId ||
        code.redirectUri !== fields.redirectUri ||
        code.challenge !== sha256(fields.verifier)
      ) {
        throw new Refusal('invalid_grant', 'The login code or its verifier is not valid');
      }
      return issue(code, secret());
    },

    /** A refresh token serves once. One that comes back later was stolen: its whole line ends. */
    refresh(token: string, appId: string): TokenReply {
      const held = refreshTokens.get(sha256(token));
      if (!held || held.appId !== appId) {
        throw new Refusal('invalid_grant', 'Unknown or invalid refresh token');
      }
      held.usedAt ??= Date.now();
      if (Date.now() - held.usedAt > lostAnswerLeeway) {
        revoke(({ family }) => family === held.family);
        throw new Refusal('invalid_grant', 'The refresh token was used before');
      }
      return issue(held, held.family);
    },

    /** The address under which a client may set a new password, once. */
    passwordLink(clientId: string): string {
      const id = secret();
      passwordLinks.set(id, { clientId, expires: Date.now() + passwordLinkLifetime });
      return `/identity/password/${id}`;
    },
    clientOfPasswordLink(id: string, isUsed: boolean): Client | undefined {
      const link = passwordLinks.get(id);
      if (isUsed) passwordLinks.delete(id);
      return link && link.expires > Date.now() ? clientOf(link.clientId) : undefined;
    },

    expireAccessTokens(clientId: string) {
      expiredBefore.set(clientId, Date.now());
    },
    /** Signs a client out everywhere. */
    endAll(clientId: string) {
      expiredBefore.set(clientId, Date.now());
      for (const [id, owner] of sessions) if (owner === clientId) sessions.delete(id);
      revoke((token) => token.clientId === clientId);
    },
  };
}
