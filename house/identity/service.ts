import { html, page } from '../html';
import { isAppOrigin, readBody, routes, type Call, type Handler } from '../http';
import { makeClient } from '../seed/clients';
import type { Client } from '../store/types';
import { Refusal } from './identity';
import { signInPage, signUpPage } from './pages';
import { hashPassword, isPassword } from './passwords';
import { readSession, sessionCookie } from './sessionCookie';
import { textsFor, type Texts } from './texts';

const appRedirect = 'quorlens://login';

const text = (value: unknown) => (typeof value === 'string' ? value : '');

/** The app's scheme, or in a browser the page that the app itself came with. */
const isAppRedirect = (address: string, url: URL) =>
  address === appRedirect ||
  (isAppOrigin(address, url) && new URL(address).pathname === '/identity/signed-in');

const redirect = (address: string, fields: Record<string, string>, headers?: HeadersInit) =>
  new Response(null, {
    status: 303,
    headers: { ...headers, location: `${address}?${new URLSearchParams(fields)}` },
  });

/** The web site asks for the client's agreement, and sends them back here with it. */
function askToAgree({ house, url }: Call, client: Client): Response {
  const next = new URL(url);
  for (const done of ['login_hint', 'refused']) next.searchParams.delete(done);
  return redirect(
    '/site/buy/register/consent',
    { next: next.pathname + next.search },
    { 'set-cookie': sessionCookie(house.identity.openSession(client.id)) },
  );
}

/** Sends the browser back to the app with a code that only the app can redeem. */
function signedIn(call: Call, client: Client): Response {
  if (client.hasToAgree) return askToAgree(call, client);
  const { house, url } = call;
  const asked = url.searchParams;
  const redirectUri = asked.get('redirect_uri')!;
  const code = house.identity.issueCode({
    clientId: client.id,
    appId: asked.get('client_id') ?? '',
    challenge: asked.get('code_challenge') ?? '',
    redirectUri,
  });
  const state = asked.get('state');
  return redirect(redirectUri, state ? { code, state } : { code }, {
    'set-cookie': sessionCookie(house.identity.openSession(client.id)),
  });
}

function isSignUp(hint: string | null): boolean {
  try {
    return (JSON.parse(atob(hint ?? '')) as { tab?: string }).tab === 'signup';
  } catch {
    return false;
  }
}

const withHint = (url: URL, tab: string) => {
  const other = new URL(url);
  other.searchParams.delete('refused');
  other.searchParams.set('login_hint', btoa(JSON.stringify({ tab })));
  return other.pathname + other.search;
};

const authorize: Handler = async (call) => {
  const { house, request, url } = call;
  const asked = url.searchParams;
  const redirectUri = asked.get('redirect_uri') ?? '';
  if (!isAppRedirect(redirectUri, url)) {
    return page(html`<h1>This sign-in page was opened by an unknown app</h1>`, {
      title: 'Unknown app',
      width: 'narrow',
      status: 400,
    });
  }
  if (
    asked.get('response_type') !== 'code' ||
    asked.get('code_challenge_method') !== 'S256' ||
    !asked.get('code_challenge')
  ) {
    return redirect(redirectUri, {
      error: 'invalid_request',
      error_description: 'A code with an S256 challenge must be asked for',
    });
  }

  const signsUp = isSignUp(asked.get('login_hint'));
  const locale = asked.get('ui_locales') ?? 'en';
  if (request.method === 'GET') {
    const form = {
      locale,
      isInApp: asked.get('is_mobile') === 'true',
      otherTab: withHint(url, signsUp ? 'login' : 'signup'),
      ...house.refusals.of(url),
    };
    const known = house.identity.clientOfSession(readSession(request));
    // Who has closed the page before agreeing may be somebody else by now.
    if (known && !known.hasToAgree && !signsUp) return signedIn(call, known);
    return signsUp ? signUpPage(form) : signInPage(house.store, form);
  }

  const body = await readBody(request);
  const values = Object.fromEntries(
    Object.entries(body).map(([name, value]) => [name, text(value).trim()]),
  );
  const password = text(body.password);
  delete values.password;
  const client = [...house.store.clients.values()].find(
    (one) => one.email.toLowerCase() === (values.email ?? '').toLowerCase() && !one.deleted,
  );
  const refuse = (error: keyof Texts) =>
    house.refusals.refuse(url, { error: textsFor(locale)[error], values });
  if (signsUp) {
    if (!isComplete(values) || password.length < 8) return refuse('incomplete');
    return client ? refuse('taken') : signUp(call, values, password);
  }
  if (client && isPassword(password, client.passwordHash)) return signedIn(call, client);
  return refuse('wrong');
};

