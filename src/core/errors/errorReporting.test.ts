import { AppState } from 'react-native';
import * as Errors from './errorReporting';

jest.unmock('./outbox');

type Sent = Record<string, unknown> & { message: string; breadcrumbs: { message?: string }[] };

/** Everything that reached the collecting service, which hears of it when the app is left. */
async function sent(): Promise<Sent[]> {
  await jest.advanceTimersByTimeAsync(2_000);
  const posts = collector.mock.calls.flatMap(([, init]) => JSON.parse(String(init?.body ?? '[]')));
  collector.mockClear();
  return posts;
}
const collector = jest.fn(async (_url: unknown, _init?: RequestInit) => new Response());

beforeAll(() => {
  jest.useFakeTimers();
  AppState.currentState = 'active';
  global.fetch = collector;
  jest.spyOn(console, 'debug').mockImplementation();
  Errors.initialize();
});
beforeEach(sent);

it('sends a report with its level, tags, contexts, user and the steps before it', async () => {
  Errors.setUser('client-1');
  Errors.addActionBreadcrumb('bidding', 'Entered auction room', { lotId: '7' });
  Errors.addActionBreadcrumb({ category: 'lot', message: 'Entered on timed lot' });
  Errors.captureException(
    { code: 7 },
    'Get Bids - failed',
    'warning',
    Errors.createTags('live', 'bidding'),
    Object.fromEntries([Errors.createFileContext('BidStore-Calvoro', 'getBids')]),
  );
  const [report] = await sent();
  expect(report).toMatchObject({
    type: 'error',
    environment: 'staging',
    message: '{"code":7}',
    level: 'warning',
    tags: {
      'app.version': expect.stringMatching(/\(unknown\)$/),
      'auction.type': 'live',
      section: 'bidding',
    },
    contexts: { 'Code Location': { file: 'BidStore-Calvoro', method: 'getBids' } },
    extra: { 'error message': 'Get Bids - failed' },
    user: { id: 'client-1' },
  });
  expect(report?.breadcrumbs.map(({ message }) => message).slice(-2)).toEqual([
    'Entered auction room',
    'Entered on timed lot',
  ]);
  expect(report?.tags).not.toHaveProperty('alertLevel');
});

it('reports errors as errors, whatever values they come as', async () => {
  const metadata = { level: Errors.Severity.Info, tags: { section: Errors.Section.Auth } };
  const circular: Record<string, unknown> = {};
  circular.self = circular;
  Errors.logException({ error: 'No token', errorMessage: '', metadata });
  Errors.captureException(new TypeError('Bad bid'));
  Errors.captureException(circular);
  Errors.capturePromiseException({ error: new Error('Inner') });
  Errors.captureExceptionWithErrorMessage('x'.repeat(2_000));
  const reports = await sent();
  expect(reports.map(({ message }) => message.slice(0, 40))).toEqual([
    'No token',
    'Bad bid',
    'Non-Error exception captured with keys: ',
    'Inner',
    'x'.repeat(40),
  ]);
  expect(reports[0]).not.toHaveProperty('extra');
  expect(reports[1]).toMatchObject({ exception: { type: 'TypeError', value: 'Bad bid' } });
  expect(reports[3]).toMatchObject({ extra: { nonErrorException: true } });
  expect(reports[4]?.message).toHaveLength(1_003);
});

it('quotes nothing of a text that could not be read', async () => {
  try {
    JSON.parse('ann@house.example');
  } catch (error) {
    Errors.captureException(error, 'Unreadable');
  }
  const reports = await sent();
  expect(reports).toHaveLength(1);
  expect(JSON.stringify(reports)).not.toContain('ann@');
});

it('names failed operations of the API, and drops those without a name', async () => {
  const failure = {
    name: 'AuctionQuery',
    result: { errors: [{ message: 'Not found' }] },
    response: { status: 404 },
  };
  Errors.captureException({ TAG: 'GRAPHQL', _0: failure });
  Errors.captureException({ TAG: 'GRAPHQL', _0: {} });
  const errors = [{ message: 'No such field', extensions: { code: 'GRAPHQL_VALIDATION_FAILED' } }];
  Errors.captureException(errors, 'GraphQL Error');
  expect(await sent()).toMatchObject([
    { transaction: '[GraphQL Error] AuctionQuery: Not found. Status Code: 404' },
    { message: JSON.stringify(errors) },
  ]);
});

it('tells requests and sampled navigations without queries, tokens or other arguments', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0.1);
  Errors.addNavigationBreadcrumb('WebView', {
    lotId: 'L1',
    source: 'Push',
    headers: { a: 'b' },
    url: '?t=1',
  });
  await fetch('https://house.example/site/lots.json?token=secret');
  await fetch('https://house.example/customer/graphql');
  Errors.callJSCrash();
  jest.spyOn(Math, 'random').mockReturnValue(0.9);
  Errors.addNavigationBreadcrumb('HomeScreen');

  const [, asked] = collector.mock.calls[0] ?? [];
  expect(new Headers(asked?.headers).get('sentry-trace')).toMatch(/^\w{32}-\w{16}-1$/);
  const [report, trace] = await sent();
  expect(report?.breadcrumbs.slice(-2)).toMatchObject([
    { message: 'Navigated to WebView', data: { params: { lotId: 'L1', source: 'Push' } } },
    { category: 'xhr', data: { method: 'GET', url: 'https://house.example/site/lots.json' } },
  ]);
  expect(JSON.stringify([report, trace])).not.toMatch(/secret|headers/);
  expect(trace).toMatchObject({ type: 'transaction', transaction: 'WebView' });
});
