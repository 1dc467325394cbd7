import { openAddress } from '@/platform/links';
import { showAlert } from '@/platform/alert';
import { texts, type Texts } from './ports';
import * as Utilities from './utilities';

jest.mock('@/platform/alert');
jest.mock('@/platform/links');

// Each text gives its own name, except the one that error messages are searched for.
const say = (name: string) => () =>
  name === 'partialNetworkError' ? 'Network request failed' : name;
beforeAll(() => texts.fill(new Proxy({}, { get: (_, name: string) => say(name) }) as Texts));

it('formats amounts, durations and numbers', () => {
  expect(Utilities.formatAmount(1234567.5)).toBe('1,234,568');
  expect(Utilities.formatAmountWithDecimals(1234.5)).toBe('1,234.50');
  expect(Utilities.formatDuration((((24 + 1) * 60 + 1) * 60 + 1) * 1000)).toBe('01:01:01');
  expect([7, 12345, '12A'].map(Utilities.leftPad)).toEqual(['0007', '12345', '012A']);
});

it('counts a sale as live from half an hour before its start', () => {
  const minutesBefore = (minutes: number, isClosed = false) =>
    Utilities.isAuctionlive(minutes * 60_000, isClosed, 0);
  expect([minutesBefore(29), minutesBefore(31), minutesBefore(-5, true)]).toEqual([
    true,
    false,
    false,
  ]);
});

it('never fails to read the content server', async () => {
  const answer = (body: string, status = 200) => {
    global.fetch = jest.fn(async () => new Response(body, { status }));
    return Utilities.fetchWithBasicAuth('https://content.example/a', true);
  };
  expect(await answer('{"lots":[]}')).toEqual({ lots: [] });
  expect(await answer('<p>')).toBe('<p>');
  expect(await answer('{}', 404)).toBeUndefined();
  global.fetch = jest.fn(async () => Promise.reject(new TypeError('Network request failed')));
  expect(await Utilities.fetchWithBasicAuth('https://content.example/a', false)).toBeUndefined();
  global.fetch = jest.fn(() => new Promise<Response>(() => {}));
  const late = Utilities.fetchWithBasicAuth('https://content.example/a', false, { timeLimit: 10 });
  expect(await late).toBeUndefined();
});

it('tells what went wrong, and when no mail can be sent', async () => {
  expect(Utilities.mapError(new TypeError('Network request failed'))).toBe('errorNetwork');
  expect(Utilities.mapError('Network')).toBe('errorUnknown');
  jest.mocked(openAddress).mockRejectedValue(new Error());
  await Utilities.sendEmail('a@b.example', 'Enquiry | Lot 1', '');
  expect(showAlert).toHaveBeenCalledWith('emailCouldNotBeSent', 'errorUnknown', [{ text: 'ok' }]);
});

it('refuses image sources without an address', () => {
  const isAccepted = (uri: unknown) => Utilities.normalisedSource({ uri }) !== undefined;
  expect(['http', 'httphttp://a', 'a.png', ''].some(isAccepted)).toBe(false);
  expect(['https://a.example/b', 7].every(isAccepted)).toBe(true);
});