const isComplete = ({ email, firstName, lastName }: Record<string, string>) =>
  email?.includes('@') && firstName && lastName;

function signUp(
  call: Call,
  { email = '', title = '', firstName = '', lastName = '' }: Record<string, string>,
  password: string,
): Response {
  const { clients } = call.house.store;
  const id = crypto.randomUUID();
  const passwordHash = hashPassword(password);
  const details = { email, title, firstName, lastName, passwordHash, hasToAgree: true };
  const client = makeClient(id, 1000 + clients.size, details);
  clients.set(id, client);
  return signedIn(call, client);
}

const token: Handler = async ({ house, request }) => {
  const body = await readBody(request);
  const appId = text(body.client_id);
  try {
    if (body.grant_type === 'authorization_code') {
      const reply = house.identity.redeemCode({
        code: text(body.code),
        verifier: text(body.code_verifier),
        redirectUri: text(body.redirect_uri),
        appId,
      });
      return Response.json(reply);
    }
    if (body.grant_type === 'refresh_token') {
      return Response.json(house.identity.refresh(text(body.refresh_token), appId));
    }
    throw new Refusal('unsupported_grant_type', 'Neither a code nor a refresh token');
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return Response.json(
      { error: error.error, error_description: error.message },
      { status: error.error === 'invalid_grant' ? 403 : 400 },
    );
  }
};

const logout: Handler = ({ house, request }) => {
  house.identity.closeSession(readSession(request));
  return new Response('OK', { headers: { 'set-cookie': sessionCookie('') } });
};

const changePassword: Handler = async ({ house, request }) => {
  const viewer = house.identity.viewerOf(request.headers.get('authorization'));
  const { email } = await readBody(request);
  // A duplicate account has no password of its own.
  if (!viewer || viewer === 'refused' || viewer.email !== email || viewer.deduped) {
    return Response.json({ error: 'The password cannot be changed' }, { status: 400 });
  }
  house.mails.send(viewer.email, 'Change your password', house.identity.passwordLink(viewer.id));
  return new Response('We have just sent you an e-mail to reset your password.');
};

const takePassword: Handler = async ({ house, request, url, params }) => {
  const password = text((await readBody(request)).password);
  const isLongEnough = password.length >= 8;
  const client = house.identity.clientOfPasswordLink(params.link!, isLongEnough);
  if (!client || !isLongEnough) return redirect(url.pathname, {});
  client.passwordHash = hashPassword(password);
  house.identity.endAll(client.id);
  return redirect(url.pathname, { changed: 'yes' });
};

const newPassword: Handler = ({ house, url, params }) => {
  const isChanged = url.searchParams.has('changed');
  const isOver = !isChanged && !house.identity.clientOfPasswordLink(params.link!, false);
  const message = isOver
    ? 'This link was used or is too old. Please ask for another one.'
    : isChanged && 'Your password has been changed. You can sign in with it now.';
  return page(
    html`<span class="logo">Quorlen’s</span>
      <h1>Change your password</h1>
      ${
        message
          ? html`<p>${message}</p>`
          : html`<form method="post">
              <label
                >New password, at least 8 characters
                <input
                  name="password"
                  type="password"
                  minlength="8"
                  required
                  autocomplete="new-password"
              /></label>
              <button class="main">Change password</button>
            </form>`
      }`,
    { title: 'Change your password', width: 'narrow', status: isOver ? 410 : 200 },
  );
};

/** Where a browser arrives after signing in; the app watches for it and takes the code from it. */
const arrival: Handler = () =>
  page(
    html`<span class="logo">Quorlen’s</span>
      <p>One moment…</p>`,
    {
      title: 'Signed in',
      width: 'narrow',
    },
  );

export const identity = routes({
  'GET /authorize': authorize,
  'POST /authorize': authorize,
  'GET /signed-in': arrival,
  'POST /oauth/token': token,
  'GET /v2/logout': logout,
  'POST /dbconnections/change_password': changePassword,
  'GET /password/:link': newPassword,
  'POST /password/:link': takePassword,
});
