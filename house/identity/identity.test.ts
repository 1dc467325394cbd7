import { createHash } from 'node:crypto';

import { openTestHouse } from '../fixture';
import { createHouse } from '../house';

const verifier = 'a-verifier-that-only-the-app-knows-0123456789';
const challenge = createHash('sha256').update(verifier).digest('base64url');
const own = 'quorlens://login';

const address = (redirectUri = own, more = '') =>
  `/identity/authorize?client_id=app&response_type=code&redirect_uri=${redirectUri}` +
  `&code_challenge=${challenge}&code_challenge_method=S256${more}`;

type Tokens = { access_token: string; refresh_token: string; id_token: string };

function open() {
  const test = openTestHouse();
  const submit = (fields: Record<string, string>, at = address()) =>
    test.ask(at, { method: 'POST', body: new URLSearchParams(fields) });
  const codeOf = (response: Response) =>
    new URL(response.headers.get('location')!).searchParams.get('code')!;
  const redeem = (code: string, rest = {}) =>
    test.send('/identity/oauth/token', {
      grant_type: 'authorization_code',
      client_id: 'app',
      redirect_uri: own,
      code_verifier: verifier,
      code,
      ...rest,
    });
  const refresh = (refresh_token: string) =>
    test.send('/identity/oauth/token', {
      grant_type: 'refresh_token',
      client_id: 'app',
      refresh_token,
    });
  const signIn = () => submit({ email: 'felix@quorlen.example', password: test.demoPassword });
  return { ...test, submit, codeOf, redeem, refresh, signIn };
}

test('signing in gives a code that serves once, and only with its verifier', async () => {
  const { signIn, codeOf, redeem, house } = open();
  const stolen = codeOf(await signIn());
  expect((await redeem(stolen, { code_verifier: 'guessed' })).status).toBe(403);
  expect((await redeem(stolen)).status).toBe(403);

  const code = codeOf(await signIn());
  const reply = await redeem(code);
  const tokens = (await reply.json()) as Tokens;
  expect(house.identity.viewerOf(`Bearer ${tokens.access_token}`)).toMatchObject({ id: 'arden' });
  const claims = Buffer.from(tokens.id_token.split('.')[1]!, 'base64url').toString();
  expect(JSON.parse(claims)).toMatchObject({
    'http://app.quorlen.example/appMetadata': {
      customerData: { accountIds: ['400101', '400102', '400103'] },
    },
  });
  expect((await redeem(code)).status).toBe(403);
});

test('a refused form leads to its own page, to which a browser can go back', async () => {
  const { ask, submit } = open();
  const refused = await submit({ email: 'felix@quorlen.example', password: 'wrong' });
  expect(refused.status).toBe(303);
  const address = refused.headers.get('location')!;
  expect(address).not.toContain('felix');
  const text = await (await ask(address)).text();
  expect(text).toContain('do not belong together');
  expect(text).toContain('value="felix@quorlen.example"');
  expect(text).not.toContain('refused=');
});

test('another web site cannot sign its visitors in as somebody', async () => {
  const { ask, demoPassword } = open();
  const body = new URLSearchParams({ email: 'felix@quorlen.example', password: demoPassword });
  const from = async (origin: string) =>
    (await ask(address(), { method: 'POST', headers: { origin }, body })).status;
  expect(await from('https://elsewhere.example')).toBe(403);
  expect(await from('http://localhost:8080')).toBe(303);
});

test('a refresh token that comes back long after its use ends its whole line', async () => {
  const { signIn, codeOf, redeem, refresh } = open();
  const first = (await (await redeem(codeOf(await signIn()))).json()) as Tokens;
  const second = (await (await refresh(first.refresh_token)).json()) as Tokens;
  expect((await refresh(first.refresh_token)).status).toBe(200);
  const later = Date.now() + 31_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(later);
  const third = (await (await refresh(second.refresh_token)).json()) as Tokens;
  expect((await refresh(first.refresh_token)).status).toBe(403);
  clock.mockRestore();
  expect((await refresh(third.refresh_token)).status).toBe(403);
});

test('a token that was signed elsewhere, has expired or is of another use is refused', () => {
  const { house } = open();
  const { access_token: token, id_token: idToken } = house.identity.signIn('arden');
  const [header, payload] = token.split('.');
  expect(house.identity.viewerOf(`Bearer ${header}.${payload}.forged`)).toBe('refused');
  expect(house.identity.viewerOf('Bearer nonsense')).toBe('refused');
  expect(house.identity.viewerOf(`Bearer ${idToken}`)).toBe('refused');
  house.identity.expireAccessTokens('arden');
  expect(house.identity.viewerOf(`Bearer ${token}`)).toBe('refused');
});

test.each([
  ['https://elsewhere.example/identity/signed-in', 400],
  ['http://localhost:8080/site', 400],
  ['http://localhost:8081/identity/signed-in', 200],
  [own, 200],
])('a code is sent to the app alone: %s', async (redirectUri, status) => {
  expect((await open().ask(address(redirectUri))).status).toBe(status);
});

test('a cookie signs in silently until the logout; signing up makes a basic client', async () => {
  const { ask, signIn, submit, house } = open();
  const cookie = (await signIn()).headers.get('set-cookie')!.split(';')[0]!;
  const again = () => ask(address(), { headers: { cookie } });
  expect((await again()).status).toBe(303);
  await ask('/identity/v2/logout', { headers: { cookie } });
  expect((await again()).status).toBe(200);

  const signUp = address(own, `&login_hint=${btoa('{"tab":"signup"}')}`);
  const fields = { title: 'Ms', firstName: 'Ada', lastName: 'Fenwright', email: 'ada@a.example' };
  const isRefused = async (password: string) =>
    (await submit({ ...fields, password }, signUp)).headers.get('location')!.includes('refused=');
  expect(await isRefused('short')).toBe(true);
  expect(await isRefused('long enough')).toBe(false);
  expect(await isRefused('long enough')).toBe(true);
  const ada = [...house.store.clients.values()].find(({ firstName }) => firstName === 'Ada');
  expect(ada?.status).toEqual({ kind: 'Basic' });
});

test('a forgotten password is changed once, by the link in the mail', async () => {
  const { house, send, ask, authorisation, signIn } = open();
  const change = (email: string) =>
    send('/identity/dbconnections/change_password', { email }, authorisation('arden'));
  expect((await change('wren@quorlen.example')).status).toBe(400);
  expect((await change('felix@quorlen.example')).status).toBe(200);
  const choose = async () => {
    const answer = await ask(house.mails.sent[0]!.link, {
      method: 'POST',
      body: new URLSearchParams({ password: 'another one' }),
    });
    return ask(answer.headers.get('location')!);
  };
  expect((await choose()).status).toBe(200);
  expect((await choose()).status).toBe(410);
  expect((await signIn()).headers.get('location')).toContain('refused=');
});

test('who is signed in stays so when the house opens again', () => {
  let text: string | undefined;
  const keep = { read: () => text, write: (saved: string) => void (text = saved) };
  const first = createHouse(keep).identity;
  const before = first.signIn('arden', 'app');
  const session = first.openSession('arden');
  expect(text).not.toContain(before.refresh_token);
  expect(text).not.toContain(session);
  const { identity } = createHouse(keep);
  expect(identity.viewerOf(`Bearer ${before.access_token}`)).toMatchObject({ id: 'arden' });
  expect(identity.refresh(before.refresh_token, 'app')).toMatchObject({ token_type: 'Bearer' });
  expect(identity.clientOfSession(session)).toMatchObject({ id: 'arden' });
});
