import { visibleScreen } from '@/core/ports';
import { success } from '@/core/result';
import * as engine from '@/navigation/engine/engine';
import { registerComponent } from '@/navigation/engine/registry';
import { screens } from '@/navigation/screens';
import { runOperation } from '@/session/graphqlClient';
import { openFeedNotification } from './feedPushes';
import { decodePayload, handlePushNotification } from './salePushes';

jest.mock('@/navigation/engine/engine', () => ({
  push: jest.fn(),
  showModal: jest.fn(),
  dismissAllModals: jest.fn(),
  getFrontId: jest.fn(),
  getTabRootId: jest.fn(),
  drawnState: {},
}));
jest.mock('@/session/graphqlClient', () => ({
  ...jest.requireActual('@/session/graphqlClient'),
  runOperation: jest.fn(),
}));

for (const name of Object.keys(screens)) registerComponent(name, () => null);

const auction = { auctionId: 'a1', auctionType: 'LIVE', lotId: 'l1' };
const live = { auctionId: 'a1', auctionType: 'Live', lotId: 'l1' };

it.each([
  ['_data.data', { _data: { data: auction } }, live],
  ['_data', { _data: auction, data: { auctionId: 'other', auctionType: 'Timed' } }, live],
  ['data', { data: { auctionId: 'a1', auctionType: 'online' } }, { auctionType: 'Timed' }],
  ['the record itself', auction, live],
  ['custom_json', { _data: { custom_json: { saleNumber: 'N10401' } } }, { saleNumber: 'N10401' }],
])('finds what an older notification is about in %s', (_, push, expected) =>
  expect(decodePayload(push)).toMatchObject(expected),
);

it('takes nothing from records that only look like one', () => {
  for (const push of [{}, { data: 'not JSON' }, { data: { auctionId: 7, auctionType: 'Live' } }]) {
    expect(decodePayload(push)).toBeUndefined();
  }
});

it('opens each page as a flow of its own, which leaves what the client was about alone', async () => {
  visibleScreen.fill(() => undefined);
  const open = async (state: string) => {
    jest.mocked(runOperation).mockResolvedValue(success({ auction: { state } }) as never);
    await handlePushNotification(auction);
  };
  await open('Live');
  await open('Opened');
  await handlePushNotification({ ...auction, auctionType: 'Timed', lotId: undefined });
  await handlePushNotification({ _data: { custom_json: { saleNumber: 'N10401' } } });
  const feed = { title: '', externalId: 'a2', auctionId: 'a1', auctionType: 'Timed', campaign: '' };
  await openFeedNotification({ ...feed, feedNotificationType: 'auction' });
  await openFeedNotification({ ...feed, feedNotificationType: 'lot' });
  await openFeedNotification({ feedNotificationType: 'multi', navigateToScreen: '', campaign: '' });
  const calls = [engine.push, engine.showModal].flatMap(
    (command) => jest.mocked(command).mock.calls as unknown[][],
  );
  expect(calls.map((call) => call.at(-1))).toEqual(Array(7).fill(true));
});
