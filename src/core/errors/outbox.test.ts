import { onUncaughtError } from '@/platform/uncaughtErrors';
import { restartApp } from '@/platform/updateService';
import { createOutbox } from './outbox';

jest.unmock('./outbox');
jest.mock('expo', () => ({ reloadAppAsync: jest.fn() }));

const bodies = () =>
  jest.mocked(fetch).mock.calls.map(([, init]) => JSON.parse(String(init?.body)));
const pass = (time: number) => jest.advanceTimersByTimeAsync(time);

beforeEach(() => {
  jest.useFakeTimers();
  global.fetch = jest.fn(async () => new Response(null, { status: 204 }));
});

it('gathers entries into batches and keeps their order and ids through a lost connection', async () => {
  const outbox = createOutbox('https://collector.example/events');
  jest.mocked(fetch).mockRejectedValueOnce(new TypeError('Network request failed'));
  outbox.add({ event: 'first' });
  outbox.add({ event: 'second' });
  await pass(1_000);
  outbox.add({ event: 'third' });
  await pass(30_000);

  const [lost, again, ...more] = bodies();
  expect(lost).toHaveLength(2);
  expect(again.slice(0, 2)).toEqual(lost);
  expect(again.map(({ event }: { event: string }) => event)).toEqual(['first', 'second', 'third']);
  expect(more).toEqual([]);
});

it('repeats what a failing service did not take, and drops what it refused', async () => {
  const outbox = createOutbox('https://collector.example/events');
  jest.mocked(fetch).mockResolvedValueOnce(new Response(null, { status: 503 }));
  jest.mocked(fetch).mockResolvedValueOnce(new Response(null, { status: 400 }));
  outbox.add({ event: 'odd' });
  await pass(60_000);
  expect(fetch).toHaveBeenCalledTimes(2);
});

it('gives up a delivery that never ends, and holds nothing back for it when the app starts anew', async () => {
  const outbox = createOutbox('https://collector.example/events');
  jest.mocked(fetch).mockReturnValueOnce(new Promise(() => {}));
  outbox.add({ event: 'first' });
  await pass(1_000);
  outbox.add({ event: 'last' });
  void restartApp();
  await pass(10);
  expect(bodies().map(([{ event }]) => event)).toEqual(['first', 'last']);
  await pass(75_000);
  expect(bodies().slice(2)).toEqual([[expect.objectContaining({ event: 'first' })]]);
});

it('sends the report of a fatal error before the system ends the app', async () => {
  const end = jest.fn();
  let handle = (_error: Error, _isFatal?: boolean) => {};
  const system = {
    getGlobalHandler: () => end,
    setGlobalHandler: (next: typeof handle) => (handle = next),
  };
  Object.assign(globalThis, { ErrorUtils: system });
  const outbox = createOutbox('https://collector.example/errors');
  onUncaughtError((error) => outbox.add({ event: String(error) }));
  end.mockImplementation(() => expect(bodies()[0]).toMatchObject([{ event: 'Error: Broken' }]));
  handle(new Error('Broken'), true);
  expect(end).not.toHaveBeenCalled();
  await pass(10);
  expect(end).toHaveBeenCalledTimes(1);
});
