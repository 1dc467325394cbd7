import { AuctionStateQuery } from '@/api/auctionState';
import { captureException, codeLocation, createTags } from '@/core/errors/errorReporting';
import { capitalizeOnlyFirstLetter } from '@/core/textTools';
import { navigateToAuction, navigateToLot } from '@/navigation/auctionNavigation';
import { navigateToModal, startFlow } from '@/navigation/commands';
import { showOpenError } from '@/navigation/urlRouting';
import type { RawNotification } from '@/platform/rawNotification';
import { runOperation } from '@/session/graphqlClient';

/**
 * Notifications about one sale, from several senders of different ages. Each packs the same few
 * fields differently.
 */
type SalePush =
  { saleNumber: string } | { auctionId: string; auctionType: 'Live' | 'Timed'; lotId?: string };

type Fields = Record<string, unknown>;

const inside = (value: unknown, ...names: string[]): unknown =>
  names.reduce((outer, name) => (outer as Fields | undefined | null)?.[name], value);

const textIn = (fields: unknown, name: string): string | undefined => {
  const value = inside(fields, name);
  return typeof value === 'string' ? value : undefined;
};

function auctionIn(fields: unknown): SalePush | undefined {
  const [auctionId, type] = [textIn(fields, 'auctionId'), textIn(fields, 'auctionType')];
  if (auctionId === undefined || type === undefined) return undefined;
  const auctionType = capitalizeOnlyFirstLetter(type) === 'Live' ? 'Live' : 'Timed';
  return { auctionId, auctionType, lotId: textIn(fields, 'lotId') };
}

function saleNumberIn(fields: unknown): SalePush | undefined {
  const saleNumber = textIn(fields, 'saleNumber');
  return saleNumber === undefined ? undefined : { saleNumber };
}

/** Where the fields may stand; the first place that has them counts. */
const layouts: ((push: RawNotification) => SalePush | undefined)[] = [
  (push) => auctionIn(inside(push, '_data', 'data')),
  (push) => auctionIn(inside(push, '_data')),
  (push) => auctionIn(inside(push, 'data')),
  (push) => auctionIn(push),
  (push) => saleNumberIn(inside(push, '_data', 'custom_json')),
];

export function decodePayload(push: RawNotification): SalePush | undefined {
  for (const layout of layouts) {
    const found = layout(push);
    if (found) return found;
  }
  return undefined;
}

const source = 'Push notification';

const navigateToAuctionOrLotPage = (
  auctionId: string,
  auctionType: string,
  lotId?: string,
): Promise<void> =>
  startFlow(() =>
    lotId
      ? navigateToLot({
          lotId,
          auctionId,
          auctionType,
          source,
          hasNavigatedFromAuction: false,
          forcePush: true,
        })
      : navigateToAuction({ auction: { auctionId, auctionType }, source }, true),
  );

const report = (error: unknown, message: string, method: string, state?: Fields) =>
  captureException(error, message, 'error', createTags(undefined, 'notifications'), {
    ...(state && { State: state }),
    ...codeLocation('PushNotifications-Calvoro', method),
  });

/** Opens the sale room while the sale runs, else the page of the lot or the sale. */
export async function handlePushNotification(push: RawNotification): Promise<void> {
  const sale = decodePayload(push);
  if (!sale) {
    const error = new Error('No known layout');
    return report(error, 'Unable to parse notification payload', 'decodePayload');
  }
  if ('saleNumber' in sale) {
    return startFlow(() => navigateToAuction({ ...sale, hasLots: true }));
  }
  const { auctionId, auctionType, lotId } = sale;
  if (auctionType === 'Timed') return navigateToAuctionOrLotPage(auctionId, auctionType, lotId);

  const answer = await runOperation(
    AuctionStateQuery,
    { auctionId },
    { fetchPolicy: 'network-only' },
  );
  if (!answer.ok) {
    showOpenError(answer.error);
    return report(
      answer.error,
      "Error when trying to fetch user's account information",
      'handleTarnelNotification',
      { auctionId, lotId: lotId ?? 'No lotId' },
    );
  }
  if (answer.value.auction.state !== 'Live') {
    return navigateToAuctionOrLotPage(auctionId, auctionType, lotId);
  }
  return startFlow(() => navigateToModal('AuctionRoomScreen', { auctionId, lotId }));
}
